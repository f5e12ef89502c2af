/*
 * Sends a one-time code and, if that worked, opens a sheet in which it is typed and checked. The
 * digits live in a notifier that the input widget and the check share, and a rejected code empties
 * it for another try. Once a code is accepted, control passes to the caller's `onVerified` with
 * the sheet's context. Sending again uses the same function as the first sending, and its outcome
 * decides whether the countdown starts anew.
 */
import { useCallback, useId, useState } from 'react';
import { whileBusy } from '@/core/state/loader';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { LoginProvider } from '@/shop/account/login_provider';
import { ValueNotifier } from '@/core/state/change_notifier';
import { ToastMsg } from '@/shop/account/toast_msg';
import { customSnackBar } from '@/core/popups/toast';
import { OptPinWidget, OTP_LENGTH } from '@/core/forms/bottom_otp';
import { VemraButtons } from '@/core/widgets/buttons';
import { ResendCountdown } from '@/core/forms/resend_countdown';
import { VemradialogHeader, vemraCommon } from './custom_bottom_sheet';
import styles from './otp_sheet.module.css';

interface OneTimePassword {
  /** What the code is for, as the shop names it. */
  intent: string;
  /** The e-mail address that it was sent to. */
  identifier: string;
  /**
   * Runs below the busy overlay once the code is verified, and has to close the sheet at its end.
   */
  onVerified: (sheet: PageContext) => Promise<void>;
  /** Lets the shopper correct the mobile number that the code confirms. */
  onChangeNumber?: () => void;
}

/** Sends a code to an e-mail address, and opens the sheet in which the shopper enters it. */
export async function requestOTP(
  context: PageContext,
  otp: OneTimePassword,
  title = '',
): Promise<void> {
  // The page may have gone while the code was being sent; no sheet opens then, nor after a failed
  // sending.
  if (!(await sendCode(otp)) || !context.mounted) return;
  const body = (
    <>
      <VemradialogHeader title={title} space={0} onClose={() => undefined} />
      <OtpSheet {...otp} />
    </>
  );
  const options = { ownWidgetOwner: true, limit: 'screen' } as const;
  // Not awaited, so `requestOTP` resolves without waiting for the shopper to enter the code.
  void vemraCommon(context, body, title || 'OTP Verification', options);
}

/** Sends a code; shows a message if that fails. */
async function sendCode({
  identifier,
  intent,
}: Pick<OneTimePassword, 'identifier' | 'intent'>): Promise<boolean> {
  // A `message` in the answer means failure; without one the sending counts as successful.
  const { message } = await whileBusy(() => LoginProvider.sendOTP(identifier, intent));
  if (message) customSnackBar(message);
  else ToastMsg.getLoginSuccess('OTP sent successfully');
  return !message;
}

const isAboutSigningIn = (intent: string) => intent === 'login' || intent === 'registration';

function OtpSheet({ intent, identifier, onVerified, onChangeNumber }: OneTimePassword) {
  const sheet = usePageContext();
  const id = useId();
  // The initialiser runs at the first render, so later renders keep the same notifier and the
  // digits typed so far.
  const [pinOtp] = useState(() => new ValueNotifier(''));

  const verify = async () => {
    if (pinOtp.value.length !== OTP_LENGTH) {
      pinOtp.value = '';
      customSnackBar('Invalid OTP');
      return;
    }
    await whileBusy(async () => {
      // The length is checked on the text, before this conversion, since '012345' becomes the
      // number 12345.
      const code = Number(pinOtp.value);
      const { message } = await LoginProvider.verifyOTP(identifier, intent, code);
      // Returning the promise makes the busy work last until `onVerified` is done, and skips the
      // clearing and the message below.
      if (!message) return onVerified(sheet);
      pinOtp.value = '';
      customSnackBar(message);
    });
  };

  const changeNumber = () => {
    // The sheet closes first, so that whatever the callback opens doesn't lie above it.
    sheet.close();
    onChangeNumber?.();
  };

  return (
    <div className={styles.sheet}>
      {isAboutSigningIn(intent) && <h2>OTP Verification</h2>}
      {intent === 'registration' ? (
        <p className={styles.registration}>
          <label htmlFor={id}>Enter OTP sent to your registered email address : </label>
          {identifier}{' '}
          <button type="button" onClick={() => sheet.close()}>
            Edit
          </button>
        </p>
      ) : (
        <p className={styles.sentTo}>
          <label htmlFor={id}>Enter six digit OTP sent to</label>
          <strong>{identifier}</strong>
        </p>
      )}
      <OptPinWidget id={id} pinOtp={pinOtp} />
      <div className={styles.resend}>
        <Resend onTap={() => sendCode({ identifier, intent })} />
        {onChangeNumber && (
          <button type="button" onClick={changeNumber}>
            Change Number
          </button>
        )}
      </div>
      <VemraButtons label="VERIFY" size="tall" onTap={() => void verify()} />
    </div>
  );
}

function Resend({ onTap }: { onTap: () => Promise<boolean> }) {
  const [isReady, setReady] = useState(false);
  const ready = useCallback(() => setReady(true), []);
  if (!isReady) {
    return (
      <span>
        Resend OTP in <ResendCountdown onEnd={ready} />
      </span>
    );
  }
  // A successful sending sets `isReady` to false, which mounts a new countdown. After a failure it
  // stays true, and the button can be tapped again at once.
  const send = async () => setReady(!(await onTap()));
  return (
    <button type="button" onClick={() => void send()}>
      Resend OTP
    </button>
  );
}
