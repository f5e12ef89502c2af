import { written } from '../data/catalogue/prices';
import { balanceNames } from '../state/bag';
import { couponDetails } from './coupon';
import type { BagSums } from './sums';

/** The sums that every call answers with that changes what is to pay. */
export const writtenSums = (sums: BagSums) => ({
  total_amount_payable: written(sums.payable),
  total_discount: written(sums.savings),
  coupon_details: sums.coupon ? couponDetails(sums.coupon) : null,
  price_breakdown: priceRows(sums),
});

const ADDED = 1;
const TAKEN_OFF = 2;

const row = (name: string, type: number, amount: number) => ({
  name,
  type,
  amount: written(amount),
});

/** Rows that add up to what is to pay. The app finds the first three by their position. */
const priceRows = (sums: BagSums) => [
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
