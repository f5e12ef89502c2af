import { quietly } from '@/core/utils/quietly';
import { NavigationService } from '@/core/navigation/navigation_service';
import { PageValue, type PageKind } from '@/core/navigation/page_value';
import { AppHome, DynamicLink, Maintenance, SplashScreen } from '@/shop/navigation/pages';
import { locator } from '@/core/state/registry';

let waiting: string | undefined;

/** Gives the link that arrived during the splash, which opens it once the app is ready. */
export function takeWaitingLink(): string | undefined {
  const link = waiting;
  waiting = undefined;
  return link;
}

/**
 * Opens a link in place of the current page, for code that has no page context. If the current page
 * is home, home stays below, so that back returns to it as it was left. During maintenance, links
 * lead nowhere.
 */
export function openLink(url: string): void {
  const navigation = locator.find(NavigationService);
  const navigator = navigation.navigatorKey.currentState;
  const page = navigator?.currentPage.view;
  const shows = (factory: { kind: PageKind }) => page instanceof PageValue && page.is(factory);
  if (shows(Maintenance)) return;
  if (shows(SplashScreen)) waiting = url;
  else if (shows(AppHome)) void navigator?.push(DynamicLink({ url }));
  else void quietly(() => navigation.navigateTo(DynamicLink({ url })));
}
