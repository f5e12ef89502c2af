import type { MyOrderModel, OrderData } from '@/shop/orders/my_order_model';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import { MyOrderProvider } from '@/shop/orders/my_order_provider';
import type { Answer } from '@/core/state/failure_texts';
import { ScreenLoad } from '@/core/state/screen_load';
import { reloadOrders } from '../order_page_controller';
import { trackLine } from '../order_line';

/** One line of an order, with the order around it. */
export interface OrderDetails {
  /** The order with all its lines. */
  fullOrderData: OrderData;
  /** The order with only this line; its amounts and progress are those of the line. */
  currentOrderData: OrderData;
  currentOrderLineItem: OrderLineItems;
}

interface DetailsAnswer extends Answer {
  details?: OrderDetails;
}

export interface Wanted {
  orderId: number;
  /** The order's first line if left out. */
  orderDetailId?: number;
  /** The order as the list of orders has it, shown until the details have loaded. */
  known?: OrderData;
}

export class OrderDetailsController extends ScreenLoad<DetailsAnswer> {
  private isViewed = false;

  constructor({ known, ...wanted }: Wanted) {
    super(() => fetchDetails(wanted));
    this.answer = known && alreadyKnown(known, wanted.orderDetailId);
  }

  protected override adopt(answer: DetailsAnswer): void {
    const known = this.answer?.details?.currentOrderLineItem;
    super.adopt(answer);
    if (!answer.details) return;
    const { currentOrderData, currentOrderLineItem: line } = answer.details;
    // The list of orders still shows the old status of the line.
    if (known && known.status?.message !== line.status?.message) reloadOrders();
    if (!this.isViewed) trackLine('Order Detail Viewed', 'Order Detail', currentOrderData, line);
    this.isViewed = true;
  }
}

/**
 * Makes the details from what the list of orders knows. Its amounts are for the whole order, so
 * those of the line are put in their place.
 */
function alreadyKnown(order: OrderData, lineId: number | undefined): DetailsAnswer | undefined {
  const line = order.orderLineItems?.find(({ orderDetailId }) => orderDetailId === lineId);
  if (!line) return undefined;
  const { itemSaveAmount: saveAmount, orderJourney = order.orderJourney } = line;
  const paid = line.itemTotalAmount ?? 0;
  const currentOrderData = {
    ...order,
    saveAmount,
    refundTotalAmount: paid,
    refundWalletTotalAmount: paid,
    orderJourney,
    orderLineItems: [line],
  };
  return { details: { fullOrderData: order, currentOrderData, currentOrderLineItem: line } };
}

async function fetchDetails({ orderId, orderDetailId }: Wanted): Promise<DetailsAnswer> {
  const fetchLine = (id: number) =>
    MyOrderProvider.fetchOrderDetail({ orderId, orderDetailId: id });
  const [whole, named] = await Promise.all([
    MyOrderProvider.fetchOrderById(orderId),
    orderDetailId === undefined ? undefined : fetchLine(orderDetailId),
  ]);
  const fullOrderData = whole.data?.[0];
  if (!fullOrderData) return nothing(whole);
  const part = named ?? (await fetchLine(fullOrderData.orderLineItems?.[0]?.orderDetailId ?? 0));
  const currentOrderData = part.data?.[0];
  const currentOrderLineItem = currentOrderData?.orderLineItems?.[0];
  if (!currentOrderLineItem) return nothing(part);
  return { details: { fullOrderData, currentOrderData, currentOrderLineItem } };
}

/** Tells "the shop has no such order" apart from "the shop couldn't be reached". */
const nothing = ({ error, errorState, code }: MyOrderModel & Answer): Answer =>
  error === undefined || code !== undefined
    ? { error: 'No Details Found', errorState: 'missing' }
    : { error, errorState };
