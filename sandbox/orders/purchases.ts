import { randomUUID } from 'node:crypto';
import { bagSums } from '../bag/sums';
import { newBag } from '../state/bag';
import { currencyOf, type Place } from '../state/place';
import type { Order, Purchase } from '../state/purchase';
import { isGuest } from '../state/shopper';
import type { World } from '../state/world';

const FIRST_ORDER = 70_101;

/** What she is about to order. The same until it is ordered, whatever else she looks at. */
export function purchaseOf({ session, world }: Place): Purchase {
  const { shopper } = session;
  let purchase = world.purchases.find((one) => one.session.shopper === shopper && !one.order);
  if (!purchase) {
    const orderId = FIRST_ORDER + world.purchases.length;
    purchase = { orderId, key: randomUUID(), session, unheard: 0 };
    world.purchases.push(purchase);
  }
  // She may sign out before the bank answers.
  purchase.session = { ...session };
  return purchase;
}

export const purchaseByKey = ({ purchases }: World, key = ''): Purchase | undefined =>
  purchases.find((purchase) => purchase.key === key);

interface Obstacle {
  message: string;
  code: number;
}

/** Why her bag can't be ordered as it is. */
export function obstacleTo(place: Place): Obstacle | undefined {
  if (isGuest(place.session.shopper)) return { message: 'Please sign in to order.', code: 1501 };
  if (bagSums(place).items === 0) {
    return { message: "Your Bag is Empty. Let's Add Some Items", code: 1602 };
  }
  return undefined;
}

/** Orders what is in her bag, which is empty from then on. */
export function placeOrder(place: Place, paidBy: string): Order {
  const purchase = purchaseOf(place);
  const { shopper } = place.session;
  const order = {
    id: purchase.orderId,
    placedAt: Date.now(),
    paidBy,
    payable: bagSums(place).payable,
    currency: currencyOf(place),
  };
  purchase.order = order;
  shopper.bag = newBag();
  return order;
}
