import { beforeEach, expect, test } from 'vitest';
import { globalData } from '@/core/global/global_data';
import { prefs } from '@/core/global/preferences';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { IntroModelList } from './intro_model';
import type { JsonObject } from './json_record';
import { SideNavigationModel } from './side_navigation_model';

beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  prefs().clear();
});

const place = { country_id: 99, country_name: 'India', country_code: 'IN' };
const read = (data: JsonObject) =>
  IntroModelList.fromJson({ message: 'Success', data: { geo_location_data: place, ...data } });

test('an answer without a country browses in India, without a currency', () => {
  read({});
  expect(globalData).toMatchObject({
    globalGeoLocation: { countryId: 99, countryCode: 'IN' },
    globalBootCountryCode: 'IN',
    globalBootCountryName: 'India',
    globalBootIsoCurrencyCode: undefined,
    globalCurrencyRate: undefined,
    globalBootIsLoggedIn: false,
  });
  expect(prefs().keys).toEqual([]);
});

test('country, currency and contacts are those of the answer', () => {
  const currency = { code: 'USD', title: '$', rate: null };
  read({ country_iso_code: 'US', currency, is_logged_in: true, support_email: 'care@shop.in' });
  expect(globalData).toMatchObject({
    globalBootCountryCode: 'US',
    globalBootIsoCurrencyCode: 'USD',
    globalBootCurrencyCode: 'USD',
    globalBootCurrencyTitle: '$',
    globalCurrencyRate: 0,
    globalBootIsLoggedIn: true,
  });
  expect(prefs().get('emailSupport')).toBe('care@shop.in');

  read({ currency });
  expect(globalData.globalBootIsoCurrencyCode).toBeUndefined();
  expect(globalData.globalBootCurrencyCode).toBe('USD');
});

test('the last introductory screen is the one that is shown', () => {
  const screens = ['A', 'B', 'C'].map((header) => ({ header, content: 'text', image: 'a.jpg' }));
  expect(read({ introductory_screens: screens }).introductoryScreens).toEqual(screens);
  expect(JSON.parse(prefs().getString('introScreens') ?? '')).toEqual(screens);
  expect(prefs().get('header')).toBe('C');

  expect(read({ introductory_screens: [] }).introductoryScreens).toEqual([]);
  expect(prefs().get('introScreens')).toBe('[]');
});

test.each<[string, JsonObject]>([
  ['no location', { geo_location_data: null }],
  ['a country without a currency', { country_iso_code: 'US' }],
  ['a number where a text is due', { support_mobile: 91 }],
  ['a side menu that lacks a section', { side_navigation: { main: {} } }],
])('%s fails the answer', (_, data) => {
  expect(() => read(data)).toThrow('should be');
});

test('the side menu is stored and reads back the same', () => {
  const home = { title: 'Women', url: '/women', url_tag: 'landing', box_image: 'women.jpg' };
  read({
    side_navigation: {
      main: { title: 'Shop', list: [home] },
      vemra: { title: 'No entries' },
      buying_guide: { title: 'Guides', list: [] },
      policies: {},
    },
  });
  const stored = prefs().getString('sideNavigation') ?? '';
  expect(JSON.parse(stored)).toMatchObject({
    main: { title: 'Shop', list: [{ ...home, icon: null }] },
    vemra: { title: null, list: null },
  });
  expect(SideNavigationModel.fromJson(JSON.parse(stored)).main.list?.[0]?.urlTag).toBe('landing');
  expect(prefs().get('sideNavigation')).toBe(stored);
});
