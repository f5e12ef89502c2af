/*
 * Runs getTitle on a path for each of its branches, with both forms of an occasion's title and the
 * brand as fallback.
 */
import { expect, test } from 'vitest';
import { getTitle } from './listing_title';

test.each([
  ['/occasion/women-wedding-guest-wear', "Women's Wedding Guest Wear"],
  ['/occasion/festive-wear', 'Festive Wear'],
  ['/color/red-lehengas', 'Red Lehengas'],
  ['/price/under-5000', 'Under 5000'],
  ['/designers/abc', 'VEMRA'],
])('the listing %s gets the title %s', (path, title) => {
  expect(getTitle(path)).toBe(title);
});
