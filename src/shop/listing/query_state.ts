import type { ListingViewModel } from './listing_view_model';
import type { ListingRequest } from './index/algolia_search_request';
import { getAlogliaPLPBody, type ListingQuery } from './index/listing_query';
import { urlDecoderForAlogolia } from './address/url_decoder_for_algolia';

const selections = [
  'colorName',
  'deliveryWeek',
  'designerNames',
  'maincatToken',
  'subCatToken',
  'subSubCatToken',
  'shopByOccasion',
  'sizeToken',
  'type',
] as const;
export type SelectionList = (typeof selections)[number];

interface QueryState extends ListingQuery {
  /** The listing that the refine screen has already loaded for this state. */
  listingModel?: ListingViewModel;
  /** True if the shopper chose the sort order: then quick filters don't change the index. */
  sortSelected?: boolean;
}

// oxlint-disable-next-line typescript/no-unsafe-declaration-merging
export interface AlgoliaBodyClassInit extends QueryState {}

/** The state of a listing's query; quick filters and the refine screen change it. */
// oxlint-disable-next-line typescript/no-unsafe-declaration-merging
export class AlgoliaBodyClassInit {
  constructor(state: QueryState = {}) {
    Object.assign(this, state);
  }

  static getAlgoliaReuest(userToken: string, url: string): AlgoliaBodyClassInit {
    const decoded = urlDecoderForAlogolia(url);
    return new AlgoliaBodyClassInit({
      userToken,
      querry: decoded.q,
      designerNames: decoded.designer,
      indexName: decoded.indexName,
      shopByOccasion: decoded.occasion,
      subCatToken: decoded.subCat,
      subSubCatToken: decoded.subSubCat,
      maincatToken: decoded.mainCat,
      colorName: decoded.color,
      sizeToken: decoded.size,
      deliveryWeek: decoded.delivery,
      type: decoded.type,
      filters: decoded.filters,
      min: decoded.min,
      max: decoded.max,
    } satisfies Record<keyof ListingQuery, unknown>);
  }

  /** The request to the search index. Pages are counted from 0. */
  getAlgoliaClassBody(listingUrl: string, page?: number): ListingRequest {
    const request = getAlogliaPLPBody(this, listingUrl);
    request.body.requests[0]!.page = page;
    return request;
  }

  /** Whether nothing was selected in between: then both states share the same lists. */
  match(other: AlgoliaBodyClassInit): boolean {
    return this.filters === other.filters && this.selectsLike(other);
  }

  /** Like `match`, but the filters don't count. */
  selectsLike(other: AlgoliaBodyClassInit): boolean {
    const compared = [...selections, 'min', 'max'] as const;
    return compared.every((field) => this[field] === other[field]);
  }

  /** Whether the shopper has selected nothing. The filters in the address don't count. */
  checkEmpty(): boolean {
    const isUnpriced = this.min === undefined && this.max === undefined;
    return isUnpriced && selections.every((field) => !this[field]?.length);
  }

  /** Whether this main category is the only one selected. */
  isOnlyIn(category: string | undefined): boolean {
    const { maincatToken = [], subCatToken = [], subSubCatToken = [] } = this;
    const [only, ...others] = [...maincatToken, ...subCatToken, ...subSubCatToken];
    return others.length === 0 && only?.split('|')[0] === category;
  }

  /** Replaces all selections by those of another state. */
  selectLike(other: AlgoliaBodyClassInit): void {
    for (const field of selections) this[field] = other[field];
    this.min = other.min;
    this.max = other.max;
  }
}
