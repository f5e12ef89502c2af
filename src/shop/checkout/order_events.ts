/*
 * Turns a placed order into one flat set of properties for the purchase event. Amounts that the
 * shop sends as texts become numbers, and the common properties come first, so the order's own
 * values win where keys coincide.
 */
import { listsOfLines } from '@/shop/bag/bag_events';
import { segmentAllCommonDataNoSessionChange } from '@/shop/tracking/common_properties';
import { commaStringToDouble } from '@/shop/country/prices';
import type { OrderConfModel } from './order_conf_model';

/** The properties of the purchase event. */
export function orderToSegment(
  { data }: OrderConfModel,
  { customerId, paymentMode }: { customerId: string; paymentMode: string },
) {
  // Finds a row of the price breakdown by its exact name, so a row that the shop words differently
  // counts as missing. For 'Bag Total' with the amount '39,999' the result is 39999.
  const amountOf = (row: string) =>
    commaStringToDouble(data?.priceBreakdown?.find(({ name }) => name === row)?.amount);
  // `value` uses `||`, so a payable amount of 0 also gives way to the order amount.
  return {
    ...segmentAllCommonDataNoSessionChange(),
    discount: commaStringToDouble(data?.totalDiscount),
    event_category: 'Order Placed',
    event_label: paymentMode,
    Products: data?.items?.map((item) => item.toSingleSegItemBTAndCart('payment')),
    revenue: amountOf('Bag Total'),
    shipping: amountOf('Shipping Charges'),
    tax: amountOf('Taxes'),
    total_quantity: data?.totalItems,
    value: commaStringToDouble(data?.totalAmountPayable) || commaStringToDouble(data?.orderAmount),
    order_value_in_INR: commaStringToDouble(data?.orderAmountInInr),
    email: data?.customerEmail,
    is_gift: data?.isGift ?? false,
    mobile: data?.shippingAddress?.mobile,
    order_id: data?.orderId,
    payment_mode: paymentMode,
    user_id: customerId,
    user_type: 'User Logged In',
    promo_code: data?.couponDetails?.code,
    customized: data?.items?.some(({ customized }) => customized) ?? false,
    ...listsOfLines(data?.items, ({ paidPrice }) => paidPrice),
  };
}
