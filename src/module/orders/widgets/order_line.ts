/*
 * Sends the tracking event for a single order line, with status and payment method as extra
 * properties.
 */
import type { OrderData } from '@/core/models/orders/my_order_model';
import type { OrderLineItems } from '@/core/models/orders/order_line_items';
import { track } from '@/core/tracking/track';

/** Tells what was done with a line of an order. */
export function trackLine(
  event: 'Order Detail Clicked' | 'Order Detail Viewed',
  category: 'Order List' | 'Order Detail',
  { orderId = 0, paymentMethod }: OrderData,
  { productId = 0, status }: OrderLineItems,
): void {
  // Order 1204 with product 88 is labelled "1204:88"; an undefined id counts as 0.
  track(event, category, `${orderId}:${productId}`, {
    order_status: status?.displayStatus,
    payment_type: paymentMethod,
  });
}
