import { EngagementService } from '@/shop/tracking/engagement_service';
import type { PageContext } from '@/core/navigation/page_context';
import { routingToHomeORLink, type ROUTE_BACK_TO_PRODUCT } from '@/shop/navigation/router';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { whileBusy } from '@/core/state/loader';
import { LoginProvider } from './login_provider';
import { ToastMsg } from './toast_msg';
import { customSnackBar } from '@/core/popups/toast';

interface WithGoogle {
  /**
   * False on the sign-up page, which lies above the sign-in page, so that one page more must close.
   */
  isSignIn: boolean;
  fromCart?: boolean;
  redirectRoute?: string;
  /** The sheet that the sign-in was started from. */
  fromPopup?: 'Login Nudge' | 'Signup Nudge' | 'Lets get personal modal';
}

/**
 * Signs in with a Google account and opens the page that the shopper wanted. Shows a failure in a
 * toast.
 */
export async function signInWithGoogle(
  context: PageContext,
  { isSignIn, fromCart = false, redirectRoute, fromPopup }: WithGoogle,
): Promise<typeof ROUTE_BACK_TO_PRODUCT | undefined> {
  const user = await whileBusy(async () => {
    const account = await LoginProvider.loginGoogle(fromCart, isSignIn);
    if (account.error) return { error: account.error };
    return LoginProvider.socialLoginApi(fromCart, isSignIn, account, { fromPopup });
  });
  if (!('success' in user)) {
    customSnackBar(user.error ?? FAILURE_TEXT);
    return undefined;
  }
  const result = await routingToHomeORLink(context, isSignIn, redirectRoute, fromCart, {
    fromPopup: fromPopup === 'Lets get personal modal',
  });
  EngagementService.loginUser(user);
  ToastMsg.getLoginSuccess('Login Successful');
  return result;
}
