import { beforeEach, expect, test, vi } from 'vitest';
import { ConnectivityStatus } from '@/core/state/connectivity';
import { PaymentProvider } from '@/shop/checkout/payment_provider';
import { ValueNotifier } from '@/core/state/change_notifier';
import { orderAttempt } from '@/shop/shopper/order_attempt';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { PaymentVisit } from './payment_visit';

const order = { message: 'Success', data: { orderId: 7, isGift: false } };
const unheard = { error: 'Request Timeout', unheard: true };
const unpaid = { error: 'Not paid' };

const asked = vi.fn<typeof PaymentProvider.getPaymentStatus>();
const end = { confirmed: vi.fn(), failed: vi.fn(), left: vi.fn(), postponed: vi.fn() };

beforeEach(() => {
  locator.register(Preferences, new Preferences(undefined, new Map()));
  vi.useFakeTimers();
  vi.resetAllMocks();
  vi.spyOn(PaymentProvider, 'getPaymentStatus').mockImplementation(asked);
  asked.mockResolvedValue(order);
  return () => vi.useRealTimers();
});

function visit({ mode = 'upi', callbackUrl = '/back' } = {}) {
  const connectivity = new ValueNotifier(ConnectivityStatus.WiFi);
  orderAttempt.begin({ mode, before: 3 });
  const payment = new PaymentVisit({ mode, callbackUrl }, end, connectivity);
  return {
    payment,
    connect: (isOnline: boolean) => {
      connectivity.value = isOnline ? ConnectivityStatus.WiFi : ConnectivityStatus.Offline;
    },
  };
}

const passing = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

/** The name of each end that the visit has reported. */
const ends = () => Object.entries(end).flatMap(([name, { mock }]) => mock.calls.map(() => name));

test('an order named by the gateway is confirmed by the shop once', async () => {
  const { payment } = visit();
  payment.finished('https://shop.example/checkout/order/bank');
  expect(payment.isLoading).toBe(false);
  payment.posted('no record');
  payment.posted('{"order_id": 12345}');
  payment.finished('https://shop.example/back?ok');
  payment.finished('https://shop.example/back?ok');
  await passing(0);
  payment.finished('https://shop.example/checkout/status');
  expect(asked.mock.calls).toEqual([['upi', '12345', 3]]);
  expect(end.confirmed).toHaveBeenCalledExactlyOnceWith(order);
  expect(ends()).toEqual(['confirmed']);
});

test.each([
  ['upi', '/back', 'finished', 'https://shop.example/checkout/cancel-transaction?id=1', ['failed']],
  ['upi', '/back', 'finished', 'https://shop.example/checkout/status', ['failed']],
  ['upi', '', 'finished', 'https://bank.example/', []],
  ['upi', '/back', 'started', 'https://shop.example/back', []],
  ['paypal', '', 'started', 'https://shop.example/checkout/paypal/app/error', ['failed']],
  ['paypal', '', 'finished', 'https://shop.example/checkout/status', []],
] as const)(
  '%s waiting for "%s" has %s %s: %j',
  async (mode, callbackUrl, event, url, expected) => {
    const { payment } = visit({ mode, callbackUrl });
    payment[event](url);
    await passing(0);
    expect(ends()).toEqual(expected);
    expect(asked).not.toHaveBeenCalled();
  },
);

test('PayPal’s order number is read from the address, not from the page’s messages', async () => {
  const { payment } = visit({ mode: 'paypal', callbackUrl: '' });
  payment.posted('{"order_id": 1}');
  payment.started('https://shop.example/checkout/paypal/app/status?transId=AB12&x=1');
  await passing(0);
  expect(asked.mock.calls).toEqual([['paypal', 'AB12', 3]]);
  expect(ends()).toEqual(['confirmed']);
});

test('a payment counts as neither made nor failed until the shop has answered', async () => {
  asked.mockResolvedValue(unheard);
  const { payment } = visit();
  payment.finished('/back');
  await passing(1);
  expect([payment.isChecking, payment.isSlow]).toEqual([true, false]);
  await passing(600);
  expect([payment.isSlow, ends()]).toEqual([true, []]);
  asked.mockResolvedValue(order);
  await passing(20);
  expect(ends()).toEqual(['confirmed']);

  asked.mockResolvedValue(unheard);
  const second = visit().payment;
  second.finished('/back');
  await passing(60);
  second.viewOrders();
  expect(end.postponed).toHaveBeenCalledExactlyOnceWith('orders');
  expect(orderAttempt.current).toMatchObject({ isAwaited: true });
});

test('without a connection the shop is asked again when the connection returns', async () => {
  asked.mockResolvedValue(unheard);
  const { payment, connect } = visit();
  payment.finished('/back');
  connect(false);
  await passing(600);
  expect(ends()).toEqual([]);
  asked.mockResolvedValue(order);
  connect(true);
  await passing(0);
  expect(ends()).toEqual(['confirmed']);
});

test('the payment has failed if the shop says that there is no order', async () => {
  asked.mockResolvedValue(unpaid);
  visit().payment.finished('/back');
  await passing(0);
  expect(end.failed).toHaveBeenCalledExactlyOnceWith('Not paid');
});

test('going back from an opened gateway asks the shop whether the order was paid', async () => {
  visit().payment.back();
  expect([asked.mock.calls, ends()]).toEqual([[], ['left']]);
  end.left.mockClear();

  for (const [answer, expected] of [
    [order, 'confirmed'],
    [unpaid, 'left'],
  ] as const) {
    asked.mockResolvedValue(answer);
    const { payment } = visit({ mode: 'paypal' });
    payment.started('https://paypal.example');
    payment.back();
    payment.back();
    await passing(0);
    expect(asked).toHaveBeenLastCalledWith('paypal', 'NA', 3);
    expect(ends()).toEqual([expected]);
    end[expected].mockClear();
  }
});

test('a returned connection reloads the gateway, unless the order was already placed', async () => {
  const { payment, connect } = visit();
  connect(false);
  connect(true);
  expect([payment.round, asked.mock.calls]).toEqual([1, []]);

  payment.finished('https://bank.example');
  asked.mockResolvedValueOnce(unpaid);
  connect(false);
  connect(true);
  expect([payment.isChecking, payment.round]).toEqual([true, 1]);
  await passing(0);
  expect([payment.isChecking, payment.round, ends()]).toEqual([false, 2, []]);

  connect(false);
  connect(true);
  await passing(0);
  expect([payment.round, ends()]).toEqual([2, ['confirmed']]);
});

test('a gateway that couldn’t be reached can be opened again', () => {
  const { payment } = visit();
  payment.failed('https://shop.example/checkout/order/bank');
  expect(payment.hasFailed).toBe(true);
  payment.openAgain();
  expect([payment.hasFailed, payment.isLoading, payment.round]).toEqual([false, true, 1]);
});
