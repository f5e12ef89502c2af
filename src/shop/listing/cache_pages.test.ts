/*
 * Checks the stored pages, countries and recently viewed products against real preferences, with a
 * clock that the tests move by hand. Freshness is tested right at its limits, since a page whose
 * age equals the limit still counts as fresh. The block of designers is built from the recent
 * products, so its tests fill that list first.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { prefs } from '@/core/state/preferences';
import type { JsonObject } from '@/core/utils/json_record';
import { ModelList } from '@/shop/product/model_list';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { cachePagesGlobal as cache } from './cache_pages';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';

beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  // The module also holds the recent products in memory, but compares them with the stored text on
  // each read, so clearing the store is enough to reset them.
  prefs().clear();
  // Only Date is faked, so timers and promises run as usual. Months count from 0, which makes 2
  // March.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 5, 14, 7, 9, 123) });
});

afterEach(() => {
  remoteConfigGlobal.setDefaults({});
  vi.useRealTimers();
});

const later = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);

test('a landing page stays fresh for the configured minutes', () => {
  cache.cacheHomeOtherPage('home', '{"page": 1}');
  expect(prefs().get('homeLogTime')).toBe('2026-03-05 14:07:09.123000');
  later(59);
  expect(cache.checkCacheHomePage('home')).toBe('{"page": 1}');
  later(1);
  // With no limit configured, 59 seconds are still fresh and 60 are not. The limit is read at each
  // check, so raising it to 1 makes the same stored page fresh again.
  expect(cache.checkCacheHomePage('home')).toBeUndefined();
  remoteConfigGlobal.setDefaults({ landing_cache_by: 1 });
  expect(cache.checkCacheHomePage('home')).toBe('{"page": 1}');
  expect(cache.checkCacheHomePage('women')).toBeUndefined();
  // The clock was an hour ahead when the page was stored.
  later(-3600);
  // A time in the future must not pass as fresh, or the page would stay until the clock had caught
  // up.
  expect(cache.checkCacheHomePage('home')).toBeUndefined();
});

test('the clean-up drops stale and unreadable listings and nothing else', () => {
  remoteConfigGlobal.setDefaults({ listing_cache_by: 15 });
  cache.cacheListingPage('old', '{}');
  later(60);
  cache.cacheListingPage('new', '{"logTime":"in the data"}');
  prefs().set('vemracachebroken', '{"data":"{}","logTime":"yesterday"}');
  prefs().set('vemracacheempty', '');
  // "old" is now 16 minutes old and "new" exactly 15, which the limit of 15 still allows.
  later(15 * 60);
  cache.removeStaleListings();
  expect(prefs().keys).toEqual(['vemracachenew']);
  expect(cache.checkListingPageCache('new')).toBe('{"logTime":"in the data"}');
});

test('the countries are those that were cached', () => {
  expect(cache.getCacheCountryPage()).toBe(false);
  expect(cache.getCountries()).toEqual([]);
  const india = {
    id: 99,
    name: 'India',
    mobileCode: '+91',
    currency: { code: 'INR', title: '₹', rate: 1 },
  };
  cache.cacheCountryPage({ status: 200, data: { list: [{ id: 223 }, india] } });
  expect(cache.getCountries()[1]).toEqual(india);
});

const seen = (id: number, designerName?: string) =>
  new ModelList({ id, designerName, parentDesignerId: 100 + id, image: `${id}.jpg` });

test('a product that is viewed again keeps its place', () => {
  // The third call finds product 1 already in the list and changes nothing, so 2 stays in front.
  for (const id of [1, 2, 1]) cache.addToRecentlyProductsList(seen(id));
  const { data } = JSON.parse(prefs().getString('recently-viewed')!) as {
    data: { list: JsonObject[] };
  };
  expect(data.list.map((product) => product.id)).toEqual([2, 1]);
  expect(cache.getRecentlyViewedProducts()).toHaveLength(2);
});

/**
 * The "x" at the end keeps "Atelier 1" from being a part of "Atelier 10", which the search for
 * known designers would take as the same one.
 */
const names = (count: number) => Array.from({ length: count }, (_, index) => `Atelier ${index}x`);

test('"Continue Browsing" shows 4 to 16 designers, the latest first', () => {
  const shown = (designers: (string | undefined)[]) => {
    cache.replaceRecentProductList(designers.map((name, index) => seen(index, name)));
    return cache.getDesignersCache()?.list?.map((card) => card.section_heading);
  };
  // Five products, but only three designers: one has no name and one repeats a name.
  expect(shown([...names(3), undefined, 'Atelier 1x'])).toBeUndefined();
  expect(shown(names(20))).toEqual(names(16));
  // A name contained in an earlier one is skipped, so "Lina" goes after "Lina Atelier". In the
  // opposite order both stay, which makes four in the next check.
  expect(shown(['Lina Atelier', 'Lina', ...names(3)])).toEqual(['Lina Atelier', ...names(3)]);
  expect(shown(['Lina', 'Lina Atelier', ...names(2)])).toHaveLength(4);

  // The number in the address is the parent designer's, 100 + 23, not the product's. The empty
  // objects match any card but still fix the count at four.
  cache.replaceRecentProductList([
    seen(23, 'Studio Nine'),
    ...names(3).map((name, i) => seen(i, name)),
  ]);
  expect(cache.getDesignersCache()).toMatchObject({
    layout: 'entity_showcase',
    title: 'Continue Browsing',
    list: [
      { url: '/designers/studio-nine/123', url_tag: 'collection', image: '23.jpg' },
      {},
      {},
      {},
    ],
  });
});
