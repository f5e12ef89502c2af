/*
 * Plays the bank's page to a PaymentVisit by calling its listener methods, and checks which end it
 * reports and how often it asks the shop. The shop's answer comes from `asked`, and `end` records
 * the outcome. The order under way is the real one, shared by all visits, so a question can
 * outlive the visit that began it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ValueNotifier } from '@/core/state/change_notifier';
import { ConnectivityStatus } from '@/core/state/connectivity';
import { noNotes } from '@/shop/checkout/checkout_provider';
import { orderUnderWay } from '@/shop/checkout/order_under_way';
import { PaymentProvider } from '@/shop/checkout/payment_provider';
import { MyOrderProvider } from '@/shop/orders/my_order_provider';
import { testBackend } from '@/test_backend';
import { PaymentVisit } from './payment_visit';

const backend = testBackend();

/**
 * The three answers that matter: the order was placed, nobody knows yet, and there is no order.
 * Only the second keeps the asking going.
 */
const order = { message: 'Success', data: { orderId: 7, isGift: false } };
const unheard = { error: 'Request Timeout', unheard: true };
const unpaid = { error: 'Not paid' };
const back = `${location.origin}/back`;

const asked = vi.fn<typeof PaymentProvider.getPaymentStatus>();
const end = { confirmed: vi.fn(), failed: vi.fn(), left: vi.fn(), postponed: vi.fn() };

beforeEach(() => {
  backend.answer(200, { message: 'Success', data: {} });
  // Also wipes the prepared answers, so the spy and the default answer must be set after it.
  vi.resetAllMocks();
  vi.spyOn(PaymentProvider, 'getPaymentStatus').mockImplementation(asked);
  asked.mockResolvedValue(order);
  // Vitest runs a function returned from here after the test, which takes this listener away
  // again.
  return orderUnderWay.listen(() => {});
});

/**
 * Starts online with a callback of "/back", the path in `back`. Each visit has its own
 * connectivity, so losing one connection doesn't disturb another visit.
 */
function visit() {
  const connectivity = new ValueNotifier(ConnectivityStatus.WiFi);
  const payment = new PaymentVisit({ mode: 'upi', callbackUrl: '/back' }, end, connectivity);
  return {
    payment,
    /** The bank's page has loaded, and has named the order. */
    open: () => {
      // This address isn't an end, so it only marks the bank's page as opened; from then on the
      // shopper may have paid.
      payment.finished('https://bank.example');
      payment.posted('{"order_id": 7}');
    },
    connect: (isOnline: boolean) => {
      connectivity.value = isOnline ? ConnectivityStatus.WiFi : ConnectivityStatus.Offline;
    },
  };
}

/**
 * With 0 seconds it just lets the waiting promises settle.
 */
const passing = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

/** The name of each end that the visits have reported since the last question. */
function ends(): string[] {
  // One name for each call, so an end reported twice shows up twice. They are grouped by kind, not
  // in order of time.
  const names = Object.entries(end).flatMap(([name, { mock }]) => mock.calls.map(() => name));
  for (const reported of Object.values(end)) reported.mockClear();
  return names;
}

test('a payment is confirmed by the shop, once', async () => {
  const { payment, open } = visit();
  open();
  expect(payment.isLoading).toBe(false);
  payment.finished(back);
  // Ignored because a check is already running; the failure address further down is ignored
  // because the visit is over.
  payment.finished(back);
  await passing(0);
  payment.finished(`${location.origin}/checkout/status`);
  expect(asked.mock.calls).toEqual([['7']]);
  expect(ends()).toEqual(['confirmed']);
});

// Both addresses lead to the same question. Only a return that looked paid passes the shop's error
// on as the reason; after a cancellation the shopper needs none.
test.each([
  ['returns', back, 'Not paid'],
  ['is cancelled', `${location.origin}/checkout/cancel-transaction`, undefined],
])('a payment that %s has failed only if the shop says so', async (_, url, reason) => {
  // Run twice with the same address: first the shop knows the order, then it doesn't, and only the
  // answer changes the end.
  const pay = async () => {
    const { payment, open } = visit();
    open();
    payment.finished(url);
    await passing(0);
  };
  await pay();
  expect(ends()).toEqual(['confirmed']);
  asked.mockResolvedValue(unpaid);
  await pay();
  expect(end.failed).toHaveBeenCalledExactlyOnceWith(reason);
});

