/*
 * Takes the shopper from the bag to the shipping page, or through `openSheet` to the login sheet
 * if she is a guest. The login path is exported for other callers, which name their own tracking
 * category.
 */
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { ShippingPage } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { currentShopper } from '@/core/services/current_shopper';
import { track } from '@/core/tracking/track';
import { UserTrackingDetails } from '@/core/tracking/user_tracking_details';
import { openSheet } from '@/core/widgets/popups/open_sheet';

/** On to the addresses. A guest signs in first, and comes back to the bag. */
export async function push2ShipPage(context: PageContext): Promise<void> {
  if (currentShopper.isGuest) return signInFromBag(context, 'Checkout');
  // Neither the tracking nor the navigation is awaited, so the promise does not tell when the
  // shipping page is there.
  void new UserTrackingDetails().trackScreen('Checkout Page');
  void routePushTo(context, ShippingPage());
}

export async function signInFromBag(context: PageContext, category: string): Promise<void> {
  // Tracking sits in the callback, so the event is sent only once `openSheet` gets to building the
  // sheet.
  await openSheet(context, (sheets) => {
    track('Lets Get Personal Modal Shown', category, '');
    return sheets.getLoginBottomSheet(context, 'cart');
  });
}
