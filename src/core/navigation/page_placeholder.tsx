import styles from './page_placeholder.module.css';

/** What slides in while a page gets ready: its shape, without its content. */
export function PagePlaceholder() {
  return (
    <div className={styles.placeholder} aria-busy="true">
      <span className={styles.back} />
      <span className={styles.title} />
    </div>
  );
}

/** A page whose code could not be fetched, as on a lost connection in a browser. */
export function PageFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <div className={styles.failure}>
      <p>Something Went Wrong. Please try after some time!</p>
      <button type="button" onClick={onRetry}>
        RETRY
      </button>
    </div>
  );
}
