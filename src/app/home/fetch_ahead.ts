import {
  DynamicLink,
  MenuPage,
  NotificationPage,
  SearchBarApp,
  SingInPage,
} from '@/core/navigation/pages';

const next = [SearchBarApp, MenuPage, SingInPage, NotificationPage, DynamicLink];

const idle = () => new Promise<unknown>((resolve) => requestIdleCallback(resolve));

/** Once home stands still, the pages that are likely next are fetched, one at a time. */
export async function fetchAhead(): Promise<void> {
  for (const page of next) {
    await idle();
    await page.kind.preload().catch(() => undefined);
  }
}
