/*
 * Keeps which tab of home is on screen and handles the choices of the sign-in prompt. A change of
 * tab goes through `changePageBottomBar`, which tracks the screen or asks a guest to sign in, then
 * stores the index and tells the listeners. Leaving a tab with the back action takes the same path
 * to the Home tab.
 */
import { loginNudge } from '@/shop/shopper/login_nudge';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { track } from '@/shop/tracking/track';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { hideKeyBoard } from '@/platform/keyboard';
import { lifecycle } from '@/platform/lifecycle';
import type { PageContext } from '@/core/navigation/page_context';
import type { PageValue } from '@/core/navigation/page_value';
import { HomePage, MenuPage, MyProfilePage, SearchPage, SignUp, SingInPage } from './pages';

/** Passed to the sign-in page as its link: after signing in, the Profile tab opens. */
export const PROFILE_BACK = 'profile_back_deep_link_handler';

export const HOME_TAB = 0;
export const SEARCH_TAB = 1;
export const PROFILE_TAB = 2;
export const MENU_TAB = 3;

/**
 * Profile has no name here, because opening that tab leads to the sign-in check instead of this
 * tracking.
 */
const screenNames: Record<number, string> = {
  [HOME_TAB]: 'Home Page',
  [SEARCH_TAB]: 'Search Page',
  [MENU_TAB]: 'Menu',
};

/** The tabs of home: their pages, and which one is on screen. */
export class HomeProvider extends ChangeNotifier {
  /**
   * The tab constants are positions in this list, so both must change together.
   */
  readonly pages: readonly PageValue[] = [
    HomePage({ pageName: 'home', pagePath: '/home', isTab: true }),
    SearchPage({ isTab: true }),
    MyProfilePage({ isTab: true }),
    MenuPage({ isTab: true }),
  ];
  currentIndex = HOME_TAB;

  changePageBottomBar(index: number, context?: PageContext, fromDeepLink = false): void {
    if (index === PROFILE_TAB) this.askGuestToSignIn(context, fromDeepLink);
    else void UserTrackingDetails.trackScreen(screenNames[index] ?? 'null');
    // The tab changes even for a guest, so Profile lies beneath the sign-in page that was just
    // opened.
    this.currentIndex = index;
    this.notifyListeners();
  }

  exitHandler(): void {
    hideKeyBoard();
    // From the Menu tab, for example, the first call goes to Home and the second one leaves the
    // app.
    if (this.currentIndex === HOME_TAB) lifecycle.exit();
    else this.changePageBottomBar(HOME_TAB);
  }

  async bottomsheetBrowseAsGuest(context: PageContext): Promise<void> {
    track('Browse as a Guest', 'Login Signup Nudge', 'Clicked');
    loginNudge.globalLoginNudgeDismissed = true;
    // Awaited, so that the choice is stored before the prompt closes.
    await SessionDetails.setFirstTimeLoginPopUpState(true);
    void UserTrackingDetails.trackGuest();
    context.close();
  }

  bottomSheetContinueWithEmail(context: PageContext, isLogin: boolean): void {
    void context.navigator.push(isLogin ? SingInPage() : SignUp());
  }

  private askGuestToSignIn(context: PageContext | undefined, fromDeepLink: boolean) {
    // Without a context there is no navigator to open the sign-in page with, so the tab just
    // changes.
    if (!context || !currentShopper.isGuest) return;
    const redirectRoute = fromDeepLink ? PROFILE_BACK : undefined;
    void context.navigator.push(SingInPage({ fromPage: 'fromHome', redirectRoute }));
  }
}
