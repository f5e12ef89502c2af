import type { PageContext } from '@/core/navigation/page_context';
import { ShoppingBagPage, WishlistDesignPage } from '@/shop/navigation/pages';
import { ROUTE_BACK_TO_PRODUCT, routePushTo } from '@/shop/navigation/router';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { track } from '@/shop/tracking/track';
import { openSheet } from '@/screens/sheets/open_sheet';

/** Opens the bag or the wishlist. Guests have a bag, but have to sign in for a wishlist. */
export async function routeToShoppingBagWishlistWithUpdate(
  context: PageContext,
  toBag: boolean,
): Promise<void> {
  if (toBag) void routePushTo(context, ShoppingBagPage());
  else if (!currentShopper.isGuest) void routePushTo(context, WishlistDesignPage());
  else {
    await openSheet(context, (sheets) => {
      track('Lets Get Personal Modal Shown', 'Wishlist Page', '');
      return sheets.getLoginBottomSheet(context, ROUTE_BACK_TO_PRODUCT);
    });
  }
}
