import { prefs } from '@/core/state/preferences';
import { bool, int, record, text, type Of } from '@/core/utils/json_record';
import { currentShopper } from './current_shopper';

const KEY = 'order-attempt';

const OrderAttempt = record({
  customerId: text('customer_id'),
  begunAt: int('begun_at'),
  /** How it is paid, as the purchase is told of. */
  mode: text('mode'),
  isCod: bool('is_cod'),
  /** The number of the latest order that stood before this one, 0 if there was none. */
  before: int('before'),
  /** The order's own number, where a gateway has told it. */
  reference: text('reference'),
  /** She counts on it: she has asked the shop for it, or has paid. */
  isAwaited: bool('is_awaited'),
});
type OrderAttempt = Of<typeof OrderAttempt>;

/**
 * The order on its way: the shop was asked for it and hasn't plainly said what became of it. It
 * outlives the run of the app, and there is no second one until it is known.
 */
export const orderAttempt = {
  get current(): OrderAttempt | undefined {
    const stored = prefs().getString(KEY);
    if (!stored) return undefined;
    const attempt = OrderAttempt.fromJson(JSON.parse(stored));
    return attempt.customerId === currentShopper.customerId ? attempt : undefined;
  },

  begin(attempt: Pick<OrderAttempt, 'mode' | 'isCod' | 'before' | 'isAwaited'>): void {
    keep({ ...attempt, customerId: currentShopper.customerId, begunAt: Date.now() });
  },

  note(more: Partial<Pick<OrderAttempt, 'reference' | 'isAwaited'>>): void {
    const { current } = orderAttempt;
    if (current) keep({ ...current, ...more });
  },

  /** The shop has plainly said what became of it. */
  end: (): void => prefs().remove(KEY),
};

const keep = (attempt: OrderAttempt): void =>
  prefs().set(KEY, JSON.stringify(OrderAttempt.toJson(attempt)));
