import { EngagementService } from './engagement_service';
import { quietly } from '@/core/utils/quietly';
import { getAnonyID } from './visitor';
import type { UserLogin } from '@/shop/shopper/user_login';
import { SessionDetails } from '@/shop/shopper/session_details';
import { known } from '@/core/utils/texts';
import { firebaseAnalytics } from '@/platform/services/firebase_analytics';
import type { PlainEvent } from './events';
import { track } from './track';

export interface ScreenDetails {
  id?: number | string;
  pageNo?: number;
  title?: string;
}

interface AuthDetails {
  eventCategory?: string;
  fromCart?: boolean;
  label?: string;
}

const startOf = (fromCart: boolean) => (fromCart ? 'Cart' : 'Welcome screen');

/** Tells the analytics services who the shopper is and which screen is open. */
export const UserTrackingDetails = {
  // The inner name is the function imported from `visitor`, not this method, so the call doesn't
  // recurse.
  getAnonyID(): Promise<string> {
    return getAnonyID();
  },

  async trackScreen(name: string, { id, pageNo, title }: ScreenDetails = {}): Promise<void> {
    void EngagementService.trackScreen(name, { title, id, page_no: pageNo });
  },

  identityUserTracking(user: UserLogin): Promise<void> {
    return quietly(async () => {
      const id = known(user.customer_id);
      const count = await SessionDetails.getbrowseAsGuestCounter();
      // Firebase takes null as "no user", whereas `identify` gets '0' for a shopper without an id.
      // Both awaits come before `identify`, so if the counter or this call fails, the shopper
      // isn't identified.
      await firebaseAnalytics.setUserId(id ?? null);
      void EngagementService.identify(id ?? '0', {
        name: known(user.firstname) ?? 'User',
        email: known(user.email) ?? null,
        count,
        mobile_number: known(user.mobile) ?? null,
        dob: known(user.dob) ?? null,
        Birthdate: birthdate(user.dob),
        gender: known(user.gender) ?? null,
        address: null,
      });
    });
  },

  trackCommonAuthEvent(
    name: PlainEvent,
    { eventCategory, fromCart = false, label = '' }: AuthDetails = {},
  ): void {
    // `||` lets an empty category fall back as well: without a category and without `fromCart`,
    // the event is filed under 'Welcome screen'.
    track(name, eventCategory || startOf(fromCart), label);
  },

  trackSingUpFailure(email: string, fromCart: boolean, message: string, method: string) {
    return trackFailure('Signup Failure', email, fromCart, message, method);
  },

  trackSigningFailure(email: string, fromCart: boolean, message: string, method: string) {
    return trackFailure('Login Failure', email, fromCart, message, method);
  },

  async trackSingUpSuccess(email: string, fromCart: boolean, method: string): Promise<void> {
    const properties = { event_category: startOf(fromCart), event_label: method, email };
    // Firebase gets the sign-up under an event name of its own, with the method both as label and
    // as `method`. The engagement service is told after this call has ended.
    await quietly(() => firebaseAnalytics.logEvent('sign_up', { ...properties, method }));
    void EngagementService.trackEvent('Signup Success', properties);
  },

  async trackSingInSuccess(
    customerId: string,
    email: string,
    fromCart: boolean,
    method: string,
    { fromPopup }: { fromPopup?: string } = {},
  ): Promise<void> {
    // A popup's name replaces the cart or welcome screen as category. With `??`, even an empty
    // name counts as given, unlike the category in `trackCommonAuthEvent`.
    const properties = {
      event_category: fromPopup ?? startOf(fromCart),
      event_label: method,
      email,
      userId: known(customerId) ?? '0',
    };
    await quietly(() => firebaseAnalytics.logEvent('login', properties));
    void EngagementService.trackEvent('Login Success', properties);
  },

  /** `filledFields` is the number of details that the shopper has filled in. */
  trackProfileUpdated(user: UserLogin, filledFields: number): void {
    track('Profile Updated', 'Profile Page', String(filledFields), {
      Name: known(user.name) ?? 'User',
      Email: known(user.email) ?? '',
      mobile_number: known(user.mobile) ?? null,
      Birthdate: birthdate(user.dob),
      Gender: known(user.gender) ?? null,
    });
  },

  trackGuest(): Promise<void> {
    return quietly(async () => {
      const count = await SessionDetails.getbrowseAsGuestCounter();
      void EngagementService.trackEvent('Browse as a Guest', { event_category: 'Signup', count });
    });
  },
};

function trackFailure(
  event: 'Signup Failure' | 'Login Failure',
  email: string,
  fromCart: boolean,
  message: string,
  method: string,
): Promise<void> {
  return EngagementService.trackEvent(event, {
    event_category: startOf(fromCart),
    event_label: method,
    message,
    email,
  });
}

/** Midnight of the birthday; null if the text is no date. */
function birthdate(dob: string | undefined): string | null {
  // Only the start of the text has to be a date, so a time behind it is cut off: '1990-05-17
  // 08:30' gives '1990-05-17T00:00:00.000'. '1990-13-01' fits the pattern, but `Date.parse`
  // rejects month 13, so the result is null. The text is never converted to a Date and back, so no
  // time zone can shift the day.
  const day = /^\d{4}-\d{2}-\d{2}/.exec(dob ?? '')?.[0];
  return day && !Number.isNaN(Date.parse(day)) ? `${day}T00:00:00.000` : null;
}
