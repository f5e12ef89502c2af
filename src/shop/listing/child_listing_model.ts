/*
 * Reads one page of search results in one of three shapes, chosen by the envelope and the page
 * number. The shapes differ mainly in how strict they are about products and total, and share the
 * remaining fields. An answer that doesn't fit its shape throws.
 */
import {
  anything,
  asObject,
  bool,
  checked,
  dataOf,
  int,
  list,
  orElse,
  record,
  required,
  text,
  textForm,
  type Json,
} from '@/core/utils/json_record';
import { Filters, Sort, totalRecords } from './listing_filters';
import { ModelList } from '@/shop/product/model_list';

/** One page of search results. */
export interface ChildListingModel {
  list?: ModelList[];
  /** The same products, only set for an answer without an envelope. */
  collectionList?: ModelList[];
  pageName?: string;
  /**
   * Kept as text, since the backend may group the digits, as in "1,245".
   */
  totalRecords?: string;
  pageLinks?: Json[];
}

const products = list<ModelList>('list', ModelList);

/**
 * The fields in `checked` aren't in ChildListingModel, yet a value of the wrong type can still
 * make the reading fail.
 */
const page = {
  pageName: text('page_name'),
  pageLinks: list('page_links', anything),
  banner: checked(text('banner')),
  description: checked(text('description')),
  queryId: checked(text('queryID')),
  following: checked(bool('following')),
  screenTitle: checked(text('screen_title')),
  attributeId: checked(int('attribute_id')),
  sort: checked(list('sort', Sort)),
};

const firstPage = record({
  ...page,
  list: orElse(products, []),
  totalRecords,
  filters: checked(list('filters', Filters)),
});

const laterPage = record({
  ...page,
  list: required(products),
  totalRecords: text('total_records'),
});

const flat = record({
  list: required(products),
  collectionList: required(products),
  totalRecords: { ...totalRecords, read: textForm },
});

export const ChildListingModel = {
  /** Pages are counted from 1. */
  fromJson(json: unknown, pageNumber: number): ChildListingModel {
    // An answer with an envelope but a page number below 1 also lands here, and fails because its
    // products aren't at the top level.
    if (!('data' in asObject(json)) || pageNumber < 1) return flat.fromJson(json);
    return (pageNumber === 1 ? firstPage : laterPage).fromJson(dataOf(json));
  },
};
