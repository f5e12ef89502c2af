import { HOME_TAB, HomeProvider } from '@/shop/navigation/home_provider';
import type { PageContext } from '@/core/navigation/page_context';
import { AppHome } from '@/shop/navigation/pages';
import { routePushReplace } from '@/shop/navigation/router';
import { whileBusy } from '@/core/state/loader';
import { prefs } from '@/core/state/preferences';
import { LoginProvider } from '@/shop/account/login_provider';
import { logoutAndForget } from '@/shop/account/logout_user';
import { SessionDetails } from '@/shop/shopper/session_details';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { appModel } from '@/core/state/app_models';
import { customSnackBar } from '@/core/popups/toast';

/**
 * The shopper stays signed in until the shop has confirmed; then the device forgets her, even if the
 * shop's answer is lost and the app hears only later that she is signed out.
 */
export async function signOut(context: PageContext): Promise<void> {
  prefs().set(storedKeys.isLeaving, true);
  const done = await whileBusy(async () => {
    const { success } = await LoginProvider.logout();
    if (success) await becomeGuest();
    return success;
  });
  if (!done) return;
  appModel(HomeProvider).changePageBottomBar(HOME_TAB);
  void routePushReplace(context, AppHome());
  customSnackBar(done);
}

async function becomeGuest(): Promise<void> {
  const guestSessions = await logoutAndForget();
  await SessionDetails.browseAsGuestCounter(guestSessions === 1 ? 2 : 1);
  void LoginProvider.getBagCount();
}
