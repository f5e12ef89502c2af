/*
 * Shows three ways to start without typing: repeating an earlier search, tapping a popular one, or
 * opening a popular product. The first two share one function that reports the tap and opens the
 * listing, while the products handle their own taps. The section of recent searches is left out
 * when the history is empty.
 */
import { useDeferredValue } from 'react';
import { track } from '@/shop/tracking/track';
import { algoliaNameFormatter } from '@/core/utils/texts';
import type { PreSearchModel } from '../pre_search_model';
import { useSearchHistory } from '../recent_searches';
import { SearchItemPicture } from './search_item_picture';
import styles from './recent_tab.module.css';
import { SearchChips } from './search_chips';
import { ProposedProducts } from './search_products';
import { useOpenSearch } from '../use_open_search';

/** The shopper's recent searches, and popular searches and products. */
export function RecentTab({ proposed }: { proposed: PreSearchModel }) {
  const history = useSearchHistory();
  const openSearch = useOpenSearch();
  // So that the tap on the tab is answered at once.
  const isTurn = useDeferredValue(true, false);
  // The text is both the title of the listing and, once formatted, the words to search for. A
  // recent item is searched for by its name alone, without the parameter that narrowed the listing
  // when it was first tapped.
  const search = (event: 'Recent Searches Clicked' | 'Top Searches Clicked', text: string) => {
    track(event, 'Pre Search', text);
    openSearch(text, algoliaNameFormatter(text));
  };
  // The first render draws an empty box in place of the product grid. React then renders again in
  // the background with `isTurn` true, and the grid takes its place.
  return (
    <>
      {history.length > 0 && (
        <section aria-label="Recent searches">
          <h2 className={styles.heading}>RECENT SEARCHES</h2>
          <div className={styles.history}>
            {history.map((item) => (
              <button
                key={item.name}
                type="button"
                onClick={() => search('Recent Searches Clicked', item.name ?? '')}
              >
                <SearchItemPicture item={item} isRound />
                <span>{item.name}</span>
              </button>
            ))}
          </div>
        </section>
      )}
      <h2 className={styles.heading}>Top Searches</h2>
      <SearchChips
        texts={proposed.searches}
        onTap={(text) => search('Top Searches Clicked', text)}
      />
      <h2 className={styles.heading}>Top Products</h2>
      {isTurn ? (
        <ProposedProducts products={proposed.products} />
      ) : (
        <div className={styles.pictures} />
      )}
    </>
  );
}
