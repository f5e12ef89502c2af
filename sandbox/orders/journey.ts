import { stages } from '../state/purchase';
import type { KeptOrder } from './kept_orders';

const DAY = 24 * 60 * 60 * 1000;

const day = new Intl.DateTimeFormat('en-GB', { weekday: 'short', day: 'numeric', month: 'short' });

/** What a stage is called, and how many days after the order it is reached. */
const steps = {
  pending: ['Order Placed', 0],
  processing: ['Being Prepared', 1],
  shipped: ['Shipped', 4],
  'out for delivery': ['Out for Delivery', 7],
  delivered: ['Delivered', 7],
  cancelled: ['Cancelled', 1],
  refunded: ['Refund Completed', 3],
} as const;

type Step = keyof typeof steps;

const wayOf = ({ now }: KeptOrder): readonly Step[] =>
  now === 'cancelled' ? ['pending', 'cancelled', 'refunded'] : stages;

const lastOf = ({ now }: KeptOrder): Step => (now === 'cancelled' ? 'refunded' : now);

/** An order that was just placed can be delivered by a switch: then it was today. */
const reachedOn = ({ placedAt }: KeptOrder, days: number) =>
  day.format(Math.min(placedAt + days * DAY, Date.now()));

const titled = (name: string) => name.replace(/^[a-z]/, (letter) => letter.toUpperCase());

export function journeyOf(order: KeptOrder) {
  const way = wayOf(order);
  const reached = way.indexOf(lastOf(order));
  return way.map((step, position) => {
    const [message, days] = steps[step];
    const isReached = position <= reached;
    const expected =
      step === 'delivered' ? `Expected by ${day.format(order.placedAt + days * DAY)}` : '';
    return {
      display_status: titled(step),
      message,
      date: isReached ? reachedOn(order, days) : '',
      sub_text: isReached ? reachedOn(order, days) : expected,
      position,
      is_active: isReached,
    };
  });
}

/** How the line stands, in a few words. */
export function statusOf(order: KeptOrder) {
  const step = journeyOf(order).findLast(({ is_active }) => is_active)!;
  const isDated = order.now === 'shipped' || order.now === 'delivered';
  return { ...step, message: isDated ? `${step.message} on ${step.date}` : step.message };
}
