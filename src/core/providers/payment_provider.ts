import { couponAPI, orderAcknowledgmentApi, paymentModeListApi } from '@/core/api/api_urls';
import { quietly } from '@/core/engagement/quietly';
import { ApplicableCouponsModel } from '@/core/models/checkout/applicable_coupons_model';
import { OrderConfModel } from '@/core/models/checkout/order_conf_model';
import { PaymentOptionsModel } from '@/core/models/checkout/payment_options_model';
import type { JsonObject } from '@/core/models/json_record';
import { backendCall, dataMessage, topMessage } from '@/core/networking/backend_call';
import { messageOf } from '@/core/networking/service_manners';
import { OrderTracking } from '@/core/tracking/order_tracking';
import { crashlytics } from '@/platform/services/crashlytics';
import { LoginProvider } from './login_provider';

/** The calls behind the payment of an order. */
export class PaymentProvider {
  /** Where it fails, the shopper sees no coupons. */
  getApplicableCoupons(): Promise<ApplicableCouponsModel> {
    return backendCall<ApplicableCouponsModel>({
      label: 'Applicable coupons Listing : ',
      url: couponAPI(),
      answerText: dataMessage,
      recordTimeout: false,
      quiet: true,
      read: (envelope) => ApplicableCouponsModel.fromJson(envelope),
      fail: ({ text }) => ({ error: text }),
    });
  }

  /** The ways to pay what is in the bag. The page tells the shopper what went wrong. */
  getPaymentMoeList(): Promise<PaymentOptionsModel> {
    return backendCall<PaymentOptionsModel>({
      label: 'Payment Listing : ',
      url: paymentModeListApi(),
      answerText: dataMessage,
      recordTimeout: false,
      quiet: true,
      read: (envelope) => PaymentOptionsModel.fromJson(envelope),
      fail: ({ text, code }) => ({ error: text, code }),
    });
  }

  /**
   * Asks whether the order stands that the gateway was paid for. Whoever asks tells the shopper.
   * `unheard`: the shop has said neither yes nor no.
   */
  getPaymentStatus(paymentMode: string, orderReference: string): Promise<OrderConfModel> {
    return backendCall<OrderConfModel>({
      label: 'Order Acknowledgment : ',
      url: orderAcknowledgmentApi(orderReference),
      answerText: topMessage,
      recordTimeout: false,
      quiet: true,
      read(envelope) {
        const order = standingOrder(envelope, orderReference);
        placed(order, paymentMode);
        return order;
      },
      fail: ({ text, status }) => ({ error: text, unheard: status === undefined || status >= 500 }),
    });
  }
}

/** The shop has confirmed the order: nothing in the rest of its answer can make it a failure. */
function standingOrder(envelope: JsonObject, reference: string): OrderConfModel {
  try {
    return OrderConfModel.fromJson(envelope);
  } catch (error) {
    crashlytics.recordError(error);
    const orderId = Number(reference) || undefined;
    return { message: messageOf(envelope), data: { orderId, isGift: false } };
  }
}

/** The order has taken what was in the bag. */
function placed(order: OrderConfModel, paymentMode: string): void {
  void new LoginProvider().getBagCount();
  void quietly(() => new OrderTracking().orderSuccess(order, paymentMode));
}
