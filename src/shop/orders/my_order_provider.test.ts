import { expect, test } from 'vitest';
import { testBackend } from '@/test_backend';
import { MyOrderProvider } from './my_order_provider';

const { sent, answer } = testBackend();

const order = { orderId: 7, orderDetailId: 71 };
const wish = { reasonId: 1, comments: '', refundTarget: 'WALLET' };
const TOO_LATE = 'It is too late to cancel this.';

test.each([
  ['processing', 'Cancelled', 0, ''],
  ['processing', 'Processing', 0, TOO_LATE],
  ['shipped', 'Shipped', 0, TOO_LATE],
  ['shipped', 'Delivered', 0, TOO_LATE],
  ['processing', 'Processing', 1, TOO_LATE],
])(
  'after the shop refused to cancel a line that was %s and is now %s, the shopper reads how it stands',
  async (status, display_status, cancellable, message) => {
    const line = { status: { display_status }, cancel_eligibility: { cancellable } };
    sent.mockImplementation(async (_, request) =>
      Response.json(
        request?.method === 'GET'
          ? { message: 'success', data: [{ order_line_items: [line] }] }
          : { message: 'blocker', data: { message: TOO_LATE } },
      ),
    );
    const result = await MyOrderProvider.cancelOrderItem({ ...order, ...wish, status });
    expect(result.message).toBe(message);
  },
);

test('a line is cancelled even if the shop says so without a text', async () => {
  answer(200, { message: 'success', data: { message: '' } });
  const result = await MyOrderProvider.cancelOrderItem({ ...order, ...wish, status: 'processing' });
  expect(result.success).toBeTruthy();
});
