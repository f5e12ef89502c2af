import type { MyOrderModel, OrderData } from '@/shop/orders/my_order_model';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import { MyOrderProvider } from '@/shop/orders/my_order_provider';
import { PATIENCE } from '@/shop/backend/owner';
import { until } from '@/core/state/change_notifier';
import { FAILURE_TEXT, type Answer } from '@/core/state/failure_texts';
import { customSnackBar } from '@/core/popups/toast';
import { whileBusy } from '@/core/state/loader';
import { ScreenLoad } from '@/core/state/screen_load';
import { within } from '@/core/utils/within';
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
  /** False while the page shows only what the list of orders knows. */
  private isLoaded = false;
  /** The line's status in the list of orders; undefined if that is loading anyway. */
  private listed: string | undefined;
  /** The shop has cancelled the line, and its details haven't loaded again since. */
  private isCancelled = false;

  constructor(wanted: Wanted) {
    super(() => fetchDetails(wanted), PATIENCE);
    this.answer = wanted.known && alreadyKnown(wanted.known, wanted.orderDetailId);
    this.listed = this.answer?.details?.currentOrderLineItem.status?.message;
  }

  /**
   * The details as the shop tells them. Only they say what is paid back for the line, so its
   * cancellation and return have to wait for them. Undefined if they can't be loaded.
   */
  async loadedDetails(): Promise<OrderDetails | undefined> {
    if (!this.isLoaded) {
      if (!this.isWaiting) void this.load();
      const end = until(this, () => !this.isWaiting);
      // If the page closes meanwhile, the model tells nobody of the end.
      await whileBusy(() => within(PATIENCE, end));
      // A call that has failed has told her so itself.
      if (!this.isLoaded && !this.failure) customSnackBar(FAILURE_TEXT);
    }
    return this.isLoaded ? this.answer?.details : undefined;
  }

  /** Call when the line may have changed at the shop. */
  readonly changed = ({ isCancelled }: { isCancelled: boolean }): Promise<void> => {
    reloadOrders();
    this.listed = undefined;
    this.isCancelled = isCancelled;
    return whileBusy(this.reload);
  };

  protected override adopt(answer: DetailsAnswer): void {
    super.adopt(answer);
    this.isCancelled = false;
    if (!answer.details) return;
    const { currentOrderData, currentOrderLineItem: line } = answer.details;
    const status = line.status?.message;
    if (this.listed !== undefined && this.listed !== status) reloadOrders();
    this.listed = status;
    if (!this.isLoaded) trackLine('Order Detail Viewed', 'Order Detail', currentOrderData, line);
    this.isLoaded = true;
  }

  protected override fail(failure: DetailsAnswer | undefined): void {
    if (!this.isCancelled) return super.fail(failure);
    customSnackBar(undefined);
    super.fail({ error: 'Your cancellation has reached us.' });
  }
}

/**
 * Makes the details from what the list of orders knows. Its amounts are for the whole order, so
 * those of the line are put in their place. What is paid back for the line isn't known yet.
 */
function alreadyKnown(order: OrderData, lineId: number | undefined): DetailsAnswer | undefined {
  const line = order.orderLineItems?.find(({ orderDetailId }) => orderDetailId === lineId);
  if (!line) return undefined;
  const { itemSaveAmount: saveAmount, orderJourney = order.orderJourney } = line;
  const currentOrderLineItem = { ...line, refundProgress: undefined };
  const currentOrderData = { ...order, saveAmount, orderJourney, orderLineItems: [line] };
  return { details: { fullOrderData: order, currentOrderData, currentOrderLineItem } };
}

async function fetchDetails({ orderId, orderDetailId, known }: Wanted): Promise<DetailsAnswer> {
  const fetchLine = ({ orderId: id = 0, orderLineItems: [first] = [] }: OrderData) =>
    MyOrderProvider.fetchOrderDetail({
      orderId: id,
      orderDetailId: orderDetailId ?? first?.orderDetailId ?? 0,
    });
  const [whole, early] = await Promise.all([
    MyOrderProvider.fetchOrderById(orderId),
    known && fetchLine(known),
  ]);
  const fullOrderData = whole.data?.[0];
  if (!fullOrderData) return nothing(whole);
  const part = early ?? (await fetchLine(fullOrderData));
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
