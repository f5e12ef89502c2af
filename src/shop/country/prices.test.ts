/*
 * Covers the arithmetic of prices: conversion by the shared exchange rate, rounding, reading of
 * price fields and the price ranges in links. The rate and the recorded calls outlive a test, so
 * both are reset after each one.
 */
import { afterEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import {
  aGNamePriceFormatRemUnder,
  commaStringToDouble,
  digitFormatter,
  priceOnRateConvert,
  priceOnRateConverttoINR,
  roundHalfAwayFromZero,
} from './prices';

afterEach(() => {
  currentPlace.globalCurrencyRate = undefined;
  forgetRecordedCalls();
});

// A rate of 0 counts like a missing one, as 1, so nothing is divided by zero. At 82.5, 20 becomes
// 20 × 82.5 = 1650 rupees.
test.each([
  [undefined, 1500, 20],
  [0, 1500, 20],
  [82.5, 1500 / 82.5, 1650],
])('at a rate of %s prices convert both ways', (rate, own, rupees) => {
  currentPlace.globalCurrencyRate = rate;
  expect(priceOnRateConvert('1500')).toBe(own);
  expect(priceOnRateConverttoINR('20')).toBe(rupees);
});

test('halves are rounded away from zero', () => {
  // `toEqual` tells -0 from 0, so -0.4 passes only because the rounding adds 0 at its end.
  expect([2.5, -2.5, 0.4, -0.4].map(roundHalfAwayFromZero)).toEqual([3, -3, 0, 0]);
  expect([1234567.5, 999.5, 0.4, -0.4, -2.5].map(digitFormatter)).toEqual([
    '1,234,568',
    '1,000',
    '0',
    '0',
    '-3',
  ]);
});

test('a price field that holds no number counts as 0 and is reported', () => {
  expect(['1,25,000.50', 12, undefined].map(commaStringToDouble)).toEqual([125000.5, 12, 0]);
  expect(recordedCalls('Crashlytics')).toHaveLength(0);
  expect(['on request', ' '].map(commaStringToDouble)).toEqual([0, 0]);
  expect(recordedCalls('Crashlytics', 'recordError')).toHaveLength(2);
});

// The lower bound comes from the first step whose `max` is at least the price; 500,001 is above
// them all and gets 0. With no number after "under", the whole segment stays the name.
test.each([
  ['sarees-under-70000', 'sarees', 70_000, 20_000],
  ['under-50000', '', 50_000, 0],
  ['50000-100000', '50000', 100_000, 50_000],
  ['silk-sarees-under-500001', 'silk sarees', 500_001, 0],
  ['sarees-under', 'sarees-under', 10_000, 0],
  ['new-arrivals', 'new-arrivals', 10_000, 0],
])(
  'the part "%s" of a link stands for "%s" with prices up to %s and above %s',
  (segment, name, max, min) => {
    expect(aGNamePriceFormatRemUnder(segment)).toEqual({ name, max, min });
  },
);
