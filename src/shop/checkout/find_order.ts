import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { insights } from '@/shop/account/insights';
import { orderAttempt } from '@/shop/shopper/order_attempt';
import { REQUEST_LIMIT } from '@/shop/backend/metered_request';
import type { OrderConfModel } from './order_conf_model';
import { PaymentProvider } from './payment_provider';

let asking: Promise<OrderConfModel> | undefined;

/**
 * Asks the shop whether the order on its way stands. One that does is told of as any other, once,
 * whoever has asked for it. `unheard`: the shop has said neither yes nor no.
 */
export function findOrder(): Promise<OrderConfModel> {
  asking ??= ask().finally(() => (asking = undefined));
  return asking;
}

async function ask(): Promise<OrderConfModel> {
  const { mode = 'NA', reference, before, begunAt = 0 } = orderAttempt.current ?? {};
  if (reference === undefined && before === undefined) {
    // Nobody knows which orders are older: one that has left something in the bag isn't this one.
    const bag = await insights.look({ whether: 'your order was placed' });
    if (bag?.cartCount !== 0) return { error: FAILURE_TEXT, unheard: bag === undefined };
  }
  const order = await PaymentProvider.getPaymentStatus(mode, reference ?? 'NA', before);
  if (order.error === undefined) orderAttempt.end();
  // The app was closed while it asked for it: the shop may only be about to hear.
  else if (begunAt < performance.timeOrigin && Date.now() - begunAt < REQUEST_LIMIT) {
    return { ...order, unheard: true };
  }
  return order;
}
