/*
 * Sends a shopper on from the bag: a guest gets the login sheet, anyone else the shipping page.
 * Tracking and navigation are started without being awaited, so neither holds up the caller.
 */
import type { PageContext } from '@/core/navigation/page_context';
import { ShippingPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { track } from '@/shop/tracking/track';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { openSheet } from '@/screens/sheets/open_sheet';

/** Opens the address step. A guest signs in first and then comes back to the bag. */
export async function push2ShipPage(context: PageContext): Promise<void> {
  // Ends here for a guest even after a successful login; checkout takes another tap.
  if (currentShopper.isGuest) return signInFromBag(context, 'Checkout');
  void UserTrackingDetails.trackScreen('Checkout Page');
  void routePushTo(context, ShippingPage());
}

/**
 * `category` only labels the tracking event; the sheet itself is told 'cart'.
 */
export async function signInFromBag(context: PageContext, category: string): Promise<void> {
  await openSheet(context, (sheets) => {
    track('Lets Get Personal Modal Shown', category, '');
    return sheets.getLoginBottomSheet(context, 'cart');
  });
}
