/*
 * Shows the sheet that asks a guest to register or a returning shopper to log in. Both entry
 * points fill in a `Nudge` and hand it to the same function, which tracks the sheet, opens it, and
 * preloads the page its e-mail button leads to. When the sheet closes, a flag on `loginNudge`
 * records the dismissal, unless the app's navigator has been replaced meanwhile.
 */
import { loginNudge } from '@/shop/shopper/login_nudge';
import { signInWithGoogle } from '@/shop/account/sign_in_with_google';
import { HomeProvider } from '@/shop/navigation/home_provider';
import { NavigationService } from '@/core/navigation/navigation_service';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { SignUp, SingInPage } from '@/shop/navigation/pages';
import { registerOfferDefault } from '@/shop/config/remote_config_defaults';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { appModel } from '@/core/state/app_models';
import { locator } from '@/core/state/registry';
import { whenIdle } from '@/core/utils/idle';
import { track } from '@/shop/tracking/track';
import { ProfileButton, SocialButtonsConnect } from '@/core/widgets/buttons';
import { stay } from '@/core/popups/popup_frame';
import { SheetFrame } from '@/core/popups/sheet_frame';
import styles from './sign_in_sheets.module.css';

interface Nudge {
  title: string;
  text: string;
  isLogin: boolean;
  dismissible: boolean;
}

/**
 * The page under the sheet. Signing in with Google runs on this context instead of the sheet's
 * own.
 */
interface Opener {
  opener: PageContext;
}

/** Asks a new guest to register. */
export function loginBottomSheet(context: PageContext, dismissible: boolean): void {
  // An empty `register_offer` also falls back to the default text, because `||` is used and not
  // `??`.
  openNudge(context, {
    title: remoteConfigGlobal.getString('register_offer') || registerOfferDefault,
    text: 'Get your coupon code via E-mail',
    isLogin: false,
    dismissible,
  });
}

/** Greets a shopper who has signed out on this phone. */
export function welcomeBackBottomSheet(context: PageContext): void {
  openNudge(context, {
    title: 'Welcome Back!',
    text: 'Login for a personalised experience',
    isLogin: true,
    dismissible: true,
  });
}

function openNudge(context: PageContext, nudge: Nudge): void {
  const label = nudge.isLogin ? 'Login' : 'Sign Up';
  track('Login Signup Nudge Shown', 'Home', label);
  // Held from before the sheet opens, to be compared with the current navigator once it has
  // closed.
  const { navigator } = context;
  const sheet = navigator.showPopup(
    () => <SignInNudge {...nudge} opener={context} />,
    'sign-in nudge',
  );
  // Waits until the app is idle, so that loading the next page's code doesn't compete with opening
  // the sheet.
  whenIdle(() => (nudge.isLogin ? SingInPage : SignUp).kind.preload());
  void sheet.closed.then(() => {
    // When the shopper changes her country, the app restarts and closes the sheet. That is no
    // answer.
    const { currentState } = locator.find(NavigationService).navigatorKey;
    // A restart puts another navigator in place, so the two differ and the flag keeps its value.
    if (navigator === currentState) loginNudge.globalLoginNudgeDismissed = true;
  });
}

function SignInNudge({ title, text, isLogin, dismissible, opener }: Nudge & Opener) {
  const sheet = usePageContext();
  const home = appModel(HomeProvider);
  const withEmail = () => {
    const event = isLogin ? 'Login Opened' : 'Signup Opened';
    track(event, 'Login Signup Nudge', '');
    // Gets the sheet's context, unlike the Google way, and `isLogin` to tell logging in from
    // registering.
    home.bottomSheetContinueWithEmail(sheet, isLogin);
  };
  const withGoogle = () => {
    const fromPopup = isLogin ? 'Login Nudge' : 'Signup Nudge';
    void signInWithGoogle(opener, { isSignIn: true, fromPopup });
  };
  // If the sheet isn't dismissible, a tap outside, a drag and the back button all leave it open,
  // and the shopper has to use one of the buttons. "Browse as Guest" is offered in both cases.
  return (
    <SheetFrame
      label={title}
      limit="screen"
      closeOutside={dismissible}
      closeByDrag={dismissible}
      onBack={dismissible ? undefined : stay}
    >
      <div className={styles.nudge} data-login={isLogin || undefined}>
        <span className={styles.handle} />
        <h2>{title}</h2>
        <p>{text}</p>
        <SocialButtonsConnect isSignIn={isLogin} nudgePrompt onTap={withGoogle} />
        <ProfileButton label="Continue with Email" size="tall" onTap={withEmail} />
        <button
          type="button"
          className={styles.guest}
          onClick={() => void home.bottomsheetBrowseAsGuest(sheet)}
        >
          Browse as Guest
        </button>
      </div>
    </SheetFrame>
  );
}
