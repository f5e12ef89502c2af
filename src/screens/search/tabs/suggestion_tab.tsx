/*
 * Offers completions of the typed words as chips, with the products found so far below them.
 * Tapping a chip starts a search for that completion, while the products bring their own taps and
 * their own button for the full list.
 */
import { searchIds } from '@/shop/tracking/search_ids';
import { track } from '@/shop/tracking/track';
import { algoliaNameFormatter } from '@/core/utils/texts';
import type { PostSearchModel } from '../post_search_model';
import styles from './recent_tab.module.css';
import { SearchChips } from './search_chips';
import { FoundProducts } from './search_products';
import { useOpenSearch } from '../use_open_search';

/** Suggested completions of the typed words, and products that they already find. */
export function SuggestionTab({ found }: { found: PostSearchModel }) {
  const openSearch = useOpenSearch();
  const open = (suggestion: string) => {
    // The listing opened next is thereby tied to the answer that suggested the words.
    searchIds.globalSearchQueryId = found.queryID;
    track('Suggestions Clicked', 'Pre Search', suggestion);
    openSearch(suggestion, algoliaNameFormatter(suggestion));
  };
  return (
    <>
      <SearchChips texts={found.suggestionsList} onTap={open} />
      <h2 className={styles.heading}>Top Products</h2>
      <FoundProducts found={found} />
    </>
  );
}
