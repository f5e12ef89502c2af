/*
 * Checks the listing calls against a backend that gives prepared answers: what is sent, when the
 * cached first page is used, and what the shopper gets if a call fails. A test sets an answer,
 * calls the provider, and then looks at the result or at the last request. Most listing checks go
 * through `open`, which returns either the product names or the error text. Steps within a test
 * build on each other, since an answer stays in force until the next one is set and cached pages
 * remain.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { FAILURE_TEXT, OFFLINE_TEXT, TIMEOUT_TEXT } from '@/core/state/failure_texts';
import { currentPlace } from '@/shop/shopper/current_place';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { AlgoliaBodyClassInit } from './query_state';
import { connection } from '@/platform/connection';
import { recordedCalls } from '@/platform/services/recorder';
import { testBackend } from '@/test_backend';
import { ListingProvider } from './listing_provider';

const { sent, answer } = testBackend();
beforeEach(() => remoteConfigGlobal.setDefaults({}));

const url = '/designers/asha-rao/12';
/**
 * Without a page number the request counts as one for the first page, which is the one that is
 * cached.
 */
const request = (page?: number) =>
  AlgoliaBodyClassInit.getAlgoliaReuest('7', url).getAlgoliaClassBody(url, page);
const result = (...names: string[]) => ({
  nbHits: names.length,
  hits: names.map((productTitle, index) => ({ productID: index + 1, productTitle })),
});
const names = (listing?: { list?: { name?: string }[] }) => listing?.list?.map(({ name }) => name);
const open = async (page?: number) => {
  const listing = ListingProvider.listingCacheWrapper(request(page), url);
  // The call is started but not awaited yet, so that the fake clock can first run the timers that
  // are due. Awaiting it at once could wait for a timer that nothing advances.
  await vi.advanceTimersByTimeAsync(0);
  const { data, error } = await listing;
  // A failure arrives as `error` in the result and not as a rejection, so one return value covers
  // both outcomes.
  return error ?? names(data);
};

test('the search index gets its own headers, at the configured host', async () => {
  answer(200, { results: [result('Gown')] });
  expect(await open(1)).toEqual(['Gown']);
  const [address, { headers, body } = {}] = sent.mock.lastCall!;
  expect(String(address)).toMatch(/\/1\/indexes\/\*\/queries$/);
  expect(Object.keys(headers!)).toEqual(['X-Algolia-API-Key', 'X-Algolia-Application-Id']);
  expect(JSON.parse(String(body))).toMatchObject({ requests: [{ page: 1 }] });

  remoteConfigGlobal.setDefaults({ algolia_cache_url: 'cache.example' });
  await open();
  expect(sent.mock.lastCall![0]).toBe('https://cache.example/1/indexes/*/queries');
});

test('a fresh first page comes from the cache, and is loaded again for the next time', async () => {
  answer(200, { results: [result('Gown')] });
  await open();
  // The cache is still switched off, so the second call shows the new answer too. Both pages are
  // stored all the same, which leaves "Saree" in the cache for the next step.
  answer(200, { results: [result('Saree')] });
  expect(await open()).toEqual(['Saree']);

  remoteConfigGlobal.setDefaults({ listing_cache: true, listing_cache_by: 5 });
  answer(200, { results: [result('Kurta')] });
  expect(await open()).toEqual(['Saree']);
  // A later page goes past the cache and shows the answer of the index.
  expect(await open(1)).toEqual(['Kurta']);
  // Two calls with the cache off, one reload behind the cached page, and one for page 1 make four.
  expect(sent).toHaveBeenCalledTimes(4);
  // The reload stores its page in its own time, so the check is repeated until the new page
  // appears.
  await vi.waitFor(async () => expect(await open()).toEqual(['Kurta']));

  vi.mocked(connection.current).mockResolvedValue('none');
  expect(await open()).toEqual(['Kurta']);
  const key = prefs().keys.find((name) => name.startsWith('vemracache'))!;
  // The doubled brace makes the stored JSON unreadable. The cache then counts as empty, and the
  // failed call behind it shows through as the offline text.
  prefs().set(key, prefs().getString(key)!.replace('{', '{{'));
  expect(await open()).toBe(OFFLINE_TEXT);
});

