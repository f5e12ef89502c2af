/*
 * Runs the session code against a simulated shop and checks who counts as signed in, which country
 * and currency apply, and which requests go out. Each test sets `boot` to choose the answer to the
 * bootstrap request, opens a session directly or through another request, and then looks at the
 * shared state or at the calls recorded by `sent`. The stored `XTrailId` plays the part of the
 * session's identity, so changing it midway stands for a new sign-in. The last tests look at the
 * headers.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { prefs } from '@/core/state/preferences';
import { UserLogin } from '@/shop/shopper/user_login';
import { leaving } from './leaving';
import { LoginProvider } from './login_provider';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { locator } from '@/core/state/registry';
import { priceOnRateConvert } from '@/shop/country/prices';
import { testBackend } from '@/test_backend';
import {
  accountsInsightsApi,
  fetchAllOrderApi,
  orderAcknowledgmentApi,
} from '@/shop/backend/api_urls';
import { BaseClientAPI } from '@/shop/backend/base_client_api';
import { MyOrderProvider } from '@/shop/orders/my_order_provider';
import { globalSessionOpen, openSession, shopSession } from './session';

const { sent } = testBackend();

const place = { country_id: 223, country_name: 'United States', country_code: 'US' };
const dollars = { code: 'USD', title: '$', rate: 80 };
const india = { geo_location_data: { ...place, country_code: 'IN' } };
const inDollars = { geo_location_data: place, country_iso_code: 'US', currency: dollars };

/**
 * What the bootstrap request is answered with: an object is the data of a good answer, a number
 * the status of a failed one.
 */
let boot: object | number;
/**
 * Gives the recorded requests whose url contains the text, so an empty list proves that nothing of
 * the kind was sent.
 */
const asked = (part: string) => sent.mock.calls.filter(([url]) => String(url).includes(part));

beforeEach(() => {
  boot = inDollars;
  currentShopper.signedIn(UserLogin.fromJson({ customer_id: 42, email: 'asha@shop.in' }));
  sent.mockImplementation(async (url) => {
    const isBootstrap = String(url).endsWith('/app-bootstrap');
    if (isBootstrap && typeof boot === 'number') return new Response('{}', { status: boot });
    const data = isBootstrap
      ? boot
      : { cart_count: 3, cart_items: [{ product_id: 5, size_id: 1 }] };
    const message = isBootstrap ? 'success' : 'Success';
    return Response.json({ message, data }, { headers: { 'x-trail-id': 'new' } });
  });
});

