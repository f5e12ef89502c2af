import { written } from '../data/catalogue/prices';
import { balanceNames } from '../state/bag';
import type { BagSums } from './sums';

const ADDED = 1;
const TAKEN_OFF = 2;

const row = (name: string, type: number, amount: number) => ({
  name,
  type,
  amount: written(amount),
});

/** The app takes the first three by their place. The rows add up to what is to pay. */
export const priceRows = (sums: BagSums) => [
  row('Bag Total', ADDED, sums.bagTotal),
  row('Shipping Charges', ADDED, sums.shipping),
  row('Taxes', ADDED, sums.taxes),
  ...[
    row('Coupon Discount', TAKEN_OFF, sums.discount),
    ...balanceNames.map((name) => row(titleOf(name), TAKEN_OFF, sums.redeemed[name])),
  ].filter(({ amount }) => amount !== '0'),
];

const titleOf = (name: string): string =>
  name.replaceAll(/\b[a-z]/g, (letter) => letter.toUpperCase());
