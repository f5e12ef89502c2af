import { lookAgain } from '@/shop/backend/owner';
import { HomeProvider } from '@/shop/navigation/home_provider';
import { NavigationService } from '@/core/navigation/navigation_service';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome, SplashScreen } from '@/shop/navigation/pages';
import { ConnectivityService, ConnectivityStatus } from '@/core/state/connectivity';
import { appModel, renewAppModels } from '@/core/state/app_models';
import { OFFLINE_TEXT } from '@/core/state/failure_texts';
import { customSnackBar, toastOnScreen } from '@/core/popups/toast';
import { ValueNotifier } from '@/core/state/change_notifier';
import { locator } from '@/core/state/registry';
import { newRelic } from '@/platform/services/new_relic';

/** Everything that is made anew when the app restarts from its root. */
class RunningApp {
  readonly navigator = new AppNavigator(SplashScreen(), () => AppHome(), [
    (change, route) => newRelic.recordNavigation(change, route.name),
  ]);
  readonly connectivity = new ConnectivityService();

  constructor() {
    const { status } = this.connectivity;
    status.addListener(() => {
      if (status.value === ConnectivityStatus.Offline) return;
      lookAgain();
      // What has failed without a connection loads again, and its toast would still be there.
      if (toastOnScreen.value?.message === OFFLINE_TEXT) customSnackBar(undefined);
    });
  }

  dispose(): void {
    this.navigator.dispose();
    this.connectivity.dispose();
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
