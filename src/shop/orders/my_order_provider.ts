import {
  cancelOrderApi,
  fetchAllOrderApi,
  getOrderbyIDAPI,
  getOrderProductOrderDetailApi,
  getReasonCancelApi,
  oderFAQApi,
  searchOrderApi,
} from '@/shop/backend/api_urls';
import { CancelReasonList } from './cancel_reason';
import { FaqModel } from './faq_model';
import { MyOrderModel } from './my_order_model';
import { statusWord, type OrderLineItems } from './order_line_items';
import {
  backendCall,
  dataMessage,
  errorOf,
  requiredDataMessage,
  topMessage,
  type BackendCall,
} from '@/shop/backend/backend_call';
import { FAILURE_TEXT, type Answer } from '@/core/state/failure_texts';
import { Owner, PATIENCE } from '@/shop/backend/owner';
import type { ResponseMessage } from '@/shop/backend/response_message';

/** The shop's ids of an order and one of its lines. */
export interface LineOfOrder {
  orderId: number;
  orderDetailId: number;
}

/**
 * Why a line is cancelled, and where its money is paid back. `refundTarget` is empty if it wasn't
 * paid yet.
 */
interface Cancellation extends LineOfOrder {
  /** The line's status when the shopper asked to cancel it. */
  status: string;
  reasonId: number;
  comments: string;
  refundTarget: string;
}

/** The calls about the shopper's orders. Pages are counted from 0. */
export const MyOrderProvider = {
  fetchAllMyOrder(page: number): Promise<MyOrderModel> {
    return fetchOrders(fetchAllOrderApi(page));
  },

  /**
   * The highest number among the shopper's latest orders, 0 if she has none; undefined if the shop
   * doesn't say.
   */
  async latestOrder(): Promise<number | undefined> {
    const url = fetchAllOrderApi(0);
    const list = await fetchAnswer('Getting order : ', url, MyOrderModel, { quiet: true });
    if (list.error !== undefined) return undefined;
    const latest = Math.max(0, ...(list.data ?? []).map(({ orderId = Number.NaN }) => orderId));
    return Number.isNaN(latest) ? undefined : latest;
  },

  /** A text that can't be part of an address, such as "..", fails like any other call. */
  async searchAllMyOrder(page: number, searchText: string): Promise<MyOrderModel> {
    return fetchOrders(searchOrderApi(page, searchText));
  },

  fetchOrderById(orderId: number): Promise<MyOrderModel> {
    return fetchDetails(getOrderbyIDAPI(orderId));
  },

  /** The order with only this line. */
  fetchOrderDetail({ orderId, orderDetailId }: LineOfOrder): Promise<MyOrderModel> {
    return fetchDetails(getOrderProductOrderDetailApi(orderId, orderDetailId));
  },

  fetchCancelReasons(): Promise<CancelReasonList> {
    return fetchAnswer('Getting reasons : ', getReasonCancelApi(), CancelReasonList);
  },

  fetchFaq(): Promise<FaqModel> {
    return fetchAnswer('Getting help : ', oderFAQApi(), FaqModel);
  },

  cancelOrderItem(cancellation: Cancellation): Promise<ResponseMessage> {
    const { orderId, orderDetailId, status, reasonId, comments, refundTarget } = cancellation;
    return backendCall<ResponseMessage>({
      label: 'Cancelling : ',
      method: 'PUT',
      url: cancelOrderApi(orderId, orderDetailId),
      body: { reason_id: String(reasonId), comments, refund_target: refundTarget },
      answerText: requiredDataMessage,
      timeoutText: FAILURE_TEXT,
      changes: lineOfOrder(cancellation).change(
        'your cancellation has reached us',
        (line, wasRefused) =>
          isCancelled(line, wasRefused ? undefined : status)
            ? { message: '', success: 'Success' }
            : undefined,
        'any',
      ),
      // A success means that the line is cancelled, even if the rest of the answer can't be read.
      read: (envelope) => ({ message: '', success: dataMessage(envelope) ?? 'Success' }),
      fail: ({ text }) => ({ message: text }),
    });
  },
};

const lines = new Map<string, Owner<OrderLineItems>>();

/** Asks the shop for the state of a line: whether it is cancelled, on its way back, or rated. */
export function lineOfOrder({ orderId = 0, orderDetailId = 0 }: Partial<LineOfOrder>) {
  const url = getOrderProductOrderDetailApi(orderId, orderDetailId);
  const owner = lines.get(url) ?? new Owner(() => fetchLine(url));
  lines.set(url, owner);
  return owner;
}

async function fetchLine(url: string): Promise<OrderLineItems | undefined> {
  const { data } = await fetchAnswer('Getting a line : ', url, MyOrderModel, { quiet: true });
  return data?.[0]?.orderLineItems?.[0];
}

const onItsWay = ['pending', 'processing', 'shipped', 'out for delivery', 'delivered'];

/**
 * Whether a line is cancelled. After a lost answer `before` is the status that it had: a line that
 * keeps it but can't be cancelled any more has its cancellation requested. If the status has moved
 * on since, it was only too late to cancel it.
 */
function isCancelled(line: OrderLineItems, before: string | undefined): boolean {
  const now = statusWord(line);
  // The shop hasn't said, or not readably.
  if (!now) return false;
  return !line.cancelEligibility?.cancellable && (now === before || !onItsWay.includes(now));
}

/** Loads an answer that can also hold the reason for a failure. */
export const fetchAnswer = <T extends Answer & { code?: number }>(
  label: string,
  url: string,
  { fromJson }: { fromJson(envelope: unknown): T },
  { quiet }: Pick<BackendCall<T>, 'quiet'> = {},
): Promise<T> =>
  backendCall<T>({
    label,
    url,
    quiet,
    answerText: topMessage,
    timeoutText: FAILURE_TEXT,
    read: fromJson,
    fail: (failure) => errorOf(failure) as T,
  });

const fetchOrders = (url: string) => fetchAnswer('Getting order : ', url, MyOrderModel);

/** A late failure is no news: the page has long offered to try again. */
const fetchDetails = (url: string) =>
  fetchAnswer('Getting order : ', url, MyOrderModel, { quiet: (_, waited) => waited >= PATIENCE });
