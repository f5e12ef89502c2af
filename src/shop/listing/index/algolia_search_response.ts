import { int, type JsonObject } from '@/core/utils/json_record';
import { readEach } from '@/core/utils/read_each';
import { currencyGlobal } from '@/shop/country/prices';
import { shuffled } from '@/shop/product/rails/shuffled';
import type { ListingRequest } from './algolia_search_request';
import type { IndexAnswer, IndexResult } from './index_answer';
import { listedProduct } from './index_products';
import { getQuickFilter } from './quick_filters';
import { getFacet } from './facet_groups';
import { sortOrders } from './sort_orders';

const MOST_BOOSTED = 4;

/**
 * Converts an answer of the hosted search index into a listing in the form of the shop's own
 * services.
 */
export const AlgoliaSearchResponse = {
  /** `categoriesFirst`: the chips of the main categories come before the others. */
  convertToVelquor(
    answer: IndexAnswer,
    request: Omit<ListingRequest, 'body'>,
    listingUrl: string,
    { categoriesFirst = false } = {},
  ): JsonObject {
    const main = answer.results[0]!;
    const total = int('nbHits').read(main.nbHits, {});
    return {
      status: 200,
      message: 'Success',
      data: {
        title: main.query ?? '',
        url_tag: 'collection',
        total_records: total === undefined ? null : currencyGlobal.format(total),
        query_id: main.queryID,
        queryID: main.queryID ?? '',
        list: readEach(productsOf(answer, listingUrl), listedProduct),
        filters: getFacet(answer, request.selectionIndex, listingUrl),
        quick_filters: getQuickFilter(answer, request, listingUrl, categoriesFirst),
        page_links: this.getPageLink(main),
        sort: this.getSortIndex(),
      },
    };
  },

  getPageLink: ({ nbPages = 0 }: IndexResult): string[] =>
    Array.from({ length: nbPages }, (_, index) => `p=${index + 1}`),

  getSortIndex: () =>
    sortOrders.map(({ name, indexName }, place) => ({
      name,
      field: indexName,
      selected: false,
      order: place + 1,
      indexName,
    })),
};

/** The products of a listing. For a search, the last result has those that are shown first. */
function productsOf({ results }: IndexAnswer, listingUrl: string): JsonObject[] {
  const found = results[0]!.hits ?? [];
  if (!listingUrl.includes('search')) return found;
  return ledBy(results.length > 1 ? results.at(-1)!.hits : [], found);
}

/** Puts a few products of chosen designers before the search results, and removes duplicates. */
export function ledBy(boosted: JsonObject[] = [], found: JsonObject[] = []): JsonObject[] {
  const leading =
    boosted.length > MOST_BOOSTED ? shuffled(boosted).slice(0, MOST_BOOSTED) : boosted;
  return [...new Map([...leading, ...found].map((hit) => [hit?.productID ?? hit, hit])).values()];
}
