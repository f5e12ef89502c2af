import type { AppNavigator } from './navigator';
import type { PageValue } from './page_value';

/** Through its key, code that stands on no page reaches the navigator on screen. */
export class NavigatorKey {
  currentState: AppNavigator | undefined;
}

export class NavigationService {
  navigatorKey = new NavigatorKey();
  /** The app's root says how it is built anew. */
  rebuildApp: () => void = () => undefined;

  /** Replaces the current page; resolves when the new one closes. */
  navigateTo(page: PageValue): Promise<unknown> {
    const navigator = this.navigatorKey.currentState;
    if (!navigator) return Promise.reject(new Error('No navigator is mounted'));
    return navigator.replace(page);
  }

  /** The app begins again at the splash, with models and a navigator that share nothing with the old. */
  restartApp(): void {
    this.refreshNavigatorKey();
    this.rebuildApp();
  }

  private refreshNavigatorKey(): void {
    this.navigatorKey = new NavigatorKey();
  }
}
