/*
 * Carries out what the sign-in page offers: signing in by password, by code or with Google, and
 * leaving for another page. The password and code paths meet in signInLogic, and after success
 * goOn picks the next page from `asked`. The two fields also follow the remembered sign-in, which
 * fills an empty address after loading and resets both fields whenever it reports a change. The
 * model listens until it is disposed, so its owner has to dispose it.
 */
import { EngagementService } from '@/shop/tracking/engagement_service';
import { rememberedSignIn } from '@/shop/account/remembered_sign_in';
import { signInWithGoogle } from '@/shop/account/sign_in_with_google';
import { HOME_TAB, PROFILE_BACK } from '@/shop/navigation/home_provider';
import type { PageContext } from '@/core/navigation/page_context';
import { ForgotPassword, ShoppingBagPage, SignUp, type SignInProps } from '@/shop/navigation/pages';
import {
  ROUTE_BACK_TO_PRODUCT,
  routePop,
  routePushReplace,
  routePushTo,
  routeToTab,
  routeUntillHome,
  routingToHomeORLink,
} from '@/shop/navigation/router';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { whileBusy } from '@/core/state/loader';
import { LoginProvider } from '@/shop/account/login_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { ToastMsg } from '@/shop/account/toast_msg';
import { customSnackBar } from '@/core/popups/toast';
import type { FormKey } from '@/core/forms/vemra_form';
import { vemraCustomBottomSheet } from '@/screens/sheets/custom_bottom_sheet';
import { requestOTP } from '@/screens/sheets/otp_sheet';
import { heavyImpact } from '@/platform/haptics';
import { hideKeyBoard } from '@/platform/keyboard';
import { PopupEmailSignIn } from './popup_email_sign_in';

/**
 * Signs the shopper in. The fields keep their texts until somebody has signed in or out. `asked`
 * says where signing in was started, and so which page comes next.
 */
export class LoginProv extends ChangeNotifier {
  /**
   * Also decides which remembered password applies, as that is looked up by this address.
   */
  readonly emailController = new ValueNotifier('');
  /** The typed password. A remembered one is never put in here. */
  readonly passwordController = new ValueNotifier('');
  /**
   * Set up right after `super()` and before the rest of the constructor, so the model already
   * listens when loading begins. The returned function ends the listening.
   */
  private readonly unfollow = rememberedSignIn.addListener(() => this.startOver());

  constructor() {
    super();
    void rememberedSignIn.load().then(() => {
      // The shopper may have typed an address before the remembered one was read.
      this.emailController.value ||= rememberedSignIn.email;
      // The remembered password can be looked up now, so isPasswordRemembered may have changed
      // even if the address hasn't.
      this.notifyListeners();
    });
  }

  /** The password for the typed address is remembered from last time, and no other was typed. */
  get isPasswordRemembered(): boolean {
    // With nothing typed, `password` can only be the remembered one.
    return !this.passwordController.value && this.password !== '';
  }

  private get password(): string {
    const { emailController: email, passwordController: typed } = this;
    // A typed password wins over the remembered one, which is given only for the address now in
    // the field.
    return typed.value || rememberedSignIn.passwordOf(email.value);
  }

  override dispose(): void {
    // Done first, so that a change of the remembered sign-in can't call startOver on a disposed
    // model.
    this.unfollow();
    super.dispose();
  }

  /** Returns whether the shopper is signed in now. After verifying a code no password is needed. */
  async signInLogic(
    email: string,
    fromCart: boolean,
    isOtp: boolean,
    password: string,
    { removeToast = false }: { removeToast?: boolean } = {},
  ): Promise<boolean> {
    // After a verified code the password isn't sent, though it is still remembered below. That is
    // why it is passed in even then.
    const user = await LoginProvider.loginWithCredentials(
      email,
      isOtp ? undefined : password,
      fromCart,
    );
    // A refusal also marks the shopper as not signed in. `removeToast` silences this message and
    // the one for success, so such a caller has only the returned value to go by.
    if (!user.success) {
      currentShopper.setSignedIn(false);
      if (!removeToast) customSnackBar(user.error ?? FAILURE_TEXT);
      return false;
    }
    await rememberedSignIn.remember(email, password);
    EngagementService.loginUser(user);
    await SessionDetails.setFirstTimeLoginPopUpState(true);
    if (!removeToast) ToastMsg.getLoginSuccess('Login Successful');
    return true;
  }

