/*
 * Draws the bag row that leads to the wishlist and handles its tap. A guest is sent to sign in;
 * for a signed-in shopper the wishlist is fetched while the page is busy and then shown as a rail
 * in a sheet over the bag.
 */
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { customSnackBar } from '@/core/popups/toast';
import { openSheet } from '@/screens/sheets/open_sheet';
import { commonImages } from '@/images/common';
import { BagRow } from './line/bag_row';
import { CompleteFromWishlist } from './complete_from_wishlist';
import { signInFromBag } from './push_to_ship_page';

/** Opens the wishlist from the bag. */
export function AddFromWishlist() {
  const context = usePageContext();
  return (
    <BagRow
      icon={commonImages.heartStatic}
      label="Add items from Wishlist"
      onTap={() => void getWishlistingItems(context)}
    />
  );
}

async function getWishlistingItems(context: PageContext): Promise<void> {
  // Tested before the fetch, so a guest's tap reaches neither the request nor the tracking below.
  if (currentShopper.isGuest) return signInFromBag(context, 'Wishlist Page');
  const { data, error } = await whileBusy(() => ProfileProvider.getWishListNode(1));
  CartTracking.commonCartTrack('Wishlist Initiated', '');
  // Covers a failed answer and an empty list alike: the error's words win if there are any. Past
  // this line the list holds at least one product.
  if (!data?.list.length) return customSnackBar(error ?? 'No Wishlisted Item Found');
  // The rail needs the bag's own context because it closes its sheet before it acts.
  const rail = <CompleteFromWishlist products={data.list} bagPage={context} />;
  await openSheet(context, (sheets) => sheets.vemraCommon(context, rail, 'WISHLIST'));
}
