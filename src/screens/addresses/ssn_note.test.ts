/*
 * Checks from which order value on a Social Security number is asked for, across currencies and
 * unusable input.
 */
import { expect, test } from 'vitest';
import { getUsaConvertedSSNPrice } from './ssn_note';

const rates = (inr: number, usd: number) => [
  { id: 99, currency: { code: 'INR', rate: inr } },
  { id: 223, currency: { code: 'USD', rate: usd } },
];

// With a rate of 84, 2,10,000 rupees are exactly 2500 dollars and count, while 2,09,999 come to
// 2499.99 and don't.
test.each([
  ['USD', '2,500.00', rates(1, 83.4), true],
  ['USD', '2,499.99', rates(1, 83.4), false],
  ['INR', '2,10,000', rates(1, 84), true],
  ['INR', '2,09,999', rates(1, 84), false],
  ['GBP', '90,000', rates(1, 84), false],
  ['INR', 'a lot', rates(1, 84), false],
  ['INR', '9,00,000', [], false],
])('SSN for an order of %s %s', (currencyCode, totalAmountPayable, countries, isNoted) => {
  const summary = { data: { currencyCode, totalAmountPayable, freeGiftItems: [] } };
  expect(getUsaConvertedSSNPrice(summary, countries)).toBe(isNoted);
});
