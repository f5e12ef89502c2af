/*
 * Checks what the phone keeps of a shopper when she signs in, signs out or loses her session. The
 * tests go through currentShopper, SessionDetails and SupportDetails, which share the preferences,
 * and compare the outcome with the stored values. Remembered passwords are looked up in the
 * credential store instead. The last test fills the preferences and the bag first, then runs each
 * kind of logout and checks what is left.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { UserLogin } from './user_login';
import { locator } from '@/core/state/registry';
import { credentialStore } from '@/platform/credential_store';
import { Preferences } from '@/platform/preferences';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { deployment } from '@/platform/deployment';
import { BagCount } from './bag_count';
import { currentShopper } from './current_shopper';
import { logoutAndForget, logoutUser } from '@/shop/account/logout_user';
import { SessionDetails, SupportDetails } from './session_details';
import { storedKeys } from './stored_keys';

beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  // Values of one test would otherwise reach the next, such as a customer id that makes the fresh
  // guest a known shopper.
  prefs().clear();
});

test('after installing the app the shopper is a guest', () => {
  expect(currentShopper).toMatchObject({ isGuest: true, customerId: '0', isKnown: false });
  expect(currentShopper.details).toBeUndefined();
});

test('a shopper is known until she signs out, and is stored under the keys of earlier versions', () => {
  const seen = vi.fn();
  currentShopper.addListener(seen);
  currentShopper.signedIn(UserLogin.fromJson({ customer_id: 42, email: 'asha@shop.in' }));
  expect(currentShopper).toMatchObject({ isGuest: false, customerId: '42' });
  expect(currentShopper.details?.email).toBe('asha@shop.in');
  // The keys are written out here instead of taken from storedKeys, so that a changed key text
  // fails the test.
  expect([prefs().getBool('loginStatus'), prefs().getBool('browseAsGuest')]).toEqual([true, false]);
  // The id is stored as text. Action and success are dropped before the details are written, so
  // they come out as null.
  expect(JSON.parse(prefs().getString('userDetails')!)).toMatchObject({
    customer_id: '42',
    action: null,
    success: null,
  });

  currentShopper.signedOut();
  expect(currentShopper).toMatchObject({ isGuest: true, customerId: '0', isKnown: false });
  // One call for each change: signedIn and signedOut both notify through setSignedIn, and storing
  // the details doesn't notify.
  expect(seen).toHaveBeenCalledTimes(2);
});

test('an answer without a session id keeps the stored one', async () => {
  await SessionDetails.saveTrailId('trail-1');
  await SessionDetails.saveTrailId(null);
  expect(await SessionDetails.getTrailID()).toBe('trail-1');
});

test('remembered credentials stay out of the plain preferences', async () => {
  await SessionDetails.saveLoginDetails('asha@shop.in', 'Silk&Gold1');
  expect(await credentialStore.read('UserPassword')).toBe('Silk&Gold1');
  expect(prefs().keys).toEqual([]);
});

test("contacts that the shop doesn't send are taken from the build's settings", async () => {
  // Nothing is stored yet, so the link is built from the deployment's number, reduced to its
  // digits.
  const builtIn = new URL(SupportDetails.getWhatsAppDetails());
  expect(builtIn.href.startsWith(deployment.messagingSendLink)).toBe(true);
  expect(`+${builtIn.searchParams.get('phone')}`).toBe(deployment.supportWhatsapp);

  await SessionDetails.saveSupportDetails('https://chat.example/?phone=91', 'a@shop.in', '+911');
  expect(SupportDetails.getWhatsAppDetails()).toBe('https://chat.example/?phone=91');
  // None of these is a full web address, so each leads back to the built-in link.
  for (const link of ['', '911145678900', '+91 11 4567', 'https://', 'intent://chat#Intent;end']) {
    await SessionDetails.saveSupportDetails(link);
    expect(SupportDetails.getWhatsAppDetails()).toBe(builtIn.href);
  }
  // Leaving out the email and the mobile number removes those saved above. The email then comes
  // from the build's settings, while the number has no such substitute.
  await SessionDetails.saveSupportDetails('https://chat.example/?phone=91');
  expect([SupportDetails.getEmailSupport(), SupportDetails.getMobileSupport()]).toEqual([
    deployment.supportEmail,
    undefined,
  ]);
});

/**
 * Both lists follow the order of storedKeys, because the removed keys are compared in that order
 * below.
 */
const ofSession = ['userDetails', 'recently-viewed', 'show_signup_bottom_sheet'];
const typed = [
  'LastCustomerId',
  'email_address',
  'search_history',
  'vemracache',
  'custom_size_',
  'told-order',
  'leaving-since',
];
/**
 * Stands in no group of storedKeys, so it outlives an expired session but goes with a sign-out.
 */
const UNLISTED = 'a value that new code stores';

test.each([
  [true, 'Session Expired', ofSession],
  [false, 'Logout Clicked', [...ofSession, ...typed, UNLISTED]],
])('a logout makes the device a guest again (expired: %s)', async (expired, event, removed) => {
  const all = [...Object.values(storedKeys), `${storedKeys.landingPage}home`, UNLISTED];
  for (const key of all) prefs().set(key, '{}');
  // Replaces the "{}" that the loop has stored for the counter; the logout has to return this 3.
  await SessionDetails.browseAsGuestCounter(3);
  currentShopper.signedIn(UserLogin.fromJson({ customer_id: 42, email: 'asha@shop.in' }));
  BagCount.bagCount.value = 2;
  BagCount.adoptWishlist([7]);
  BagCount.cartBagItems.value = [{ productId: 7, sizeId: 1 }];
  // The match at the end needs exactly one tracked event, so earlier calls must not count.
  forgetRecordedCalls();

  expect(await (expired ? logoutUser(true) : logoutAndForget())).toBe(3);

  expect(currentShopper).toMatchObject({ isGuest: true, isKnown: false });
  expect(all.filter((key) => !prefs().keys.includes(key))).toEqual(removed);
  expect(await SessionDetails.getLocalLoggedOutState()).toBe(true);
  expect(await SessionDetails.getFirstTimeLoginPopUpState()).toBe(true);
  expect([BagCount.bagCount.value, BagCount.wishlistCount.value]).toEqual([0, 0]);
  expect(BagCount.findProdInWishlist(7) || BagCount.checkInBagProdSize(7, 1)).toBe(false);
  const events = recordedCalls('Segment', 'track').map(({ args }) => args);
  expect(events).toMatchObject([{ event }]);
});
