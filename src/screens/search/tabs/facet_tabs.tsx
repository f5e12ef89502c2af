/*
 * Makes the tabs that show one kind of search item as a row of tappable buttons. A factory takes
 * what differs between the kinds, namely the tracking event, the listing parameter and the look,
 * and returns a component. A tap therefore follows the same path in each tab: report it, record
 * the query id, open the listing and save the item as a recent search. The components serve both
 * suggestions and results, and an empty `query` marks the former.
 */
import { searchIds } from '@/shop/tracking/search_ids';
import type { PlainEvent } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';
import { algoliaNameFormatter, known } from '@/core/utils/texts';
import { ErrorPage } from '@/screens/frame/error_page';
import { saveSearch } from '../recent_searches';
import type { SearchItem } from '../search_item';
import styles from './facet_tabs.module.css';
import { SearchItemPicture } from './search_item_picture';
import { useOpenSearch } from '../use_open_search';

interface FacetTabProps {
  items: readonly SearchItem[];
  /** The words that were searched for; undefined for suggestions. */
  query?: string;
  queryId?: string;
}

interface Facet {
  event: Extract<PlainEvent, `${string} Clicked`>;
  /** The parameter that narrows a listing to one of the items. */
  key: string | ((item: SearchItem, query: string) => string);
  /** Draws people: round pictures with the names beside them. */
  isPeople?: boolean;
}

/**
 * Called once for each tab when the module loads. A component made during a render would be a new
 * type each time, and React would then mount it afresh.
 */
const facetTab = ({ event, key, isPeople = false }: Facet) =>
  function FacetTab({ items, query = '', queryId = '' }: FacetTabProps) {
    const openSearch = useOpenSearch();
    const open = (item: SearchItem) => {
      const { name = '' } = item;
      const id = known(item.id);
      track(event, query ? 'Post Search' : 'Pre Search', name);
      // Also set when no `queryId` was passed. The empty default then replaces the id that an
      // earlier search left here.
      searchIds.globalSearchQueryId = queryId;
      const parameter = typeof key === 'string' ? key : key(item, query);
      // Without a number, only its name can be searched for.
      if (id) openSearch(name, algoliaNameFormatter(query), { [parameter]: id });
      else openSearch(name, algoliaNameFormatter(name));
      saveSearch(item);
    };
    if (items.length === 0) return <ErrorPage state="nothingFound" />;
    return (
      <div className={isPeople ? styles.people : styles.things}>
        {items.map((item, index) => (
          <button key={index} type="button" onClick={() => open(item)}>
            <SearchItemPicture item={item} isRound={isPeople} />
            <span>{item.name}</span>
          </button>
        ))}
      </div>
    );
  };

export const CategoriesTab = facetTab({
  event: 'Product Category Clicked',
  // Without a query the parameter is 'category_id'. After a search for "saree", an item with
  // `isSubCat` still gives 'category_id', while another one gives 'categoryID'.
  key: ({ isSubCat }, query) => (isSubCat || !query ? 'category_id' : 'categoryID'),
});
export const DesignersTab = facetTab({
  event: 'Designer Clicked',
  key: 'designerID',
  isPeople: true,
});
export const HotTrendsTab = facetTab({ event: 'Curates Clicked', key: 'curates' });
export const OccasionTab = facetTab({ event: 'Occasion Clicked', key: 'shopByOccassionID' });
export const CelebrityTab = facetTab({
  event: 'Celebrity Clicked',
  key: 'celebrity',
  isPeople: true,
});
