/*
 * Turns the answer to a search into a list of tabs. Suggestions come first and are there even if
 * nothing else was found, while products and the other kinds get a tab only if they have items.
 * The query and its id are passed down so that a tap can be tied to this search.
 */
import { memo } from 'react';
import type { PostSearchModel } from '../post_search_model';
import type { SearchItem } from '../search_item';
import { CategoriesTab, CelebrityTab, DesignersTab, HotTrendsTab, OccasionTab } from './facet_tabs';
import { FoundProducts } from './search_products';
import { SearchTabs, type SearchTab } from './search_tabs';
import { SuggestionTab } from './suggestion_tab';

/** The results of a search, in a tab for each kind. */
export const PostSearchBody = memo(function PostSearchBody({ found }: { found: PostSearchModel }) {
  // The answer object itself tells one search from the next, so a new answer opens the first tab
  // again.
  return <SearchTabs tabs={tabsOf(found)} of={found} />;
});

function tabsOf(found: PostSearchModel): SearchTab[] {
  // The titles also serve as React keys in `SearchTabs`, so no two may be equal.
  const facets: [title: string, Tab: typeof CategoriesTab, items: SearchItem[]][] = [
    ['Categories', CategoriesTab, found.categoryItemList],
    ['Top Designers', DesignersTab, found.designerItemList],
    ['Hottest Trends', HotTrendsTab, found.curatesHotTrendItemList],
    ['Occasion', OccasionTab, found.shopByOccasionItemList],
    ['Celebrity', CelebrityTab, found.celebrityItemList],
  ];
  const { query, queryID, productsItemList } = found;
  return [
    { title: 'Suggestions', body: <SuggestionTab found={found} /> },
    ...(productsItemList.length > 0
      ? [{ title: 'Products', body: <FoundProducts found={found} /> }]
      : []),
    ...facets
      .filter(([, , items]) => items.length > 0)
      .map(([title, Tab, items]) => ({
        title,
        body: <Tab items={items} query={query} queryId={queryID} />,
      })),
  ];
}
