import { EngagementService } from '@/shop/tracking/engagement_service';
import { loginNudge } from '@/shop/shopper/login_nudge';
import { prefs } from '@/core/state/preferences';
import { forgetDoubts } from '@/shop/backend/owner';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { globalEmailSubscribed } from '@/shop/shopper/email_subscription';
import { SessionDetails } from '@/shop/shopper/session_details';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { forgetShopper } from './forget_shopper';
import { leaving } from './leaving';

/** Signs the shopper out on this device. Gives the number of guest sessions so far. */
export async function logoutUser(sessionExpired = false): Promise<number | undefined> {
  loginNudge.globalLoginNudgeDismissed = false;

  currentShopper.signedOut();
  void SessionDetails.clearSessionData();
  void SessionDetails.setLocalLoggedOutState();
  void SessionDetails.setFirstTimeLoginPopUpState(true);
  BagCount.reset();
  forgetDoubts();
  globalEmailSubscribed.value = undefined;
  if (leaving.isWanted) forgetShopper();

  await (sessionExpired ? EngagementService.sessionExpired() : EngagementService.logoutUserTrack());
  return prefs().getInt(storedKeys.guestCounter);
}

/**
 * For a shopper who wants to leave. If only her session has ended, she isn't forgotten, and finds
 * what she has typed when she signs in again.
 */
export function logoutAndForget(): Promise<number | undefined> {
  leaving.begin();
  return logoutUser();
}
