import {
  couponAPI,
  orderAcknowledgmentApi,
  paymentModeListApi,
  recordFeddbackApi,
  vemraCODPaymentApi,
  vemraCODPaymentApiNode,
  vemraPointPaymentApi,
} from '@/shop/backend/api_urls';
import { quietly } from '@/core/utils/quietly';
import { ApplicableCouponsModel } from './applicable_coupons_model';
import { OrderConfModel } from './order_conf_model';
import { PaymentOptionsModel } from './payment_options_model';
import { isJsonObject, type JsonObject } from '@/core/utils/json_record';
import {
  backendCall,
  dataMessage,
  errorOf,
  isUnheard,
  topMessage,
  type BackendCall,
  type Failure,
} from '@/shop/backend/backend_call';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { messageOf } from '@/shop/backend/service_manners';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { OrderTracking } from './order_tracking';
import type { ResponseMessage } from '@/shop/backend/response_message';
import { crashlytics } from '@/platform/services/crashlytics';
import { BAG_CHANGED, BAG_EMPTY } from './checkout_provider';
import { LoginProvider } from '@/shop/account/login_provider';
import { lineOfOrder, type LineOfOrder } from '@/shop/orders/my_order_provider';

/** The calls behind the payment of an order. */
export const PaymentProvider = {
  /** After a failure the shopper just sees no coupons. */
  getApplicableCoupons(): Promise<ApplicableCouponsModel> {
    return backendCall<ApplicableCouponsModel>({
      label: 'Applicable coupons Listing : ',
      url: couponAPI(),
      answerText: dataMessage,
      recordTimeout: false,
      quiet: true,
      read: (envelope) => ApplicableCouponsModel.fromJson(envelope),
      fail: errorOf,
    });
  },

  /** The payment modes for the bag. The page shows a failure. */
  getPaymentMoeList(): Promise<PaymentOptionsModel> {
    return backendCall<PaymentOptionsModel>({
      label: 'Payment Listing : ',
      url: paymentModeListApi(),
      answerText: dataMessage,
      recordTimeout: false,
      quiet: true,
      read: (envelope) => PaymentOptionsModel.fromJson(envelope),
      fail: errorOf,
    });
  },

  /** Orders the bag, to be paid on delivery. The caller shows the outcome. */
  codPayment(): Promise<OrderConfModel> {
    const label = 'Ordering on delivery : ';
    const way = 'Cash On Delivery';
    return remoteConfigGlobal.getBool('cod_node_api')
      ? placeOrder({ label, url: vemraCODPaymentApiNode() }, way)
      : placeOrder({ label, method: 'POST', url: vemraCODPaymentApi() }, way);
  },

  /** Orders a bag with nothing left to pay. The caller shows the outcome. */
  vemraPointsPaymentMode(): Promise<OrderConfModel> {
    const call = { label: 'Paying throught vemra Points : ', url: vemraPointPaymentApi() };
    return placeOrder(call, 'Vemra Points', 'points');
  },

  /**
   * Asks whether an order was placed. If its number isn't known, "NA" asks for the shopper's latest
   * order, which doesn't count if its number is `before`. The caller shows the outcome. `unheard`:
   * the shop has said neither yes nor no.
   */
  getPaymentStatus(
    paymentMode: string,
    orderReference: string,
    before?: number,
  ): Promise<OrderConfModel> {
    return backendCall<OrderConfModel>({
      ...acknowledgment(orderReference),
      read(envelope) {
        const order = standingOrder(envelope, orderReference);
        if (before !== undefined && order.data?.orderId === before) return { error: FAILURE_TEXT };
        placed(order, paymentMode);
        return order;
      },
      fail: (failure) => ({ error: failure.text, unheard: isSilent(failure) }),
    });
  },

  /**
   * The number of the shopper's latest order, 0 if she has none; undefined if the shop doesn't
   * answer.
   */
  latestOrder(): Promise<number | undefined> {
    return backendCall<number | undefined>({
      ...acknowledgment('NA'),
      read: (envelope) => standingOrder(envelope).data?.orderId,
      fail: (failure) => (isSilent(failure) ? undefined : 0),
    });
  },

  /** What the shopper thinks of the shop, or of how a line of an order was delivered. */
  sendFeedback(feedback: object, delivered?: Partial<LineOfOrder>): Promise<ResponseMessage> {
    const whether = 'your feedback has reached us';
    return backendCall<ResponseMessage>({
      label: 'Sending feedback : ',
      method: 'POST',
      url: recordFeddbackApi(),
      body: feedback,
      answerText: topMessage,
      recordTimeout: false,
      successToast: (envelope) => dataMessage(envelope) ?? 'Success',
      changes: delivered
        ? lineOfOrder(delivered).change(whether, ({ feedbackRecorded }) =>
            feedbackRecorded === 1 ? { message: '', success: 'Success' } : undefined,
          )
        : { whether },
      read: (envelope) => ({ message: '', success: dataMessage(envelope) ?? 'Success' }),
      fail: ({ text }) => ({ message: text }),
    });
  },
};

const isSilent = (failure: Failure) => failure.kind === 'offline' || isUnheard(failure);

const acknowledgment = (orderReference: string) => ({
  label: 'Order Acknowledgment : ',
  url: orderAcknowledgmentApi(orderReference),
  answerText: topMessage,
  recordTimeout: false,
  quiet: true,
});

const refusals: Record<number, string> = {
  [BAG_CHANGED]: 'Some items in your cart has been changed, Please review your cart',
  [BAG_EMPTY]: "Your Bag is Empty. Let's Add Some Items",
};

type Placement = Pick<BackendCall<OrderConfModel>, 'label' | 'method' | 'url'>;

/** `way` is the payment mode on the order. The purchase event may name it differently. */
function placeOrder(call: Placement, way: string, reportedAs = way): Promise<OrderConfModel> {
  return backendCall<OrderConfModel>({
    ...call,
    answerText: (envelope, status) => dataMessage(envelope) ?? topMessage(envelope, status),
    refusalText: (code) => refusals[code ?? 0] ?? FAILURE_TEXT,
    recordTimeout: false,
    quiet: true,
    read(envelope) {
      const order = standingOrder(envelope);
      if (order.data) order.data.paymentDetails = { mode: way, status: undefined };
      placed(order, reportedAs);
      return order;
    },
    fail(failure) {
      const { text, code } = failure;
      const unheard = isUnheard(failure);
      // The bag may have changed at the shop, so it is loaded again.
      if (code !== undefined || unheard) void LoginProvider.getBagCount();
      return { error: text, code, unheard };
    },
  });
}

/** Reads a confirmed order. If the answer can't be read, the order still counts as placed. */
function standingOrder(envelope: JsonObject, reference?: string): OrderConfModel {
  try {
    return OrderConfModel.fromJson(envelope);
  } catch (error) {
    crashlytics.recordError(error);
    const { order_id: named = reference } = isJsonObject(envelope.data) ? envelope.data : {};
    const orderId = Number(named) || undefined;
    return { message: messageOf(envelope), data: { orderId, isGift: false } };
  }
}

/** Loads the bag, which the order has emptied, and reports the purchase. */
function placed(order: OrderConfModel, paymentMode: string): void {
  void LoginProvider.getBagCount();
  void quietly(() => OrderTracking.orderSuccess(order, paymentMode));
}
