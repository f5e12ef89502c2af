/*
 * Runs the sign-up page: registering by e-mail, signing in with Google, browsing as a guest and
 * leaving. Registration takes two steps: verifyEmailToRegister validates the form and opens the
 * code sheet, and registerUser runs as that sheet's callback. The props in asked steer each way
 * out, so the page can go back to its opener, on to the bag or home.
 */
import { EngagementService } from '@/shop/tracking/engagement_service';
import { loginNudge } from '@/shop/shopper/login_nudge';
import { rememberedSignIn } from '@/shop/account/remembered_sign_in';
import { signInWithGoogle } from '@/shop/account/sign_in_with_google';
import { HOME_TAB, HomeProvider, PROFILE_BACK } from '@/shop/navigation/home_provider';
import type { PageContext } from '@/core/navigation/page_context';
import { ShoppingBagPage, SingInPage, type SignUpProps } from '@/shop/navigation/pages';
import {
  routePop,
  routePushReplace,
  routeUntillHome,
  routingToHomeORLink,
} from '@/shop/navigation/router';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { LoginProvider } from '@/shop/account/login_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { appModel } from '@/core/state/app_models';
import { ValueNotifier } from '@/core/state/change_notifier';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { ToastMsg } from '@/shop/account/toast_msg';
import { customSnackBar } from '@/core/popups/toast';
import { FormKey } from '@/core/forms/vemra_form';
import { requestOTP } from '@/screens/sheets/otp_sheet';
import { hideKeyBoard } from '@/platform/keyboard';

/** The form of the sign-up page. `asked` says where it was opened, and so which page comes next. */
export class SignUpProv {
  readonly signUpFormKey = new FormKey();
  readonly emailController = new ValueNotifier('');
  readonly passwordController = new ValueNotifier('');

  constructor(
    private readonly context: PageContext,
    private readonly asked: SignUpProps,
  ) {}

  /** Sends a code to the e-mail address. The shopper is registered once she has entered it. */
  async verifyEmailToRegister(): Promise<void> {
    if (!this.signUpFormKey.validate()) return;
    hideKeyBoard();
    UserTrackingDetails.trackCommonAuthEvent('Signup Button Clicked', {
      eventCategory: 'Signup screen',
    });
    // Copies both texts before the sheet opens. The address that gets the code is therefore the
    // one registered, even if the fields change meanwhile.
    const registration = {
      email: this.emailController.value,
      password: this.passwordController.value,
    };
    await requestOTP(this.context, {
      intent: 'registration',
      identifier: registration.email,
      onVerified: (sheet) => this.registerUser(sheet, registration),
    });
  }

  async googleSignIn(): Promise<void> {
    const { fromCart, redirectRoute } = this.asked;
    await signInWithGoogle(this.context, { isSignIn: false, fromCart, redirectRoute });
  }

  /**
   * The tracking call isn't awaited, but the guest counter is, so it is finished before the page
   * changes.
   */
  async browseAsGuestClick(): Promise<void> {
    void UserTrackingDetails.trackGuest();
    loginNudge.globalGuestChosenOnSignUp = true;
    await SessionDetails.browseAsGuestCounter(1);
    // A shopper sent here from the profile would otherwise come home to the tab she had left, so
    // the tab is changed before routing.
    if (this.asked.redirectRoute === PROFILE_BACK) {
      appModel(HomeProvider).changePageBottomBar(HOME_TAB);
    }
    currentShopper.signedOut();
    routeUntillHome(this.context);
  }

  /**
   * Pops if the opener lies underneath. Otherwise this page is replaced by the bag or left for
   * home, so fromCart counts only when there is nothing to pop to.
   */
  backRoute(): void {
    const { context, asked } = this;
    if (this.isAboveItsOpener) routePop(context);
    else if (asked.fromCart) void routePushReplace(context, ShoppingBagPage({ backToHome: true }));
    else routeUntillHome(context);
  }

  alreadyHaveAccount(): void {
    const { fromPage, fromCart, redirectRoute } = this.asked;
    // When the page is replaced, the origin is passed on, so the sign-in page knows the same cart
    // and redirect target.
    if (this.isAboveItsOpener) routePop(this.context);
    else void routePushReplace(this.context, SingInPage({ fromPage, fromCart, redirectRoute }));
  }

  /**
   * True if popping leads back to the page that opened this one. With openedFromSignIn unset,
   * fromPage "fromHome" gives true and any other value false.
   */
  private get isAboveItsOpener(): boolean {
    const { openedFromSignIn, fromPage } = this.asked;
    return !!openedFromSignIn || fromPage === 'fromHome';
  }

  private async registerUser(
    sheet: PageContext,
    registration: { email: string; password: string },
  ): Promise<void> {
    const { fromCart = false, redirectRoute } = this.asked;
    const user = await LoginProvider.registrationApi(registration, fromCart);
    // The sheet stays open on failure, and nothing is remembered or routed.
    if (!user.success) {
      customSnackBar(user.error ?? FAILURE_TEXT);
      return;
    }
    const { email, password } = registration;
    await rememberedSignIn.remember(email, password);
    // The sheet closes before the routing below, which starts from the page's context and not from
    // the sheet's.
    sheet.close();
    ToastMsg.getLoginSuccess('Registration Successful');
    EngagementService.loginUser(user);
    await routingToHomeORLink(this.context, false, redirectRoute, fromCart);
  }
}
