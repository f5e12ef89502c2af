import type { PageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { rememberedSignIn } from '@/shop/account/remembered_sign_in';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { ValueNotifier } from '@/core/state/change_notifier';
import { customSnackBar } from '@/core/popups/toast';
import { FormKey } from '@/core/forms/vemra_form';
import { hideKeyBoard } from '@/platform/keyboard';

/** The form that changes the password. */
export class ChangePasswordController {
  readonly changePasswordFormKey = new FormKey();
  readonly oldPasswordController = new ValueNotifier('');
  readonly newPasswordController = new ValueNotifier('');
  readonly confirmPasswordController = new ValueNotifier('');

  async submit(context: PageContext): Promise<void> {
    if (!this.changePasswordFormKey.validate()) return;
    if (this.newPasswordController.value !== this.confirmPasswordController.value) {
      customSnackBar('The passwords you entered do not match');
      return;
    }
    hideKeyBoard();
    if (await this.changePassword(context)) context.close();
  }

  /** Returns whether the password was changed. After a refusal the fields keep their texts. */
  private async changePassword(context: PageContext): Promise<boolean> {
    const { oldPasswordController: old, newPasswordController: changed } = this;
    const result = await whileBusy(() =>
      ProfileProvider.changePassword(context, old.value, changed.value),
    );
    if (!result.success) return false;
    // Otherwise the sign-in page would still fill in the old password.
    await rememberedSignIn.forget();
    return true;
  }
}
