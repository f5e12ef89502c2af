import {
  any,
  int,
  list,
  object,
  orElse,
  orFail,
  own,
  record,
  text,
  type Of,
} from '@/core/utils/json_record';
import { ModelList } from '@/shop/product/model_list';

/** An empty wishlist counts as a failed call, because there is nothing to show. */
export const EMPTY_WISHLIST = { error: 'Your wishlist is empty', errorState: 'missing' } as const;

/** One page of the wishlist. */
const WishlistListingData = record({
  totalItems: int('total_items'),
  totalPages: int('total_pages'),
  list: orElse(orFail(list('list', ModelList)), []),
  pageLinks: any('page_links'),
});
type WishlistListingData = Of<typeof WishlistListingData>;

export const WishlistListingModel = record({
  status: int('status'),
  message: text('message'),
  data: orFail(object('data', WishlistListingData)),
  error: own<string>('error'),
});
export type WishlistListingModel = Of<typeof WishlistListingModel>;
