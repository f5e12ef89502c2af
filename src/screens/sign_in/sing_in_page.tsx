/*
 * Shows the ways to sign in: Google, password or a mailed code, with links to registration and to
 * a forgotten password. The actions are methods of the LoginProv model, which get this page's
 * context and props on each call. The typed texts are in the model as well, while the page owns
 * the two form keys that tell the model which fields to validate.
 */
import { useState } from 'react';
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { usePageContext } from '@/core/navigation/page_context';
import { ForgotPassword, type SignInProps } from '@/shop/navigation/pages';
import { appModel } from '@/core/state/app_models';
import { useModel, useValue } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { whenIdle } from '@/core/utils/idle';
import { SocialButtonsConnect, VemraButtons } from '@/core/widgets/buttons';
import { FormKey, VemraForm } from '@/core/forms/vemra_form';
import { OrWidgetCommon } from './or_widget_common';
import { FormPage } from './form_page';
import { LoginProv } from './login_prov';
import { LoginTextfield } from './login_textfield';
import { DontHaveAccount } from './other_way';
import { PasswordField } from './password_field';
import styles from './sing_in_page.module.css';

export default function SingInPage(asked: SignInProps) {
  const context = usePageContext();
  // The model comes from appModel and isn't created here, so the page shares it with other code,
  // such as the password reset, that asks for the same class. That is why context and asked are
  // passed per call and not stored in it.
  const model = appModel(LoginProv);
  // Separate forms, because signing in with a code needs the e-mail address but no password.
  const [emailFormKey] = useState(() => new FormKey());
  // Goes to singInAction together with the e-mail key; loginWithOtp gets the e-mail key alone.
  const [passwordFormKey] = useState(() => new FormKey());

  usePageLife(() => {
    showInAppMessages('sign_in_page');
    // Loads the next likely page in idle time, so that it doesn't compete with drawing this one.
    whenIdle(() => ForgotPassword.kind.preload());
  });

  return (
    <FormPage title="Sign In" screenView="Sign In" onBack={() => model.bacRoute(context, asked)}>
      <div className={styles.google}>
        <SocialButtonsConnect isSignIn onTap={() => void model.googleSignIn(context, asked)} />
      </div>
      <OrWidgetCommon />
      <VemraForm formKey={emailFormKey} autoValidate={false}>
        <LoginTextfield controller={model.emailController} keyboardType="email" label="Email" />
      </VemraForm>
      <VemraForm formKey={passwordFormKey} autoValidate={false}>
        <Password model={model} />
      </VemraForm>
      <button
        type="button"
        className={styles.forgot}
        onClick={() => model.forgotPasswordAction(context, asked)}
      >
        Forgot Password?
      </button>
      <div className={styles.buttons}>
        <VemraButtons
          label="SIGN IN"
          size="tall"
          onTap={() => void model.singInAction(context, asked, emailFormKey, passwordFormKey)}
        />
        <VemraButtons
          label="Login With OTP"
          kind="accent"
          size="tall"
          onTap={() => model.loginWithOtp(context, asked, emailFormKey)}
        />
      </div>
      <DontHaveAccount onTap={() => model.moveToSignUpPage(context, asked)} />
    </FormPage>
  );
}

/**
 * A component of its own, so that typing redraws this field and not the whole page.
 */
function Password({ model }: { model: LoginProv }) {
  const { isPasswordRemembered } = useModel(model);
  // The returned texts are unused. The two calls are there for the redraw, in which
  // isPasswordRemembered is read again after the address or the password has changed.
  useValue(model.emailController);
  useValue(model.passwordController);
  return (
    <PasswordField
      controller={model.passwordController}
      label="Password"
      hint="Enter Password"
      isRemembered={isPasswordRemembered}
      autoComplete="current-password"
    />
  );
}
