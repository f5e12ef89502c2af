import styles from './outlined_text.module.css';

/** A caption that can be read on light and dark pictures alike. */
export function OutlinedText({ text }: { text: string }) {
  return <span className={styles.caption}>{text}</span>;
}
