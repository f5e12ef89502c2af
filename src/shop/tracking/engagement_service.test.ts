/*
 * Checks what each analytics service receives when events are tracked, a shopper is identified or
 * signed out, and the services start. The services' calls land in a shared recorder, and the tests
 * compare the recorded arguments by service and, where needed, by call. Preferences, the current
 * place and EngagementService are shared between tests, so the setup puts them into a known state
 * before each one. Where the service works on in the background, a test polls for the call.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { prefs } from '@/core/state/preferences';
import type { UserLogin } from '@/shop/shopper/user_login';
import { locator } from '@/core/state/registry';
import { UserTrackingDetails } from './user_tracking_details';
import * as advertising from '@/platform/advertising_ids';
import { permissions } from '@/platform/permissions';
import { Preferences } from '@/platform/preferences';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { segment } from '@/platform/services/segment';
import { EngagementService } from './engagement_service';

const sentTo = (client: string, call?: string) =>
  recordedCalls(client, call).map((entry) => entry.args);

beforeEach(async () => {
  // A spy on a shared object outlasts its test. Without this, the `locator.find` that throws in a
  // later test would carry over to the tests after it.
  vi.restoreAllMocks();
  locator.register(Preferences, await Preferences.open());
  prefs().clear();
  currentPlace.globalCurrencyCode = 'INR';
  // trackEvent skips Facebook until initFb has set `facebookAppEvents`.
  await EngagementService.initFb();
  // This comes last because initFb itself calls Facebook, and the tests compare whole lists of
  // calls.
  forgetRecordedCalls();
});

test("each service gets a guest's event in its own format", async () => {
  const properties = { event_category: 'Landing Page', position: 3 };
  await EngagementService.trackEvent('Product Category Clicked', properties);
  const anonymousId = await segment.getAnonymousId();

  expect(sentTo('Facebook')).toEqual([
    { name: 'Product Category Clicked', parameters: { userId: '0', currency: 'INR' } },
  ]);
  // Firebase names can't have spaces, so they become underscores. `position` is missing because
  // defaultParameters passes on only the category and a few listed keys.
  expect(sentTo('Firebase Analytics')).toEqual([
    {
      name: 'Product_Category_Clicked',
      parameters: { userId: '0', event_category: 'Landing Page' },
    },
  ]);
  expect(sentTo('Segment')).toEqual([
    {
      event: 'Product Category Clicked',
      properties: {
        event_category: 'Landing Page',
        position: 3,
        anonymousId,
        trail_id: '',
        customer_id: '0',
      },
    },
  ]);
  // trackEvent writes the ids into the caller's own object, not into a copy.
  expect(properties).toHaveProperty('customer_id', '0');
});

test("an event with a GA4 name has only the caller's parameters in Firebase", async () => {
  prefs().set('CustomerId', '42');
  vi.spyOn(advertising, 'readAdvertisingIds').mockResolvedValue({
    advertisingId: 'gaid',
    appSetId: 'asid',
  });
  await EngagementService.trackEvent(
    'Product Added',
    { product_id: 7, price: 2500, currency: 'INR' },
    { fbaseAnalyEveName: 'add_to_cart', parameters: { value: 2500 } },
  );
  // Facebook is given the properties but not the options, so this 2500 comes from `price`, not
  // from `parameters.value`.
  expect(sentTo('Facebook')).toEqual([
    { contentId: '7', contentType: 'Product', currency: 'INR', value: 2500 },
  ]);
  // The GA4 name makes logToFirebase replace the default parameters with the caller's, so not even
  // `event_category` is added. Only `userId` is.
  expect(sentTo('Firebase Analytics')).toEqual([
    { name: 'add_to_cart', parameters: { userId: '42', value: 2500 } },
  ]);
  expect(sentTo('Segment')).toMatchObject([
    { event: 'Product Added', properties: { singularGAID: 'gaid', singularASID: 'asid' } },
  ]);
});

test('an order reaches Facebook with its products', async () => {
  await EngagementService.trackEvent('Order Completed', {
    order_id: 11,
    value: 4100.5,
    currency: 'INR',
    email: 'asha@shop.in',
    products_product_id: [7, 8],
    products_sub_category_name: [],
    Products: [
      { product_id: 7, price: 2500 },
      { product_id: 8, price: 1600.5 },
    ],
    total_quantity: 2,
  });
  // The nested values are texts in a notation that isn't JSON: keys have no quotes, and the whole
  // price 2500 is written as 2500.0. The prices add up to the amount, 2500 + 1600.5 = 4100.5.
  expect(sentTo('Facebook', 'logPurchase')).toEqual([
    {
      amount: 4100.5,
      currency: 'INR',
      parameters: {
        order_id: 11,
        currency: 'INR',
        content_ids: '[7, 8]',
        content_type: 'Product',
        user_data: '{externalID: 0, email: asha@shop.in, phone: null}',
        value: 4100.5,
        content_name: '',
        contents:
          '[{id: 7, quantity: 1, item_price: 2500.0, delivery_category: home_delivery}, ' +
          '{id: 8, quantity: 1, item_price: 1600.5, delivery_category: home_delivery}]',
        num_items: 2,
      },
    },
  ]);
});

test("if one service fails, the caller and the other services don't notice", async () => {
  vi.spyOn(EngagementService.facebookAppEvents!, 'logEvent').mockImplementation(() => {
    throw new Error('Facebook is down');
  });
  await EngagementService.trackEvent('Shop More Clicked', {});
  // Each service is called in its own `quietly`, so the error thrown for Facebook doesn't stop the
  // later call to Segment.
  expect(sentTo('Segment')).toHaveLength(1);
  expect(sentTo('Crashlytics')).toMatchObject([{ message: 'Facebook is down', fatal: false }]);

  vi.spyOn(locator, 'find').mockImplementation(() => {
    throw new Error('No preferences');
  });
  // The outer `quietly` around all of trackEvent makes the promise resolve even when a lookup in
  // the locator throws.
  await expect(EngagementService.trackEvent('Home Icon Clicked', {})).resolves.toBeUndefined();
});

// UserLogin holds the text "null" for an absent value, and 0000-00-00 stands for no birthday. Both
// must reach Segment as null or as a fallback: the second shopper becomes user "0" with the name
// "User".
test.each([
  [
    { customer_id: '42', firstname: 'Asha', email: 'null', dob: '1990-05-12' },
    {
      userId: '42',
      traits: {
        name: 'Asha',
        email: null,
        dob: '1990-05-12',
        Birthdate: '1990-05-12T00:00:00.000',
      },
    },
  ],
  [
    { customer_id: 'null', firstname: 'null', dob: '0000-00-00' },
    { userId: '0', traits: { name: 'User', email: null, Birthdate: null } },
  ],
])('unknown details of a shopper are not sent: %o', async (user: UserLogin, identity) => {
  await UserTrackingDetails.identityUserTracking(user);
  await vi.waitFor(() => expect(sentTo('Segment', 'identify')).toMatchObject([identity]));
  EngagementService.loginUser(user);
  // loginUser returns early without a known customer id, so Singular never gets the guest's "0".
  expect(sentTo('Singular', 'setCustomUserId')).toEqual(
    identity.userId === '0' ? [] : [{ id: identity.userId }],
  );
});

test('the id of a session is never sent, but its events can still be grouped', async () => {
  const key = '0b2e6f1c-6f4c-4d1b-9f0a-5f3c1f6f7d11';
  prefs().set('XTrailId', key);
  // The caller passes the raw key on purpose: visitorIds must overwrite it before anything is
  // sent.
  await EngagementService.trackEvent('Home Icon Clicked', { trail_id: key });
  await EngagementService.trackEvent('Shop More Clicked', {});
  await EngagementService.identify('42', {});
  const events = sentTo('Segment', 'track') as { properties: { trail_id: string } }[];
  const [identity] = sentTo('Segment', 'identify') as [{ traits: { trail_id: string } }];
  const digests = [...events.map(({ properties }) => properties), identity.traits].map(
    ({ trail_id }) => trail_id,
  );
  // Two events and one identify call give three digests, and a set of size 1 means that they are
  // equal.
  expect(new Set(digests).size).toBe(1);
  // Firebase cuts off longer values.
  expect(digests[0]).toMatch(/^[\da-f]{24,36}$/);
  expect(sentTo('Firebase Analytics', 'setUserProperty')).toContainEqual({
    name: 'trail_id',
    value: digests[0],
  });
  expect(JSON.stringify(recordedCalls())).not.toContain(key);

  prefs().set('XTrailId', 'another');
  await EngagementService.trackEvent('Shop More Clicked', {});
  expect(sentTo('Segment', 'track').at(-1)).not.toMatchObject({
    properties: { trail_id: digests[0] },
  });
});

test("after a sign-out the services see a new guest, who can't be linked to the shopper", async () => {
  const before = await segment.getAnonymousId();
  await EngagementService.logoutUserTrack();
  const anonymousId = await segment.getAnonymousId();
  expect(anonymousId).not.toBe(before);
  // The sign-out event still carries the old id, because logoutUserTrack sends it before it resets
  // Segment. becomeGuest reads the new id only after the reset.
  expect(sentTo('Segment', 'track')).toMatchObject([
    { event: 'Logout Clicked', properties: { event_category: 'Logout', anonymousId: before } },
  ]);
  expect(sentTo('MoEngage', 'logout')).toHaveLength(1);
  expect(sentTo('Firebase Analytics', 'setUserId')).toEqual([{ id: '0' }]);
  expect(sentTo('Firebase Analytics', 'setUserProperty')).toContainEqual({
    name: 'trail_id',
    value: anonymousId,
  });
});

test("at the start the services get the shopper's id or the installation's, and she is asked to allow messages", async () => {
  await EngagementService.initialize(() => import('@/shop/links/incoming_links'));
  expect(sentTo('MoEngage', 'setUniqueId')).toEqual([{ id: await segment.getAnonymousId() }]);

  // One denied permission is enough for both to be requested. Notifications count as granted here,
  // so MoEngage is told so afterwards.
  vi.spyOn(permissions, 'status').mockImplementation(async (permission) =>
    permission === 'notification' ? 'granted' : 'denied',
  );
  // This needs the config that initialize has set, and does nothing without it.
  EngagementService.startSingular();
  await vi.waitFor(() =>
    expect(sentTo('MoEngage', 'pushPermissionResponse')).toEqual([{ granted: true }]),
  );
  expect(sentTo('Permissions')).toEqual([{ wanted: ['notification', 'appTracking'] }]);
  expect(sentTo('Singular', 'registerDeviceTokenForUninstall')).toEqual([{ token: 'NA' }]);
  expect(JSON.stringify(recordedCalls())).not.toContain('secret');
});
