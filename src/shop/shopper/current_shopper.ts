import { prefs } from '@/core/state/preferences';
import { storedKeys } from './stored_keys';
import { UserLogin } from './user_login';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { known } from '@/core/utils/texts';
import { crashlytics } from '@/platform/services/crashlytics';

const NOBODY = '0';

/**
 * Knows who uses the app. Signing in, signing out and opening a session set it here, and all other
 * code reads it here. Anyone who isn't signed in is a guest.
 */
class CurrentShopper extends ChangeNotifier {
  get isGuest(): boolean {
    return prefs().getBool(storedKeys.loginStatus) !== true;
  }

  /** "0" for a guest. */
  get customerId(): string {
    return prefs().getString(storedKeys.customerId) || NOBODY;
  }

  /** The id of the customer who uses the phone now, or "0" for a guest. */
  get holder(): string {
    return this.isGuest ? NOBODY : this.customerId;
  }

  /** Whether the device has a customer's data, even if her session has ended. */
  get isKnown(): boolean {
    return this.customerId !== NOBODY || prefs().getString(storedKeys.userDetails) !== undefined;
  }

  get details(): UserLogin | undefined {
    const stored = prefs().getString(storedKeys.userDetails);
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
    const last =
      this.customerId === NOBODY ? prefs().getString(storedKeys.lastCustomer) : this.customerId;
    return last !== undefined && last !== id;
  }

  signedIn(user: UserLogin): void {
    prefs().set(storedKeys.customerId, known(user.customer_id) ?? NOBODY);
    store(user);
    this.setSignedIn(true);
  }

  /** Stores the shopper's latest details from the shop. */
  keepDetails(user: UserLogin): void {
    store(user);
    this.notifyListeners();
  }

  signedOut(): void {
    if (this.customerId !== NOBODY) prefs().set(storedKeys.lastCustomer, this.customerId);
    prefs().set(storedKeys.customerId, NOBODY);
    prefs().remove(storedKeys.userDetails);
    this.setSignedIn(false);
  }

  /** Sets whether the shop's session is a signed-in one. The shopper's data stays. */
  setSignedIn(signedIn: boolean): void {
    prefs().set(storedKeys.loginStatus, signedIn);
    prefs().set(storedKeys.guest, !signedIn);
    this.notifyListeners();
  }
}

function store(user: UserLogin): void {
  const { action: _, success: __, error: ___, ...details } = user;
  prefs().set(storedKeys.userDetails, JSON.stringify(UserLogin.toJson(details)));
}

export const currentShopper = new CurrentShopper();