describe('a session', () => {
  it('sets the country with its currency, and the counts on the bag and the wishlist', async () => {
    await openSession();
    expect(currentPlace).toMatchObject({ globalCountryCode: 'US', globalCurrencySign: '$' });
    // At a rate of 80, a price of 8000 becomes 8000 / 80 = 100 dollars.
    expect(priceOnRateConvert('8000')).toBe(100);
    // The counts may arrive after `openSession` has finished, so the test waits for them.
    await vi.waitFor(() => expect(BagCount.bagCount.value).toBe(3));
    expect(BagCount.checkInBagProdSize(5, 1)).toBe(true);

    // A country's name in place of its code, and a sign in place of the currency's code, aren't
    // accepted. The place becomes India with rupees at a rate of 1, although the location still
    // says US.
    boot = { ...inDollars, country_iso_code: 'United States', currency: { ...dollars, code: '₹' } };
    await openSession();
    expect(currentPlace).toMatchObject({
      globalCountryCode: 'IN',
      globalCurrencyCode: 'INR',
      globalCurrencySign: '₹',
      globalCurrencyRate: 1,
    });
  });

  it.each<[string, object | number, object]>([
    ['a signed-in session', { is_logged_in: true }, { isGuest: false, customerId: '42' }],
    ["a guest's session", { is_logged_in: false }, { isGuest: true, customerId: '0' }],
    ["an answer that doesn't say who is signed in", {}, { isGuest: true, customerId: '42' }],
    ['a call that failed', 500, { isGuest: false, customerId: '42' }],
  ])('after %s the app knows who is signed in', async (_, answer, shopper) => {
    // A number must be passed on as it is: spreading it would add nothing and leave a good answer
    // for India.
    boot = typeof answer === 'number' ? answer : { ...india, ...answer };
    await openSession();
    expect(currentShopper).toMatchObject(shopper);
  });

  it('is opened by the next request if it could not be opened at the start', async () => {
    globalSessionOpen.value = false;
    boot = 500;
    await openSession();
    boot = inDollars;
    await LoginProvider.getBagCount();
    const [, request] = asked('/accounts/insights')[0]!;
    expect(request?.headers).toMatchObject({ 'X-Trail-ID': 'new', 'X-Country-Code': 'US' });
    // One is the failed try, the other was made by `getBagCount` before its own request, which is
    // why that carries the new id.
    expect(asked('/app-bootstrap')).toHaveLength(2);
  });

  it.each([undefined, true])(
    'tells her once that it has ended, however many requests wait; she has asked to sign out: %s',
    async (isLeaving) => {
      if (isLeaving) leaving.begin();
      globalSessionOpen.value = false;
      boot = { ...india, is_logged_in: false };
      const tell = vi.fn(async () => {});
      const { ready } = shopSession(tell);
      // Both requests wait for the same ended session, yet `tell` may run only once, with true
      // just when she had asked to leave.
      await Promise.all([ready('/wishlist'), ready('/bag')]);
      expect(tell).toHaveBeenCalledExactlyOnceWith(isLeaving === true);
    },
  );

  it('that has ended sends no request that was hers', async () => {
    globalSessionOpen.value = false;
    boot = { ...india, is_logged_in: false };
    await MyOrderProvider.latestOrder();
    // The order request isn't sent at all, because the session is opened first and shows that she
    // is a guest.
    expect([currentShopper.isGuest, asked('/user/orders')]).toEqual([true, []]);
  });

  it('lets nothing be asked in her name while nobody knows whether she is signed out', async () => {
    leaving.begin();
    globalSessionOpen.value = false;
    // After so long a try, other requests go out without a session.
    sent.mockImplementationOnce(async () => {
      // Moves the clock on by 6 seconds, so that the failed try counts as a long one.
      vi.setSystemTime(Date.now() + 6000);
      throw new TypeError('Failed to fetch');
    });
    await openSession();
    boot = 500;
    await MyOrderProvider.latestOrder();
    boot = { ...india, is_logged_in: false };
    await shopSession(async () => {}).ready(fetchAllOrderApi(0));
    expect([currentShopper.isGuest, asked('/user/orders')]).toEqual([true, []]);
  });

  it.each([
    ['takes along what she has typed if the shop may only now have signed her out', 30, undefined],
    ['takes nothing along if it has outlasted a failed sign-out', 300, ['saree']],
  ])('that ends %s', async (_, secondsSince, typed) => {
    prefs().set('search_history', ['saree']);
    leaving.begin();
    // The sign-out began 30 or 300 seconds before the shop first says that she is signed in and
    // then that she isn't. After 30 her search history is removed, after 300 it is kept.
    vi.setSystemTime(Date.now() + secondsSince * 1000);
    boot = { ...india, is_logged_in: true };
    await openSession();
    boot = { ...india, is_logged_in: false };
    await openSession();
    expect(prefs().getStringList('search_history')).toEqual(typed);
  });

  it('isn’t ended by a late answer from before she signed in', async () => {
    boot = { ...india, is_logged_in: false };
    // Not awaited yet: the id stored on the next line has to change while this request is under
    // way.
    const late = openSession();
    prefs().set('XTrailId', 'hers');
    await late;
    // The late answer carries the id 'new', so finding 'hers' shows that it wasn't stored either.
    expect([prefs().getString('XTrailId'), currentShopper.isGuest]).toEqual(['hers', false]);
  });

  it('stays open when the shop refuses the session before it late', async () => {
    prefs().set('XTrailId', 'old');
    sent.mockImplementationOnce(async () => {
      // The shopper signs in before the answer arrives.
      prefs().set('XTrailId', 'new');
      return new Response('{}', { status: 403 });
    });
    await LoginProvider.getBagCount();
    // The 403 belongs to the id 'old', which is no longer the stored one, so no new session is
    // opened.
    expect(asked('/app-bootstrap')).toEqual([]);
    expect([prefs().getString('XTrailId'), currentShopper.isGuest]).toEqual(['new', false]);
  });

  it('ends when the shop refuses the counts, but not if it only won’t speak of a payment', async () => {
    prefs().set('XTrailId', 'old');
    const refuse = async (url: string) => {
      // Only the next request is refused; a bootstrap request that follows gets the usual answer.
      sent.mockResolvedValueOnce(new Response('{}', { status: 403 }));
      await locator.find(BaseClientAPI).get(url);
    };
    await refuse(orderAcknowledgmentApi('70101'));
    expect(asked('/app-bootstrap')).toEqual([]);
    await refuse(accountsInsightsApi());
    expect(asked('/app-bootstrap')).toHaveLength(1);
  });
});

describe('the headers of a request', () => {
  it('are sent to the shop only', async () => {
    const client = locator.find(BaseClientAPI);
    await client.get('https://images.example/a.jpg');
    expect(sent.mock.lastCall?.[1]?.headers).toEqual({});
    await client.post('/pictures', new FormData());
    expect(sent.mock.lastCall?.[1]?.headers).toHaveProperty('X-HM');
    // For a form, `fetch` has to set the content type itself, because it includes the boundary
    // between the parts.
    expect(sent.mock.lastCall?.[1]?.headers).not.toHaveProperty('Content-type');
  });

  it('share one token when several requests are sent at once', async () => {
    // Without a stored token each of the three requests needs one, and they must share a single
    // request for it.
    prefs().remove('r4token');
    await Promise.all([1, 2, 3].map(() => LoginProvider.getBagCount()));
    expect(asked('/r4/')).toHaveLength(1);
  });
});
