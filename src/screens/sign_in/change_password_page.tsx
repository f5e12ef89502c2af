import { useState } from 'react';
import { NewAppBar } from '@/screens/frame/app_bar';
import { usePageContext } from '@/core/navigation/page_context';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { ProfileButton } from '@/core/widgets/buttons';
import { VemraForm } from '@/core/forms/vemra_form';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { ChangePasswordController } from './change_password_controller';
import styles from './change_password_page.module.css';
import { PasswordField } from './password_field';

export default function ChangePasswordPage() {
  const context = usePageContext();
  const [controller] = useState(() => new ChangePasswordController());
  usePageLife(() => void UserTrackingDetails.trackScreen('Change Password'));
  return (
    <SafeAreaContBottomBar>
      <NewAppBar title="Change Password" showWhatsapp={false} />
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
    </SafeAreaContBottomBar>
  );
}
