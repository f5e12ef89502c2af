import { balanceNames, type BalanceName } from '../state/bag';
import { currencyOf, type Place } from '../state/place';
import type { BagSums } from './sums';

const notes: Record<BalanceName, string> = {
  wallet: 'What you got back for returned pieces.',
  credit: 'Gift cards that you added, and thanks from us.',
  'loyalty points': 'A point is worth a rupee.',
};

/** What she can pay with in place of money. What she has used for this bag is no longer there. */
export function redeemableItems(place: Place, { redeemed }: BagSums) {
  const { balances } = place.session.shopper;
  const { rate } = currencyOf(place);
  return balanceNames
    .filter((name) => balances[name] > 0)
    .map((name) => ({
      title: `REDEEM FROM ${name.toUpperCase()}`,
      sub_title: '',
      balance: Math.floor(balances[name] / rate) - redeemed[name],
      redeemed_amount: redeemed[name],
      note: notes[name],
    }));
}
