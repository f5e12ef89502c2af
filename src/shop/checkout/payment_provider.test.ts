import { expect, test, vi } from 'vitest';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { testBackend } from '@/test_backend';
import { OrderTracking } from './order_tracking';
import { PaymentProvider } from './payment_provider';

const backend = testBackend();

const ordered = { message: 'Success', data: { order_id: 1207, total_amount_payable: '27,999' } };
/**
 * Gives method and path alone, so that host and query don't matter. The base address lets relative
 * URLs be parsed too.
 */
const placements = () =>
  backend.sent.mock.calls
    .map(([url, request]) => `${request!.method} ${new URL(String(url), location.href).pathname}`)
    .filter((call) => call.includes('/checkout/'));

test('an order paid on delivery is placed once, with the service that remote configuration names', async () => {
  backend.answer(200, ordered);
  for (const overNode of [false, true]) {
    vi.spyOn(remoteConfigGlobal, 'getBool').mockReturnValue(overNode);
    const order = await PaymentProvider.codPayment();
    expect(order.data).toMatchObject({
      orderId: 1207,
      paymentDetails: { mode: 'Cash On Delivery' },
    });
  }
  // The whole list is compared, so a second request in either round would fail the test. The flag
  // is off in the first round, which gives the POST, and on in the second, which gives the GET.
  expect(placements()).toEqual([
    'POST /velquor/v1/checkout/process-cod-order',
    'GET /korvex/order/v1/checkout/order/cod',
  ]);
});

// 'two' is no number, yet the order must come back without an error: OrderUnderWay takes an error
// for an order that wasn't placed.
test("a confirmed order counts as placed, even if the rest of the answer can't be read", async () => {
  backend.answer(200, { message: 'Success', data: { order_id: 1207, total_items: 'two' } });
  const order = await PaymentProvider.vemraPointsPaymentMode();
  expect(order.error).toBeUndefined();
  expect(order.data).toMatchObject({ orderId: 1207, paymentDetails: { mode: 'Vemra Points' } });
});

test('a purchase is reported with the paid amounts, even if the shop leaves out a sum', async () => {
  const report = vi.spyOn(EngagementService, 'trackEvent').mockResolvedValue();
  const paid = { id: 9, name: 'Kurta', designer_name: 'Asha', you_paid: '2,500', mrp: '3000' };
  const data = {
    order_id: 1207,
    total_amount_payable: '0',
    order_amount: '2,500',
    coupon_details: [],
    is_gift: 1,
    price_breakdown: [{ name: 'Taxes', amount: '120' }],
    items: [paid, { id: 10, you_paid: '0', you_pay: 99 }],
  };
  // The second item has a `you_paid` of '0', so its price comes from `you_pay`, 99. Sums arrive as
  // text with commas and are reported as numbers: '2,500' becomes 2500.
  backend.answer(200, { message: 'Success', data });
  OrderTracking.orderSuccess(await PaymentProvider.getPaymentStatus('1207'), 'upi');
  const [name, properties, options] = report.mock.calls[0]!;
  expect(name).toBe('Order Completed');
  expect(properties).toMatchObject({
    event_label: 'upi',
    value: 2500,
    revenue: 0,
    tax: 120,
    is_gift: true,
    products_price: [2500, 99],
  });
  expect(options).toMatchObject({
    fbaseAnalyEveName: 'purchase',
    parameters: {
      transaction_id: '1207',
      coupon: '',
      items: [{ item_id: '9', item_brand: 'Asha', price: 2500 }, { price: 99 }],
    },
  });
});

// The last column stands for both flags: 'no' sets neither, 'unclear' sets `unheard` alone, 'lost'
// sets both. After 'unclear', OrderUnderWay stores the answer and asks the shop; after 'lost' it
// asks without one.
test.each([
  [202, { message: 'Blocker', data: { message: 'Changed', code: 1933 } }, 'Changed', 1933, 'no'],
  [400, { message: 'No such address' }, 'No such address', undefined, 'no'],
  [202, { message: 'Sorry', data: { message: 'Changed', code: 1933 } }, 'Changed', 1933, 'unclear'],
  [
    200,
    { message: 'Sorry', data: { message: 'Try later', code: 7 } },
    'Try later',
    undefined,
    'unclear',
  ],
  [504, { message: 'Too slow' }, 'Too slow', undefined, 'lost'],
  [200, '<html>', 'Something Went Wrong. Please try after some time!', undefined, 'lost'],
])(
  'an order answered with %i %j fails with the text "%s"',
  async (status, body, error, code, answer) => {
    backend.answer(status, body);
    const [unheard, isLost] = [answer !== 'no', answer === 'lost'];
    expect(await PaymentProvider.codPayment()).toEqual({ error, code, unheard, isLost });
    // The error is only returned, and the caller has to show it.
    expect(await backend.toast()).toBeUndefined();
  },
);

// 'nothing' means `unheard`, on which OrderUnderWay keeps asking. The status alone doesn't decide:
// a 404 with a readable message is a no, but one with a page of HTML says nothing.
test.each([
  [202, { message: 'Blocker', data: { message: 'Not paid' } }, 'no'],
  [404, { message: 'No such order' }, 'no'],
  [200, { message: 'Pending' }, 'nothing'],
  [403, { message: 'Forbidden' }, 'nothing'],
  [429, { message: 'Too many requests' }, 'nothing'],
  [503, { message: 'We are waiting for your bank' }, 'nothing'],
  [404, '<html>', 'nothing'],
])('an acknowledgement of %i %j says %s about the payment', async (status, body, says) => {
  backend.answer(status, body);
  const { error, unheard } = await PaymentProvider.getPaymentStatus('1207');
  expect([error !== undefined, unheard]).toEqual([true, says === 'nothing']);
});

// Here the provider itself shows the text as a toast, and returns it as `success` or `message`,
// depending on the outcome.
test.each([
  [200, { message: 'success', data: { message: 'Thank you' } }, 'Thank you', true],
  [200, { message: 'success' }, 'Success', true],
  [400, '"Already rated"', 'Already rated', false],
])('feedback answered with %i %j tells the shopper "%s"', async (status, body, text, taken) => {
  backend.answer(status, body);
  const { success, message } = await PaymentProvider.sendFeedback({ rating: 5 });
  expect(taken ? success : message).toBe(text);
  expect(await backend.toast()).toBe(text);
});
