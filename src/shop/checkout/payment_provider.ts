import {
  couponAPI,
  orderAcknowledgmentApi,
  paymentModeListApi,
  recordFeddbackApi,
  vemraCODPaymentApi,
  vemraCODPaymentApiNode,
  vemraPointPaymentApi,
} from '@/shop/backend/api_urls';
import { ApplicableCouponsModel } from './applicable_coupons_model';
import { OrderConfModel } from './order_conf_model';
import { PaymentOptionsModel } from './payment_options_model';
import { isJsonObject, type JsonObject } from '@/core/utils/json_record';
import {
  backendCall,
  dataCode,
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
import type { ResponseMessage } from '@/shop/backend/response_message';
import { crashlytics } from '@/platform/services/crashlytics';
import { BAG_CHANGED, BAG_EMPTY } from './checkout_provider';
import { lineOfOrder, type LineOfOrder } from '@/shop/orders/my_order_provider';

/** The ways to pay without a bank, as orders and events name them. */
export const CASH_ON_DELIVERY = 'Cash On Delivery';
export const VEMRA_POINTS = 'Vemra Points';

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

  /** Orders the bag, to be paid on delivery. */
  codPayment(): Promise<OrderConfModel> {
    const label = 'Ordering on delivery : ';
    return remoteConfigGlobal.getBool('cod_node_api')
      ? placeOrder({ label, url: vemraCODPaymentApiNode() }, CASH_ON_DELIVERY)
      : placeOrder({ label, method: 'POST', url: vemraCODPaymentApi() }, CASH_ON_DELIVERY);
  },

  /** Orders a bag with nothing left to pay. */
  vemraPointsPaymentMode(): Promise<OrderConfModel> {
    const call = { label: 'Paying throught vemra Points : ', url: vemraPointPaymentApi() };
    return placeOrder(call, VEMRA_POINTS);
  },

  /** Asks whether an order was placed. "NA" stands for a number that isn't known. */
  getPaymentStatus(orderReference: string): Promise<OrderConfModel> {
    return backendCall<OrderConfModel>({
      label: 'Order Acknowledgment : ',
      url: orderAcknowledgmentApi(orderReference),
      answerText: topMessage,
      recordTimeout: false,
      quiet: true,
      read: (envelope) => standingOrder(envelope, orderReference),
      fail: (failure) => ({ error: failure.text, unheard: !isPlainNo(failure) }),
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

/** Answers that say nothing about an order: no session, too slow, too many questions. */
const BESIDE_THE_POINT = [401, 403, 408, 429];

/** Whether the shop itself has plainly said that there is no order. */
const isPlainNo = ({ kind, status = 0, envelope }: Failure): boolean =>
  kind === 'refused' ||
  (!!envelope && status >= 400 && status < 500 && !BESIDE_THE_POINT.includes(status));

const refusals: Record<number, string> = {
  [BAG_CHANGED]: 'Some items in your cart has been changed, Please review your cart',
  [BAG_EMPTY]: "Your Bag is Empty. Let's Add Some Items",
};

type Placement = Pick<BackendCall<OrderConfModel>, 'label' | 'method' | 'url'>;

/**
 * `way` is the payment mode on the order. `unheard`: the order may have been placed all the same.
 */
function placeOrder(call: Placement, way: string): Promise<OrderConfModel> {
  return backendCall<OrderConfModel>({
    ...call,
    answerText: (envelope) => dataMessage(envelope) ?? topMessage(envelope),
    refusalText: (code) => refusals[code ?? 0] ?? FAILURE_TEXT,
    recordTimeout: false,
    quiet: true,
    read(envelope) {
      const order = standingOrder(envelope);
      if (order.data) order.data.paymentDetails = { mode: way, status: undefined };
      return order;
    },
    fail(failure) {
      const { kind, text, status, envelope = {} } = failure;
      return {
        error: text,
        // A 202 is a refusal, whatever its message says.
        code: failure.code ?? (status === 202 ? dataCode(envelope) : undefined),
        unheard: kind !== 'offline' && !isPlainNo(failure),
        isLost: kind === 'late' || isUnheard(failure),
      };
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
