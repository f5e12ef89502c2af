import { afterEach, expect, test } from 'vitest';
import { globalData } from '@/shop/shopper/global_data';
import { priceChangeOnLocation } from './country';

afterEach(() => {
  globalData.globalIpCountryCode = 'IN';
});

test.each([
  ['IN', 'discountPercent'],
  ['US', 'discountPercent_usa'],
  ['AU', 'discountPercent_row'],
])('seen from %s the discount stands under %s', (country, attribute) => {
  globalData.globalIpCountryCode = country;
  expect(priceChangeOnLocation('discountPercent')).toBe(attribute);
});
