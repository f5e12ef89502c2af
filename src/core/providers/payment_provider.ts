import { paymentModeListApi } from '@/core/api/api_urls';
import { PaymentOptionsModel } from '@/core/models/checkout/payment_options_model';
import { backendCall, dataMessage } from '@/core/networking/backend_call';

/** The calls behind the payment of an order. */
export class PaymentProvider {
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
}
