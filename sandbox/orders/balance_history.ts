import type { BalanceName } from '../state/bag';
import { currencyOf, type Place } from '../state/place';
import type { Transaction } from '../state/transactions';
import { pastOrdersOf, type KeptOrder } from './kept_orders';
import { orderAnswer, pointsFor } from './order_answer';

const DAY = 24 * 60 * 60 * 1000;
/** Points come when nothing can be sent back any more, and are good for a year. */
const UNTIL_POINTS = 21 * DAY;
const POINTS_LAST = 365 * DAY;
const UNTIL_REFUND = 2 * DAY;

export const POINTS_FOR_RUPEE = 10;

/** How a balance came to be what it is, the newest first. */
export function historyOf(place: Place, name: BalanceName) {
  const { shopper } = place.session;
  let rupees = shopper.balances[name];
  return [...shopper.transactions, ...pastOrdersOf(shopper).flatMap(changesBy)]
    .filter(({ balance }) => balance === name)
    .toSorted((one, other) => other.at - one.at)
    .map((change) => {
      const balance = asRead(place, name, rupees);
      rupees -= change.amount;
      const amount = balance - asRead(place, name, rupees);
      return {
        action_date: new Date(change.at).toISOString().slice(0, 19).replace('T', ' '),
        order_id: change.orderId ? `VS-${change.orderId}` : null,
        action: actionOf(change),
        // Only points are written with their sign.
        amount: name === 'loyalty points' ? amount : Math.abs(amount),
        balance,
      };
    });
}

/** An amount as the shopper reads it: in points, or in whole units of her currency. */
const asRead = (place: Place, name: BalanceName, rupees: number): number =>
  name === 'loyalty points'
    ? Math.round(rupees * POINTS_FOR_RUPEE)
    : Math.floor(rupees / currencyOf(place).rate);

function actionOf({ amount, hasLapsed }: Transaction): string {
  if (amount > 0) return 'Add';
  return hasLapsed ? 'Expired' : 'Redeem';
}

/** What an order of the past has taken from her balances, and brought to them. */
function changesBy(order: KeptOrder): Transaction[] {
  const { id: orderId, placedAt, redeemed, now } = order;
  const { refund_total_amount } = orderAnswer(order);
  const change = (balance: BalanceName, after: number, amount: number): Transaction => ({
    balance,
    at: placedAt + after,
    amount,
    orderId,
  });
  const points = now === 'delivered' ? pointsFor(order) / POINTS_FOR_RUPEE : 0;
  return [
    change('wallet', 0, -redeemed.wallet),
    change('wallet', UNTIL_REFUND, refund_total_amount),
    change('loyalty points', 0, -redeemed['loyalty points']),
    change('loyalty points', UNTIL_POINTS, points),
    { ...change('loyalty points', UNTIL_POINTS + POINTS_LAST, -points), hasLapsed: true },
  ].filter(({ amount, at }) => amount !== 0 && at < Date.now());
}
