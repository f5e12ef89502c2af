import styles from './list_end.module.css';

export const END_HEIGHT = 40;
export const MORE_HEIGHT = 73;

/** The next page is on its way; if it didn't come, a tap asks for it again. */
export function MoreFetching({ isStuck, onRetry }: { isStuck: boolean; onRetry: () => void }) {
  if (isStuck) {
    return (
      <button type="button" className={styles.retry} onClick={onRetry}>
        Show more
      </button>
    );
  }
  return (
    <span className={styles.dots} role="img" aria-label="Loading more">
      <i />
      <i />
      <i />
    </span>
  );
}

/** The end of a list. */
export function NoMoreDataPLP({ customText = "We'll be back with more Items soon !!" }) {
  return <p className={styles.end}>{customText}</p>;
}
