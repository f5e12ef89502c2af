import {
  accountsInsightsApi,
  bootstrapAPI,
  logoutApi,
  orderAcknowledgmentApi,
} from '@/shop/backend/api_urls';
import { ValueNotifier } from '@/core/state/change_notifier';
import { within } from '@/core/utils/within';
import { isShoppersOwn } from '@/shop/backend/late_answer';
import { PATIENCE } from '@/shop/backend/owner';
import { leaving } from './leaving';
import { LoginProvider } from './login_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { logoutUser } from './logout_user';
import { SessionDetails } from '@/shop/shopper/session_details';
import type { SessionKeeper } from '@/shop/backend/base_client_api';

/** Whether the shop has opened a session since the app was started. */
export const globalSessionOpen = new ValueNotifier(false);

/**
 * If the shop refuses a renewed session within this time, it is renewed again without telling a
 * guest.
 */
const QUIET_TIME = 60_000;

/**
 * After an attempt to open a session that has taken longer than this in vain, requests go out without
 * one for as long.
 */
const PAUSE = 5000;

let pausedUntil = -Infinity;
let opening: Promise<boolean> | undefined;
let reopening: Promise<void> | undefined;
let renewing = false;
let renewedAt = -Infinity;

/**
 * Asks the shop for a session, and adopts what comes with it: the country and its currency, who is
 * signed in, and what is in the bag. A failed call changes nothing. Gives true if the shopper turns
 * out to be signed out.
 */
export function openSession(): Promise<boolean> {
  opening ??= open().finally(() => (opening = undefined));
  return opening;
}

async function open(): Promise<boolean> {
  const begun = Date.now();
  let boot = await LoginProvider.getIntroScreenList();
  if (boot.refused) {
    await SessionDetails.clearTrailID();
    boot = await LoginProvider.getIntroScreenList();
  }
  if (!boot.geoLocation) {
    const now = Date.now();
    if (now - begun > PAUSE) pausedUntil = now + PAUSE;
    return false;
  }
  globalSessionOpen.value = true;
  const hasLeft = takeLoginState(boot.isLoggedIn);
  void LoginProvider.getBagCount();
  return hasLeft;
}

/**
 * If the shop says that nobody is signed in, signs out here as well: the next person on a shared
 * phone must not act under the last shopper's name.
 */
function takeLoginState(isLoggedIn: boolean | undefined): boolean {
  const hasLeft = isLoggedIn === false && currentShopper.isKnown;
  if (isLoggedIn) leaving.failed();
  if (hasLeft) void logoutUser(true);
  else currentShopper.setSignedIn(isLoggedIn === true);
  return hasLeft;
}

/** What the shopper sees when the shop has ended her session. `isWanted` if she has asked to sign out. */
type TellEnded = (isWanted: boolean) => Promise<void>;

/** Opens a session for all requests that wait for one. Should hers have ended, she is told once. */
function reopen(tellEnded: TellEnded): Promise<void> {
  const openAndTell = async () => {
    const { isWanted } = leaving;
    // If the shop has refused a request meanwhile, she hears of it by that.
    if ((await openSession()) && !renewing) await tellEnded(isWanted);
  };
  reopening ??= openAndTell().finally(() => (reopening = undefined));
  return reopening;
}

export const shopSession = (tellEnded: TellEnded): SessionKeeper => ({
  /** If opening a session failed at the start of the app, a later request opens it. */
  async ready(url) {
    if (globalSessionOpen.value || url === bootstrapAPI()) return true;
    const mustKnow = isShoppersOwn(url) && leaving.isWanted;
    if (mustKnow || Date.now() >= pausedUntil) await reopen(tellEnded);
    return globalSessionOpen.value || !mustKnow;
  },

  /** A new session says who is signed in, also if the answer comes late. */
  async isStillIn() {
    globalSessionOpen.value = false;
    await within(PATIENCE, reopen(tellEnded));
    // If the answer is lost, the next request asks again.
    opening = reopening = undefined;
    return globalSessionOpen.value ? !currentShopper.isGuest : undefined;
  },

  /**
   * Opens a new session and starts again as a guest. Late answers to the old session, and to the
   * calls made here, are ignored.
   */
  async refused(url, trailId) {
    // The shop may only refuse to speak of a payment. The counts are asked for next, and tell.
    if (url.startsWith(orderAcknowledgmentApi(''))) return;
    const justRenewed = Date.now() - renewedAt < QUIET_TIME;
    // The renewal makes requests of its own, which must not start another renewal.
    if (renewing || url === bootstrapAPI()) return;
    if (justRenewed && url === accountsInsightsApi()) return;
    const current = await SessionDetails.getTrailID();
    if (trailId !== current) return;
    renewing = true;
    try {
      // Still a guest right after a renewal: a shop that refuses every session must not open home
      // again and again.
      const isNew = justRenewed && currentShopper.isGuest;
      await SessionDetails.clearTrailID();
      const hasLeft = await openSession();
      renewedAt = Date.now();
      if (isNew || !current) return;
      if (!hasLeft) void logoutUser(true);
      await tellEnded(url === logoutApi());
    } finally {
      renewing = false;
    }
  },
});
