/*
 * Serves the wishlist and the followed designers of the session's shopper, and adds the account
 * and balance routes from elsewhere. Both lists change in the same way: a helper turns guests
 * away, takes the id out of the list and lets the route's callback build the new list from the
 * rest. That is why adding twice leaves no duplicate and removing something absent does no harm.
 */
import { productOf } from '../data/catalogue/all_products';
import { productCard } from '../data/catalogue/answers/product_card';
import { followedDesigners, isDesigner } from '../data/designer_directory';
import { NOT_SIGNED_IN, PRODUCT_GONE } from '../data/refusals';
import { envelope } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { get, post, put } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { currencyOf, locationOf } from '../state/place';
import { isGuest } from '../state/shopper';
import { accountDetails } from './account_details';
import { balanceRoutes } from './balances';

const { success, refusal } = envelope('profile');

const ADDED = 1503;
const REMOVED = 1504;
const DESIGNER_GONE = 1702;

const ON_A_PAGE = 12;

/** What belongs to a signed-in shopper. */
export const profile = shopService('profile', [
  get('/wishlist', (request) => success(wholeAddresses(request, wishlistPage(request)))),
  post('/wishlist/items/:id', (request) => {
    const id = Number(request.params.id);
    // Only adding looks the product up. Removal skips this check, so a piece that has left the
    // shop can still be taken off the list.
    if (!productOf(id)) return refusal('This piece has left the shop.', PRODUCT_GONE);
    // The newest wish comes first; adding 7 to [5, 7, 9] gives [7, 5, 9].
    return changeWishlist(request, ADDED, (others) => [id, ...others]);
  }),
  put('/wishlist/items/:id/delete', (request) =>
    changeWishlist(request, REMOVED, (others) => others),
  ),
  ...accountDetails,
  get('/users/:customer/designers', ({ session }) =>
    success(followedDesigners(session.shopper.followedDesigners)),
  ),
  post('/users/designers/follow/:id', (request) => {
    if (!isDesigner(Number(request.params.id))) {
      return refusal('This designer has left the shop.', DESIGNER_GONE);
    }
    // Designers are appended instead, so following 5 again turns [5, 8] into [8, 5].
    return changeFollowed(request, 'Now among your designers', (id, others) => [...others, id]);
  }),
  post('/users/designers/unfollow/:id', (request) =>
    changeFollowed(request, 'No longer among your designers', (_, others) => others),
  ),
  ...balanceRoutes,
]);

/** Counted anew for each request, so that the later pages move up when something leaves. */
function wishlistPage(request: ShopRequest) {
  const { shopper } = request.session;
  // A missing, zero or unreadable page number counts as 1, and a negative one is raised to 1.
  const page = Math.max(1, Number(request.url.searchParams.get('p')) || 1);
  // Ids without a product are dropped before counting, so totals and pages match what can be
  // shown. With 13 pieces left there are 2 pages, and the second holds one piece.
  const wished = shopper.wishlist.flatMap((id) => productOf(id) ?? []);
  const pages = Math.ceil(wished.length / ON_A_PAGE);
  return {
    total_items: wished.length,
    total_pages: pages,
    list: wished
      .slice((page - 1) * ON_A_PAGE, page * ON_A_PAGE)
      .map((product) => productCard(product, locationOf(request).code, currencyOf(request))),
    page_links: Array.from({ length: pages }, (_, index) => `/wishlist?p=${index + 1}`),
  };
}

function changeWishlist(
  { session: { shopper }, params }: ShopRequest,
  code: number,
  change: (others: number[]) => number[],
) {
  if (isGuest(shopper)) return refusal('Please sign in to keep a wishlist.', NOT_SIGNED_IN);
  // The params hold text and the list holds numbers, so the id is converted before comparing.
  shopper.wishlist = change(shopper.wishlist.filter((id) => id !== Number(params.id)));
  return success({ code, wishlist_items: shopper.wishlist });
}

function changeFollowed(
  { session: { shopper }, params }: ShopRequest,
  message: string,
  change: (id: number, others: number[]) => number[],
) {
  // Checked before anything is written, so a guest's list stays as it was.
  if (isGuest(shopper)) return refusal('Please sign in to follow a designer.', NOT_SIGNED_IN);
  const id = Number(params.id);
  const others = shopper.followedDesigners.filter((followed) => followed !== id);
  shopper.followedDesigners = change(id, others);
  return success({ message });
}
