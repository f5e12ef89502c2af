/*
 * Runs OrderPlacement and the news about orders against a simulated shop, with the app's own
 * navigator and order state. Each test sets what the shop answers to an order, which orders it
 * lists and how much is in the bag, then taps, lets the fake clock run and looks at the open
 * pages. These settings, the navigator and the placement are shared variables that are set anew
 * before each test. Tests about news told later also register the navigator and call followOrders,
 * because the news looks for the navigator there.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { NavigationService } from '@/core/navigation/navigation_service';
import { AppNavigator } from '@/core/navigation/navigator';
import type { PageValue } from '@/core/navigation/page_value';
import { renewAppModels } from '@/core/state/app_models';
import { busyOverlay, whileBusy } from '@/core/state/loader';
import { locator } from '@/core/state/registry';
import { CustomPopup } from '@/screens/frame/custom_popup';
import { lifecycle } from '@/platform/lifecycle';
import { noNotes } from '@/shop/checkout/checkout_provider';
import { orderUnderWay } from '@/shop/checkout/order_under_way';
import {
  AppHome,
  OrderPage,
  PaymentOptionPage,
  ShippingPage,
  ShoppingBagPage,
  SingInPage,
  type PaymentWebViewProps,
} from '@/shop/navigation/pages';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { testBackend } from '@/test_backend';
import { followOrders } from '../order_news';
import { OrderPlacement } from './order_placement';

const backend = testBackend();

const stands = (id: number) => ({ message: 'Success', data: { order_id: id } });
/**
 * A refusal differs from a placed order by the code in its data, which also makes the simulated
 * shop answer with status 202.
 */
const refusal = (code: number, message: string) => ({
  message: 'Blocker',
  data: { code, message },
});

/** The shop's answers to orders, in turn; undefined if one gets lost. */
let answers: (object | Promise<object> | undefined)[];
/** Her orders at the shop; undefined while it can't say. */
let placed: number[] | undefined;
/** Undefined while the shop doesn't answer. */
let inBag: number | undefined;
/**
 * Counts the orders that reached the shop, including those whose answer gets lost.
 */
let sent: number;

let navigator: AppNavigator;
let orders: OrderPlacement;
/**
 * Names of the pages still open, from the bottom to the top; closed routes may linger in the list,
 * so they are filtered out.
 */
const open = () => navigator.routes.filter(({ mounted }) => mounted).map(({ name }) => name);
/**
 * With 0 seconds no time passes, but pending promises and timers already due get their turn.
 */
const passing = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

async function order(): Promise<void> {
  // The tap returns at once, so the test lets the placement run on until it waits for a timer or
  // for the shop.
  orders.onDelivery(navigator.currentPage);
  await passing(0);
}

beforeEach(async () => {
  // By default no answer is queued, so an order would get lost; the shop lists 1206 as her latest
  // order, and two pieces are in the bag.
  [answers, placed, inBag, sent] = [[], [1206], 2, 0];
  backend.sent.mockImplementation(async (address) => {
    const url = String(address);
    if (url.includes('process-cod-order')) {
      sent += 1;
      // An entry may be a promise, which lets a test delay an answer.
      const answer = await answers.shift();
      // A failed fetch rejects with a TypeError, so a lost answer looks like a broken connection.
      if (!answer) throw new TypeError('Failed to fetch');
      return Response.json(answer, {
        status: 'data' in answer && 'code' in (answer.data as object) ? 202 : 200,
      });
    }
    if (url.includes('/insights')) {
      // This never settles, so whoever wants the number has to stop waiting by itself.
      if (inBag === undefined) return new Promise(() => {});
      return Response.json({ message: 'Success', data: { cart_count: inBag } });
    }
    // Every other request fails while the shop can't say which orders it has.
    if (!placed) return Response.json({ message: 'Busy' }, { status: 503 });
    return url.includes('/user/orders')
      ? Response.json({ message: 'success', data: placed.map((id) => ({ order_id: id })) })
      : Response.json(stands(placed[0]!));
  });
  // The app's models are shared, so they are renewed before anything here uses them.
  renewAppModels();
  currentShopper.signedIn({ customer_id: '7' });
  navigator = new AppNavigator(AppHome(), () => AppHome());
  for (const page of [ShoppingBagPage(), ShippingPage(), PaymentOptionPage()]) {
    void navigator.push(page);
  }
  orders = new OrderPlacement();
  // Makes 1206 the latest order known before the test. In the tests a list headed by 1207 then
  // means that the new order was placed, and one still headed by 1206 that it wasn't.
  await orderUnderWay.noteLatestOrder();
  // Vitest runs a function returned from beforeEach as cleanup after the test, so the result of
  // listen is passed on.
  return orderUnderWay.listen(() => {});
});

