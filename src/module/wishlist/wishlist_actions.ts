/*
 * Handles a wishlist product's image click, its move to the bag and its removal. The last two open
 * a sheet first and do their work in its callback, which nothing awaits. There
 * WishlistCartActionProv is asked first, and the given WishlistProvider loses the product only
 * after a truthy answer.
 */
import type { ModelList } from '@/core/models/product/model_list';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { PDPPage } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { askForPrice } from '@/core/services/ask_for_price';
import { BagCount } from '@/core/services/bag_count';
import { WishlistCartActionProv } from '@/core/services/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { CartTracking } from '@/core/tracking/cart_tracking';
import { productAddedRemovedToWishlist } from '@/core/tracking/click_trackhandler';
import { noPDPCrash } from '@/core/utils/no_pdp_crash';
import { openSheet } from '@/core/widgets/popups/open_sheet';
import type { WishlistProvider } from './wishlist_provider';

export function wishlistProductImageClick(context: PageContext, product: ModelList): void {
  const { url, image } = product;
  if (!url) noPDPCrash();
  else {
    const known = { preModel: product.toProductDetailModel(), showButtonsWhileLoading: true };
    void routePushTo(context, PDPPage({ url, imageUrl: image, ...known }));
  }
}

export async function wishlistProductMovetoBag(
  context: PageContext,
  wishlist: WishlistProvider,
  product: ModelList,
): Promise<void> {
  if (product.priceOnRequest) {
    askForPrice(product.url);
    return;
  }
  const move = async (line: ModelList, isInBag?: boolean) => {
    // A falsy answer ends the move here, so the product stays listed and nothing is tracked.
    if (!(await appModel(WishlistCartActionProv).moveToBag(context, line, isInBag))) return;
    const sizeName = line.sizeName || 'NA';
    // What was bought in the size guide was reported there.
    if (!isInBag) {
      // The size comes from the line picked in the sheet, the rest from the product as listed; an
      // empty size is sent as "NA".
      new CartTracking().productAddFromWishlist(product, sizeName, { fromWishList: true });
    }
    // Looked up only after the move has succeeded: if BagCount still finds the id, the product
    // stays in the list.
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
    if (id === undefined) return;
    const actions = appModel(WishlistCartActionProv);
    // List and tracking wait for this answer, so a refused removal changes neither.
    if (!(await actions.addRemoveFromWishlistFunc(context, true, id))) return;
    wishlist.removeProductFromList(id);
    productAddedRemovedToWishlist(product, false, 'Wishlist', 0);
  };
  await openSheet(context, (sheets) => sheets.removeItem(context, image, () => void remove()));
}
