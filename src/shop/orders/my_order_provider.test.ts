/*
 * Checks what the shopper is told after a cancellation, and how her latest order number is found,
 * with a fake backend in place of the shop's. If a cancellation is refused or its answer gets
 * lost, the provider loads the line again and judges by its state.
 */
import { expect, test } from 'vitest';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { testBackend } from '@/test_backend';
import { MyOrderProvider } from './my_order_provider';

const { sent, answer } = testBackend();

const order = { orderId: 7, orderDetailId: 71 };
const wish = { reasonId: 1, comments: '', refundTarget: 'WALLET' };
const TOO_LATE = 'It is too late to cancel this.';

// After a lost answer the old status counts: "shipped" that is still "Shipped" and not cancellable
// means the request arrived, while "processing" that became "Shipped" means it came too late.
// After a refusal an unchanged status proves nothing.
test.each([
  ['refused', 'processing', 'Cancelled', 0, ''],
  ['refused', 'processing', 'Processing', 0, TOO_LATE],
  ['refused', 'processing', 'Processing', 1, TOO_LATE],
  ['refused', 'shipped', 'Shipped', 0, TOO_LATE],
  ['lost', 'shipped', 'Shipped', 0, ''],
  ['lost', 'processing', 'Shipped', 0, FAILURE_TEXT],
  ['lost', 'shipped', 'Delivered', 0, FAILURE_TEXT],
])(
  'after a %s cancellation of a line that was %s and is now %s, the shopper reads how it stands',
  async (outcome, status, display_status, cancellable, message) => {
    const line = { status: { display_status }, cancel_eligibility: { cancellable } };
    sent.mockImplementation(async (_, request) => {
      if (request?.method === 'GET') {
        return Response.json({ message: 'success', data: [{ order_line_items: [line] }] });
      }
      // `fetch` rejects with a TypeError when the network fails, so this stands for a request
      // whose outcome is unknown.
      if (outcome === 'lost') throw new TypeError('Failed to fetch');
      return Response.json({ message: 'blocker', data: { message: TOO_LATE } });
    });
    const result = await MyOrderProvider.cancelOrderItem({ ...order, ...wish, status });
    expect(result.message).toBe(message);
  },
);

// The highest of 0, 7 and 12 is 12. An unreadable number becomes NaN, which makes the whole
// maximum NaN and so undefined, not 7.
test.each([
  ['12', 12],
  ['twelve', undefined],
])('her latest order is %s, whatever else can’t be read of it', async (order_id, latest) => {
  const odd = { order_id, refund_total_amount: 'none', order_line_items: [{ quantity: 'x' }] };
  answer(200, { message: 'success', data: [{ order_id: 7 }, odd] });
  expect((await MyOrderProvider.fetchAllMyOrder(0)).data).toHaveLength(2);
  expect(await MyOrderProvider.latestOrder()).toBe(latest);
});

// The empty text must not end up as `success`, because an empty string is falsy and would read as
// a failure.
test('a line is cancelled even if the shop says so without a text', async () => {
  answer(200, { message: 'success', data: { message: '' } });
  const result = await MyOrderProvider.cancelOrderItem({ ...order, ...wish, status: 'processing' });
  expect(result.success).toBeTruthy();
});
