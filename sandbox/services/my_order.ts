/*
 * Answers what a shopper asks about past orders: the list in pages, a search, one order or a
 * single line of it, and the mailing of a bought gift card. The routes for cancelling and
 * returning are joined in from elsewhere. Each request starts from the orders kept for its
 * shopper, and what is found is shaped for the app and given whole addresses just before it is
 * sent.
 */
import { mailGiftCard } from '../bag/gift_cards';
import { json, type Answer } from '../http/answer';
import { envelope } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { askedOrder, NO_ORDER, noOrder, orderOfLine } from '../orders/asked_order';
import { keptOrdersOf, type KeptOrder } from '../orders/kept_orders';
import { orderAnswer } from '../orders/order_answer';
import { cancelRoutes } from './cancellations';
import { returnRoutes } from './returns';

const { refusal } = envelope('myOrder');

const ON_A_PAGE = 10;

/** What became of everything that a shopper has ordered. */
export const myOrder = shopService('myOrder', [
  ...cancelRoutes,
  ...returnRoutes,
  get('/giftcard/resend/:card', (request) => {
    // Cards are gathered from all kept orders. The id is compared as text because a path parameter
    // is a string.
    const cards = keptOrdersOf(request).flatMap(({ bag }) => bag.gift_card);
    const card = cards.find(({ giftCardId }) => String(giftCardId) === request.params.card);
    if (!card) return refusal('We can’t find this gift card.', NO_ORDER);
    mailGiftCard(request.world, card.giftCardId, card.senderName, card.recipientEmail);
    return json({ status: 200, message: 'The gift card is on its way again.', data: {} }, 200);
  }),
  get('/user/orders', (request) => page(request, keptOrdersOf(request))),
  get('/user/orders/search/:text', (request) => {
    // The filter drops the empty pieces that spaces at either end leave behind. A text of nothing
    // but spaces leaves no words, and then all orders match.
    const words = request.params.text!.toLowerCase().split(/\s+/).filter(Boolean);
    // Words may come in any order and match parts of words, so "70088" finds "vs-70088".
    const isMeant = (order: KeptOrder) => words.every((word) => wordsOf(order).includes(word));
    return page(request, keptOrdersOf(request).filter(isMeant));
  }),
  get('/user/orders/:order', (request) => {
    const order = askedOrder(request);
    return order ? answer(request, [orderAnswer(order)]) : noOrder();
  }),
  get('/user/orders/:order/:line', (request) => {
    const line = orderOfLine(request);
    return line ? answer(request, [line]) : noOrder();
  }),
]);

/**
 * Lower-cased like the words searched for; both sides have to stay so. An order with a gift card
 * can be found by "gift card", whatever the card says.
 */
const wordsOf = ({ id, bag }: KeptOrder): string =>
  [
    `vs-${id}`,
    ...bag.list.flatMap(({ name, designer_name }) => [name, designer_name]),
    ...bag.gift_card.map(() => 'gift card'),
  ]
    .join(' ')
    .toLowerCase();

/** Pages are counted from 0, though their number is called an offset. */
function page(request: ShopRequest, orders: KeptOrder[]): Answer {
  // A missing or unreadable offset counts as 0. Offset 2 starts at index 20 and ends before 30;
  // one past the last page gives an empty list with the counts unchanged.
  const from = (Number(request.url.searchParams.get('offset')) || 0) * ON_A_PAGE;
  return answer(request, orders.slice(from, from + ON_A_PAGE).map(orderAnswer), {
    page_count: Math.ceil(orders.length / ON_A_PAGE),
    total_orders: orders.length,
  });
}

/** Unlike the others, this service puts its counts beside `data`, not into it. */
const answer = (request: ShopRequest, data: object[], counts: object = {}): Answer =>
  json({ status: 200, message: 'success', ...counts, data: wholeAddresses(request, data) }, 200);
