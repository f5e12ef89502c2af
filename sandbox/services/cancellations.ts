/*
 * Lists the reasons for cancelling and the help on orders, and cancels a single line. The reason
 * ids handed out are positions counted from 1, and cancel reads them back the same way, so both
 * must follow the order of cancelReasons. A request must pass the checks of line, eligibility,
 * reason and refund target before anything is noted or booked.
 */
import { cancelReasons } from '../data/cancel_reasons';
import { orderHelp } from '../data/order_help';
import { envelope } from '../http/envelope';
import { textOf, type ShopRequest } from '../http/request';
import { get, put, type Route } from '../http/router';
import { noOrder, note, orderOfLine } from '../orders/asked_order';
import { book } from '../state/transactions';

const { success, refusal } = envelope('myOrder');

const CANCELLED = 1710;
const NOT_CANCELLABLE = 1711;
const NOT_TAKEN = 1712;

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
  put('/user/orders/:order/:line/cancel-item', cancel),
];

function cancel(request: ShopRequest) {
  const { body, session } = request;
  const order = orderOfLine(request);
  const line = order?.order_line_items[0];
  if (!line) return noOrder();
  const { cancellable, message } = line.cancel_eligibility;
  if (!cancellable) return refusal(message ?? 'It is too late to cancel this.', NOT_CANCELLABLE);
  // Id 1 means index 0. An empty id becomes 0 and so index -1, and text that is no number becomes
  // NaN; neither finds a reason, so both are refused.
  if (!cancelReasons[Number(textOf(body, 'reason_id')) - 1]) {
    return refusal('Please tell us why you cancel.', NOT_TAKEN);
  }
  // For cash on delivery the target stays empty whatever the body says, and the next check is
  // skipped.
  const refundTarget = order.payment_method === 'COD' ? '' : textOf(body, 'refund_target');
  if (order.payment_method !== 'COD' && !['WALLET', 'ORIGINAL_SOURCE'].includes(refundTarget)) {
    return refusal('Please tell us where the money goes.', NOT_TAKEN);
  }
  // A shipped line is only marked as recalled. This returns before the booking below, so no money
  // moves yet.
  if (line.status.message === 'Shipped') {
    note(request, { recalledAt: Date.now() });
    return success({ message: 'We try to call it back.', code: CANCELLED });
  }
  note(request, { cancelledAt: Date.now(), refundTarget });
  // What her balances have paid comes back to her wallet in any case.
  const toBank = refundTarget === 'WALLET' ? 0 : order.refund_total_amount;
  // With a wallet total of 1,000 and a refund total of 700, WALLET books 1,000, while
  // ORIGINAL_SOURCE and cash on delivery book 300.
  const amount = Number(order.refund_wallet_total_amount) - toBank;
  if (amount) book(session.shopper, { balance: 'wallet', amount, orderId: order.order_id });
  return success({ message: '', code: CANCELLED });
}
