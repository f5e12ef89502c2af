import { usePageContext } from './page_context';
import styles from './page_placeholder.module.css';

/** An empty page with a back button, which slides in while the real page loads. */
export function PagePlaceholder() {
  const context = usePageContext();
  return (
    <div className={styles.placeholder} data-placeholder aria-busy="true">
      <button
        type="button"
        className={styles.back}
        aria-label="Back"
        onClick={() => context.close()}
      />
      <span className={styles.title} />
    </div>
  );
}

/**
 * A page that can't be drawn, or whose code could not be fetched, as on a lost connection in a
 * browser.
 */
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
