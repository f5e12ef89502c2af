/*
 * Turns a kept order into the answer for the whole order, or for one of its lines. orderAnswer
 * builds the whole; for each line, linesOf joins what has become of it, worked out from the
 * order's stage and the shopper's notes, with what it is, a piece or a gift card. lineAnswer
 * starts from that whole and narrows it to one line with price rows of its own. Line ids hold this
 * together, since pieces and notes are both found by them. Amounts from the bag are multiplied by
 * the currency's rate on the way.
 */
import type { addressAnswer } from '../state/address_book';
import { journeyOf, reachedAt, statusOf } from './journey';
import type { KeptOrder } from './kept_orders';

type Piece = KeptOrder['bag']['list'][number];
type GiftCard = KeptOrder['bag']['gift_card'][number];

const MINUS = '-';

/**
 * Written amounts can carry commas, which Number would turn into NaN: '1,20,500' has to become
 * '120500' first.
 */
const numberIn = (written: string): number => Number(written.replaceAll(',', ''));

const row = (position: number, name: string, amount: number, sign = '') => ({
  position,
  name,
  amount,
  sign,
});

/** An order as the list and its own page read it. All amounts are in rupees. */
export function orderAnswer(order: KeptOrder) {
  const { bag, currency, id } = order;
  const { shipping_address, billing_address, additional_info, coupon_details } = bag;
  // Looks only at the stage of the whole order: a single line that the shopper cancelled leaves
  // this 0. The history of her balances enters this sum as money for the wallet.
  const refunded = order.now === 'cancelled' ? order.payable * currency.rate : 0;
  return {
    order_id: id,
    customer_order_number: `VS-${id}`,
    // Orders have a short name for cash on delivery.
    payment_method: order.paidBy === 'Cash On Delivery' ? 'COD' : order.paidBy,
    // The app divides them by the rate, like an amount.
    loyalty_points: Math.round(pointsFor(order) * currency.rate),
    promo_code: coupon_details?.code ?? null,
    pg_discount_code: order.prepaidDiscount ? 'PREPAID' : '',
    date_added: new Date(order.placedAt).toISOString(),
    currency,
    gift_message: additional_info.gift_message,
    special_message: additional_info.order_instructions || null,
    shipping_address: shipping_address && addressOf(shipping_address),
    billing_address: billing_address && addressOf(billing_address),
    total_amount: order.payable * currency.rate,
    save_amount: numberIn(bag.total_discount) * currency.rate,
    refund_total_amount: refunded,
    refund_wallet_total_amount: String(refunded),
    order_price_breakup: orderRows(order),
    order_line_items: linesOf(order),
    order_journey: journeyOf({ ...order, weeks: Math.max(0, ...bag.list.map(weeksFor)) }),
  };
}

/** An order with only one of its lines, and the price details of that line. */
export function lineAnswer(order: KeptOrder, lineId: number) {
  const whole = orderAnswer(order);
  // A line id that was no number in the path arrives as NaN, which equals nothing, so it ends here
  // just as an unknown line does.
  const line = whole.order_line_items.find(({ order_detail_id }) => order_detail_id === lineId);
  if (!line) return undefined;
  const piece = pieceOf(order, lineId);
  const price = line.item_total_amount;
  const rows = piece ? pieceRows(order, piece) : [row(1, 'Gift Card', price)];
  // The line bears its part of what the discount and the balances have paid: 3000 of 12000 is a
  // share of 0.25.
  const { prepaid, fromBalances } = paidOtherwise(order, price / sumOf(whole.order_line_items));
  // The fields after the spread replace those of the whole order. The wallet refund leaves the
  // balances in: for a price of 3000, with 150 of prepaid discount and 500 from balances, it is
  // 2850, against 2350 for the other.
  return {
    ...whole,
    total_amount: price,
    save_amount: line.item_save_amount,
    price_breakup: rows,
    // What she gets back, or would if she cancelled the line or sent it back.
    refund_breakup: [
      ...rows,
      row(5, 'Payment Gateway Discount', prepaid, MINUS),
      row(6, 'Paid From Balances', fromBalances, MINUS),
    ],
    refund_total_amount: price - prepaid - fromBalances,
    refund_wallet_total_amount: String(price - prepaid),
    order_line_items: [line],
    order_journey: line.order_journey,
  };
}

const sumOf = (lines: { item_total_amount: number }[]): number =>
  lines.reduce((sum, { item_total_amount }) => sum + item_total_amount, 0);