  async singInAction(
    context: PageContext,
    asked: SignInProps,
    emailFormKey: FormKey,
    passwordFormKey: FormKey,
  ): Promise<void> {
    heavyImpact();
    // Stops at the first form that fails: with an invalid address the password form isn't
    // validated yet.
    if (!emailFormKey.validate() || !passwordFormKey.validate()) return;
    hideKeyBoard();
    // `password` is read from the getter here and stays fixed as a text, while `email` is the
    // notifier, whose value is read when the request starts.
    const { emailController: email, password } = this;
    const isSignedIn = await whileBusy(() =>
      this.signInLogic(email.value, !!asked.fromCart, false, password),
    );
    if (isSignedIn) await goOn(context, asked);
    // The field may be empty now: a remembered password is forgotten when the shop refuses it.
    else passwordFormKey.reset();
  }

  /**
   * With a valid address on the page the code is requested at once. Otherwise a sheet asks for the
   * address first, working on this same model.
   */
  loginWithOtp(context: PageContext, asked: SignInProps, emailFormKey: FormKey): void {
    const { fromCart } = asked;
    UserTrackingDetails.trackCommonAuthEvent('Login With OTP Button Clicked', { fromCart });
    if (emailFormKey.validate()) {
      void this.askForCode(context, asked);
      return;
    }
    const popup = <PopupEmailSignIn model={this} page={context} asked={asked} />;
    void vemraCustomBottomSheet(context, popup, 'Sign In');
  }

  /**
   * Takes two contexts: the popup is closed before the code is requested, so the next sheet has to
   * open from the page below. The code goes to the address in emailController, not to one passed
   * in.
   */
  async getOtpViaPrompt(
    popup: PageContext,
    page: PageContext,
    asked: SignInProps,
    popupEmailFormKey: FormKey,
  ): Promise<void> {
    if (!popupEmailFormKey.validate()) return;
    popup.close();
    await this.askForCode(page, asked);
  }

  /**
   * Bypasses signInLogic and goOn, so the cart flag and the redirect are handed over here.
   */
  async googleSignIn(
    context: PageContext,
    { fromCart, redirectRoute }: SignInProps,
  ): Promise<void> {
    await signInWithGoogle(context, { isSignIn: true, fromCart, redirectRoute });
  }

  forgotPasswordAction(context: PageContext, { fromCart }: SignInProps): void {
    UserTrackingDetails.trackCommonAuthEvent('Forgot Password Clicked', { fromCart });
    const initialEmail = this.emailController.value;
    void routePushTo(context, ForgotPassword({ initialEmail }));
  }

  moveToSignUpPage(context: PageContext, asked: SignInProps): void {
    // Passes on everything in `asked`, so the place where signing in was started isn't lost on the
    // way through registration.
    void routePushTo(context, SignUp({ ...asked, openedFromSignIn: true }));
  }

  /** A shopper who leaves without signing in continues as a guest. */
  bacRoute(context: PageContext, { fromPage, fromCart, redirectRoute }: SignInProps): void {
    // The first match wins, so the order matters: a redirect counts before `fromPage`, and that
    // before the cart. With `fromPage` as `fromHome` and `fromCart` true, the page is popped and
    // no bag is opened.
    if (redirectRoute === ROUTE_BACK_TO_PRODUCT) routePop(context);
    else if (redirectRoute === PROFILE_BACK) routeToTab(context, HOME_TAB);
    else if (fromPage === 'fromHome') routePop(context);
    else if (fromCart) void routePushReplace(context, ShoppingBagPage({ backToHome: true }));
    else routeUntillHome(context);
  }

  /**
   * Unlike the first loading, this overwrites an address that was typed.
   */
  private startOver(): void {
    this.emailController.value = rememberedSignIn.email;
    this.passwordController.value = '';
    this.notifyListeners();
  }

  private async askForCode(context: PageContext, asked: SignInProps): Promise<void> {
    hideKeyBoard();
    // Copied before the sheet opens, so the code, the remembered password and the sign-in all
    // concern one address, even if the field changes meanwhile.
    const identifier = this.emailController.value;
    const onVerified = async (sheet: PageContext) => {
      // Not the typed one: nobody has checked it.
      const password = rememberedSignIn.passwordOf(identifier);
      // If the shop refuses, the sheet stays open and no other page follows.
      if (!(await this.signInLogic(identifier, !!asked.fromCart, true, password))) return;
      sheet.close();
      await goOn(context, asked);
    };
    await requestOTP(context, { intent: 'login', identifier, onVerified });
  }
}

/**
 * Shared by the password and code paths, so both lead to the same place. A missing `fromCart`
 * counts as false.
 */
const goOn = (context: PageContext, { redirectRoute, fromCart = false }: SignInProps) =>
  routingToHomeORLink(context, true, redirectRoute, fromCart);
