/*
 * Checks that a list of countries written to the preferences is read back unchanged, and that an
 * empty store gives false and an empty list.
 */
import { beforeEach, expect, test } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { cacheCountryPage, getCacheCountryPage, getCountries } from './cached_countries';

beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  prefs().clear();
});

test('the list of countries comes from the cache, and is empty without one', () => {
  expect(getCacheCountryPage()).toBe(false);
  expect(getCountries()).toEqual([]);
  const india = {
    id: 99,
    name: 'India',
    mobileCode: '+91',
    currency: { code: 'INR', title: '₹', rate: 1 },
  };
  // The entry with nothing but an id stands first, so India is expected at index 1.
  cacheCountryPage({ status: 200, data: { list: [{ id: 223 }, india] } });
  expect(getCountries()[1]).toEqual(india);
});
