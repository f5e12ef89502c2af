/*
 * Shows the toasts that go with signing in and with being signed out, together with the step each
 * one belongs to.
 */
import { prefs } from '@/core/state/preferences';
import type { PageContext } from '@/core/navigation/page_context';
import { SingInPage } from '@/shop/navigation/pages';
import { routePushReplace } from '@/shop/navigation/router';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { logoutUser } from './logout_user';
import { customSnackBar } from '@/core/popups/toast';

export const LOGGED_OUT = "Seems to be you're logged out";

export const ToastMsg = {
  getLoginSuccess(message: string): void {
    customSnackBar(message);
    prefs().set(storedKeys.signUpSheet, true);
  },

  async getSessionOutMessd(context: PageContext): Promise<void> {
    // The sign-out is awaited first, so the sign-in page opens only once it has finished.
    await logoutUser();
    void routePushReplace(context, SingInPage());
    customSnackBar(LOGGED_OUT);
  },
};
