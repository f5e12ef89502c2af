/*
 * Runs the change of a mobile number as a chain of two sheets. The first asks for the number and
 * checks it, then closes and hands it to `confirm`, which opens the sheet for the code. Once the
 * code is verified the account is updated, and the second sheet closes if that succeeded. From
 * there the shopper can also go back, which starts the chain again with her number filled in.
 */
import { useState } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { countryOfShopper } from '@/shop/country/cached_countries';
import type { UserLogin } from '@/shop/shopper/user_login';
import { ValueNotifier } from '@/core/state/change_notifier';
import { ProfileButton } from '@/core/widgets/buttons';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { nationalNumber } from '@/core/forms/typed_texts';
import { FormKey, VemraForm } from '@/core/forms/vemra_form';
import styles from './change_number_sheet.module.css';
import { vemraCommon } from './custom_bottom_sheet';
import { requestOTP } from './otp_sheet';

/**
 * Lets the shopper change her mobile number, which is saved once she has entered a code sent to her
 * e-mail address. `filledFields` is how many details she has filled in, for the analytics.
 */
export function changeNo(
  context: PageContext,
  email: string,
  user: UserLogin,
  number: string,
  filledFields: number,
): void {
  const confirm = (mobile: string) => {
    const onVerified = async (sheet: PageContext) => {
      // A copy with only the number replaced, so `user` keeps the old number if saving fails.
      const changed = { ...user, mobile };
      const saved = await ProfileProvider.updateAccountDetails(context, changed, filledFields);
      // After a failure the code sheet stays open. `sheet` is the context handed to the callback,
      // whereas `context` belongs to the caller of `changeNo`.
      if (saved.success) sheet.close();
    };
    // Opens a new number sheet that starts with the number just typed, not with the one `changeNo`
    // was first given.
    const onChangeNumber = () => changeNo(context, email, user, mobile, 0);
    const otp = { intent: 'update_mobile_number', identifier: email, onVerified, onChangeNumber };
    void requestOTP(context, otp, 'OTP verification');
  };
  const body = <ChangeNumberSheet number={number} onDone={confirm} />;
  void vemraCommon(context, body, 'SECURE YOUR ACCOUNT');
}

interface ChangeNumberProps {
  /** The number that was typed before, if the shopper comes back to correct it. */
  number: string;
  /**
   * Gets the number only after it has passed validation and the sheet has been told to close.
   */
  onDone: (number: string) => void;
}

function ChangeNumberSheet({ number, onDone }: ChangeNumberProps) {
  const sheet = usePageContext();
  // Made in a state initialiser so that each opened sheet keeps one key. A new key on every render
  // would lose its tie to the form.
  const [formKey] = useState(() => new FormKey());
  const country = countryOfShopper();
  // `number` is read only at the first render, and from then on the notifier holds what is typed.
  const [mobile] = useState(() => new ValueNotifier(number));
  const send = () => {
    // The form doesn't validate by itself (`autoValidate` is false), so a wrong number is first
    // reported when the button is tapped.
    if (!formKey.validate()) return;
    // Closed before `onDone`, which opens the next sheet, so that the two don't lie on top of each
    // other.
    sheet.close();
    onDone(mobile.value);
  };
  return (
    <div className={styles.sheet}>
      <p>Please enter your valid contact number to receive OTP</p>
      <p className={styles.label}>Mobile No.</p>
      <div className={styles.number} data-ask>
        <VemraForm formKey={formKey} autoValidate={false}>
          <VemraTextFormField
            controller={mobile}
            masking={(text) => nationalNumber(text, country.mobileCode)}
            keyboardType="phone"
            noTitle={false}
            hint="Enter Mobile Number"
            maxLength={15}
            counter={null}
            fullBox
          />
        </VemraForm>
      </div>
      <ProfileButton label="Send OTP" onTap={send} />
    </div>
  );
}
