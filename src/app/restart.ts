import { lookAgain } from '@/shop/backend/owner';
import { HomeProvider } from '@/shop/navigation/home_provider';
import { NavigationService } from '@/core/navigation/navigation_service';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome, SplashScreen } from '@/shop/navigation/pages';
import { ConnectivityService, ConnectivityStatus } from '@/core/state/connectivity';
import { appModel, renewAppModels } from '@/core/state/app_models';
import { ValueNotifier } from '@/core/state/change_notifier';
import { locator } from '@/core/state/registry';
import { idle } from '@/core/utils/idle';
import { quietly } from '@/core/utils/quietly';
import { newRelic } from '@/platform/services/new_relic';

/** Everything that is made anew when the app restarts from its root. */
class RunningApp {
  readonly navigator = new AppNavigator(SplashScreen(), () => AppHome(), [
    (change, route) => newRelic.recordNavigation(change, route.name),
  ]);
  readonly connectivity = new ConnectivityService();
  private stopTelling: (() => void) | undefined;

  constructor() {
    const { status } = this.connectivity;
    status.addListener(() => {
      if (status.value !== ConnectivityStatus.Offline) lookAgain();
    });
    void quietly(() => this.tellOfOrders());
  }

  dispose(): void {
    this.stopTelling?.();
    this.navigator.dispose();
    this.connectivity.dispose();
  }

  /** Begins after the splash, which would take a note along when it closes. */
  private async tellOfOrders(): Promise<void> {
    await this.navigator.current.closed;
    await idle();
    const { followOrders } = await import('@/screens/checkout/order_news');
    if (runningApp.value === this) this.stopTelling = followOrders(this.navigator);
  }
}

export const runningApp = new ValueNotifier<RunningApp | undefined>(undefined);

/** Starts the app, or builds it anew from its root: new models, a new navigator, the splash again. */
export function rebuildApp(): void {
  const old = runningApp.value;
  renewAppModels();
  const next = new RunningApp();
  locator.find(NavigationService).navigatorKey.currentState = next.navigator;
  appModel(HomeProvider);
  runningApp.value = next;
  old?.dispose();
}
