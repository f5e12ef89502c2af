import { prefs } from '@/core/state/preferences';
import { REQUEST_LIMIT } from '@/shop/backend/metered_request';
import { storedKeys } from '@/shop/shopper/stored_keys';

const KEY = storedKeys.leavingSince;

/** In milliseconds. Before the request to sign out, a session may have to be opened, with two more. */
const LONGEST = 3 * REQUEST_LIMIT;

/**
 * Whether the shopper has asked to sign out. The shop's answer may be lost, or the app closed before
 * it comes. So this is stored, and the phone forgets her whenever it hears that she is signed out.
 */
export const leaving = {
  get isWanted(): boolean {
    return prefs().getInt(KEY) !== undefined;
  },

  begin(): void {
    prefs().set(KEY, Date.now());
  },

  /** The shop says that she is still signed in. So she stays, unless it may only hear of it now. */
  failed(): void {
    const since = prefs().getInt(KEY) ?? 0;
    if (Date.now() - since > LONGEST) prefs().remove(KEY);
  },
};
