import styles from './app_bar.module.css';

/** A red dot within a white ring. */
export function DotCountIndicator({ radius }: { radius: number }) {
  return <span className={styles.dot} style={{ width: radius * 2, height: radius * 2 }} />;
}
