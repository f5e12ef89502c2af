import { beforeEach, expect, test } from 'vitest';
import { prefs } from '@/core/global/preferences';
import { UserLogin } from '@/core/models/user_login';
import { locator } from '@/core/state/registry';
import { credentialStore } from '@/platform/credential_store';
import { Preferences } from '@/platform/preferences';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { settings } from '@/platform/settings';
import { BagCount } from './bag_count';
import { logoutUser } from './logout_user';
import { SessionDetails, SupportDetails } from './session_details';

const session = new SessionDetails();

beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  prefs().clear();
});

test('a fresh install knows nobody', async () => {
  expect(await session.getTrailID()).toBe('');
  expect(await session.checkCustomerID()).toBeUndefined();
  expect(await session.getUserDetails()).toBeUndefined();
  expect(await session.checkGuest()).toBe(false);
  expect(await session.getbrowseAsGuestCounter()).toBe(0);
});

test('the login status decides on the guest flag, whatever is written right after it', async () => {
  for (const status of [true, false]) {
    const stored = session.loginStatus(status);
    void session.browseAsGuest(status);
    await stored;
    expect(await session.checkGuest()).toBe(!status);
  }
});

test('an answer without a trail id keeps the known one', async () => {
  await session.saveTrailId('trail-1', '0');
  await session.saveTrailId(null, '42');
  expect(await session.getTrailID()).toBe('trail-1');
  expect(await session.checkCustomerID()).toBe('42');
});

test('remembered credentials stay out of the plain preferences', async () => {
  await session.saveLoginDetails('asha@shop.in', 'Silk&Gold1');
  expect(await credentialStore.read('UserPassword')).toBe('Silk&Gold1');
  expect(prefs().keys).toEqual([]);
});

test('contacts that the backend does not name fall back to those of the build', async () => {
  const support = new SupportDetails();
  const builtIn = new URL(support.getWhatsAppDetails());
  expect(builtIn.href.startsWith(settings.messagingSendLink)).toBe(true);
  expect(`+${builtIn.searchParams.get('phone')}`).toBe(settings.supportWhatsapp);

  await session.saveSupportDetails('https://chat.example/?phone=91', 'a@shop.in', '+911');
  expect(support.getWhatsAppDetails()).toBe('https://chat.example/?phone=91');
  for (const link of ['', '911145678900', '+91 11 4567', 'https://', 'intent://chat#Intent;end']) {
    await session.saveSupportDetails(link);
    expect(support.getWhatsAppDetails()).toBe(builtIn.href);
  }
  await session.saveSupportDetails('https://chat.example/?phone=91');
  expect([support.getEmailSupport(), support.getMobileSupport()]).toEqual([
    settings.supportEmail,
    undefined,
  ]);
});

test.each([
  [true, 'Session Expired'],
  [false, 'Logout Clicked'],
])('a logout makes the device a guest again (expired: %s)', async (expired, event) => {
  await session.saveTrailId('trail-1', '42');
  await session.browseAsGuestCounter(3);
  UserLogin.fromJson({ customer_id: 42, email: 'asha@shop.in' });
  prefs().set('recently-viewed', '{}');
  BagCount.bagCount.value = 2;
  BagCount.wishlistCount.value = 1;
  BagCount.wishlistItems = [7];
  BagCount.cartBagItems = [{ productId: 7, sizeId: 1 }];
  forgetRecordedCalls();

  expect(await logoutUser(expired)).toBe(3);

  expect(prefs().get('CustomerId')).toBe('0');
  expect(prefs().keys).not.toContain('userDetails');
  expect(prefs().keys).not.toContain('recently-viewed');
  expect(await session.checkGuest()).toBe(true);
  expect(await session.getLocalLoggedOutState()).toBe(true);
  expect(await session.getFirstTimeLoginPopUpState()).toBe(true);
  expect([BagCount.bagCount.value, BagCount.wishlistCount.value]).toEqual([0, 0]);
  expect(BagCount.findProdInWishlist(7) || BagCount.checkInBagProdSize(7, 1)).toBe(false);
  const events = recordedCalls('Segment', 'track').map(({ args }) => args);
  expect(events).toMatchObject([{ event }]);
});
