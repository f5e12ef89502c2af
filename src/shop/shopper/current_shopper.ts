import { prefs } from '@/core/state/preferences';
import { UserLogin } from './user_login';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { known } from '@/core/utils/texts';
import { crashlytics } from '@/platform/services/crashlytics';

const LOGIN_STATUS = 'loginStatus';
const GUEST = 'browseAsGuest';
const CUSTOMER_ID = 'CustomerId';
const USER_DETAILS = 'userDetails';

/** Whose session has ended by itself: what she has left on the phone waits for her. */
const LAST_CUSTOMER = 'LastCustomerId';

const NOBODY = '0';

/**
 * Who uses the app. Signing in, signing out and the answer of the bootstrap say it here, and
 * everybody else asks here. Whoever has not signed in is a guest.
 */
class CurrentShopper extends ChangeNotifier {
  get isGuest(): boolean {
    return prefs().getBool(LOGIN_STATUS) !== true;
  }

  /** "0" for a guest. */
  get customerId(): string {
    return prefs().getString(CUSTOMER_ID) || NOBODY;
  }

  /** Whose phone it is right now, a guest's included. */
  get holder(): string {
    return this.isGuest ? NOBODY : this.customerId;
  }

  /** Whether the device holds somebody's data, whatever the shop says of her session. */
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

  /** Whether what the phone holds was left by another customer. */
  isAnother({ customer_id: id }: UserLogin): boolean {
    const last = this.customerId === NOBODY ? prefs().getString(LAST_CUSTOMER) : this.customerId;
    return last !== undefined && last !== id;
  }

  signedIn(user: UserLogin): void {
    prefs().set(CUSTOMER_ID, known(user.customer_id) ?? NOBODY);
    store(user);
    this.setSignedIn(true);
  }

  /** What the shop says of her by now. */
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

  /** Whatever comes from now on belongs to whoever signs in next. */
  leavesNothing(): void {
    prefs().remove(LAST_CUSTOMER);
  }

  /** The shop has told whether the session is a signed-in one; her data stays. */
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
