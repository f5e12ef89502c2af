import { prefs } from '@/core/state/preferences';
import type { PageContext } from '@/core/navigation/page_context';
import { SingInPage } from '@/shop/navigation/pages';
import { routePushReplace } from '@/shop/navigation/router';
import { logoutUser } from './logout_user';
import { ValueNotifier } from '@/core/state/change_notifier';
import { diagnostic } from '@/core/utils/writer';

const SHOW_AFTER = 100;

export interface Toast {
  id: number;
  message: string;
}

/** The toast on screen; the root draws it. */
export const toastOnScreen = new ValueNotifier<Toast | undefined>(undefined);

let toasts = 0;
let waiting: ReturnType<typeof setTimeout> | undefined;

/** Shows a short message at the foot of the screen, in place of the one that is there. */
export function customSnackBar(message: string | undefined): void {
  toastOnScreen.value = undefined;
  clearTimeout(waiting);
  if (!message || message === 'null') return;
  waiting = setTimeout(() => {
    toastOnScreen.value = { id: (toasts += 1), message };
  }, SHOW_AFTER);
}

export const LOGGED_OUT = "Seems to be you're logged out";

export class ToastMsg {
  getLoginSuccess(message: string): void {
    customSnackBar(message);
    prefs().set('show_signup_bottom_sheet', true);
  }

  async getSessionOutMessd(context: PageContext, routeToLogin = true): Promise<void> {
    await logoutUser();
    if (routeToLogin) void routePushReplace(context, SingInPage());
    else diagnostic('not routing to logout');
    customSnackBar(LOGGED_OUT);
  }
}
