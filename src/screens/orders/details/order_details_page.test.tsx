/*
 * Draws the details page against a fake backend and checks what the shopper sees while details
 * load, fail, hang or change. The raw orders below are in the shop's JSON form and serve as
 * answers; where a test needs an order already known from the list, it passes one through
 * MyOrderModel first. Some tests drive the controller alone, without a page.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { MyOrderModel } from '@/shop/orders/my_order_model';
import { AppNavigator } from '@/core/navigation/navigator';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { busyOverlay } from '@/core/state/loader';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import { amountIn, rateConversion } from '../price/rate_conversion';
import { OrderDetailsController } from './order_details_controller';
import OrderDetailsPage from './order_details_page';

const { sent, answer, toast } = testBackend();
// Takes the drawn page out of the document, so that the queries of the next test find just its
// own.
afterEach(cleanup);

const dress = {
  order_detail_id: 71,
  product_id: 5,
  product_title: 'Dress',
  item_total_amount: 800,
  is_custom: 1,
  size_customization: [
    { label: 'Bust', value: '36 inch' },
    { label: 'Hip', value: 'null' },
  ],
};
const pending = { ...dress, status: { display_status: 'Pending' } };
const shawl = { order_detail_id: 72, product_id: 6, product_title: 'Shawl', item_total_amount: 80 };
const order = {
  order_id: 7,
  currency: { title: '$', rate: 80 },
  promo_code: 'SAVE10',
  total_amount: 880,
  order_line_items: [dress, shawl],
};
const row = (position: number, name: string, amount?: number, sign = '') => ({
  position,
  name,
  amount,
  sign,
});
/**
 * Out of order and with one amount missing, to show that the page sorts by position and leaves out
 * a row without an amount.
 */
const price_breakup = [
  row(4, 'Coupon Discount', 80, '-'),
  row(1, 'Item Price', 880),
  row(2, 'Discount', undefined, '-'),
  row(3, 'Shipping Charges', 400),
];

/**
 * The paths asked for so far, in order, cut after 'v1' so that the host doesn't matter.
 */
const paths = () => sent.mock.calls.map(([url]) => new URL(String(url)).pathname.split('v1')[1]);

test('without the number of a line, the first line of the order shows, with its price breakup', async () => {
  sent.mockImplementation(async (url) => {
    const isLine = String(url).endsWith('/71');
    const data = isLine ? { ...order, price_breakup, order_line_items: [dress] } : order;
    return Response.json({ message: 'success', data: [data] });
  });
  drawOnPage(<OrderDetailsPage orderId={7} productId={0} />);
  await vi.waitFor(() => screen.getByText('Product ID: 5'));
  // With neither a line number nor a known order, the requests run one after the other: the id 71
  // is first learnt from the order's own lines.
  expect(paths()).toEqual(['/user/orders/7', '/user/orders/7/71']);
  fireEvent.click(screen.getAllByText('View Breakup')[0]!);
  const rows = Array.from(document.querySelectorAll('dl > div'), ({ textContent }) => textContent);
  // Amounts are divided by the rate of 80: 880 becomes $11, the coupon's 80 becomes $1, and the
  // dress's 800 becomes $10.
  expect(rows).toEqual([
    'Item Price$11',
    "Coupon Discount'SAVE10' Applied- $1",
    'Total Paid - item 1$10',
  ]);
  // Fields that the order lacks must not surface as words; it has no loyalty points, for one.
  expect(document.body.textContent).not.toMatch(/undefined|null|NaN|LOYALTY|DELIVERING/);
});

test('an order that earns no loyalty points says so', async () => {
  answer(200, { message: 'success', data: [{ ...order, loyalty_points: 0 }] });
  drawOnPage(<OrderDetailsPage orderId={7} productId={5} />);
  await vi.waitFor(() => screen.getByText('0 Points'));
});

test('if the details can’t be loaded, what the list of orders knows stays on the page', async () => {
  answer(503, { message: 'Closed' });
  const known = MyOrderModel.fromJson({ data: [order] }).data![0];
  drawOnPage(<OrderDetailsPage orderId={7} orderDetailId={72} productId={6} known={known} />);
  expect(screen.getByText('Product ID: 6')).toBeTruthy();
  // The known order gives the line's id, so the order and the line are asked for at once, without
  // waiting for each other.
  await vi.waitFor(() => expect(sent).toHaveBeenCalledTimes(2));
  expect(await toast()).toBe('Closed');
  expect(screen.getByText('Product ID: 6')).toBeTruthy();
});

