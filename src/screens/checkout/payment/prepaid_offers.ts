import { int, record, required, text, type Of } from '@/core/utils/json_record';
import type { PaymentOptionsData } from '@/shop/checkout/payment_options_model';
import { readEach } from '@/core/utils/read_each';

/** What the shopper gets for paying now rather than on delivery. */
export const PayuOffer = record({
  /** In percent. */
  discount: required(int('discount')),
  /** The amount left to pay, as text for the shopper. */
  amount: required(text('amount')),
  title: required(text('title')),
  mode: required(text('mode')),
  url: required(text('url')),
  callbackUrl: required(text('callback_url')),
});
export type PayuOffer = Of<typeof PayuOffer>;

/** The offers of the last way to pay that has any. */
export function prepaidOffers({ list }: PaymentOptionsData): PayuOffer[] {
  const offers = list?.indianPayments?.findLast(({ payuOffers }) => payuOffers.length > 0);
  return readEach(offers?.payuOffers ?? [], PayuOffer.fromJson);
}
