import { beforeEach, expect, test } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import type { PageValue } from '@/core/navigation/page_value';
import {
  AppHome,
  PaymentOptionPage,
  ShippingPage,
  ShoppingBagPage,
  type PaymentWebViewProps,
} from '@/shop/navigation/pages';
import { renewAppModels } from '@/core/state/app_models';
import { testBackend } from '@/test_backend';
import { orderAttempt } from '@/shop/shopper/order_attempt';
import { OrderPlacement } from './order_placement';

const backend = testBackend();

const stands = (id: number) => ({ message: 'Success', data: { order_id: id } });
const placed = stands(1207);
const refusal = (code: number, message: string) => ({
  message: 'Blocker',
  data: { code, message },
});
const empty = refusal(1602, 'Empty');
const none = refusal(1904, 'Not paid');

/**
 * The shop's answers in turn: to placing an order, and to asking whether there is one. undefined
 * means that the answer gets lost.
 */
function shop(answers: Record<'order' | 'question', (object | undefined)[]>) {
  const asked: string[] = [];
  backend.sent.mockImplementation(async (url) => {
    const isQuestion = String(url).includes('/order-acknowledgement/');
    if (!isQuestion && !String(url).includes('process-cod-order')) return new Response('{}');
    const call = isQuestion ? 'question' : 'order';
    asked.push(call);
    const answer = answers[call].shift();
    if (!answer) throw new TypeError('Failed to fetch');
    return Response.json(answer, {
      status: 'message' in answer && answer.message === 'Blocker' ? 202 : 200,
    });
  });
  return asked;
}

let navigator: AppNavigator;
let orders: OrderPlacement;
const open = () => navigator.routes.filter(({ mounted }) => mounted).map(({ name }) => name);

beforeEach(() => {
  renewAppModels();
  navigator = new AppNavigator(AppHome(), () => AppHome());
  for (const page of [ShoppingBagPage(), ShippingPage(), PaymentOptionPage()]) {
    void navigator.push(page);
  }
  orders = new OrderPlacement();
});

/** Opens the payment page when the shopper's latest order has the number 1206. */
async function opened(answers: Parameters<typeof shop>[0]) {
  const asked = shop({ ...answers, question: [stands(1206), ...answers.question] });
  await orders.noteLatestOrder();
  asked.length = 0;
  return asked;
}

const aMoment = () => new Promise(setImmediate);
const order = () => orders.onDelivery(navigator.currentPage);

test('two taps place one order, and back doesn’t return to the payment', async () => {
  const asked = await opened({ order: [placed, placed], question: [] });
  await Promise.all([order(), order()]);
  expect(asked).toEqual(['order']);
  expect(open()).toEqual(['/AppHome', '/OrderConfirmation']);
  expect((navigator.current.view as PageValue).props).toMatchObject({
    model: { data: { orderId: 1207 } },
    isOnline: false,
    isCod: true,
  });
});

test.each([
  ['whose answer was lost', undefined],
  ['that a browser has sent twice', empty],
])('an order %s is confirmed like any other', async (_, answer) => {
  const asked = await opened({ order: [answer], question: [placed] });
  await order();
  expect(asked).toEqual(['order', 'question']);
  expect(open()).toEqual(['/AppHome', '/OrderConfirmation']);
  expect((navigator.current.view as PageValue).props).toMatchObject({
    model: { data: { orderId: 1207 } },
    isCod: true,
  });
});

test('an older order is not mistaken for the one whose answer got lost', async () => {
  await opened({ order: [undefined], question: [stands(1206)] });
  await order();
  expect(await backend.toast()).toMatch(/^Something Went Wrong/);
  expect(open()).not.toContain('/OrderConfirmation');
});

test('no second order is placed until the shop has told what became of the first', async () => {
  const asked = await opened({
    order: [undefined, placed],
    question: [undefined, undefined, none],
  });
  const unknown = "We don't know yet whether your order was placed.";
  await order();
  expect(await backend.toast()).toBe(unknown);
  await order();
  expect(await backend.toast()).toBe(unknown);
  await order();
  expect(asked).toEqual(['order', 'question', 'question', 'question', 'order']);
  expect(open()).toEqual(['/AppHome', '/OrderConfirmation']);
});

test('a slow order that was placed after all is not placed again', async () => {
  const asked = await opened({ order: [undefined], question: [none, placed] });
  await order();
  await order();
  expect(asked).toEqual(['order', 'question', 'question']);
  expect(open()).toEqual(['/AppHome', '/OrderConfirmation']);
});

test('a refusal is shown to the shopper; if the bag has changed, a note leads back to it', async () => {
  await opened({
    order: [refusal(7, 'Not to this address'), refusal(1933, 'Changed')],
    question: [],
  });
  await order();
  expect(await backend.toast()).toBe('Not to this address');
  expect(navigator.current.name).toBe('/PaymentOptionPage');
  await order();
  expect(open()).toEqual([
    '/AppHome',
    '/ShoppingBagPage',
    '/ShippingPage',
    '/PaymentOptionPage',
    'dialog',
  ]);
});

test('a failed payment can be tried again in the same way, but not twice at once', async () => {
  const page = navigator.currentPage;
  void orders.online(page, { url: '/upi', mode: 'upi' });
  void orders.online(page, { url: '/card', mode: 'card' });
  void orders.onDelivery(page);
  await aMoment();
  const payment = navigator.current;
  const { mode, onRetry } = (payment.view as PageValue).props as PaymentWebViewProps;
  expect(mode).toBe('upi');
  orderAttempt.end();
  payment.close();
  await aMoment();
  onRetry();
  await aMoment();
  expect(navigator.current.name).toBe('/PaymentWebView');
  expect((navigator.current.view as PageValue).props).toMatchObject({ url: '/upi', mode: 'upi' });
});
