import type { AppNavigator } from './navigator/navigator';
import type { PageValue } from './navigator/page_value';

/** Through its key, code that stands on no page reaches the navigator on screen. */
export class NavigatorKey {
  currentState: AppNavigator | undefined;
}

export class NavigationService {
  navigatorKey = new NavigatorKey();

  /** Replaces the current page; resolves when the new one closes. */
  navigateTo(page: PageValue): Promise<unknown> {
    const navigator = this.navigatorKey.currentState;
    if (!navigator) return Promise.reject(new Error('No navigator is mounted'));
    return navigator.replace(page);
  }

  /** Called right before the app is rebuilt, so that its new navigator shares nothing with the old. */
  refreshNavigatorKey(): void {
    this.navigatorKey = new NavigatorKey();
  }
}