test('two taps place one order, and back doesn’t return to the payment', async () => {
  answers = [stands(1207), stands(1208)];
  // The second tap finds underWay set and is ignored, which is why the answer with 1208 stays
  // unused.
  await Promise.all([order(), order()]);
  expect([sent, open()]).toEqual([1, ['/AppHome', '/OrderConfirmation']]);
  expect((navigator.current.view as PageValue).props).toMatchObject({
    model: { data: { orderId: 1207 } },
    isOnline: false,
    isCod: true,
  });
});

test('an order that a browser has sent twice is confirmed like any other', async () => {
  answers = [refusal(1602, 'Empty')];
  // The shop refuses, but its list is headed by an order newer than 1206, so the order counts as
  // placed.
  placed = [1207];
  await order();
  expect(open()).toEqual(['/AppHome', '/OrderConfirmation']);
});

test('a refusal is shown to the shopper; if the bag has changed, a note leads back to it', async () => {
  answers = [refusal(7, 'Not to this address'), refusal(1933, 'Changed')];
  await order();
  expect(await backend.toast()).toBe('Not to this address');
  expect(navigator.current.name).toBe('/PaymentOptionPage');
  await order();
  expect(open().slice(-2)).toEqual(['/PaymentOptionPage', 'dialog']);
});

test('after ten seconds without an answer she can go on, and decides whether to order again', async () => {
  // The same stub answers both questions of this test: the one after ten seconds and the one
  // before ordering again.
  const choice = vi.spyOn(CustomPopup, 'choice').mockResolvedValue(false);
  placed = undefined;
  await order();
  await passing(9);
  expect(busyOverlay.value).toBe(true);
  await passing(1);
  expect([busyOverlay.value, choice.mock.lastCall![1]]).toEqual([
    false,
    "We don't know yet whether your order was placed.",
  ]);

  // The earlier order is still in doubt, so the tap leads to the question; with false as the
  // answer nothing more is sent.
  await order();
  expect(choice.mock.lastCall![2]).toContain('pay for both');
  expect(sent).toBe(1);

  choice.mockResolvedValue(true);
  answers = [stands(1208)];
  await order();
  expect([sent, open()]).toEqual([2, ['/AppHome', '/OrderConfirmation']]);
});

test('nothing is ordered for a guest if the session ends after the tap', async () => {
  const before = orderUnderWay.begin({ mode: 'upi', isAtBank: true, notes: noNotes() });
  placed = undefined;
  // She signs out while the question is open and still agrees, so the order has to be stopped by
  // the check for a guest that follows.
  vi.spyOn(CustomPopup, 'choice').mockImplementation(async () => {
    currentShopper.signedOut();
    return true;
  });
  await order();
  // Signed in again, the same shopper still has the earlier order; an unchanged begunAt shows that
  // no new one took its place.
  currentShopper.signedIn({ customer_id: '7' });
  await passing(0);
  expect([sent, orderUnderWay.order?.begunAt]).toEqual([0, before.begunAt]);
});

