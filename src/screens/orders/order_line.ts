import type { OrderData } from '@/shop/orders/my_order_model';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import { track } from '@/shop/tracking/track';

export const RETURN_REQUESTED = 'Your return request has been submitted for review';

/** The event label of a line: the order's number and the product's. */
export const lineLabel = ({ orderId = 0 }: OrderData, { productId = 0 }: OrderLineItems) =>
  `${orderId}:${productId}`;

export const lineDetails = ({ paymentMethod }: OrderData, { status }: OrderLineItems) => ({
  order_status: status?.displayStatus,
  payment_type: paymentMethod,
});

type LineEvent =
  | 'Order Detail Clicked'
  | 'Order Detail Viewed'
  | 'Need Help Clicked'
  | 'Cancel Order Clicked'
  | 'Return Order Clicked';

/** Reports what the shopper has done with a line of an order. */
export function trackLine(
  event: LineEvent,
  category: 'Order List' | 'Order Detail',
  order: OrderData,
  line: OrderLineItems,
): void {
  track(event, category, lineLabel(order, line), lineDetails(order, line));
}
