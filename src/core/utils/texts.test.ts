import { afterEach, expect, test } from 'vitest';
import { globalData } from '@/core/state/global_data';
import { priceChangeOnLocation } from '@/shop/country/country';
import { encodedQuery, onlyCapitalize, stringFormalCase, toTitleCase } from './texts';

afterEach(() => {
  globalData.globalIpCountryCode = 'IN';
});

test.each([
  [stringFormalCase, 'lehenga_sets-new', 'Lehenga sets new'],
  [stringFormalCase, '', ''],
  [toTitleCase, 'red   silk SAREE', 'Red Silk Saree'],
  [onlyCapitalize, 'LOYALTY  POINTS_2', 'Loyalty  Points_2'],
  [encodedQuery, ' silk & gold ', 'silk%20%26%20gold'],
])('%o of "%s"', (convert, text, wanted) => {
  expect(convert(text)).toBe(wanted);
});

test.each([
  ['IN', 'discountPercent'],
  ['US', 'discountPercent_usa'],
  ['AU', 'discountPercent_row'],
])('seen from %s the discount stands under %s', (country, attribute) => {
  globalData.globalIpCountryCode = country;
  expect(priceChangeOnLocation('discountPercent')).toBe(attribute);
});
