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
import {
  backendCall,
  dataMessage,
  requiredDataMessage,
  topMessage,
} from '@/shop/backend/backend_call';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import type { ResponseMessage } from '@/shop/backend/response_message';

/** A line of an order, by the numbers that the shop gives them. */
interface LineOfOrder {
  orderId: number;
  orderDetailId: number;
}

/** Why a line is cancelled, and where its money goes: to nowhere if it wasn't paid yet. */
interface Cancellation extends LineOfOrder {
  reasonId: number;
  comments: string;
  refundTarget: string;
}

/** What the shopper has ordered. Pages are counted from 0. */
export class MyOrderProvider {
  fetchAllMyOrder(page: number): Promise<MyOrderModel> {
    return fetchOrders(fetchAllOrderApi(page));
  }

  /** A text that can't stand in an address, such as "..", fails like any call. */
  async searchAllMyOrder(page: number, searchText: string): Promise<MyOrderModel> {
    return fetchOrders(searchOrderApi(page, searchText));
  }

  fetchOrderById(orderId: number): Promise<MyOrderModel> {
    return fetchOrders(getOrderbyIDAPI(orderId));
  }

  /** The order with one of its lines. */
  fetchOrderDetail({ orderId, orderDetailId }: LineOfOrder): Promise<MyOrderModel> {
    return fetchOrders(getOrderProductOrderDetailApi(orderId, orderDetailId));
  }

  fetchCancelReasons(): Promise<CancelReasonList> {
    return fetchAnswer('Getting reasons : ', getReasonCancelApi(), CancelReasonList);
  }

  fetchFaq(): Promise<FaqModel> {
    return fetchAnswer('Getting help : ', oderFAQApi(), FaqModel);
  }

  cancelOrderItem(cancellation: Cancellation): Promise<ResponseMessage> {
    const { orderId, orderDetailId, reasonId, comments, refundTarget } = cancellation;
    return backendCall<ResponseMessage>({
      label: 'Cancelling : ',
      method: 'PUT',
      url: cancelOrderApi(orderId, orderDetailId),
      body: { reason_id: String(reasonId), comments, refund_target: refundTarget },
      answerText: requiredDataMessage,
      timeoutText: FAILURE_TEXT,
      // The line is cancelled, whatever else the answer says.
      read: (envelope) => ({ message: '', success: dataMessage(envelope) ?? 'Success' }),
      fail: ({ text }) => ({ message: text }),
    });
  }
}

/** Each of these answers can say why there is none. */
export const fetchAnswer = <T extends { error?: string; code?: number }>(
  label: string,
  url: string,
  { fromJson }: { fromJson(envelope: unknown): T },
): Promise<T> =>
  backendCall<T>({
    label,
    url,
    answerText: topMessage,
    timeoutText: FAILURE_TEXT,
    read: fromJson,
    fail: ({ text, code }) => ({ error: text, code }) as T,
  });

const fetchOrders = (url: string) => fetchAnswer('Getting order : ', url, MyOrderModel);
