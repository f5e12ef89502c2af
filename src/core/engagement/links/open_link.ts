import { quietly } from '@/core/engagement/quietly';
import { NavigationService } from '@/core/navigation/navigation_service';
import { PageValue } from '@/core/navigation/navigator/page_value';
import { DynamicLink, SplashScreen } from '@/core/navigation/pages';
import { locator } from '@/core/state/registry';

let waiting: string | undefined;

/** What came while the splash was preparing the run; the splash opens it once it is ready. */
export function takeWaitingLink(): string | undefined {
  const link = waiting;
  waiting = undefined;
  return link;
}

/** Opens what a link points to, in place of the current page and without a context. */
export function openLink(url: string): void {
  const navigation = locator.find(NavigationService);
  const page = navigation.navigatorKey.currentState?.currentPage.view;
  if (page instanceof PageValue && page.is(SplashScreen)) waiting = url;
  else void quietly(() => navigation.navigateTo(DynamicLink({ url })));
}
