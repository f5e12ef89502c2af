import styles from './outlined_text.module.css';

/** A caption with an outline, so that it can be read on light and dark pictures. */
export function OutlinedText({ text }: { text: string }) {
  return <span className={styles.caption}>{text}</span>;
}
