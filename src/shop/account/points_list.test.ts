/*
 * Checks that a balance is told by the key of its amount, and that unreadable or absent balances
 * are rejected.
 */
import { expect, test } from 'vitest';
import { PointsList } from './points_list';

test('the amount in a balance decides whether it is a wallet, credit or points, not its texts', () => {
  const buckets = [
    { name: 'Credit', credit: 250, info: 'Comes from your wallet' },
    { name: 'Points', loyalty_points: '820', loyalty_currency_equivalent: 820 },
  ];
  // The gift card's 0 is read as undefined, which `toEqual` ignores, so the expected value leaves
  // it out.
  const read = PointsList.fromJson({ data: { gift_card_balance: 0, buckets } });
  expect(read).toEqual({
    tierChangeHistory: [],
    buckets: [
      {
        wallet: '',
        credit: '250',
        loyaltyPoints: '',
        loyaltyCurrencyEquivalent: '',
      },
      {
        wallet: '',
        credit: '',
        loyaltyPoints: '820',
        loyaltyCurrencyEquivalent: '820',
      },
    ],
  });
  const readOne = (bucket: object) => PointsList.fromJson({ data: { buckets: [bucket] } });
  expect(readOne({ name: 'Your wallet' }).buckets).toMatchObject([{ wallet: '' }]);
  // An amount of the wrong type must throw, or she would see an empty wallet.
  expect(() => readOne({ name: 'Your wallet', wallet: { amount: 250 } })).toThrow();
  expect(() => PointsList.fromJson({})).toThrow();
});
