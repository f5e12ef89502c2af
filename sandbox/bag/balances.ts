import { written } from '../data/catalogue/prices';
import { balanceNames, type BalanceName } from '../state/bag';
import { forgetCode, isVerified } from '../state/one_time_codes';
import { currencyOf, type Place } from '../state/place';
import type { Session } from '../state/session';
import { book } from '../state/transactions';
import { bagSums, type BagSums } from './sums';

const notes: Record<BalanceName, string> = {
  wallet: 'What you got back for returned pieces.',
  credit: 'Gift cards that you added, and thanks from us.',
  'loyalty points': 'Ten points are worth a rupee.',
};

/** What a balance holds in the shopper's currency, rounded down so that she can't pay with more. */
export const held = (place: Place, name: BalanceName): number =>
  Math.floor(place.session.shopper.balances[name] / currencyOf(place).rate);

/** The balances that a shopper can pay with, less what she has already used for this bag. */
export const redeemableItems = (place: Place, { redeemed }: BagSums) =>
  balanceNames
    .filter((name) => held(place, name) > 0)
    .map((name) => ({
      title: `REDEEM FROM ${name.toUpperCase()}`,
      sub_title: '',
      balance: held(place, name) - redeemed[name],
      redeemed_amount: redeemed[name],
      note: notes[name],
    }));

const intentOf = (name: BalanceName): string => name.replaceAll(' ', '_');

/** One code opens all balances until the order is placed. */
export const areBalancesOpen = (session: Session): boolean =>
  balanceNames.some((name) => isVerified(session, intentOf(name), session.shopper.email));

const balanceOf = (type: string): BalanceName | undefined =>
  balanceNames.find((name) => name === type);

/** Pays an amount of the bag from a balance, or gives the reason why that can't be. */
export function redeem(place: Place, type: string, amount: unknown): string | undefined {
  const name = balanceOf(type);
  if (!name) return 'You can’t pay with that.';
  if (!areBalancesOpen(place.session)) return 'Please enter the code that we sent you first.';
  if (typeof amount !== 'number' || !Number.isInteger(amount) || amount <= 0) {
    return 'Please enter a whole amount.';
  }
  const { title, rate } = currencyOf(place);
  const { payable, redeemed } = bagSums(place);
  const [most, open] = [held(place, name), payable + redeemed[name]];
  if (amount > most) return `There is ${title} ${written(most)} in your ${name}.`;
  if (amount > open) return `There is only ${title} ${written(open)} left to pay.`;
  place.session.shopper.bag.redeemed[name] = amount * rate;
  return undefined;
}

export function takeBack({ session }: Place, type: string): void {
  const name = balanceOf(type);
  if (name) session.shopper.bag.redeemed[name] = 0;
}

/** Takes what an order is paid with from her balances, which need a new code from then on. */
export function spend(place: Place, { redeemed }: BagSums, orderId: number): void {
  const { session } = place;
  const { shopper } = session;
  for (const name of balanceNames) {
    const rupees = Math.round(redeemed[name] * currencyOf(place).rate);
    const amount = -Math.min(rupees, shopper.balances[name]);
    if (amount) book(shopper, { balance: name, amount, orderId });
    forgetCode(session, intentOf(name), shopper.email);
  }
}
