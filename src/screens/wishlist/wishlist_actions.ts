/*
 * Carries out what a shopper can do with a wished product: open it, move it to the bag or remove
 * it. The last two first open a sheet, and its callback does the work. A product leaves the page's
 * list only after the shop-side action has reported success, so a failure leaves the list as it
 * was.
 */
import type { ModelList } from '@/shop/product/model_list';
import type { PageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { askForPrice } from '@/shop/product/ask_for_price';
import { BagCount } from '@/shop/shopper/bag_count';
import { WishlistCartActionProv } from '@/shop/bag/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { productAddedRemovedToWishlist } from '@/shop/product/card_tracking';
import { noPDPCrash } from '@/shop/product/no_pdp_crash';
import { openSheet } from '@/screens/sheets/open_sheet';
import type { WishlistProvider } from './wishlist_provider';

export function wishlistProductImageClick(context: PageContext, product: ModelList): void {
  const { url, image } = product;
  if (!url) noPDPCrash();
  else {
    // What the tile already knows goes along, so the product page has a model to start from.
    const known = { preModel: product.toProductDetailModel(), showButtonsWhileLoading: true };
    void routePushTo(context, PDPPage({ url, imageUrl: image, ...known }));
  }
}

export async function wishlistProductMovetoBag(
  context: PageContext,
  wishlist: WishlistProvider,
  product: ModelList,
): Promise<void> {
  // Such a product has no price to buy at, so the shopper asks for one and no sheet opens.
  if (product.priceOnRequest) {
    askForPrice(product.url);
    return;
  }
  const move = async (line: ModelList, isInBag?: boolean) => {
    if (!(await appModel(WishlistCartActionProv).moveToBag(context, line, isInBag))) return;
    // A product that still counts as wished after the move stays in the list.
    if (!BagCount.findProdInWishlist(product.id)) wishlist.removeProductFromList(product.id!);
  };
  await openSheet(context, (sheets) =>
    sheets.vemraWishlistSizeBottomSheet(
      context,
      product,
      (line, isInBag) => void move(line, isInBag),
    ),
  );
}

export async function wishlistProductRemoval(
  context: PageContext,
  wishlist: WishlistProvider,
  product: ModelList,
): Promise<void> {
  const { id, image } = product;
  const remove = async () => {
    // Compared with undefined, so an id of 0 would still be removed.
    if (id === undefined) return;
    const actions = appModel(WishlistCartActionProv);
    if (!(await actions.addRemoveFromWishlistFunc(context, true, id))) return;
    wishlist.removeProductFromList(id);
    // Comes last, so that only completed removals are tracked.
    productAddedRemovedToWishlist(product, false, 'Wishlist', 0);
  };
  await openSheet(context, (sheets) => sheets.removeItem(context, image, () => void remove()));
}
