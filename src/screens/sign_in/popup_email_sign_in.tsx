/*
 * Collects an e-mail address in a popup above the sign-in page and hands it to the login model to
 * request a code. The text is kept in the model's emailController, so it outlives the popup. Two
 * page contexts are in play: the popup's own, for closing it, and that of the page below, for
 * moving on.
 */
import { useState } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import type { SignInProps } from '@/shop/navigation/pages';
import { VemraButtons } from '@/core/widgets/buttons';
import { FormKey, VemraForm } from '@/core/forms/vemra_form';
import { VemradialogHeader } from '@/screens/sheets/custom_bottom_sheet';
import type { LoginProv } from './login_prov';
import { LoginTextfield } from './login_textfield';
import styles from './popup_email_sign_in.module.css';
import { DontHaveAccount } from './other_way';

interface PopupEmailSignInProps {
  model: LoginProv;
  /** The sign-in page below the popup. */
  page: PageContext;
  asked: SignInProps;
}

/** Asks for the e-mail address to which a sign-in code is sent. */
export function PopupEmailSignIn({ model, page, asked }: PopupEmailSignInProps) {
  const popup = usePageContext();
  // Made once per opening; a new key on each render would lose touch with the mounted form.
  const [formKey] = useState(() => new FormKey());
  // Closes the popup first, then navigates from the page below, whose context outlasts the popup.
  const signUp = () => {
    popup.close();
    model.moveToSignUpPage(page, asked);
  };
  return (
    <>
      <VemradialogHeader title="" space={0} />
      <div className={styles.popup}>
        <h2>Sign In</h2>
        <div data-ask>
          <VemraForm formKey={formKey} autoValidate={false}>
            <LoginTextfield controller={model.emailController} keyboardType="email" label="Email" />
          </VemraForm>
        </div>
        <DontHaveAccount onTap={signUp} />
        <VemraButtons
          label="Get OTP"
          size="tall"
          onTap={() => void model.getOtpViaPrompt(popup, page, asked, formKey)}
        />
      </div>
    </>
  );
}