test('nothing says any longer that nobody knows once the shop has answered', async () => {
  placed = undefined;
  await order();
  await passing(10);
  expect(navigator.current.name).toBe('dialog');
  // The list still ends at 1206, so the order wasn't placed. The dialog was given the promise that
  // follows the order, and closes without a tap.
  placed = [1206];
  await passing(60);
  expect(navigator.current.name).toBe('/PaymentOptionPage');
});

test('an earlier order that was placed meanwhile doesn’t pass for the one in the bag now', async () => {
  vi.spyOn(CustomPopup, 'choice').mockResolvedValue(false);
  const note = vi.spyOn(CustomPopup, 'popup1Button').mockReturnValue();
  placed = undefined;
  await order();
  await passing(10);
  // The earlier order turns out to be placed, but the number of pieces in the bag never arrives.
  // The wait for it ends after three seconds, and since the number isn't known to be 0, a note
  // appears instead of the confirmation.
  [placed, inBag] = [[1207], undefined];
  await order();
  expect(busyOverlay.value).toBe(true);
  await passing(3);
  expect(note.mock.lastCall![2]).toEqual(['Your earlier order 1207 has been successfully placed.']);
  expect([sent, navigator.current.name]).toEqual([1, '/PaymentOptionPage']);
});

test('what became of an order isn’t told on a page that is about to close', async () => {
  [placed, inBag] = [[1207], 0];
  locator.find(NavigationService).navigatorKey.currentState = navigator;
  followOrders();
  await passing(0);
  orderUnderWay.begin({ mode: 'upi', isAtBank: true, notes: noNotes() });
  // The sign-in page is one that leads on to another, so the news looks again every 300 ms until a
  // different page is on screen.
  void navigator.push(SingInPage());
  void orderUnderWay.follow();
  await passing(1);
  expect(navigator.current.name).toBe('/SingInPage');
  void navigator.replace(AppHome());
  await passing(1);
  expect(open()).toEqual(['/AppHome', '/OrderConfirmation']);
});

test('what became of an order isn’t told to whoever has the phone after she has signed out', async () => {
  [placed, inBag] = [[1207], 0];
  locator.find(NavigationService).navigatorKey.currentState = navigator;
  followOrders();
  await passing(0);
  orderUnderWay.begin({ mode: 'upi', isAtBank: true, notes: noNotes() });
  // The busy overlay holds the news back for a second. By the time it clears, the holder has
  // changed, and the news is dropped.
  void whileBusy(async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    currentShopper.signedOut();
  });
  void orderUnderWay.follow();
  await passing(2);
  expect(navigator.current.name).toBe('/PaymentOptionPage');
});

test('whoever has left the bank without paying isn’t told so when the app starts again', async () => {
  const note = vi.spyOn(CustomPopup, 'popup1Button').mockReturnValue();
  locator.find(NavigationService).navigatorKey.currentState = navigator;
  orderUnderWay.begin({ mode: 'upi', isAtBank: true, notes: noNotes() });
  followOrders();
  await passing(1);
  // Proves that the outcome was reached; without this, the missing note could just mean that
  // nobody had asked yet.
  expect(orderUnderWay.order?.stage).toBe('refused');
  expect(note).not.toHaveBeenCalled();
});

test('a refusal that comes after she has gone on has its reason', async () => {
  const note = vi.spyOn(CustomPopup, 'popup1Button').mockReturnValue();
  locator.find(NavigationService).navigatorKey.currentState = navigator;
  followOrders();
  const sold = refusal(7, 'A piece in your bag has been sold');
  // The refusal comes after 11 seconds, one second after the placement has stopped waiting, so it
  // reaches her through followOrders. setTimeout hands its third argument to resolve.
  answers = [new Promise((resolve) => setTimeout(resolve, 11_000, sold))];
  placed = undefined;
  await order();
  await passing(12);
  expect(note.mock.lastCall![2]).toEqual([
    'Your last order was not placed.',
    'A piece in your bag has been sold',
    'What you chose is still in your bag.',
  ]);
});

