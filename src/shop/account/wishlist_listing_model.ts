import {
  any,
  int,
  list,
  object,
  orElse,
  own,
  record,
  text,
  type Of,
} from '@/core/utils/json_record';
import { ModelList } from '@/shop/product/model_list';

export const EMPTY_WISHLIST = 'Your wishlist is empty';

/** One page of the wishlist. */
export const WishlistListingData = record({
  totalItems: int('total_items'),
  totalPages: int('total_pages'),
  list: orElse(list('list', ModelList), []),
  pageLinks: any('page_links'),
});
export type WishlistListingData = Of<typeof WishlistListingData>;

export const WishlistListingModel = record({
  status: int('status'),
  message: text('message'),
  data: object('data', WishlistListingData),
  error: own<string>('error'),
});
export type WishlistListingModel = Of<typeof WishlistListingModel>;