/** The share of an order that a discount or her balances have paid, in whole rupees. */
function paidOtherwise({ prepaidDiscount, redeemed, currency }: KeptOrder, share: number) {
  const fromBalances = Object.values(redeemed).reduce((sum, amount) => sum + amount, 0);
  // An order that costs nothing has a share of 0 / 0, which is NaN; the fallback makes that 0.
  // Lines are rounded one by one, so their parts may miss the whole: 100 over three equal lines
  // gives 33 each.
  const part = (amount: number) => Math.round(amount * currency.rate * share) || 0;
  return { prepaid: part(prepaidDiscount), fromBalances: part(fromBalances) };
}

function orderRows({ bag, prepaidDiscount, currency }: KeptOrder) {
  const rows = bag.price_breakdown.map(({ name, type, amount }, index) =>
    row(index + 1, name, numberIn(amount) * currency.rate, type === 2 ? MINUS : ''),
  );
  if (!prepaidDiscount) return rows;
  const discount = prepaidDiscount * currency.rate;
  return [...rows, row(rows.length + 1, 'Payment Gateway Discount', discount, MINUS)];
}

/** What a piece costs, in rupees, and what the order's coupon takes off it. */
function priceOf({ bag, currency }: KeptOrder, piece: Piece) {
  const shares: Record<string, number> = bag.coupon_details?.discounted_items ?? {};
  const list = piece.is_free_gift ? 0 : Number(piece.mrp) * currency.rate;
  return {
    list,
    reduced: Number(piece.you_pay) * currency.rate,
    coupon: (shares[`${piece.id}_${piece.size_id}`] ?? 0) * currency.rate,
  };
}

/**
 * The rows add up to the line's total in pieceLine. A list price of 5000, reduced to 4000, with
 * 300 off by coupon, gives 5000 - 1000 + 0 - 300 = 3700. lineAnswer goes on from position 5.
 */
function pieceRows(order: KeptOrder, piece: Piece) {
  const { list, reduced, coupon } = priceOf(order, piece);
  return [
    row(1, 'Item Price', list),
    row(2, 'Discount', list - reduced, MINUS),
    row(3, 'Shipping Charges', 0),
    row(4, 'Coupon Discount', coupon, MINUS),
  ];
}

/**
 * Two digits for the line follow the order's number: order 70088 has 7008801, 7008802 and so on,
 * with gift cards after the pieces. pieceOf subtracts the first id to get the position back, and
 * the shopper's notes are looked up by these ids, so all of them depend on this formula.
 */
const lineIdOf = ({ id }: KeptOrder, index: number): number => id * 100 + index + 1;

/** Undefined for a gift card. */
const pieceOf = (order: KeptOrder, lineId: number): Piece | undefined =>
  order.bag.list[lineId - lineIdOf(order, 0)];

const sizeOf = ({ sizes, size_id }: Piece) => sizes.find(({ id }) => id === size_id);

const weeksFor = (piece: Piece): number => sizeOf(piece)?.estimated_delivery_weeks ?? 0;

function linesOf(order: KeptOrder) {
  const { bag } = order;
  // Pieces and gift cards are numbered in one run. giftCardLine has to be spread last, since its
  // tracking_details of null replaces the one from whatBecameOf.
  return [
    ...bag.list.map((piece, index) => ({
      ...whatBecameOf(order, lineIdOf(order, index)),
      ...pieceLine(order, piece),
    })),
    ...bag.gift_card.map((card, index) => ({
      ...whatBecameOf(order, lineIdOf(order, bag.list.length + index), true),
      ...giftCardLine(order, card),
    })),
  ];
}

/** A line is as far as its order, unless the shopper has cancelled it or told of its arrival. */
function courseOf(order: KeptOrder, lineId: number) {
  const { now, placedAt, lineNotes } = order;
  const piece = pieceOf(order, lineId);
  const line = lineNotes.get(lineId);
  // Cancelled wins over delivered, and either wins over the order's own stage.
  const reached = line?.cancelledAt ? 'cancelled' : line?.deliveredAt ? 'delivered' : now;
  return { placedAt, now: reached, weeks: piece ? weeksFor(piece) : 0, ...line } as const;
}

type Course = ReturnType<typeof courseOf>;

function cancelEligibility({ now, recalledAt }: Course, isGiftCard: boolean) {
  const answer = (message: string | null, cancellable = 0, action_note: string | null = null) => ({
    message,
    action_note,
    cancellable,
  });
  if (isGiftCard) return answer('A gift card can’t be cancelled');
  // A line that she has asked back can still be 'shipped', so this comes before that test;
  // otherwise she could ask again.
  if (recalledAt) {
    return answer('You have asked for it', 0, 'We tell you soon whether we could call it back.');
  }
  if (now === 'shipped') return answer('It has shipped: we’ll try to call it back', 1);
  const isHere = now === 'pending' || now === 'processing';
  // From 'out for delivery' on, and once cancelled, the answer has no message and allows no
  // cancelling.
  return isHere ? answer('Eligible to cancel', 1) : answer(null);
}

