/*
 * Checks what a shopper can do with an order line in its different states. A line is built from
 * backend fields, drawn in its section and used through its buttons. The tests cover which buttons
 * a status brings, the block on a second return, and a rating that fails once before it is
 * accepted.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { MyOrderModel } from '@/shop/orders/my_order_model';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import { ItemStatusSection } from './item_status_section';
import { OrderDetailsController } from './order_details_controller';

const { sent, answer, toast } = testBackend();
afterEach(cleanup);

function draw(line: object) {
  const order = { order_id: 7, order_line_items: [{ order_detail_id: 71, ...line }] };
  const [fullOrderData] = MyOrderModel.fromJson({ data: [order] }).data!;
  const details = {
    fullOrderData: fullOrderData!,
    currentOrderData: fullOrderData!,
    currentOrderLineItem: fullOrderData!.orderLineItems![0]!,
  };
  const controller = new OrderDetailsController({ orderId: 7 });
  return drawOnPage(<ItemStatusSection details={details} controller={controller} />);
}
const tap = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const status = (display_status: string) => ({ status: { display_status } });

// The comparison is exact, so an additional button or a different order fails too. None of the
// rows sets feedback_recorded, which keeps the rating buttons out of the lists.
test.each([
  ['PENDING', {}, ['Cancel Order']],
  ['Shipped', {}, ['Cancel Order', 'Return (Item delivered?)']],
  ['Out for delivery', {}, ['Raise Return']],
  ['Delivered', { is_free_gift: 1 }, []],
  ['Cancelled', {}, []],
])('the buttons of a line that is %s %o', (word, line, buttons) => {
  draw({ ...status(word), ...line });
  const [help, ...others] = screen.getAllByRole('button').map(({ textContent }) => textContent);
  expect([help, ...others]).toEqual(['Need Help', ...buttons]);
});

test('a line that is already being returned can’t be returned again', async () => {
  // The return button is still there, but a press answers with a toast and opens no page.
  const { opened } = draw({ ...status('Delivered'), is_return_initiated: 1 });
  tap('Raise Return');
  expect(await toast()).toBe('Your return request has been submitted for review');
  expect(opened()).toBeUndefined();
});

test('a rating that couldn’t be sent keeps its text and can be sent again', async () => {
  // The 0 matters: the rating is offered on a delivered line when this field has a value, and
  // leaving it out would hide the rating.
  draw({ ...status('Delivered'), feedback_recorded: 0 });
  tap('Unsatisfactory');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Torn box' } });
  answer(400, { message: 'Closed' });
  tap('Submit');
  await vi.waitFor(() => expect(sent).toHaveBeenCalledTimes(1));
  expect(await toast()).toBe('Closed');
  expect(screen.getByRole('textbox')).toHaveProperty('value', 'Torn box');

  // The second Submit works without choosing or typing again, so the sent body proves that the
  // rating and the text both outlived the failure.
  answer(200, { message: 'success', data: {} });
  tap('Submit');
  await vi.waitFor(() => screen.getByText('Feedback has been submitted'));
  expect(JSON.parse(String(sent.mock.lastCall![1]!.body))).toMatchObject({
    rate: 1,
    suggestion: 'Torn box',
    email: null,
    order_item_id: '71',
  });
});
