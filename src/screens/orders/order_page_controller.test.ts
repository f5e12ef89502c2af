/*
 * Checks how the list of orders deals with searches and page numbers when answers arrive late or
 * out of order. The fake shop holds each request until the test releases it, and names the order
 * after the request, so the name shown tells which answer won.
 */
import { expect, test } from 'vitest';
import { testBackend } from '@/test_backend';
import { OrderPageController } from './order_page_controller';

const { sent } = testBackend();

/** Answers each search with an order of that name, when the test says so. */
function shopAnswers() {
  // One release function per waiting request, oldest first.
  const open: (() => void)[] = [];
  sent.mockImplementation(async (input) => {
    const { pathname, searchParams } = new URL(String(input));
    await new Promise<void>((resolve) => open.push(resolve));
    // Path and page together: a search for red gives '/search/red 0', the plain list ' 0'.
    const name = `${pathname.split('/orders')[1]} ${searchParams.get('offset')}`;
    // Only the first page tells how many there are.
    const pages = searchParams.get('offset') === '0' ? { page_count: 3 } : {};
    return Response.json({ message: 'success', ...pages, data: [{ customer_order_number: name }] });
  });
  return open;
}

test('the answer to an older search is dropped', async () => {
  const open = shopAnswers();
  const orders = new OrderPageController();
  const shown = () => orders.answer?.data?.[0]?.customerOrderNumber;
  orders.searchMyOrder('a/b?');
  await expect.poll(() => open.length).toBe(1);
  orders.searchMyOrder('..b');
  await expect.poll(() => open.length).toBe(2);
  // The newer search is answered first; the older answer, released after it, must not replace it.
  open[1]!();
  await expect.poll(shown).toBe('/search/..b 0');
  open[0]!();
  await expect.poll(() => orders.isWaiting).toBe(false);
  expect(shown()).toBe('/search/..b 0');
});

test('the last page is the one that the shop names, and clearing a search stays on its page', async () => {
  const open = shopAnswers();
  const orders = new OrderPageController();
  const settled = async () => {
    await expect.poll(() => open.length).toBe(1);
    // Taking the function out empties the array, so a length of 1 next time means a new request.
    open.pop()!();
    await expect.poll(() => orders.isWaiting).toBe(false);
    return orders.answer?.data?.[0]?.customerOrderNumber;
  };
  void orders.load();
  expect(await settled()).toBe(' 0');
  // The first page has none before it, so no request starts.
  orders.prevPageNo();
  expect(orders.isWaiting).toBe(false);
  orders.searchMyOrder('red');
  expect(await settled()).toBe('/search/red 0');
  orders.nextPageNo();
  expect(await settled()).toBe('/search/red 1');
  // The search stood on page 1, and so does the plain list after it.
  orders.clearSearch();
  expect(await settled()).toBe(' 1');
  orders.nextPageNo();
  expect(await settled()).toBe(' 2');
  // A count of 3 makes 2 the last page, so this changes nothing. The count came with offset 0 and
  // has to outlast the answers without one.
  orders.nextPageNo();
  expect([orders.isWaiting, orders.pageNo]).toEqual([false, 2]);
});