test("a cached page is shown only if its prices are right for the shopper's country and currency", async () => {
  const opened = async (country: string, rate: number) => {
    Object.assign(currentPlace, { globalIpCountryCode: country, globalCurrencyRate: rate });
    // The product is named after the country and rate, so a page cached for another place would
    // show up by its name.
    answer(200, { results: [result(`${country} ${rate}`)] });
    return open();
  };
  remoteConfigGlobal.setDefaults({ listing_cache: true, dynamic_country_prices: true });
  expect(await opened('US', 80)).toEqual(['US 80']);
  expect(await opened('AU', 80)).toEqual(['AU 80']);
  expect(await opened('AU', 55)).toEqual(['AU 55']);
  // The index now fails, so these names can only come from the page stored for AU at 55.
  answer(500, {});
  expect(await open()).toEqual(['AU 55']);
  // The place is shared by the tests in this file, so it is put back.
  Object.assign(currentPlace, { globalIpCountryCode: 'IN', globalCurrencyRate: undefined });
});

// The last number is how many errors are reported: an answer of the wrong form is, a refusal or a
// timeout isn't.
test.each<[string, () => void, string, number]>([
  ['refuses', () => answer(403, {}), FAILURE_TEXT, 0],
  ['answers something else', () => answer(200, { hits: [] }), FAILURE_TEXT, 1],
  [
    'takes too long',
    () => sent.mockRejectedValue(new DOMException('', 'TimeoutError')),
    TIMEOUT_TEXT,
    0,
  ],
])(
  'a shopper reads why a listing is missing if the index %s',
  async (_, arrange, text, reports) => {
    arrange();
    expect(await open()).toBe(text);
    expect(recordedCalls('Crashlytics', 'recordError')).toHaveLength(reports);
    // A page is stored only after it has been read successfully, so a failure leaves nothing in
    // the cache.
    expect(prefs().keys.filter((key) => key.startsWith('vemracache'))).toEqual([]);
  },
);

test('rows of new products are in the order of their designers, or all missing', async () => {
  // Ids may come as numbers or as text; both end up as numbers.
  answer(200, { message: 'Success', data: { list: [12, '14'] } });
  const designers = await ListingProvider.freshNewDesigns();
  expect(designers).toEqual([12, 14]);
  answer(200, { results: [result('Gown'), result('Saree')] });
  const rows = await ListingProvider.newPageDesignerLogics(designers, 2);
  expect(rows.map(names)).toEqual([['Gown'], ['Saree']]);
  expect(JSON.parse(String(sent.mock.lastCall![1]!.body))).toMatchObject({
    requests: [{ filters: expect.stringMatching(/parentDesignerID:12$/), page: 2 }, {}],
  });
  // The answer still has two results. With nothing for the third designer the whole reading fails,
  // so no row is shown rather than rows under the wrong designers.
  expect(await ListingProvider.newPageDesignerLogics([1, 2, 3], 0)).toEqual([]);
});

// The first case has unusable filters and sort, which the call replaces by null so that they can't
// spoil the products. For status 200 the error text is taken from inside `data`, otherwise from
// the top of the answer.
test.each<[number, object, string | string[]]>([
  [
    200,
    { message: 'Success', data: { list: [{ name: 'Gown' }], filters: 'none', sort: 5 } },
    ['Gown'],
  ],
  [200, { message: 'success', data: { message: 'No styles' } }, 'No styles'],
  [404, { message: 'Not Found' }, 'Not Found'],
  [200, { message: 'Other' }, FAILURE_TEXT],
])('popular styles answered with %i %j show %j', async (status, body, shown) => {
  answer(status, body);
  const { data, error } = await ListingProvider.popuplarStylesCall('/popular-styles');
  expect(error ?? names(data)).toEqual(shown);
  expect(String(sent.mock.lastCall![0])).toMatch(/\/velquor\/v1\/popular-styles$/);
});

test('banners and popular styles are left out if they fail to load', async () => {
  answer(200, { code: 1, message: 'success', data: [{ layout: 'banner_cards' }] });
  expect((await ListingProvider.getPLPBanners(url)).data).toMatchObject([
    { layout: 'banner_cards' },
  ]);
  expect(String(sent.mock.lastCall![0])).toMatch(/\/browse\/v1\/banner\/designers\/asha-rao\/12$/);
  // An answer with status 202 counts as a failure here, and gives an empty model instead of an
  // error.
  answer(202, { message: 'Blocker', data: {} });
  expect(await ListingProvider.getPLPBanners(url)).toEqual({});

  answer(200, { message: 'Success', data: [{ id: 5, name: 'Gown' }] });
  expect(names({ list: await ListingProvider.homePagePopularStylesApiCall(3) })).toEqual(['Gown']);
  answer(200, { message: 'Success', data: {} });
  expect(await ListingProvider.homePagePopularStylesApiCall(3)).toEqual([]);
});
