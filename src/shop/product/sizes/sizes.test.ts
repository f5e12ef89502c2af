/*
 * Checks how a size token is split and priced, with the currency rate set by hand and cleared
 * after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { sizeReadhandler } from './sizes';

afterEach(() => void (currentPlace.globalCurrencyRate = undefined));

test('a size token gives its prices in both currencies', () => {
  // 100000 / 80 is 1250, and 75000 / 80 is 937.5, which rounds to 938.
  currentPlace.globalCurrencyRate = 80;
  expect(sizeReadhandler('12|XL||100000.0|25|75000||1')).toMatchObject({
    id: 12,
    name: 'XL',
    mrp: '1250',
    inrMrp: '100000.0',
    displayMrp: '1,250',
    youPay: '938',
    inrYouPay: '75000',
    displayYouPay: '938',
    discountPercentage: 25,
    rts: true,
    inCart: false,
  });
  expect(sizeReadhandler('12|XL||10|0|10||0').rts).toBe(false);
  // The blank MRP passes the check for missing parts, so it has to fail while it is converted.
  for (const token of ['12|XL||10|0|10', 'x|XL||10|0|10||1', '12|XL|| |0|10||1']) {
    expect(() => sizeReadhandler(token)).toThrow(TypeError);
  }
});
