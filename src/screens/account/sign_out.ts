import { HOME_TAB, HomeProvider } from '@/shop/navigation/home_provider';
import { NavigationService } from '@/core/navigation/navigation_service';
import { AppHome } from '@/shop/navigation/pages';
import { InternetConnection } from '@/core/state/connectivity';
import { whileBusy } from '@/core/state/loader';
import { locator } from '@/core/state/registry';
import { leaving } from '@/shop/account/leaving';
import { LoginProvider } from '@/shop/account/login_provider';
import { logoutAndForget } from '@/shop/account/logout_user';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { appModel } from '@/core/state/app_models';
import { customSnackBar } from '@/core/popups/toast';

/**
 * The shopper stays signed in until the shop has confirmed; then the device forgets her, even if the
 * shop's answer is lost and the app hears only later that she is signed out.
 */
export async function signOut(): Promise<void> {
  await whileBusy(async () => {
    // Without a connection, the shop never hears of it, and she stays.
    if (await InternetConnection.checkInternet()) leaving.begin();
    const { success } = await LoginProvider.logout();
    // If the shop had already ended her session, she has been told.
    if (success && currentShopper.isKnown) await signedOut();
  });
}

/** Call when the shop has signed out whoever has asked for it. She goes on as a guest. */
export async function signedOut(): Promise<void> {
  const guestSessions = await logoutAndForget();
  await SessionDetails.browseAsGuestCounter(guestSessions === 1 ? 2 : 1);
  void LoginProvider.getBagCount();
  appModel(HomeProvider).changePageBottomBar(HOME_TAB);
  void locator.find(NavigationService).navigateTo(AppHome());
  customSnackBar('Logged Out Successfully');
}