test('a cancellation waits until the shop has told what it pays back', async () => {
  // The list's 880 is for the whole order and the loaded 560 for the line; the differing sums show
  // which one reaches the next page.
  const listed = { ...order, refund_total_amount: 880, order_line_items: [pending, shawl] };
  const loaded = { ...order, refund_total_amount: 560, order_line_items: [pending] };
  // Holds back both answers until the test calls tell, so that the tap falls into the loading
  // time.
  let tell = () => {};
  const isAsked = new Promise<void>((resolve) => (tell = resolve));
  sent.mockImplementation(async () => {
    await isAsked;
    return Response.json({ message: 'success', data: [loaded] });
  });
  const known = MyOrderModel.fromJson({ data: [listed] }).data![0];
  const { opened } = drawOnPage(
    <OrderDetailsPage orderId={7} orderDetailId={71} productId={5} known={known} />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Cancel Order' }));
  await vi.waitFor(() => expect(sent).toHaveBeenCalledTimes(2));
  expect(opened()).toBeUndefined();
  tell();
  await vi.waitFor(() =>
    expect(opened()).toMatchObject({
      name: '/CancellationPage',
      orderData: { refundTotalAmount: 560 },
    }),
  );
  // Still two requests: the tap joined the load that was running instead of starting its own.
  expect(sent).toHaveBeenCalledTimes(2);
});

test('details that hang hold a cancellation no longer than the page, and she reads so', async () => {
  sent.mockReturnValue(new Promise(() => {}));
  const controller = new OrderDetailsController({ orderId: 7 });
  void controller.load();
  await vi.advanceTimersByTimeAsync(8000);
  // Joins the load begun 8 seconds earlier. The 2 seconds that follow make 10 since the load
  // began, and by then the overlay must be gone.
  void controller.loadedDetails();
  await vi.advanceTimersByTimeAsync(2000);
  expect([busyOverlay.value, await toast()]).toEqual([false, FAILURE_TEXT]);
});

test('after a refused cancellation, details that can’t be loaded again don’t speak of a success', async () => {
  answer(200, { message: 'success', data: [{ ...order, order_line_items: [pending] }] });
  drawOnPage(<OrderDetailsPage orderId={7} productId={5} />);
  const cancel = await vi.waitFor(() => screen.getByRole('button', { name: 'Cancel Order' }));
  // True is a result, so the details load again, but it isn't 'cancelled', so a failure keeps the
  // shop's own words.
  vi.spyOn(AppNavigator.prototype, 'push').mockResolvedValue(true);
  // Switched after the first load has succeeded; the failure then hits just the reload.
  answer(503, { message: 'Closed' });
  fireEvent.click(cancel);
  await vi.waitFor(() => screen.getByRole('heading', { name: 'Closed' }));
});

test('once the details of a cancelled line have loaded, a later failure is told as such', async () => {
  const controller = new OrderDetailsController({ orderId: 7 });
  answer(200, { message: 'success', data: [order] });
  // The successful reload inside this call resets the mark of a cancellation, so the failure below
  // isn't reported as "Your cancellation has reached us."
  await controller.changed({ isCancelled: true });
  answer(503, { message: 'Closed' });
  await controller.load();
  expect(controller.error).toBe('Closed');
});

test('an order that the shop doesn’t have shows a message', async () => {
  // The shop refuses with status 200 and a code in the body. The page shows a general text, while
  // the toast repeats the shop's message.
  answer(200, { message: 'blocker', data: { code: 1202, message: 'No such order' } });
  drawOnPage(<OrderDetailsPage orderId={8} productId={0} />);
  await vi.waitFor(() => screen.getByText('No Details Found'));
  expect(await toast()).toBe('No such order');
});

// 12,000 / 80 = 150; without a rate the amount stays as it is. The last case fixes the rounding of
// halves away from zero, where Math.round(-1.5) would give -1.
test.each([
  [12_000, 80, '150'],
  [12_000, undefined, '12,000'],
  [-1.5, 1, '-2'],
])('an amount of %s at a rate of %s is shown as %s', (amount, rate, shown) => {
  expect(rateConversion(amount, rate)).toBe(shown);
});

test('an amount that the shop hasn’t sent isn’t shown as 0', () => {
  expect([undefined, 0].map((amount) => amountIn({ title: '₹' }, amount))).toEqual(['', '₹0']);
});