/** What has become of the money for a cancelled line. */
const refunds: Record<string, { status: string; message: string } | null> = {
  WALLET: { status: 'Refund Completed', message: 'The money is in your Vemra wallet.' },
  ORIGINAL_SOURCE: {
    status: 'Refund Initiated',
    message: 'The money goes back the way you have paid, within 5 to 7 days.',
  },
  '': null,
};

const RETURNABLE_FOR = 7 * 24 * 60 * 60 * 1000;

function returnEligibility(course: Course) {
  const answer = (message: string, returnable = 0) => ({ message, returnable });
  // A line with a return under way still counts as delivered, so this test comes first, or a
  // second return would be offered.
  if (course.askedAt) return answer('You have asked for a return');
  if (course.now !== 'delivered') return answer('Not eligible for return');
  // Counts from the arrival she reported, or else from the seventh day after the order: without a
  // report, an order placed 10 days ago can go back until day 14.
  const isLate = Date.now() > reachedAt(course, 'delivered') + RETURNABLE_FOR;
  return isLate ? answer('The 7 days for a return are over') : answer('Eligible for return', 1);
}

function whatBecameOf(order: KeptOrder, lineId: number, isGiftCard = false) {
  const course = courseOf(order, lineId);
  const { now } = course;
  const isOnItsWay = now === 'shipped' || now === 'out for delivery';
  const isDelivered = now === 'delivered';
  // A cancelled line without a refund target counts as refunded to the wallet, as lastOf in
  // journey.ts has it, so that the journey and the refund message agree.
  return {
    order_id: order.id,
    order_detail_id: lineId,
    quantity: 1,
    is_return_initiated: course.askedAt ? 1 : 0,
    feedback_recorded: order.isRated || course.isRated ? 1 : 0,
    status: statusOf(course),
    order_journey: journeyOf(course),
    ship_date:
      isOnItsWay || isDelivered ? new Date(reachedAt(course, 'shipped')).toISOString() : null,
    cancel_eligibility: cancelEligibility(course, isGiftCard),
    return_eligibility: returnEligibility(course),
    refund_info: { status: 'Your refund', message: '' },
    refund_progress: now === 'cancelled' ? refunds[course.refundTarget ?? 'WALLET'] : null,
    tracking_details:
      isOnItsWay || isDelivered
        ? { name: 'Swan Couriers', tracking_id: `SC${lineId}IN`, url: '/shipping-delivery' }
        : null,
  };
}

function pieceLine(order: KeptOrder, piece: Piece) {
  const { list, reduced, coupon } = priceOf(order, piece);
  // Total and saving add up to the list price, whatever the coupon takes.
  return {
    is_free_gift: piece.is_free_gift,
    is_gift_card: false,
    is_custom: piece.customized ? 1 : 0,
    size_customization: measurementsIn(piece.customization),
    product_id: piece.id,
    product_title: piece.name,
    product_link: piece.url,
    product_thumb_img: piece.image,
    designer_id: piece.designer_id,
    designer_name: piece.designer_name,
    size_title: piece.size_name,
    item_total_amount: reduced - coupon,
    item_save_amount: list - reduced + coupon,
  };
}

const giftCardLine = ({ currency }: KeptOrder, card: GiftCard) => ({
  is_free_gift: 0,
  is_gift_card: true,
  is_custom: 0,
  size_customization: [],
  product_title: 'Gift Card',
  // A gift card goes by e-mail, so there is no parcel to track.
  tracking_details: null,
  gift_detail_id: card.giftCardId,
  recipient_email: card.recipientEmail,
  special_message: card.specialMessage,
  item_total_amount: card.you_pay * currency.rate,
  item_save_amount: 0,
});

function measurementsIn(customization: Record<string, unknown>) {
  const { parameters, measurement_unit: unit = '' } = customization;
  // Without measurements the list is empty. Further down, the trim removes the space that is left
  // when no unit is given: '34 in', but '34'.
  if (typeof parameters !== 'object' || parameters === null) return [];
  return Object.entries(parameters)
    .filter(([, value]) => value !== '')
    .map(([label, value]) => ({ label, value: `${String(value)} ${String(unit)}`.trim() }));
}

/** The points that an order brings. */
export const pointsFor = ({ bag }: KeptOrder): number =>
  bag.list
    .filter(({ is_free_gift }) => !is_free_gift)
    .reduce((sum, piece) => sum + (sizeOf(piece)?.loyalty_points ?? 0), 0);

const addressOf = (address: ReturnType<typeof addressAnswer>) => ({
  name: address.firstname,
  address: address.address_one,
  landmark: '',
  locality: '',
  mobile_code: address.mobile_code,
  phone: address.mobile,
  email: address.email,
  city: address.city_name,
  state: address.state_name,
  country: address.country_name,
  postalcode: address.postal_code,
});
