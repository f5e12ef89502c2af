/*
 * Lays out three password fields and a button, and leaves the checks and the request to a
 * controller. The fields share their texts with it through its notifiers, and the form is tied to
 * its key. A tap on the button calls submit, which validates by that key and closes the page once
 * the password is changed.
 */
import { useState } from 'react';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { ProfileButton } from '@/core/widgets/buttons';
import { VemraForm } from '@/core/forms/vemra_form';
import { ChangePasswordController } from './change_password_controller';
import styles from './change_password_page.module.css';
import { PasswordField } from './password_field';

export default function ChangePasswordPage() {
  const context = usePageContext();
  // Made once for the life of the page. A new controller on each render would lose the typed texts
  // and the form's key.
  const [controller] = useState(() => new ChangePasswordController());
  return (
    <PageFrame title="Change Password" screenView="Change Password" showWhatsapp={false}>
      <main className={styles.body}>
        <form noValidate onSubmit={(event) => event.preventDefault()}>
          <VemraForm formKey={controller.changePasswordFormKey} autoValidate={false}>
            <PasswordField
              controller={controller.oldPasswordController}
              label="Old Password"
              autoComplete="current-password"
            />
            <PasswordField
              controller={controller.newPasswordController}
              label="New Password"
              isNew
            />
            <PasswordField
              controller={controller.confirmPasswordController}
              label="Confirm Password"
            />
          </VemraForm>
          <ProfileButton label="Change Password" onTap={() => void controller.submit(context)} />
        </form>
      </main>
    </PageFrame>
  );
}
