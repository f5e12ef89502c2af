import { bool, int, num, record, text, unlessEmpty, type Of } from '@/core/utils/json_record';

/** A gift card as a line of the bag or of an order. */
export const GiftCardModel = record({
  giftCardId: int('giftCardId'),
  senderName: text('senderName'),
  recipientName: text('recipientName'),
  recipientEmail: text('recipientEmail'),
  currency: text('currency'),
  currencyRate: num('currencyRate'),
  /** The price of the card, in the currency of the bag. */
  giftAmount: unlessEmpty(text('giftAmount')),
  /** The value of the card, in the currency that the shopper chose for it. */
  voucherAmount: text('voucherAmount'),
  userSelectedCurrency: text('userSelectedCurrency'),
  userSelectedCurrencyCode: text('userSelectedCurrencyCode'),
  userSelectedAmount: int('userSelectedAmount'),
  specialMessage: {
    ...text('specialMessage'),
    read: (value, source) => text('specialMessage').read(value, source) || undefined,
  },
  createdDate: text('createdDate'),
  modifiedDate: text('modifiedDate'),
  promoExcluded: bool('promo_excluded'),
  youPay: num('you_pay'),
});
export type GiftCardModel = Of<typeof GiftCardModel>;
