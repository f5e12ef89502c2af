import { quietly } from '@/core/utils/quietly';
import { NavigationService } from '@/core/navigation/navigation_service';
import { PageValue, type PageKind } from '@/core/navigation/page_value';
import { AppHome, DynamicLink, SplashScreen } from '@/shop/navigation/pages';
import { locator } from '@/core/state/registry';

let waiting: string | undefined;

/** What came while the splash was preparing the run; the splash opens it once it is ready. */
export function takeWaitingLink(): string | undefined {
  const link = waiting;
  waiting = undefined;
  return link;
}

/**
 * Opens what a link points to, in place of the current page and without a context. Home alone stays
 * below, so that back finds it as it was left.
 */
export function openLink(url: string): void {
  const navigation = locator.find(NavigationService);
  const navigator = navigation.navigatorKey.currentState;
  const page = navigator?.currentPage.view;
  const shows = (factory: { kind: PageKind }) => page instanceof PageValue && page.is(factory);
  if (shows(SplashScreen)) waiting = url;
  else if (shows(AppHome)) void navigator?.push(DynamicLink({ url }));
  else void quietly(() => navigation.navigateTo(DynamicLink({ url })));
}
