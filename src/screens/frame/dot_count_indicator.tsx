import styles from './app_bar.module.css';

/** A red dot within a white ring. */
export const DotCountIndicator = () => <span className={styles.dot} />;
