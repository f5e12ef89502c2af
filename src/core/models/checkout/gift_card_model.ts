import { any, bool, int, record, text, type Of } from '@/core/models/json_record';

const message = text('specialMessage');

/** A gift card that somebody buys: a line of the bag and of the order. */
export const GiftCardModel = record({
  giftCardId: int('giftCardId'),
  senderName: text('senderName'),
  recipientName: text('recipientName'),
  recipientEmail: text('recipientEmail'),
  currency: text('currency'),
  currencyRate: int('currencyRate'),
  giftAmount: any('giftAmount'),
  voucherAmount: text('voucherAmount'),
  userSelectedCurrency: text('userSelectedCurrency'),
  userSelectedCurrencyCode: text('userSelectedCurrencyCode'),
  userSelectedAmount: int('userSelectedAmount'),
  specialMessage: { ...message, read: (...json) => message.read(...json) || undefined },
  createdDate: text('createdDate'),
  modifiedDate: text('modifiedDate'),
  promoExcluded: bool('promo_excluded'),
  youPay: int('you_pay'),
});
export type GiftCardModel = Of<typeof GiftCardModel>;
