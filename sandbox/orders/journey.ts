import { stages } from '../state/purchase';
import type { LineNotes } from '../state/line_notes';
import type { KeptOrder } from './kept_orders';

const DAY = 24 * 60 * 60 * 1000;

const day = new Intl.DateTimeFormat('en-GB', {
  weekday: 'short',
  day: 'numeric',
  month: 'short',
  timeZone: 'Asia/Kolkata',
});

/** What a stage is called, and how many days after the order it is reached. */
const steps = {
  pending: ['Order Placed', 0],
  processing: ['Being Prepared', 1],
  shipped: ['Shipped', 4],
  'out for delivery': ['Out for Delivery', 7],
  delivered: ['Delivered', 7],
  cancelled: ['Cancelled', 1],
  refunded: ['Refund Completed', 3],
  'return initiated': ['Return Requested', 8],
} as const;

type Step = keyof typeof steps;

/** An order, or one of its lines together with what the shopper has said about it. */
type Course = Pick<KeptOrder, 'now' | 'placedAt'> & Partial<LineNotes>;

function wayOf({ now, askedAt, refundTarget }: Course): readonly Step[] {
  if (now === 'cancelled' && refundTarget === '') return ['pending', 'cancelled'];
  if (now === 'cancelled') return ['pending', 'cancelled', 'refunded'];
  return askedAt ? [...stages, 'return initiated'] : stages;
}

function lastOf({ now, askedAt, refundTarget = 'WALLET' }: Course): Step {
  // A refund to the wallet arrives at once; all others take days.
  if (now === 'cancelled') return refundTarget === 'WALLET' ? 'refunded' : 'cancelled';
  return askedAt ? 'return initiated' : now;
}

/** When a step was reached: now at the latest, since a switch can deliver a new order at once. */
export function reachedAt(course: Course, step: Step): number {
  const { placedAt, deliveredAt, askedAt, cancelledAt } = course;
  const known: Partial<Record<Step, number>> = {
    cancelled: cancelledAt,
    refunded: cancelledAt,
    delivered: deliveredAt,
    'return initiated': askedAt,
  };
  return known[step] ?? Math.min(placedAt + steps[step][1] * DAY, Date.now());
}

const titled = (name: string) => name.replace(/^[a-z]/, (letter) => letter.toUpperCase());

export function journeyOf(order: Course) {
  const way = wayOf(order);
  const reached = way.indexOf(lastOf(order));
  return way.map((step, position) => {
    const [message, days] = steps[step];
    const isReached = position <= reached;
    const date = isReached ? day.format(reachedAt(order, step)) : '';
    const expected =
      step === 'delivered' ? `Expected by ${day.format(order.placedAt + days * DAY)}` : '';
    return {
      display_status: titled(step),
      message,
      date,
      sub_text: date || expected,
      position,
      is_active: isReached,
    };
  });
}

/** How the line stands, in a few words. */
export function statusOf(order: Course) {
  const step = journeyOf(order).findLast(({ is_active }) => is_active)!;
  const isDated = step.message === 'Delivered';
  return { ...step, message: isDated ? `${step.message} on ${step.date}` : step.message };
}
