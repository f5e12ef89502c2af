import { EngagementService } from '@/shop/tracking/engagement_service';
import { globalData } from '@/shop/shopper/global_data';
import { prefs } from '@/core/state/preferences';
import { forgetDoubts } from '@/shop/backend/owner';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { globalEmailSubscribed } from '@/shop/shopper/email_subscription';
import { savedCustomizations } from '@/shop/product/sizes/saved_customizations';
import { orderAttempt } from '@/shop/shopper/order_attempt';
import { SessionDetails } from '@/shop/shopper/session_details';

/** Makes the device a guest's again; gives the number of guest sessions so far. */
export async function logoutUser(sessionExpired = false): Promise<number | undefined> {
  prefs().remove('recently-viewed');
  prefs().remove('show_signup_bottom_sheet');
  if (!sessionExpired) forgetForms();
  globalData.globalLoginNudgeDismissed = false;

  const session = new SessionDetails();
  currentShopper.signedOut();
  void session.clearSessionData();
  void session.setLocalLoggedOutState();
  void session.setFirstTimeLoginPopUpState(true);
  BagCount.reset();
  forgetDoubts();
  globalEmailSubscribed.value = undefined;

  await (sessionExpired ? EngagementService.sessionExpired() : EngagementService.logoutUserTrack());
  return prefs().getInt('guestCounter');
}

/** What she has typed would stand in the forms of whoever comes next; after a lost session she goes on. */
function forgetForms(): void {
  prefs().remove('email_address');
  orderAttempt.end();
  savedCustomizations.forgetEverything();
}
