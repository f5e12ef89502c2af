/*
 * Builds the batch of requests that one listing needs from the hosted search index. The first
 * request asks for the products, one more follows for each group with a selection to count that
 * group's values, and a search may end with a request for boosted products. The reader of the
 * answer finds results by position, so `selectionIndex` is returned with the body and the order of
 * the batch must not change. Later requests are derived from the first one, which keeps the search
 * words and base filters the same.
 */
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { getForCountry } from '@/shop/country/country';
import { getIndexNameOnRegion, IndexNameRegion } from './index_names';
import { cardAttributes, type IndexBody, type IndexRequest } from './index_request';
import { sortOrders } from './sort_orders';

/** The index's attributes for the groups of the refine screen. */
const groupAttributes = [
  'main_category_token',
  'designer_suggestion_token',
  'size_token',
  'color_token',
  'estimated_delivery_week',
  'shopByOccassion_token',
] as const;

/** Types are only counted for children's clothes. */
type GroupAttribute = (typeof groupAttributes)[number] | 'classificationTag';

/**
 * The groups hold lists of selected values, but the price holds bounds. An empty list and an empty
 * object both mean that nothing is selected.
 */
export type Selection = Record<GroupAttribute, string[]> & {
  filterPrice: { min?: number; max?: number };
};

export interface ListingRequest {
  /** The first request asks for the products. Set `page` there. */
  body: IndexBody;
  /** For each group the place of the request that counts its values as if none were selected. */
  selectionIndex: Record<keyof Selection, number>;
  selection: Selection;
}

interface ListingParts {
  /**
   * Undefined stands for the regional index of products, which is also treated as open to
   * personalization.
   */
  indexName: string | undefined;
  /** The search words, already encoded for an address. */
  query: string;
  /**
   * A further condition in the index's filter syntax, joined to the fixed ones with AND; empty if
   * there is none.
   */
  filters: string;
  selection: Selection;
  listingUrl: string;
  userToken: string;
}

/**
 * Applies when remote configuration gives 0 for 'hitsperpage', since `||` treats 0 as not set.
 */
const HITS_PER_PAGE = 40;

/**
 * The main request has to count the refine groups too, because a group without a selection is read
 * from its result. 'classificationTag' is added for children's listings only.
 */
const facets = [
  ...groupAttributes,
  'sub_category_token',
  'category_token',
  'filterPrice',
  'product_activated_in_last_60_days',
  'discountPercent',
  'rts',
  'size_act_token',
  'customizable',
];

/** Whether a listing has a fixed order, which must not be adapted to the shopper's taste. */
const avoidPersonalization = (indexName: string): boolean =>
  [
    ...sortOrders.filter(({ isPersonal }) => !isPersonal).map((order) => order.indexName),
    getIndexNameOnRegion(IndexNameRegion.ClearanceSale),
    getIndexNameOnRegion(IndexNameRegion.Ships24),
    getIndexNameOnRegion(IndexNameRegion.RTS),
    getIndexNameOnRegion(IndexNameRegion.OnSale),
  ].includes(indexName);

export const AlgoliaSearchRequest = {
  getRequestBody(parts: ListingParts): ListingRequest {
    const { selection } = parts;
    const main = mainRequest(parts);
    const groups = selectedGroups(selection);
    // The main request must stay at place 0 and the counts must follow in the order of `groups`,
    // since `selectionIndex` is worked out from that order.
    const requests = [main, ...groups.map((group) => countRequest(main, group, selection))];
    // The boosted request goes last: the response code takes the last result for it, and at any
    // earlier place it would shift the counts.
    if (isBoosted(main, parts.indexName)) requests.push(boostRequest(main));

    // `indexOf` gives -1 for a group without a selection, so its position becomes 0, the main
    // request. If sizes and colours are selected, in that order, they get 1 and 2.
    const position = (group: string) => groups.indexOf(group as keyof Selection) + 1;
    const selectionIndex = Object.fromEntries(
      Object.keys(selection).map((group) => [group, position(group)]),
    ) as ListingRequest['selectionIndex'];
    return { body: { requests }, selectionIndex, selection };
  },
};

