/*
 * Takes the id and key out of the mailed link, sends them with a new password and then tries to
 * sign the shopper in. The confirm handler makes the checks that need no request, and reset does
 * the rest. A message from the reset keeps her on the form, a working sign-in routes her onward,
 * and a failed one leads to the sign-in page, since the password has already been changed by then.
 */
import { useState } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { SingInPage } from '@/shop/navigation/pages';
import {
  routePushReplace,
  routeUntillHome,
  routeUntillStartShopWillpop,
  routingToHomeORLink,
} from '@/shop/navigation/router';
import { whileBusy } from '@/core/state/loader';
import { rememberedSignIn } from '@/shop/account/remembered_sign_in';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { appModel } from '@/core/state/app_models';
import { ValueNotifier } from '@/core/state/change_notifier';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { ToastMsg } from '@/shop/account/toast_msg';
import { customSnackBar } from '@/core/popups/toast';
import { VemraButtons } from '@/core/widgets/buttons';
import { FormKey, VemraForm } from '@/core/forms/vemra_form';
import { FormPage } from './form_page';
import { LoginProv } from './login_prov';
import { hideKeyBoard } from '@/platform/keyboard';
import { PasswordField } from './password_field';
import styles from './reset_password.module.css';

const eventCategory = 'Reset Password';

/** The page that the "forgot password" mail opens: sets a new password and signs the shopper in. */
export default function ResetPassword({ resetLink }: { resetLink: string }) {
  const context = usePageContext();
  const [formKey] = useState(() => new FormKey());
  // Both texts belong to this page and not to LoginProv, so they are gone once it closes.
  const [newPassword] = useState(() => new ValueNotifier(''));
  const [confirmPassword] = useState(() => new ValueNotifier(''));

  usePageLife(() => {
    UserTrackingDetails.trackCommonAuthEvent('Password Reset Link Opened', { eventCategory });
  });

  const confirm = () => {
    // The checks run from the form to the link and stop at the first failure, so one tap shows one
    // message at most.
    if (!formKey.validate()) return customSnackBar('Please input mandatory fields');
    if (newPassword.value !== confirmPassword.value) {
      return customSnackBar('The passwords you entered do not match');
    }
    hideKeyBoard();
    // Takes the part between the first "?" or "#" and the next: "/reset?id=7&key=ab#top" gives
    // "id=7&key=ab". A link with neither mark gives undefined, which makes an empty query and ends
    // in the message below.
    const query = new URLSearchParams(resetLink.split(/[?#]/)[1]);
    const [id, key] = [query.get('id'), query.get('key')];
    if (!id || !key) return customSnackBar('Invalid Reset URL');
    void reset(context, id, key, newPassword.value);
  };

  return (
    <FormPage
      isShort
      title="Reset Password"
      screenView="Reset Password"
      subtitle="Create new password"
      onBack={() => leave(context)}
    >
      <div className={styles.fields}>
        <VemraForm formKey={formKey} autoValidate={false}>
          <PasswordField controller={newPassword} label="New Password" isNew />
          <PasswordField controller={confirmPassword} label="Confirm Password" />
        </VemraForm>
      </div>
      <VemraButtons label="CONFIRM" size="tall" onTap={confirm} />
    </FormPage>
  );
}

/** A guest returns to the welcome page; a signed-in shopper has no use for it and goes home. */
function leave(context: PageContext): void {
  if (currentShopper.isGuest) routeUntillStartShopWillpop(context);
  else routeUntillHome(context);
}

async function reset(
  context: PageContext,
  id: string,
  key: string,
  password: string,
): Promise<void> {
  // Both requests share one busy period. The result has either a message or an email with
  // isSignedIn, and the "in" check below tells the two apart.
  const result = await whileBusy(async () => {
    const { message, email = '' } = await ProfileProvider.resetPassword(id, key, password);
    // Returning here skips the sign-in, because the new password isn't in force.
    if (message) return { message };
    const quiet = { removeToast: true };
    return {
      email,
      isSignedIn: await appModel(LoginProv).signInLogic(email, false, false, password, quiet),
    };
  });
  if ('message' in result) return customSnackBar(result.message);
  // Here the password is changed for certain; what remains open is whether the sign-in worked too.
  if (result.isSignedIn) {
    await routingToHomeORLink(context, true, undefined, false);
    UserTrackingDetails.trackCommonAuthEvent('Password Reset successful', { eventCategory });
    return ToastMsg.getLoginSuccess('Login Successful');
  }
  // Stored before the sign-in page opens, so that the new password is the remembered one by then.
  await rememberedSignIn.remember(result.email, password);
  await SessionDetails.setFirstTimeLoginPopUpState(false);
  void routePushReplace(context, SingInPage());
  customSnackBar('Password reset successful. Please login to continue');
}
