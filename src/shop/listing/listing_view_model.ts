/*
 * Describes the JSON of a listing page field by field, and derives the types and the reading and
 * writing functions from that description. `ListModelData` is the page itself, and
 * `ListingViewModel` wraps it with the status, the message and a place for an error text.
 */
import {
  int,
  list,
  object,
  orFail,
  own,
  record,
  text,
  texts,
  type Of,
} from '@/core/utils/json_record';
import { ModelList } from '@/shop/product/model_list';
import { Seo } from '@/shop/product/product_side_records';
import { RefineModel } from './refine_model';

const head = {
  tag: text('tag'),
  screenTitle: text('screen_title'),
  pageName: text('page_name'),
  attributeId: int('attribute_id'),
  currencyCode: text('currency_code'),
  /** Already formatted, as "1,245". */
  totalRecords: text('total_records'),
  minProductPrice: int('min_product_price'),
  maxProductPrice: int('max_product_price'),
  currentUrl: text('current_url'),
};

const foot = {
  /** One for each page. */
  pageLinks: list('page_links', texts),
  seo: object('seo', Seo),
  categoryTitle: text('category_title'),
  currencySymbol: text('currency_symbol'),
  quickFilters: list('quick_filters', RefineModel),
  filters: list('filters', RefineModel),
  queryId: text('query_id'),
  maxPages: int('maxPages'),
};

/**
 * The products are read from `list` but written as `listData`, hence two records with the same
 * remaining fields. A page whose products are missing can't be read at all.
 */
const read = record({ ...head, list: orFail(list<ModelList>('list', ModelList)), ...foot });
const written = record({ ...head, list: list<ModelList>('listData', ModelList), ...foot });

/** One page of a listing. */
export type ListModelData = Of<typeof read>;
export const ListModelData = { fromJson: read.fromJson, toJson: written.toJson };

export const ListingViewModel = record({
  status: int('status'),
  message: text('message'),
  data: orFail(object('data', ListModelData)),
  error: own<string>(),
});
export type ListingViewModel = Of<typeof ListingViewModel>;
