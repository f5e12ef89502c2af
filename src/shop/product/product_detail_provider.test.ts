/*
 * Checks loading a product and what follows from it: the report of the view, the list of recently
 * viewed products, and the results when a call fails. A fake backend supplies the answers and
 * records the requests, so the tests can check addresses and that a bad one sends nothing. The
 * provider returns failures as values with an error text, so the tests compare results and expect
 * no exceptions.
 */
import { expect, test, vi } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { testBackend } from '@/test_backend';
import { currentPlace } from '@/shop/shopper/current_place';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { ProductDetailProvider } from './product_detail_provider';
import { getRecentlyViewedProducts } from './recently_viewed';

const { sent, answer } = testBackend();
const product = { product_id: 9, name: 'Saree', product_price: 100, gallery: ['/a.jpg|image'] };
const success = { status: 200, message: 'SUCCESS', data: product };
/**
 * A refusal that arrives with status 200 in both places: only the message tells it from a success,
 * and the text for the shopper is inside `data`.
 */
const gone = { status: 200, message: 'Blocker', data: { message: 'It has gone', code: 1701 } };
/**
 * The query and the fragment in the default address must not end up in the id, which is the last
 * part of the path, 9.
 */
const load = (url = '/noor/saree/9?from=mail#top', options = {}) =>
  ProductDetailProvider.getPDPDetails(true, url, options);

const viewed = async () =>
  (await ProductDetailProvider.recentlyViewed()).data?.list?.map(({ id, image }) => [id, image]);

test('a product that the shopper opens is reported, and added to the recently viewed ones', async () => {
  forgetRecordedCalls();
  answer(200, success);
  // With `trackRecOFF` the product loads but leaves no trace: the list stays empty, and the single
  // Segment call expected at the end belongs to the second load.
  expect((await load('/x/9', { trackRecOFF: true })).data?.id).toBe(9);
  expect(await viewed()).toEqual([]);
  expect((await load()).error).toBeUndefined();
  expect(String(sent.mock.lastCall![0])).toMatch(/\/browse\/v1\/products\/9$/);
  expect(await viewed()).toEqual([[9, expect.stringMatching(/\/a\.jpg$/)]]);
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
  expect(recordedCalls('Segment', 'track')[0]!.args).toMatchObject({ event: 'Product Viewed' });
});

// The stored card keeps rupees and converts them when the price is read: 24,000 / 80 = 300, and at
// a rate of 1 the same card gives 24,000.
test('a viewed product has the price of her region, also after she has changed the country', async () => {
  Object.assign(currentPlace, { globalIpCountryCode: 'US', globalCurrencyRate: 80 });
  answer(200, { ...success, data: { ...product, filter_price: 20_000, filter_price_usa: 24_000 } });
  await load();
  const price = () => getRecentlyViewedProducts()[0]!.displayYouPay;
  expect(price()).toBe('300');
  currentPlace.globalCurrencyRate = 1;
  expect(price()).toBe('24,000');
  // The place is shared with the later tests, so the country is put back; the rate is already 1.
  currentPlace.globalIpCountryCode = 'IN';
});

test("a product is shown even if it can't be added to the recently viewed ones", async () => {
  // Unreadable stored text makes adding the card fail, which must not affect the product's own
  // result.
  prefs().set('recently-viewed', '{broken');
  answer(200, success);
  expect(await load()).toMatchObject({ data: { id: 9 } });
});

test("a product that arrives after she has signed out is shown, but isn't among the next person's", async () => {
  currentShopper.signedIn({ customer_id: '41' });
  answer(200, success);
  // The call notes who the shopper is as soon as it starts, so it must begin before the sign-out.
  // When the answer comes, the holder has changed and the card isn't added.
  const loading = load();
  currentShopper.signedOut();
  expect(await loading).toMatchObject({ data: { id: 9 } });
  expect(await viewed()).toEqual([]);
});

// A refusal with a text of its own shows that text, from `data` with status 200 and from the top
// with 404. Answers without a usable product or reason get the general text.
test.each([
  [200, gone, { error: 'It has gone', errorState: 'refused', code: 1701 }],
  [200, { message: 'Nothing', data: {} }, { error: FAILURE_TEXT }],
  [404, { message: 'No such product' }, { error: 'No such product', errorState: 'refused' }],
  [200, { message: 'success', data: [] }, { error: FAILURE_TEXT }],
])("a product answered with %i %j can't be shown", async (status, body, result) => {
  answer(status, body);
  expect(await load()).toEqual(result);
});

// The last part of the path is empty, then not a number, and the third address can't be parsed.
// Each gives no id, so the call ends before a request is sent.
test.each(['/saree/', '/saree', 'https://['])('the address %s has no product', async (url) => {
  expect(await load(url)).toEqual({ error: FAILURE_TEXT });
  expect(sent).not.toHaveBeenCalled();
});

test('prices and offers are read only if the service says "Success" in this letter case', async () => {
  const offer = { code: 'FIRST10', message: '10% off' };
  const data = { id: 9, mrp: '100', promo_collection: [offer] };
  answer(200, { message: 'Success', data });
  expect((await ProductDetailProvider.getPDPQuickPrices(9)).data?.mrp).toBe('100');
  expect(String(sent.mock.lastCall![0])).toMatch(/\/velquor\/v1\/products\/9\/quick-price$/);
  expect((await ProductDetailProvider.getPDPCoupons(9)).data?.promoCollection).toEqual([offer]);
  answer(200, { message: 'success', data });
  expect(await ProductDetailProvider.getPDPQuickPrices(9)).toEqual({ error: FAILURE_TEXT });
  // Failed offers give an empty object without an error, so the page just has none to show,
  // whereas failed prices carry an error text.
  expect(await ProductDetailProvider.getPDPCoupons(9)).toEqual({});
});
