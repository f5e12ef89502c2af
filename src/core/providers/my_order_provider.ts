import {
  fetchAllOrderApi,
  getOrderbyIDAPI,
  getOrderProductOrderDetailApi,
  searchOrderApi,
} from '@/core/api/api_urls';
import { MyOrderModel } from '@/core/models/orders/my_order_model';
import { backendCall, topMessage } from '@/core/networking/backend_call';
import { FAILURE_TEXT } from '@/core/networking/failure_texts';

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
  fetchOrderDetail(line: { orderId: number; orderDetailId: number }): Promise<MyOrderModel> {
    return fetchOrders(getOrderProductOrderDetailApi(line.orderId, line.orderDetailId));
  }
}

const fetchOrders = (url: string): Promise<MyOrderModel> =>
  backendCall<MyOrderModel>({
    label: 'Getting order : ',
    url,
    answerText: topMessage,
    timeoutText: FAILURE_TEXT,
    read: (envelope) => MyOrderModel.fromJson(envelope),
    fail: ({ text, code }) => ({ error: text, code }),
  });
