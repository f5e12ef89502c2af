import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { usePageContext } from '@/core/navigation/page_context';
import type { SignUpProps } from '@/shop/navigation/pages';
import { registerOfferDefault } from '@/shop/config/remote_config_defaults';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { LegalPage, PrivacyPolicy } from '@/screens/shell/legal_page';
import { PassWordVisibility, SocialButtonsConnect, VemraButtons } from '@/core/widgets/buttons';
import { VemraForm } from '@/core/forms/vemra_form';
import { OrWidgetCommon } from './or_widget_common';
import { FormPage } from './form_page';
import { LoginTextfield } from './login_textfield';
import { AlreadyHaveAccount } from './other_way';
import styles from './sign_up.module.css';
import { SignUpProv } from './sign_up_prov';

export default function SignUp(asked: SignUpProps) {
  const context = usePageContext();
  const model = useOwnModel(() => new SignUpProv(context, asked));
  const { obscurePassword } = useModel(model);

  usePageLife(() => showInAppMessages('sign_up_page'));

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
        <LoginTextfield
          controller={model.passwordController}
          keyboardType="password"
          label="Password"
          autoComplete="new-password"
          maxLength={16}
          obscure={obscurePassword}
          suffixIcon={
            <PassWordVisibility hidden={obscurePassword} onTap={() => model.passwordVisibility()} />
          }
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
