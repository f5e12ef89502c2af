import { cancelReasons } from '../data/cancel_reasons';
import { orderHelp } from '../data/order_help';
import { envelope } from '../http/envelope';
import { get, type Route } from '../http/router';

const { success } = envelope('myOrder');

/** Cancelling a line of an order, and help with it. */
export const cancelRoutes: readonly Route[] = [
  get('/user/orders/reason/cancelled', () =>
    success(
      cancelReasons.map((reasons, index) => ({
        id: index + 1,
        reasons,
        product_photo_required: 0,
      })),
    ),
  ),
  get('/user/orders/faq', () => success(orderHelp)),
];
