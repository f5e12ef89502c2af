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
interface Course extends Pick<KeptOrder, 'now' | 'placedAt'>, Partial<LineNotes> {
  /** How long it takes to leave the house. */
  weeks: number;
}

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
  // What hasn't shipped yet may take longer to make than the usual days.
  const hasShipped = reached >= way.indexOf('shipped');
  const late = hasShipped ? 0 : Math.max(0, order.weeks * 7 - steps.shipped[1]);
  return way.map((step, position) => {
    const [message, days] = steps[step];
    const isReached = position <= reached;
    const date = isReached ? day.format(reachedAt(order, step)) : '';
    const expected = order.placedAt + (days + late) * DAY;
    return {
      display_status: titled(step),
      message,
      date,
      sub_text: date || (step === 'delivered' ? `Expected by ${day.format(expected)}` : ''),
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
