import { prefs } from '@/core/state/preferences';
import { UserLogin } from './user_login';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { known } from '@/core/utils/texts';
import { crashlytics } from '@/platform/services/crashlytics';

const LOGIN_STATUS = 'loginStatus';
const GUEST = 'browseAsGuest';
const CUSTOMER_ID = 'CustomerId';
const USER_DETAILS = 'userDetails';

/**
 * The customer whose session has ended without a sign-out. Her data stays on the phone until she
 * signs in again, and goes if someone else does.
 */
const LAST_CUSTOMER = 'LastCustomerId';

const NOBODY = '0';

/**
 * Knows who uses the app. Signing in, signing out and opening a session set it here, and all other
 * code reads it here. Anyone who isn't signed in is a guest.
 */
class CurrentShopper extends ChangeNotifier {
  get isGuest(): boolean {
    return prefs().getBool(LOGIN_STATUS) !== true;
  }

  /** "0" for a guest. */
  get customerId(): string {
    return prefs().getString(CUSTOMER_ID) || NOBODY;
  }

  /** The id of the customer who uses the phone now, or "0" for a guest. */
  get holder(): string {
    return this.isGuest ? NOBODY : this.customerId;
  }

  /** Whether the device has a customer's data, even if her session has ended. */
  get isKnown(): boolean {
    return this.customerId !== NOBODY || prefs().getString(USER_DETAILS) !== undefined;
  }

  get details(): UserLogin | undefined {
    const stored = prefs().getString(USER_DETAILS);
    if (stored === undefined) return undefined;
    try {
      return UserLogin.fromJson(JSON.parse(stored));
    } catch (error) {
      crashlytics.recordError(error);
      return undefined;
    }
  }

  /** Whether the data on the phone belongs to another customer than `user`. */
  isAnother({ customer_id: id }: UserLogin): boolean {
    const last = this.customerId === NOBODY ? prefs().getString(LAST_CUSTOMER) : this.customerId;
    return last !== undefined && last !== id;
  }

  signedIn(user: UserLogin): void {
    prefs().set(CUSTOMER_ID, known(user.customer_id) ?? NOBODY);
    store(user);
    this.setSignedIn(true);
  }

  /** Stores the shopper's latest details from the shop. */
  keepDetails(user: UserLogin): void {
    store(user);
    this.notifyListeners();
  }

  signedOut(): void {
    if (this.customerId !== NOBODY) prefs().set(LAST_CUSTOMER, this.customerId);
    prefs().set(CUSTOMER_ID, NOBODY);
    prefs().remove(USER_DETAILS);
    this.setSignedIn(false);
  }

  /** Forgets the last customer: what is typed from now on belongs to the next one who signs in. */
  leavesNothing(): void {
    prefs().remove(LAST_CUSTOMER);
  }

  /** Sets whether the shop's session is a signed-in one. The shopper's data stays. */
  setSignedIn(signedIn: boolean): void {
    prefs().set(LOGIN_STATUS, signedIn);
    prefs().set(GUEST, !signedIn);
    this.notifyListeners();
  }
}

function store(user: UserLogin): void {
  const { action: _, success: __, error: ___, ...details } = user;
  prefs().set(USER_DETAILS, JSON.stringify(UserLogin.toJson(details)));
}

export const currentShopper = new CurrentShopper();
