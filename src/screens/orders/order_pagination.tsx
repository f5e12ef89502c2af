/*
 * Draws the bar that turns pages, with the position between its two buttons. It holds no state, so
 * the owner passes the numbers and both callbacks. At either end a button is only marked with
 * `aria-disabled`, which doesn't stop clicks: the callbacks must check the range themselves, as
 * `prevPageNo` and `nextPageNo` do.
 */
import { Chevron } from '@/core/widgets/chevron';
import styles from './order_pagination.module.css';

interface OrderPaginationProps {
  /** Counted from 1. */
  current: number;
  count: number;
  onPrevious: () => void;
  onNext: () => void;
}

export function OrderPagination({ current, count, onPrevious, onNext }: OrderPaginationProps) {
  return (
    <nav className={styles.bar} aria-label="Pages">
      <button type="button" aria-disabled={current <= 1} onClick={onPrevious}>
        <Chevron className={styles.back} />
        Previous
      </button>
      <span>
        Page {current} of {count}
      </span>
      <button type="button" aria-disabled={current >= count} onClick={onNext}>
        Next
        <Chevron className={styles.forward} />
      </button>
    </nav>
  );
}
