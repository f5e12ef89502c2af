import { NavigationService } from '@/core/navigation/navigation_service';
import { HOME_TAB, HomeProvider } from '@/shop/navigation/home_provider';
import { appModel } from '@/core/state/app_models';
import { AppHome } from '@/shop/navigation/pages';
import { routePushUntill } from '@/shop/navigation/router';
import { locator } from '@/core/state/registry';
import { SessionExpiredPopup } from './session_expired_popup';
import { popOutloadingView } from '@/core/state/loader';

/** Call when the shop has ended the session: the shopper goes on as a guest on a new home page. */
export function sessionExpired(): void {
  const navigator = locator.find(NavigationService).navigatorKey.currentState;
  popOutloadingView();
  if (!navigator) return;
  appModel(HomeProvider).changePageBottomBar(HOME_TAB);
  // This popup already offers to sign in, so home must not open its own sheet for that.
  void routePushUntill(navigator.current, AppHome({ skipLoginPrompt: true }));
  navigator.showPopup(() => <SessionExpiredPopup />, 'session expired');
}
