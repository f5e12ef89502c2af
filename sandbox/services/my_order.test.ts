// @vitest-environment node
import { expect, it } from 'vitest';
import { MyOrderModel } from '@/shop/orders/my_order_model';
import { testShop } from '../test_shop';

/**
 * The tests talk to the shop through requests and change its behaviour through switches.
 */
const { call, signIn, turn } = testShop();

const service = '/korvex/my-order/v1/user/orders';

/**
 * Insists on a successful answer, so refusals have to be tested with a plain call. The answer is
 * read through the app's own model, which also checks that the app can understand it.
 */
async function ordersAt(trail: string, path = '') {
  const { status, json } = await call(service + path, { trail });
  expect([status, json.message]).toEqual([200, 'success']);
  return MyOrderModel.fromJson(json);
}

it('lists a new order first, with the sums of its confirmation', async () => {
  const trail = await signIn();
  const { pageCount } = await ordersAt(trail);
  // At ten orders a page, three pages mean that she starts with 21 to 30 orders.
  expect(pageCount).toBe(3);
  await call('/korvex/checkout/v1/coupon', { trail, body: { coupon: 'SAVE10' } });
  const { json } = await call('/korvex/order/v1/checkout/order/cod', { trail });
  const [order] = (await ordersAt(trail)).data!;
  expect(order).toMatchObject({ orderId: 70_101, paymentMethod: 'COD' });
  // The confirmation gives its sums as text with separators, the list gives numbers, so these are
  // formatted before comparing.
  const sums = [order!.totalAmount, order!.saveAmount].map((sum) => sum!.toLocaleString('en-US'));
  expect(sums).toEqual([json.data.total_amount_payable, json.data.total_discount]);
  const lines = order!.orderLineItems!.map(({ itemTotalAmount = 0 }) => itemTotalAmount);
  // The total is what remains after the coupon, so the lines must carry their shares of the
  // discount too.
  expect(lines.reduce((sum, amount) => sum + amount, 0)).toBe(order!.totalAmount);
});

it('ships orders by a switch, and answers a single order line', async () => {
  const trail = await signIn();
  await call('/korvex/order/v1/checkout/order/cod', { trail });
  // The switch is turned after the order was placed, and still decides how that order is shown.
  await turn({ parcels: 'shipped' });
  const { orderLineItems = [] } = (await ordersAt(trail, '/70101')).data![0]!;
  // The answer for a single line is again a list with one order, which holds nothing but that
  // line.
  const [single] = (await ordersAt(trail, `/70101/${orderLineItems[1]!.orderDetailId}`)).data!;
  expect(single!.orderLineItems).toMatchObject([
    { productId: 100_118, status: { displayStatus: 'Shipped' }, isReturnInitiated: 0 },
  ]);
  expect(single!.orderLineItems![0]!.status!.message).toContain('Shipped');
  expect(single!.saveAmount).toBe(6_250);
});

it('finds orders by number and by product, and refuses unknown ones', async () => {
  const trail = await signIn();
  const found = async (text: string) =>
    (await ordersAt(trail, `/search/${encodeURIComponent(text)}`)).totalOrders;
  // Letter case doesn't matter, and an order has to contain all the words.
  expect([await found('VS-70088'), await found('bandhani SHARARA')]).toEqual([1, 2]);
  // Encoding keeps the slash and the question mark inside one path segment. The search splits at
  // white space alone, so this is a single word, which no order contains.
  expect(await found('silk/saree?')).toBe(0);
  // The first path names an unknown order, the second an unknown line of an order that exists.
  for (const path of ['/1', '/70088/1']) {
    const { status, json } = await call(service + path, { trail });
    expect([status, json.message, json.data.code]).toEqual([200, 'blocker', 1202]);
  }
});

it('mails a gift card to its recipient once more', async () => {
  const trail = await signIn();
  const resend = (id: number) => call(`/korvex/my-order/v1/giftcard/resend/${id}`, { trail });
  // No order holds a card with the id 1, whereas 700000 belongs to an earlier order.
  expect((await resend(1)).json.message).toBe('blocker');
  expect((await resend(700_000)).json.message).toBe('The gift card is on its way again.');
  const { json } = await call('/sandbox/switches');
  expect(json.mails).toMatchObject([{ to: 'meera@vemrastyle.example' }]);
});

it('cancels an order line only once, and refunds it to the wallet immediately', async () => {
  const trail = await signIn();
  const line = '/70088/7008801';
  const cancel = (path: string, body: object) =>
    call(`${service}${path}/cancel-item`, { trail, method: 'PUT', body });
  const choices = { reason_id: '1', comments: '', refund_target: 'WALLET' };
  // Each round blanks one required choice. The line must stay cancellable after both refusals, or
  // the valid request below would fail.
  for (const lack of [{ reason_id: '' }, { refund_target: '' }]) {
    expect((await cancel(line, { ...choices, ...lack })).json.message).toBe('blocker');
  }
  expect((await cancel(line, choices)).json.message).toBe('success');
  const [single] = (await ordersAt(trail, line)).data!;
  expect(single!.orderLineItems).toMatchObject([
    {
      status: { message: 'Refund Completed' },
      cancelEligibility: { cancellable: false },
      refundProgress: { message: 'The money is in your Vemra wallet.' },
    },
  ]);
  // The same request that has just succeeded is now refused.
  expect((await cancel(line, choices)).json.message).toBe('blocker');
  // A shipped line can be cancelled as well, but stays "Shipped" until it has come back.
  expect((await cancel('/70074/7007401', choices)).json.message).toBe('success');
  const [shipped] = (await ordersAt(trail, '/70074/7007401')).data!;
  expect(shipped!.orderLineItems![0]!.status!.message).toBe('Shipped');
});
