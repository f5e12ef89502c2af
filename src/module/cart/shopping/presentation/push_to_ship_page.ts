/*
 * Takes the shopper from the bag to the shipping page, or to the login sheet if she is a guest.
 * The login path can also be called by itself, with a category that says what led to it.
 */
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { ShippingPage } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { currentShopper } from '@/core/services/current_shopper';
import { track } from '@/core/tracking/track';
import { UserTrackingDetails } from '@/core/tracking/user_tracking_details';

/** On to the addresses. A guest signs in first, and comes back to the bag. */
export async function push2ShipPage(context: PageContext): Promise<void> {
  // Returning here keeps a guest from being tracked on, or sent to, the checkout page.
  if (currentShopper.isGuest) return signInFromBag(context, 'Checkout');
  void new UserTrackingDetails().trackScreen('Checkout Page');
  void routePushTo(context, ShippingPage());
}

export async function signInFromBag(context: PageContext, category: string): Promise<void> {
  // Reported before the popup's code is fetched, so the event does not wait for the download.
  track('Lets Get Personal Modal Shown', category, '');
  const { CustomBottomSheet } = await import('@/core/widgets/popups/custom_bottom_sheet');
  await new CustomBottomSheet().getLoginBottomSheet(context, 'cart');
}
