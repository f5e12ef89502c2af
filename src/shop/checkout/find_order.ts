import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { insights } from '@/shop/account/insights';
import { orderAttempt } from '@/shop/shopper/order_attempt';
import { REQUEST_LIMIT } from '@/shop/backend/metered_request';
import type { OrderConfModel } from './order_conf_model';
import { PaymentProvider } from './payment_provider';

let asking: Promise<OrderConfModel> | undefined;

/**
 * Asks the shop whether the last order was placed, when its answer was lost. Several callers share
 * one request, so that a placed order is reported once. `unheard`: the shop has said neither yes
 * nor no.
 */
export function findOrder(): Promise<OrderConfModel> {
  asking ??= ask().finally(() => (asking = undefined));
  return asking;
}

async function ask(): Promise<OrderConfModel> {
  const { mode = 'NA', reference, before, begunAt = 0 } = orderAttempt.current ?? {};
  if (reference === undefined && before === undefined) {
    // The app doesn't know the shopper's earlier orders, so it can't tell whether the latest is
    // this one. If something is left in the bag, it isn't.
    const bag = await insights.look({ whether: 'your order was placed' });
    if (bag?.cartCount !== 0) return { error: FAILURE_TEXT, unheard: bag === undefined };
  }
  const order = await PaymentProvider.getPaymentStatus(mode, reference ?? 'NA', before);
  if (order.error === undefined) orderAttempt.end();
  // The app was closed while the order was being sent, so the shop may still receive it.
  else if (begunAt < performance.timeOrigin && Date.now() - begunAt < REQUEST_LIMIT) {
    return { ...order, unheard: true };
  }
  return order;
}
