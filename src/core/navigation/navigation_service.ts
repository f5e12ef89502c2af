import type { AppNavigator } from './navigator';
import type { PageValue } from './page_value';

/** Gives the navigator on screen to code that belongs to no page. */
class NavigatorKey {
  currentState: AppNavigator | undefined;
}

export class NavigationService {
  navigatorKey = new NavigatorKey();
  /** Set by the app's root, which knows how to build itself anew. */
  rebuildApp: () => void = () => undefined;

  /** Replaces the current page; resolves when the new one closes. */
  navigateTo(page: PageValue): Promise<unknown> {
    const navigator = this.navigatorKey.currentState;
    if (!navigator) return Promise.reject(new Error('No navigator is mounted'));
    return navigator.replace(page);
  }

  /** Starts the app again at the splash, with new models and a new navigator. */
  restartApp(): void {
    this.refreshNavigatorKey();
    this.rebuildApp();
  }

  private refreshNavigatorKey(): void {
    this.navigatorKey = new NavigatorKey();
  }
}
