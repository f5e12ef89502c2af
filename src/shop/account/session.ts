import { accountsInsightsApi, bootstrapAPI } from '@/shop/backend/api_urls';
import { ValueNotifier } from '@/core/state/change_notifier';
import { LoginProvider } from './login_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { logoutUser } from './logout_user';
import { SessionDetails } from '@/shop/shopper/session_details';
import type { SessionKeeper } from '@/shop/backend/base_client_api';

/** Whether a bootstrap of this run has worked. */
export const globalSessionOpen = new ValueNotifier(false);

/** How long a session that took the place of a refused one may be renewed without a word. */
const QUIET_TIME = 60_000;

let opening: Promise<boolean> | undefined;
let renewing = false;
let renewedAt = -Infinity;

/**
 * Asks the shop for a session, and takes over what comes with it: the country with its currency, who
 * is signed in, and what is in her bag. A call that fails changes nothing. Tells whether it found
 * that somebody is no longer signed in.
 */
export function openSession(): Promise<boolean> {
  opening ??= open().finally(() => (opening = undefined));
  return opening;
}

async function open(): Promise<boolean> {
  let boot = await LoginProvider.getIntroScreenList();
  if (boot.refused) {
    await SessionDetails.clearTrailID();
    boot = await LoginProvider.getIntroScreenList();
  }
  if (!boot.geoLocation) return false;
  globalSessionOpen.value = true;
  const hasLeft = takeLoginState(boot.isLoggedIn);
  void LoginProvider.getBagCount();
  return hasLeft;
}

/** On a shared phone nobody goes on under the name of who was signed in before. */
function takeLoginState(isLoggedIn: boolean | undefined): boolean {
  const hasLeft = isLoggedIn === false && currentShopper.isKnown;
  if (hasLeft) void logoutUser(true);
  else currentShopper.setSignedIn(isLoggedIn === true);
  return hasLeft;
}

/** `tellExpired`: what the shopper sees when the shop has ended her session. */
export const shopSession = (tellExpired: () => Promise<void>): SessionKeeper => ({
  /** A run whose first bootstrap has failed gets its session with the next thing that is loaded. */
  async ready(url) {
    if (!globalSessionOpen.value && url !== bootstrapAPI()) await openSession();
  },

  /**
   * The app fetches a new session and starts over as a guest. Answers that were under way for the old
   * session, and those to the calls made here, change nothing any more.
   */
  async refused(url, trailId) {
    const justRenewed = Date.now() - renewedAt < QUIET_TIME;
    // What a renewal asks for by itself must not start the next.
    if (renewing || url === bootstrapAPI()) return;
    if (justRenewed && url === accountsInsightsApi()) return;
    const current = await SessionDetails.getTrailID();
    if (trailId !== current) return;
    renewing = true;
    try {
      // Nobody has signed in since: a shop that refuses everything must not open home for ever.
      const isNew = justRenewed && currentShopper.isGuest;
      await SessionDetails.clearTrailID();
      const hasLeft = await openSession();
      renewedAt = Date.now();
      if (isNew || !current) return;
      if (!hasLeft) void logoutUser(true);
      await tellExpired();
    } finally {
      renewing = false;
    }
  },
});
