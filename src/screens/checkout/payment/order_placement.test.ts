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
import { OrderPlacement } from './order_placement';

const backend = testBackend();

const placed = { message: 'Success', data: { order_id: 1207 } };
const full = { message: 'success', data: { total_items: 1 } };
const refusal = (code: number, message: string) => ({
  message: 'Blocker',
  data: { code, message },
});
const empty = refusal(1602, 'Empty');

/** What the shop answers to each call that counts here, in turn; nothing: the answer gets lost. */
function shop(answers: Record<'order' | 'bag', (object | undefined)[]>) {
  const asked: string[] = [];
  backend.sent.mockImplementation(async (url) => {
    const call = String(url).includes('process-cod-order') ? 'order' : 'bag';
    if (call === 'bag' && !String(url).includes('/summary')) return new Response('{}');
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

const aMoment = () => new Promise(setImmediate);
const order = () => orders.onDelivery(navigator.currentPage);

test('two taps order once, and nothing leads back to the payment', async () => {
  const asked = shop({ order: [placed, placed], bag: [] });
  await Promise.all([order(), order()]);
  expect(asked).toEqual(['order']);
  expect(open()).toEqual(['/AppHome', '/OrderConfirmation']);
  expect((navigator.current.view as PageValue).props).toMatchObject({
    model: { data: { orderId: 1207 } },
    isOnline: false,
    isCod: true,
  });
});

test('an order whose answer was lost stands if the bag is empty', async () => {
  const asked = shop({ order: [undefined], bag: [empty] });
  await order();
  expect(asked).toEqual(['order', 'bag']);
  expect(open()).toEqual(['/AppHome', '/OrderPage']);
  expect(await backend.toast()).toBe('Your order has been successfully placed');
});

test('until the bag has told what became of an order, there is no other', async () => {
  const asked = shop({ order: [undefined, placed], bag: [undefined, undefined, full] });
  await order();
  expect(await backend.toast()).toMatch(/^Something Went Wrong/);
  await order();
  expect(asked).toEqual(['order', 'bag', 'bag']);
  await order();
  expect(asked).toEqual(['order', 'bag', 'bag', 'bag', 'order']);
  expect(open()).toEqual(['/AppHome', '/OrderConfirmation']);
});

test('a slow order that has come through after all is not placed again', async () => {
  const asked = shop({ order: [undefined], bag: [full, empty] });
  await order();
  await order();
  expect(asked).toEqual(['order', 'bag', 'bag']);
  expect(open()).toEqual(['/AppHome', '/OrderPage']);
});

test('every refusal is told; where the bag is the reason, a note leads back to it', async () => {
  shop({ order: [refusal(7, 'Not to this address'), refusal(1933, 'Changed')], bag: [] });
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

test('a payment that has failed is tried again in the same way, once at a time', async () => {
  const page = navigator.currentPage;
  void orders.online(page, { url: '/upi', mode: 'upi' });
  void orders.online(page, { url: '/card', mode: 'card' });
  void orders.onDelivery(page);
  await aMoment();
  const payment = navigator.current;
  const { mode, onRetry } = (payment.view as PageValue).props as PaymentWebViewProps;
  expect(mode).toBe('upi');
  payment.close();
  await aMoment();
  onRetry();
  await aMoment();
  expect(navigator.current.name).toBe('/PaymentWebView');
  expect((navigator.current.view as PageValue).props).toMatchObject({ url: '/upi', mode: 'upi' });
  expect(backend.sent).not.toHaveBeenCalled();
});
