import type { PageContext } from '@/core/navigation/page_context';
import { OrderDetailsPage } from '@/shop/navigation/pages';

/** Closes the page with the order's details and all pages that were opened from it. */
export function leaveOrder({ navigator }: PageContext): void {
  const pages = navigator.routes.filter(({ isPage, mounted }) => isPage && mounted);
  const details = pages.findLastIndex(
    ({ view }) => typeof view !== 'function' && view.is(OrderDetailsPage),
  );
  // Closes the lowest page first, so that none of the pages between shows for a moment.
  for (const page of pages.slice(details)) page.close();
}
