/*
 * Checks which suffix an attribute gets for a country: none for IN, `_usa` for US, `_row` for AU.
 * The country is shared state, hence the reset.
 */
import { afterEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { priceChangeOnLocation } from './country';

afterEach(() => {
  currentPlace.globalIpCountryCode = 'IN';
});

test.each([
  ['IN', 'discountPercent'],
  ['US', 'discountPercent_usa'],
  ['AU', 'discountPercent_row'],
])('a shopper in %s gets the discount in the attribute "%s"', (country, attribute) => {
  currentPlace.globalIpCountryCode = country;
  expect(priceChangeOnLocation('discountPercent')).toBe(attribute);
});
