import type { PageContext } from '@/core/navigation/page_context';
import { OrderDetailsPage } from '@/shop/navigation/pages';
import { reloadOrders } from '../order_page_controller';

/** Closes the page with the order's details below it, and all that was opened from them. */
export function leaveOrder({ navigator }: PageContext): void {
  const pages = navigator.routes.filter(({ isPage, mounted }) => isPage && mounted);
  const details = pages.findLastIndex(
    ({ view }) => typeof view !== 'function' && view.is(OrderDetailsPage),
  );
  // From below: the last one to close shows what lies under them all.
  for (const page of pages.slice(details)) page.close();
  reloadOrders();
}