test.each([
  ['placed', stands(1207), ['/AppHome', '/OrderConfirmation']],
  ['in doubt', undefined, ['/ShippingPage', '/PaymentOptionPage', 'dialog']],
])('a late no to an order isn’t told once the next one is %s', async (_, answer, shown) => {
  const note = vi.spyOn(CustomPopup, 'popup1Button');
  locator.find(NavigationService).navigatorKey.currentState = navigator;
  followOrders();
  await passing(0);
  orderUnderWay.begin({ mode: 'cod', isAtBank: false, notes: noNotes() });
  // The first order has failed, but the overlay below keeps the news waiting for a second. Half a
  // second in, she orders again, so the late no belongs to an outdated order.
  orderUnderWay.note({ answer: { error: 'Sold' } });
  // She can't be told yet.
  void whileBusy(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  await orderUnderWay.follow();
  await passing(0.5);
  answers = [answer];
  await order();
  // Long enough for the ten seconds after which the lost answer brings up the dialog.
  await passing(12);
  // The placed case has just two pages open, so taking the last three gives the whole list.
  expect(open().slice(-3)).toEqual(shown);
  expect(note).not.toHaveBeenCalled();
});

test.each([
  ['comes back', false],
  ['opens the app again, which the phone has closed', true],
])(
  'whoever pays in her bank’s app after the shop’s first no is told when she %s',
  async (_, wasClosed) => {
    locator.find(NavigationService).navigatorKey.currentState = navigator;
    // For a closed app, coming back is a new start, so followOrders itself runs later. Otherwise
    // it runs now, and the captured listener is called with 'resumed'.
    let comeBack = followOrders;
    if (!wasClosed) {
      vi.spyOn(lifecycle, 'onChange').mockImplementation((listener) => {
        comeBack = () => listener('resumed');
        return () => {};
      });
      followOrders();
    }
    orderUnderWay.begin({ mode: 'upi', isAtBank: true, notes: noNotes() });
    orderUnderWay.note({ stage: 'refused' });
    await passing(0);
    comeBack();
    await passing(2);
    // The shop hears of it later than she is back.
    [placed, inBag] = [[1207], 0];
    // The first questions found no new order. Two plus two seconds pass the repeat after three,
    // which finds 1207.
    await passing(2);
    expect(open()).toEqual(['/AppHome', '/OrderConfirmation']);
  },
);

test('the bank’s page stays closed if she has left the payment while it was on its way', async () => {
  placed = undefined;
  // The shop doesn't answer this, so the payment has to wait for the latest order before it can
  // open the bank's page. She leaves in that gap, and the unmounted context stops it.
  void orderUnderWay.noteLatestOrder();
  orders.online(navigator.currentPage, { url: '/upi', mode: 'upi' });
  void navigator.replace(OrderPage());
  await passing(20);
  expect([busyOverlay.value, navigator.current.name]).toEqual([false, '/OrderPage']);
});

test('a failed payment can be tried again in the same way, but not twice at once', async () => {
  const page = navigator.currentPage;
  orders.online(page, { url: '/upi', mode: 'upi' });
  // This tap and the next are ignored, as the first payment is under way until its page closes.
  orders.online(page, { url: '/card', mode: 'card' });
  orders.onDelivery(page);
  await passing(0);
  const payment = navigator.current;
  const { mode, onRetry } = (payment.view as PageValue).props as PaymentWebViewProps;
  expect(mode).toBe('upi');
  // Closing the page ends the first payment; without it the retry would be ignored too.
  payment.close();
  await passing(0);
  onRetry();
  await passing(0);
  expect(navigator.current.name).toBe('/PaymentWebView');
  expect((navigator.current.view as PageValue).props).toMatchObject({ url: '/upi', mode: 'upi' });
});