/**
 * `Object.keys` works for lists and for the price object alike: `[]` and `{}` have no keys,
 * `['5']` and `{ min: 900, max: 5000 }` do.
 */
function selectedGroups(selection: Selection): (keyof Selection)[] {
  const groups = Object.keys(selection) as (keyof Selection)[];
  return groups.filter((group) => Object.keys(selection[group]).length > 0);
}

function mainRequest(parts: ListingParts): IndexRequest {
  const { indexName, query, filters, selection, listingUrl, userToken } = parts;
  // The space at the end is needed, because 'AND' and the caller's filters are appended directly.
  const base = `miniMeFlag=0 AND productStock > 0 AND ${getForCountry()}=1 `;
  return {
    indexName: indexName ?? getIndexNameOnRegion(IndexNameRegion.Products),
    params: `query=${query}`,
    facetFilters: facetFilters(selection),
    facets: listingUrl.includes('collection/kids') ? [...facets, 'classificationTag'] : facets,
    attributesToRetrieve: cardAttributes,
    hitsPerPage: remoteConfigGlobal.getInt('hitsperpage') || HITS_PER_PAGE,
    clickAnalytics: true,
    filters: filters ? `${base}AND ${filters}` : base,
    userToken,
    enablePersonalization: indexName === undefined || !avoidPersonalization(indexName),
    analyticsTags: analyticsTags(query, listingUrl),
    ...numericFilters(selection),
  };
}

/**
 * The index joins the values of an inner list with OR and the lists with AND, so two colours and
 * one size mean either colour in that size. `except` drops the list of the group being counted;
 * empty lists are left out.
 */
function facetFilters(selection: Selection, except?: keyof Selection): string[][] {
  const { filterPrice: _, ...lists } = selection;
  return Object.entries(lists)
    .filter(([group, values]) => group !== except && values.length > 0)
    .map(([, values]) => values);
}

function numericFilters({ filterPrice: { min, max } }: Selection) {
  // Spreading undefined adds no key, so a request without a lowest price has no price filter. With
  // 900 and 5000 both 'filterPrice>=900' and 'filterPrice<=5000' have to hold.
  if (min === undefined) return undefined;
  return { numericFilters: [`filterPrice>=${min}`, `filterPrice<=${max}`] };
}

/**
 * These tags also steer the batch: only 'app-search' lets a boosted request follow. Browsing
 * without words and topic pages therefore have none.
 */
function analyticsTags(query: string, listingUrl: string): string[] {
  if (!query) return ['app-browse'];
  const isTopic = /\/(color|occasion|price)\//.test(listingUrl);
  return isTopic ? ['app-dynamic-page'] : ['app-search', 'app-post-search'];
}

/** Counts the products for each value of a group, as if none of its values were selected. */
function countRequest(main: IndexRequest, group: keyof Selection, selection: Selection) {
  // The group's own selection is left out, or its other values would be missing from the counts.
  // No products are fetched. Categories are counted on three levels at once because the category
  // tree is built from a single result, and the price range ignores the chosen price.
  const { indexName, params, filters } = main;
  const isCategory = group === 'main_category_token';
  return {
    indexName,
    params,
    facetFilters: facetFilters(selection, group),
    facets: isCategory ? [group, 'category_token', 'sub_category_token'] : [group],
    hitsPerPage: 0,
    filters,
    ...(group !== 'filterPrice' && numericFilters(selection)),
  };
}

/** Whether a few products of chosen designers are asked for, too: they come first in a search. */
const isBoosted = ({ analyticsTags }: IndexRequest, indexName?: string): boolean =>
  analyticsTags!.includes('app-search') &&
  sortOrders.find((order) => order.indexName === indexName)?.isBoosted !== false;

const boostRequest = (main: IndexRequest): IndexRequest => ({
  ...main,
  indexName: getIndexNameOnRegion(IndexNameRegion.Products),
  facets: undefined,
  filters: `${main.filters} AND elevateDesigner:true`,
  analyticsTags: ['app-search', 'app-boost'],
  distinct: true,
  removeWordsIfNoResults: 'none',
});
