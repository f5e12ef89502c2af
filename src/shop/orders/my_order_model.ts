import { Currency } from '@/shop/country/country_currency_list';
import {
  int,
  list,
  num,
  object,
  orElse,
  orFail,
  own,
  record,
  text,
  type Of,
} from '@/core/utils/json_record';
import { OrderLineItems, OrderStatus } from './order_line_items';
import { breakup } from './price_breakup';

export const MyOrderAddress = record({
  name: text('name'),
  address: text('address'),
  landmark: text('landmark'),
  locality: text('locality'),
  mobileCode: text('mobile_code'),
  city: text('city'),
  state: text('state'),
  country: text('country'),
  postalcode: text('postalcode'),
  email: text('email'),
  phone: text('phone'),
});
export type MyOrderAddress = Of<typeof MyOrderAddress>;

/**
 * An order. Its amounts are in rupees; the exchange rate turns them into what the shopper has paid.
 */
export const OrderData = record({
  orderId: int('order_id'),
  /** The order number that the shopper sees. */
  customerOrderNumber: text('customer_order_number'),
  shippingAmount: num('shipping_amount'),
  promoDiscount: num('promo_discount'),
  paymentMethod: text('payment_method'),
  billingPhone: text('billing_phone'),
  loyaltyPoints: int('loyalty_points'),
  promoCode: text('promo_code'),
  pgDiscountCode: orElse(text('pg_discount_code'), ''),
  dateAdded: text('date_added'),
  dateModified: text('date_modified'),
  currency: object('currency', Currency),
  giftMessage: text('gift_message'),
  specialMessage: text('special_message'),
  shippingAddress: object('shipping_address', MyOrderAddress),
  billingAddress: object('billing_address', MyOrderAddress),
  totalAmount: num('total_amount'),
  saveAmount: num('save_amount'),
  refundTotalAmount: num('refund_total_amount'),
  /** Includes what was paid back to the shopper's wallet and other balances. */
  refundWalletTotalAmount: orElse(num('refund_wallet_total_amount'), 0),
  /** The price details of a single line, set if the answer is about one. */
  priceBreakup: breakup('price_breakup'),
  refundBreakup: breakup('refund_breakup'),
  orderPriceBreakup: breakup('order_price_breakup'),
  orderLineItems: list('order_line_items', OrderLineItems),
  orderJourney: list('order_journey', OrderStatus),
});
export type OrderData = Of<typeof OrderData>;

/**
 * A page of orders, one order, or one order with a single line. After a failure only the reason is
 * set.
 */
export const MyOrderModel = record({
  status: int('status'),
  message: text('message'),
  pageCount: int('page_count'),
  totalOrders: int('total_orders'),
  data: orFail(list('data', OrderData)),
  error: own<string>(),
  code: own<number>(),
});
export type MyOrderModel = Of<typeof MyOrderModel>;
