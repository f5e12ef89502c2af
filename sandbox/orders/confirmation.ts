/*
 * Turns a new order and its shopper into one flat answer. Sums, date and number come from the
 * order, while lines, addresses, coupon and gift details come from the bag kept in it, so nothing
 * is priced again here. Each bag line goes through orderedLine, which keeps its fields and adds
 * the ones that orders use.
 */
import { written } from '../data/catalogue/prices';
import type { Order } from '../state/purchase';
import type { Shopper } from '../state/shopper';

const PLACED = 'Order Placed';

/**
 * The day is the one in Kolkata, wherever the code runs: an order placed at 20:00 UTC on 1 March
 * is dated 2 March.
 */
const day = new Intl.DateTimeFormat('en-GB', {
  day: 'numeric',
  month: 'short',
  year: 'numeric',
  timeZone: 'Asia/Kolkata',
});

type Line = Order['bag']['list'][number];

/** What the shop answers once an order is placed. */
export function confirmationOf(order: Order, { email, name, firstName }: Shopper) {
  const { bag, currency, price, payable, prepaidDiscount } = order;
  const date = day.format(order.placedAt);
  // The order's amount is in its own currency, and order_amount_in_inr converts it: at a rate of
  // 80, a price of 150 gives 12000. Items are numbered as lineIdOf in order_answer.ts does it, so
  // order 70088 starts with 7008801; the two must agree for a line to be found by its id.
  return {
    order_id: order.id,
    custom_order_id: `VS-${order.id}`,
    order_status: PLACED,
    order_date: date,
    order_amount: written(price),
    order_amount_in_inr: Math.round(price * currency.rate),
    customer_name: name || firstName,
    customer_email: email,
    banner_image: '',
    heading: 'Thank you',
    sub_heading: 'Your order has been successfully placed',
    total_items: bag.total_items,
    total_amount_payable: written(payable),
    total_discount: bag.total_discount,
    currency,
    price_breakdown: [
      ...bag.price_breakdown,
      ...(prepaidDiscount
        ? [{ name: 'Prepaid Discount', type: 2, amount: written(prepaidDiscount) }]
        : []),
    ],
    shipping_address: bag.shipping_address,
    billing_address: bag.billing_address,
    coupon_details: bag.coupon_details ?? [],
    is_gift: bag.additional_info.is_gift ? 1 : 0,
    gift_message: bag.additional_info.gift_message,
    order_instructions: bag.additional_info.order_instructions,
    complementary_products: [],
    payment_details: { mode: order.paidBy, status: 'Success' },
    is_gift_order: bag.gift_card.length ? 1 : 0,
    gift_card_items: bag.gift_card,
    items: bag.list.map((line, index) => orderedLine(line, order.id * 100 + index + 1, date)),
  };
}

/** A line of the bag, with some of its values again under the names that orders use. */
const orderedLine = (line: Line, id: number, date: string) => ({
  ...line,
  item_id: id,
  item_status: PLACED,
  item_status_date: date,
  product_id: line.id,
  product_name: line.name,
  product_image: line.image,
  product_url: line.url,
  colour_name: line.color_name,
  you_paid: line.you_pay,
  display_you_paid: line.display_you_pay,
  customer_rated: false,
  customer_rating: 0,
  can_cancel: true,
  can_track: false,
});