test('while nobody knows, she can go on after ten seconds, and the asking goes on as well', async () => {
  asked.mockResolvedValue(unheard);
  const { payment, open } = visit();
  open();
  payment.finished(back);
  // One second short of the limit, to pin down the moment at which she may go on.
  await passing(9);
  expect([payment.isChecking, payment.isSlow]).toEqual([true, false]);
  await passing(1);
  expect(payment.isSlow).toBe(true);
  payment.viewOrders();
  expect(ends()).toEqual(['postponed']);
  // The visit is over by now, so further questions can only come from the order under way.
  const before = asked.mock.calls.length;
  await passing(60);
  expect(asked.mock.calls.length).toBeGreaterThan(before);
});

test('a page that is closed from outside leaves the question to the app', async () => {
  const { payment, open } = visit();
  open();
  // Ends the visit without calling any of its four ends, yet still asks about order 7, since the
  // bank's page had been opened.
  payment.dispose();
  await passing(0);
  expect([asked.mock.calls, orderUnderWay.order, ends()]).toEqual([[['7']], undefined, []]);
});

test('going back from an opened bank’s page asks the shop whether the order was paid', async () => {
  // No page has loaded here, so nothing can have been paid and no question is needed.
  visit().payment.back();
  expect([asked.mock.calls, ends()]).toEqual([[], ['left']]);
  for (const [answer, expected] of [
    [order, 'confirmed'],
    [unpaid, 'left'],
  ] as const) {
    asked.mockResolvedValue(answer);
    const { payment, open } = visit();
    open();
    payment.back();
    // A second tap while the shop is being asked must not start another check.
    payment.back();
    await passing(0);
    expect(ends()).toEqual([expected]);
  }
});

test('a returned connection reloads the bank’s page, unless the order was already placed', async () => {
  const { payment, open, connect } = visit();
  connect(false);
  connect(true);
  // Nothing was opened before the connection was lost, so the page is reloaded at once.
  expect([payment.round, asked.mock.calls]).toEqual([1, []]);

  open();
  // Holds for one question only; later ones get the default answer, a placed order.
  asked.mockResolvedValueOnce(unpaid);
  connect(false);
  connect(true);
  // The reload waits for the shop's answer: opening the page first could make her pay twice.
  expect([payment.isChecking, payment.round]).toEqual([true, 1]);
  await passing(0);
  expect([payment.isChecking, payment.round, ends()]).toEqual([false, 2, []]);

  open();
  connect(false);
  connect(true);
  await passing(0);
  // This time the order was placed, so the round stays at 2 and the visit ends instead.
  expect([payment.round, ends()]).toEqual([2, ['confirmed']]);
});

test('a payment that ends while the bank’s page is loaded again isn’t missed', async () => {
  // Order 6 is noted as the latest before the payment, so the 7 in the shop's answer is a
  // different one.
  vi.spyOn(MyOrderProvider, 'latestOrder').mockResolvedValue(6);
  await orderUnderWay.noteLatestOrder();
  const { payment, open, connect } = visit();
  open();
  asked.mockResolvedValueOnce(unpaid);
  connect(false);
  connect(true);
  await passing(0);
  // The reloaded page hasn't reported anything yet, but the visit still counts as opened. Going
  // back therefore asks again, and finds the order that came through after the first answer.
  payment.back();
  await passing(0);
  expect([payment.round, ends()]).toEqual([1, ['confirmed']]);
});

test('a bank’s page that couldn’t be reached can be opened again, and leaves an earlier order in doubt', () => {
  const earlier = orderUnderWay.begin({ mode: 'card', isAtBank: true, notes: noNotes() });
  const { payment } = visit();
  payment.failed('https://bank.example');
  // A page that failed can also report that it finished. That must not count as opened, or a new
  // order would replace the earlier one.
  payment.finished('https://bank.example');
  expect(payment.hasFailed).toBe(true);
  payment.openAgain();
  expect([payment.hasFailed, payment.isLoading, payment.round]).toEqual([false, true, 1]);
  payment.back();
  // No page ever opened, so going back asks nothing and the earlier order is still the one under
  // way.
  expect([orderUnderWay.order, ends()]).toEqual([earlier, ['left']]);
});
