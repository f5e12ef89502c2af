import { bool, int, record, required, text, type Of } from '@/core/utils/json_record';
import type { PaymentOptionsData } from '@/shop/checkout/payment_options_model';
import { crashlytics } from '@/platform/services/crashlytics';

/** What the shopper gets for paying now rather than on delivery. */
export const PayuOffer = record({
  /** In percent. */
  discount: required(int('discount')),
  /** The amount left to pay, as text for the shopper. */
  amount: required(text('amount')),
  title: required(text('title')),
  icon: required(text('icon')),
  mode: required(text('mode')),
  flow: required(text('flow')),
  url: required(text('url')),
  callbackUrl: required(text('callback_url')),
  gateway: required(text('gateway')),
  modeEnabled: required(bool('mode_enabled')),
});
export type PayuOffer = Of<typeof PayuOffer>;

/** The offers of the last way to pay that has any; empty if they can't be read. */
export function prepaidOffers({ list }: PaymentOptionsData): PayuOffer[] {
  const offers = list?.indianPayments?.findLast(({ payuOffers }) => payuOffers.length > 0);
  try {
    return (offers?.payuOffers ?? []).map((offer) => PayuOffer.fromJson(offer));
  } catch (error) {
    crashlytics.recordError(error);
    return [];
  }
}
