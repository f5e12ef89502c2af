import { bagSums } from '../bag/sums';
import { envelope, type Envelope } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { confirmationOf } from '../orders/confirmation';
import { obstacleToOrdering } from '../orders/obstacles';
import { takesCash } from '../orders/payment_modes';
import { placeOrder } from '../orders/purchases';
import type { Order } from '../state/purchase';

const service = envelope('order');

const NOT_FOR_CASH = 1902;
const STILL_TO_PAY = 1903;
const UNPAID = 1904;

/** Places orders, some of them by GET, and tells whether an order was paid at the bank. */
export const order = shopService('order', [
  get('/checkout/order/cod', payOnDelivery(service)),
  get('/checkout/order/vemrapayment', (request) => {
    const obstacle = obstacleToOrdering(request);
    if (obstacle) return service.refusal(obstacle.message, obstacle.code);
    if (bagSums(request).payable > 0) {
      return service.refusal('There is still something to pay.', STILL_TO_PAY);
    }
    return confirmed(service, request, placeOrder(request, 'Vemra Points'));
  }),
  get('/checkout/order-acknowledgement/:reference', acknowledge),
]);

/** The older service takes the same orders and answers in its own way. */
export function payOnDelivery(service: Envelope) {
  return (request: ShopRequest) => {
    const obstacle = obstacleToOrdering(request);
    if (obstacle) return service.refusal(obstacle.message, obstacle.code);
    if (!takesCash(request)) {
      return service.refusal('This order can’t be paid on delivery.', NOT_FOR_CASH);
    }
    return confirmed(service, request, placeOrder(request, 'Cash On Delivery'));
  };
}

/**
 * Tells whether an order is paid. A refusal is final: nothing was paid. A 503 says that the shop
 * hasn't heard from the bank yet and can be asked again. An app that doesn't know the order's
 * number asks for "NA", the shopper's latest order.
 */
function acknowledge(request: ShopRequest) {
  const { session, world, params } = request;
  const own = world.purchases.filter((one) => one.session.shopper === session.shopper);
  const purchase =
    params.reference === 'NA'
      ? own.at(-1)
      : own.find(({ orderId }) => String(orderId) === params.reference);
  if (!purchase?.order) return service.refusal('Your payment did not go through.', UNPAID);
  if (purchase.unheard > 0) {
    purchase.unheard -= 1;
    return service.failure(503, 'We are still waiting for your bank.');
  }
  return confirmed(service, request, purchase.order);
}

const confirmed = ({ success }: Envelope, request: ShopRequest, placed: Order) =>
  success(wholeAddresses(request, confirmationOf(placed, request.session.shopper)));
