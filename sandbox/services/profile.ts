import { productOf } from '../data/catalogue';
import { envelope } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { post, put } from '../http/router';
import { shopService } from '../http/service';
import { isGuest } from '../state/shopper';

const { success, refusal } = envelope('profile');

const ADDED = 1503;
const REMOVED = 1504;
const NOT_SIGNED_IN = 1501;
const PRODUCT_GONE = 1701;

/** What belongs to a signed-in shopper. */
export const profile = shopService('profile', [
  post('/wishlist/items/:id', (request) => {
    const id = Number(request.params.id);
    if (!productOf(id)) return refusal('This piece has left the shop.', PRODUCT_GONE);
    return changeWishlist(request, ADDED, (others) => [id, ...others]);
  }),
  put('/wishlist/items/:id/delete', (request) =>
    changeWishlist(request, REMOVED, (others) => others),
  ),
]);

function changeWishlist(
  { session: { shopper }, params }: ShopRequest,
  code: number,
  change: (others: number[]) => number[],
) {
  if (isGuest(shopper)) return refusal('Please sign in to keep a wishlist.', NOT_SIGNED_IN);
  shopper.wishlist = change(shopper.wishlist.filter((id) => id !== Number(params.id)));
  return success({ code, wishlist_items: shopper.wishlist });
}
