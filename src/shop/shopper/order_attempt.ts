import { prefs } from '@/core/state/preferences';
import { bool, int, record, text, type Of } from '@/core/utils/json_record';
import { currentShopper } from './current_shopper';

const KEY = 'order-attempt';

const OrderAttempt = record({
  customerId: text('customer_id'),
  begunAt: int('begun_at'),
  /** The payment mode, as the purchase event names it. */
  mode: text('mode'),
  isCod: bool('is_cod'),
  /** The number of the shopper's latest order before this one, 0 if there was none. */
  before: int('before'),
  /** The order's number, if a payment gateway has given it. */
  reference: text('reference'),
  /** True if the shopper expects the order, because she has placed or paid it. */
  isAwaited: bool('is_awaited'),
});
type OrderAttempt = Of<typeof OrderAttempt>;

/**
 * An order that was sent to the shop, but to which it has not clearly said yes or no. It is stored,
 * so that it survives a restart of the app. Until the outcome is known, no second order can be
 * placed.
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

  /** Call this when the shop has clearly accepted or refused the order. */
  end: (): void => prefs().remove(KEY),
};

const keep = (attempt: OrderAttempt): void =>
  prefs().set(KEY, JSON.stringify(OrderAttempt.toJson(attempt)));
