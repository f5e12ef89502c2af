/*
 * Checks how the answer that opens a session is read: odd values are converted or left out one by
 * one, while a missing location makes the whole reading fail. The side menu is also written to
 * JSON and read again, since it is stored between sessions.
 */
import { expect, test } from 'vitest';
import { IntroModelList } from './intro_model_list';
import type { JsonObject } from '@/core/utils/json_record';
import { SideNavigationModel } from '@/shop/shopper/side_navigation_model';

const place = { country_id: 99, country_name: 'India', country_code: 'IN' };
const read = (data: JsonObject) =>
  IntroModelList.fromJson({ message: 'Success', data: { geo_location_data: place, ...data } });

const home = { title: 'Women', url: '/women', url_tag: 'landing', box_image: 'women.jpg' };
const menu = {
  main: { title: 'Shop', list: [null, home] },
  vemra: { title: 'No entries' },
  buying_guide: { title: 'Guides', list: [] },
  policies: {},
};

test("a session keeps its country and currency even if less important values can't be read", () => {
  const currency = { code: 'USD', title: '$', rate: 83.4 };
  // The '99' becomes the number 99 and the 91 becomes the text '91'. The screens and the menu have
  // the wrong shape and are left out, without harm to the country or the currency.
  const odd = {
    geo_location_data: { ...place, country_id: '99' },
    support_mobile: 91,
    maintenance_mode: 'no',
    introductory_screens: {},
    side_navigation: { main: {} },
  };
  expect(read({ country_iso_code: 'US', currency, is_logged_in: false, ...odd })).toEqual({
    geoLocation: { countryId: 99, countryName: 'India', countryCode: 'IN' },
    countryCode: 'US',
    currency,
    supportMobile: '91',
    isLoggedIn: false,
  });
  // A currency without a readable rate is dropped as a whole, as its sign alone would give wrong
  // prices.
  expect(
    read({ currency: { ...currency, rate: {} } }).currency,
    'amounts stay in rupees',
  ).toBeUndefined();
  expect(() => read({ geo_location_data: null })).toThrow('should be');
});

test('the side menu reads back the same after it was stored', () => {
  const { sideNavigation } = read({ side_navigation: menu });
  const stored = SideNavigationModel.toJson(sideNavigation!);
  // The null entry of the list is gone, and a section without a list loses its title too.
  expect(stored).toMatchObject({
    main: { title: 'Shop', list: [{ ...home, icon: null }] },
    vemra: { title: null, list: null },
  });
  expect(SideNavigationModel.fromJson(stored)).toEqual(sideNavigation);
});
