import { CouponDetails } from '@/shop/bag/coupon_details';
import { GiftCardModel } from '@/shop/bag/gift_card_model';
import { PriceBreakdown } from '@/shop/bag/price_breakdown';
import { Currency } from '@/shop/country/country_currency_list';
import {
  any,
  int,
  list,
  object,
  one,
  orFail,
  own,
  readOnly,
  record,
  text,
  unlessEmpty,
  type Of,
} from '@/core/utils/json_record';
import { ModelList } from '@/shop/product/model_list';
import { AddressModel } from '@/shop/account/address_model';
import { ExtraItemPayModel } from './extra_item_pay_model';

const PaymentDetailsModel = record({ mode: text('mode'), status: text('status') });
type PaymentDetailsModel = Of<typeof PaymentDetailsModel>;

export const OrderConfData = record({
  bannerImage: text('banner_image'),
  customerName: text('customer_name'),
  customerEmail: text('customer_email'),
  orderStatus: text('order_status'),
  orderDate: text('order_date'),
  orderAmount: text('order_amount'),
  heading: text('heading'),
  subHeading: text('sub_heading'),
  orderId: int('order_id'),
  customOrderId: text('custom_order_id'),
  totalItems: int('total_items'),
  orderAmountInInr: any('order_amount_in_inr'),
  currency: object('currency', Currency),
  totalAmountPayable: text('total_amount_payable'),
  totalDiscount: text('total_discount'),
  items: list('items', ModelList),
  /** The same items in the form that analytics needs for orders paid online. */
  extraItems: readOnly(list('items', ExtraItemPayModel)),
  shippingAddress: object('shipping_address', AddressModel),
  billingAddress: object('billing_address', AddressModel),
  priceBreakdown: list('price_breakdown', PriceBreakdown),
  couponDetails: unlessEmpty(object('coupon_details', CouponDetails)),
  isGift: one('is_gift'),
  giftMessage: text('gift_message'),
  orderInstructions: text('order_instructions'),
  complementaryProducts: list('complementary_products', ModelList),
  giftCardItems: readOnly(list('gift_card_items', GiftCardModel)),
  isGiftOrder: readOnly(int('is_gift_order')),
  paymentDetails: object('payment_details', PaymentDetailsModel),
});
export type OrderConfData = Of<typeof OrderConfData>;

/** An order that has been placed, or why there is none. */
export const OrderConfModel = record({
  status: int('status'),
  message: text('message'),
  data: orFail(object('data', OrderConfData)),
  error: own<string>(),
  code: own<number>(),
  /** The app doesn't know whether the order was placed. */
  unheard: own<boolean>(),
  /** The app's own request has brought no answer of the shop, which may still be at work on it. */
  isLost: own<boolean>(),
});
export type OrderConfModel = Of<typeof OrderConfModel>;
