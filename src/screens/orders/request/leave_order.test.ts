/*
 * Checks which page shows after leaving an order, and how many stay open. Each row builds a stack
 * of pages, puts the confirmation on top and leaves from there.
 */
import { expect, test } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import type { PageValue } from '@/core/navigation/page_value';
import {
  AppHome,
  CancelConfirmation,
  OrderDetailsPage,
  OrderPage,
  ReturnFlow,
} from '@/shop/navigation/pages';
import { leaveOrder } from './leave_order';

const details = OrderDetailsPage({ orderId: 7, productId: 5 });
const about = { orderLine: {}, orderData: {} } as never;

test.each<[string, PageValue[], string]>([
  ['the list', [AppHome(), OrderPage(), details, ReturnFlow(about)], '/OrderPage'],
  ['the details of another line', [AppHome(), details, details], '/OrderDetailsPage'],
  ['nothing', [details], '/AppHome'],
])('leaving an order with %s below it returns there', (_, [first, ...others], place) => {
  const navigator = new AppNavigator(first!, () => AppHome());
  for (const page of [...others, CancelConfirmation(about)])
    void navigator.push(page, { again: true });
  leaveOrder(navigator.currentPage);
  expect(navigator.current.name).toBe(place);
  // The first row has four pages before the confirmation; details and return flow close, so 4 - 2
  // = 2 stay. In the second only the upper details page closes, so 3 - 1 = 2. In the last all
  // close and the home page takes their place, hence at least 1.
  expect(navigator.routes.filter(({ mounted }) => mounted)).toHaveLength(
    Math.max(1, others.length + 1 - (place === '/OrderPage' ? 2 : 1)),
  );
});
