import { AddressModel } from '@/shop/account/address_model';
import {
  bool,
  int,
  list,
  object,
  orElse,
  orFail,
  own,
  readOnly,
  record,
  required,
  text,
  unlessEmpty,
  type Of,
} from '@/core/utils/json_record';
import { ModelList } from '@/shop/product/model_list';
import { CouponDetails } from './coupon_details';
import { FreeGiftItem } from './free_gift_item';
import { GiftCardModel } from './gift_card_model';
import { PriceBreakdown } from './price_breakdown';
import { RedeemableItems } from './redeemable_items';

/** The shopper's notes for the whole order. */
export const AdditionalInfo = record({
  isGift: bool('is_gift'),
  giftMessage: text('gift_message'),
  orderInstructions: text('order_instructions'),
});
export type AdditionalInfo = Of<typeof AdditionalInfo>;

const AvailableCouponCode = record({ promoCode: text('promo_code'), text: text('text') });
type AvailableCouponCode = Of<typeof AvailableCouponCode>;

export const PromoPrompt = record({
  text: text('text'),
  info: text('info'),
  promoCode: text('promo_code'),
});
export type PromoPrompt = Of<typeof PromoPrompt>;

/** A product in the bag, priced by the server as it is to be shown. */
const BagLine = {
  fromJson: (json: unknown) => ModelList.fromJson(json, true),
  toJson: (line: ModelList) => ModelList.toJson(line),
};

export const BagSummaryData = record({
  totalItems: int('total_items'),
  totalAmountPayable: required(unlessEmpty(text('total_amount_payable'))),
  totalDiscount: unlessEmpty(text('total_discount')),
  currencyCode: text('currency_code'),
  list: orFail(list('list', BagLine)),
  giftCard: readOnly(unlessEmpty(orFail(list('gift_card', GiftCardModel)))),
  redeemableItems: list('redeemable_items', RedeemableItems),
  promoPrompt: list('promo_prompt', PromoPrompt),
  availableCouponCodes: list('available_coupon_codes', AvailableCouponCode),
  promoBanner: text('promo_banner'),
  priceBreakdown: list('price_breakdown', PriceBreakdown),
  couponDetails: readOnly(unlessEmpty(object('coupon_details', CouponDetails))),
  additionalInfo: object('additional_info', AdditionalInfo),
  billingAddress: unlessEmpty(object('billing_address', AddressModel)),
  shippingAddress: unlessEmpty(object('shipping_address', AddressModel)),
  /** True if nothing is left to pay, so that the order can be placed without a payment. */
  placeOrderButton: bool('place_order_button'),
  emiEnabled: bool('emi_enabled'),
  currencySymbol: text('currency_symbol'),
  /** 0 if the shopper must enter a one-time password before she can redeem. */
  redeemedOtpVerified: int('redeemed_otp_verified'),
  identicalAddress: bool('identical_address'),
  emiEligibility: bool('emi_eligibility'),
  freeGiftItems: readOnly(orElse(list('free_gift_items', FreeGiftItem), [])),
});
export type BagSummaryData = Of<typeof BagSummaryData>;

const shopShipPageModel = record({
  status: int('status'),
  message: text('message'),
  data: required(object('data', BagSummaryData)),
  error: own<string>('error'),
  code: own<number>('error_code'),
});

/** The bag with its current prices, for all pages from the bag to the payment. */
export type ShopShipPageModel = Partial<Of<typeof shopShipPageModel>>;
export const ShopShipPageModel = {
  ...shopShipPageModel,
  fromJson: (json: unknown): ShopShipPageModel => ({
    ...shopShipPageModel.fromJson(json),
    code: 0,
  }),
};
