import { randomUUID } from 'node:crypto';
import { spend } from '../bag/balances';
import { sendGiftCard } from '../bag/gift_cards';
import { bagSums } from '../bag/sums';
import { bagSummary } from '../bag/summary';
import { balanceNames, newBag } from '../state/bag';
import { currencyOf, type Place } from '../state/place';
import type { Order, Purchase } from '../state/purchase';
import type { World } from '../state/world';

const FIRST_ORDER = 70_101;

/** What a shopper is about to order. It keeps its number until she has ordered it. */
export function purchaseOf({ session, world }: Place): Purchase {
  const { shopper } = session;
  let purchase = world.purchases.find((one) => one.session.shopper === shopper && !one.order);
  if (!purchase) {
    const orderId = FIRST_ORDER + world.purchases.length;
    purchase = { orderId, key: randomUUID(), session, unheard: 0 };
    world.purchases.push(purchase);
  }
  // A copy of the session, so that the order is hers even if she signs out before the bank answers.
  purchase.session = { ...session };
  return purchase;
}

export const purchaseByKey = ({ purchases }: World, key: string): Purchase | undefined =>
  purchases.find((purchase) => purchase.key === key);

/** What she has ordered, the newest first. */
export const ordersOf = ({ session, world }: Place): Order[] =>
  world.purchases
    .filter((purchase) => purchase.session.shopper === session.shopper)
    .flatMap(({ order }) => order ?? [])
    .reverse();

/** Orders what is in her bag, which is empty from then on. */
export function placeOrder(place: Place, paidBy: string, prepaidDiscount = 0): Order {
  const purchase = purchaseOf(place);
  const { shopper } = place.session;
  const sums = bagSums(place);
  const order = orderOf(place, purchase.orderId, { paidBy, prepaidDiscount });
  purchase.order = order;
  spend(place, sums, order.id);
  for (const card of shopper.bag.giftCards) sendGiftCard(place.world, card);
  shopper.bag = newBag();
  place.world.mail({ to: shopper.email, subject: `Your order ${order.id} has been placed` });
  return order;
}

/** Her bag as an order. */
export function orderOf(
  place: Place,
  id: number,
  { paidBy, prepaidDiscount = 0, placedAt = Date.now() }: Partial<Order> & Pick<Order, 'paidBy'>,
): Order {
  const sums = bagSums(place);
  const fromBalances = balanceNames.reduce((sum, name) => sum + sums.redeemed[name], 0);
  return {
    id,
    placedAt,
    paidBy,
    bag: bagSummary(place),
    prepaidDiscount,
    price: sums.payable + fromBalances - prepaidDiscount,
    payable: sums.payable - prepaidDiscount,
    redeemed: sums.redeemed,
    currency: currencyOf(place),
  };
}
