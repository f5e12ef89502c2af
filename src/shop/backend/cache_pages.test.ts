/*
 * Checks the page cache with a clock that the tests move by hand. The setup empties the
 * preferences and freezes the date, so that stored times and ages are exact. The tests set the age
 * limits through the defaults of the remote config, which are emptied again afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { cachePagesGlobal as cache } from './cache_pages';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';

beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  prefs().clear();
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 5, 14, 7, 9, 123) });
});

afterEach(() => {
  remoteConfigGlobal.setDefaults({});
  vi.useRealTimers();
});

const later = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);

test('a landing page stays fresh for the configured minutes', () => {
  cache.cacheHomeOtherPage('home', '{"page": 1}');
  expect(prefs().getString('homeLogTime')).toBe('2026-03-05 14:07:09.123000');
  later(59);
  expect(cache.checkCacheHomePage('home')).toBe('{"page": 1}');
  later(1);
  expect(cache.checkCacheHomePage('home')).toBeUndefined();
  remoteConfigGlobal.setDefaults({ landing_cache_by: 1 });
  // The check before only withheld the page, so a limit of 1 brings it back at an age of exactly
  // 60 seconds.
  expect(cache.checkCacheHomePage('home')).toBe('{"page": 1}');
  expect(cache.checkCacheHomePage('women')).toBeUndefined();
  // The clock was an hour ahead when the page was stored.
  later(-3600);
  expect(cache.checkCacheHomePage('home')).toBeUndefined();
});

test('the clean-up drops stale and unreadable pages and nothing else', () => {
  remoteConfigGlobal.setDefaults({ listing_cache_by: 15, landing_cache_by: 15 });
  prefs().set('CustomerId', '7');
  cache.cacheListingPage('old', '{}');
  cache.cacheHomeOtherPage('old', '{}');
  later(60);
  // The quotes inside the data are escaped when stored, and the time is sought only at the very
  // end, so this text isn't mistaken for it.
  cache.cacheListingPage('new', '{"logTime":"in the data"}');
  cache.cacheHomeOtherPage('new', '{}');
  prefs().set('vemracachebroken', '{"data":"{}","logTime":"yesterday"}');
  prefs().set('vemracacheempty', '');
  // The old pages are now 16 minutes old and go; the new ones are 15, which a limit of 15 still
  // includes.
  later(15 * 60);
  cache.removeStalePages();
  expect(prefs().keys).toEqual(['CustomerId', 'vemracachenew', 'new', 'newLogTime']);
  expect(cache.checkListingPageCache('new')).toBe('{"logTime":"in the data"}');
});
