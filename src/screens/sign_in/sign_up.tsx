/*
 * Lays out the registration form and passes what the shopper does to a SignUpProv, which holds the
 * texts, the form key and the navigation. The page itself keeps no other state. The e-mail address
 * and the password share one form, so a single validation covers both, while Google sign-in and
 * browsing as a guest go past that form.
 */
import { useState } from 'react';
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { usePageContext } from '@/core/navigation/page_context';
import type { SignUpProps } from '@/shop/navigation/pages';
import { registerOfferDefault } from '@/shop/config/remote_config_defaults';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { usePageLife } from '@/core/state/use_page_life';
import { LegalPage, PrivacyPolicy } from '@/screens/shell/legal_page';
import { SocialButtonsConnect, VemraButtons } from '@/core/widgets/buttons';
import { VemraForm } from '@/core/forms/vemra_form';
import { OrWidgetCommon } from './or_widget_common';
import { FormPage } from './form_page';
import { LoginTextfield } from './login_textfield';
import { AlreadyHaveAccount } from './other_way';
import { PasswordField } from './password_field';
import styles from './sign_up.module.css';
import { SignUpProv } from './sign_up_prov';

export default function SignUp(asked: SignUpProps) {
  const context = usePageContext();
  // Built once per mounted page, because a new model on a later render would drop the typed texts.
  // It also keeps the context and props of the first render.
  const [model] = useState(() => new SignUpProv(context, asked));

  usePageLife(() => showInAppMessages('sign_up_page'));

  // The title falls back with "||" and not "??", so an empty remote text also gives the default
  // offer. OrWidgetCommon draws its word only if a Google client id is configured, whereas the
  // Google button is placed regardless.
  return (
    <FormPage
      isOffer
      title={remoteConfigGlobal.getString('register_offer') || registerOfferDefault}
      screenView="Sign Up"
      subtitle="Get your coupon code via E-mail"
      onBack={() => model.backRoute()}
    >
      <div className={styles.google}>
        <SocialButtonsConnect isSignIn={false} onTap={() => void model.googleSignIn()} />
      </div>
      <OrWidgetCommon />
      <VemraForm formKey={model.signUpFormKey} autoValidate={false}>
        <LoginTextfield controller={model.emailController} keyboardType="email" label="Email" />
        <PasswordField
          controller={model.passwordController}
          label="Password"
          hint="Enter Password"
          isNew
        />
      </VemraForm>
      <p className={styles.terms}>
        By signing up you agree to our <PrivacyPolicy /> and{' '}
        <LegalPage
          title="Terms and Conditions"
          label="Terms & Conditions"
          path="/terms-and-conditions"
        />
      </p>
      <VemraButtons label="Sign Up" size="tall" onTap={() => void model.verifyEmailToRegister()} />
      <AlreadyHaveAccount onTap={() => model.alreadyHaveAccount()} />
      <button
        type="button"
        className={styles.guest}
        onClick={() => void model.browseAsGuestClick()}
      >
        Browse as Guest
      </button>
    </FormPage>
  );
}
