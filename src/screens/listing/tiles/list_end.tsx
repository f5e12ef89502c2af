import { useMemo } from 'react';
import type { Answer } from '@/core/state/failure_texts';
import type { PagedLoad } from '@/core/state/paged_load';
import type { WideEntry } from './grid_rows';
import styles from './list_end.module.css';

const END_HEIGHT = 40;
const MORE_HEIGHT = 73;

/** The entry below the last product: a loader if there are more pages, otherwise the end. */
export function useListEnd<T extends Answer>(
  list: PagedLoad<T, unknown>,
  customText?: string,
): WideEntry {
  const { items, hasMore, isStuck } = list;
  const after = items.length;
  return useMemo(() => {
    if (!hasMore) {
      const view = <NoMoreDataPLP customText={customText} />;
      return { key: 'end', after, height: () => END_HEIGHT, view };
    }
    const retry = () => void list.more({ atOnce: true });
    const view = <MoreFetching isStuck={isStuck} onRetry={retry} />;
    return { key: 'end', after, height: () => MORE_HEIGHT, view };
  }, [list, after, hasMore, isStuck, customText]);
}

/** A loader for the next page. If that has failed, a tap loads it again. */
function MoreFetching({ isStuck, onRetry }: { isStuck: boolean; onRetry: () => void }) {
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

/** The message at the end of a list. */
function NoMoreDataPLP({ customText = "We'll be back with more Items soon !!" }) {
  return <p className={styles.end}>{customText}</p>;
}
