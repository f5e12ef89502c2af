/*
 * Asks for an email address, requests a reset link for it and then lets the shopper request it
 * again. `linkSent` switches between two states: an editable field with a send button, and a
 * read-only field with a resend line and a button back to signing in. The countdown unlocks
 * resending, and each successful request locks it again.
 */
import { useCallback, useState } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { LoginProvider } from '@/shop/account/login_provider';
import { ValueNotifier } from '@/core/state/change_notifier';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { customSnackBar } from '@/core/popups/toast';
import { VemraButtons } from '@/core/widgets/buttons';
import { FormKey, VemraForm } from '@/core/forms/vemra_form';
import { ResendCountdown } from '@/core/forms/resend_countdown';
import { FormPage } from './form_page';
import { LoginTextfield } from './login_textfield';
import { hideKeyBoard } from '@/platform/keyboard';
import styles from './forgot_password.module.css';

/** Sends the shopper a link to set a new password. Lies above the sign-in page. */
export default function ForgotPassword({ initialEmail = '' }: { initialEmail?: string }) {
  const context = usePageContext();
  const [formKey] = useState(() => new FormKey());
  // `initialEmail` counts for the first render only. From then on the notifier holds the address.
  const [email] = useState(() => new ValueNotifier(initialEmail));
  const [linkSent, setLinkSent] = useState(false);
  const [resendEnabled, setResendEnabled] = useState(false);
  // Keeps its identity, so a render of this page doesn't hand the countdown a new `onEnd`.
  const enableResend = useCallback(() => setResendEnabled(true), []);

  // Doesn't validate: the first request does so before calling this, and the field is read-only
  // while resending is offered. Tapping Edit leads back to the first request and its check.
  const send = async () => {
    hideKeyBoard();
    const result = await whileBusy(() => LoginProvider.forgetPasswordApi(email.value));
    // A message means refusal. Both states stay as they were, so a refused resend can be tried
    // again at once.
    if (result.message) {
      customSnackBar(result.message);
      return;
    }
    customSnackBar(result.success ?? 'Link Sended to your registered Email Address');
    setLinkSent(true);
    // Also needed after an edit. If the countdown had ended before the shopper tapped Edit, the
    // flag is still true, and the next link could be resent without waiting. Setting it to false
    // brings up a fresh countdown.
    setResendEnabled(false);
  };
  // Only this first request is tracked, and only with a valid address. Resending calls `send`
  // directly.
  const sendFirst = () => {
    if (!formKey.validate()) return;
    const eventCategory = 'Reset Password';
    UserTrackingDetails.trackCommonAuthEvent('Send Password Reset link clicked', { eventCategory });
    void send();
  };

  return (
    <FormPage
      isShort
      title="Reset Password"
      screenView="Forget Password"
      subtitle={
        linkSent
          ? 'Password reset link has been sent to your registered email address'
          : 'Please enter registered email address'
      }
      onBack={() => context.close()}
    >
      <div className={styles.email}>
        <VemraForm formKey={formKey} autoValidate={false}>
          <LoginTextfield
            controller={email}
            keyboardType="email"
            label="Email"
            hint="Email here"
            readOnly={linkSent}
            suffixIcon={linkSent && <EditButton onTap={() => setLinkSent(false)} />}
          />
        </VemraForm>
      </div>
      {linkSent && (
        <p className={styles.resend}>
          <button type="button" disabled={!resendEnabled} onClick={() => void send()}>
            Resend Link
          </button>
          {!resendEnabled && <ResendCountdown onEnd={enableResend} />}
        </p>
      )}
      {linkSent ? (
        <VemraButtons label="CONTINUE TO LOG IN" size="tall" onTap={() => context.close()} />
      ) : (
        <VemraButtons label="SEND LINK" size="tall" onTap={sendFirst} />
      )}
    </FormPage>
  );
}

/**
 * The drawing is hidden from screen readers, so the label is what names the button.
 */
function EditButton({ onTap }: { onTap: () => void }) {
  return (
    <button type="button" className={styles.edit} aria-label="Edit" onClick={onTap}>
      <svg viewBox="0 0 24 24" width={18} height={18} aria-hidden="true">
        <path d="M4 20h4L19.5 8.5a2.1 2.1 0 0 0-4-4L4 16v4zM13.5 6.5l4 4" />
      </svg>
    </button>
  );
}
