/*
 * Explains what deletion means and starts it from the button in the footer. The button opens a
 * sheet that asks for a one-time code for the given e-mail address, and the sheet's `onVerified`
 * callback is the sole way from here to `deleteAccount`. That function has the shop delete the
 * account, then clears what the device keeps of the shopper and restarts the app.
 */
import { prefs } from '@/core/state/preferences';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { NavigationService } from '@/core/navigation/navigation_service';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { rememberedSignIn } from '@/shop/account/remembered_sign_in';
import { logoutAndForget } from '@/shop/account/logout_user';
import { locator } from '@/core/state/registry';
import { PrivacyPolicy } from '@/screens/shell/legal_page';
import { ProfileButton } from '@/core/widgets/buttons';
import { openSheet } from '@/screens/sheets/open_sheet';
import styles from './account_deletion_page.module.css';

/** Has the account deleted once a code from its e-mail address has confirmed it. */
export default function AccountDeletionPage({ email }: { email: string }) {
  const context = usePageContext();
  const ask = () =>
    void openSheet(context, (sheets) => {
      // The intent and the address go to the sheet together, so the code is asked for this purpose
      // and for the address that the page was opened with.
      const otp = {
        intent: 'delete_account',
        identifier: email,
        onVerified: () => deleteAccount(context),
      };
      return sheets.requestOTP(context, otp, 'Verify OTP');
    });
  return (
    <PageFrame
      title="Account Deletion"
      screenView="Delete Account"
      showWhatsapp={false}
      safeAreaReq
    >
      <main className={styles.body}>
        <h2>Deletion of your personal details.</h2>
        <p>
          We inform you that by proceeding with the account deletion request, we will delete your
          account and all personal data as soon as possible and no later than 30 days from the date
          your request is received.
        </p>
        <p>
          If you still have Wallet/ Credit/ Loyalty points on your account, please use it before
          deletion request. Wallet/ Credit/ Loyalty points will lapse post account deletion.
        </p>
        <p>
          If you have pending orders or returns, be assured that they will be processed regularly.
          For further details on how Vemra Style processes your personal data, take a look at our{' '}
          <PrivacyPolicy />
        </p>
      </main>
      <footer className={styles.foot} data-foot>
        <ProfileButton label="Account Deletion" onTap={ask} />
      </footer>
    </PageFrame>
  );
}

/**
 * Anything but success ends here, with the shopper still signed in and her data still on the
 * device. After a success the order matters: signing out, the remembered sign-in and the
 * preferences are dealt with first, and the restart comes last, so that the app starts again
 * without them.
 */
async function deleteAccount(context: PageContext): Promise<void> {
  const { success } = await ProfileProvider.deleteAccountReq(context);
  if (!success) return;
  await logoutAndForget();
  await rememberedSignIn.forget();
  prefs().clear();
  locator.find(NavigationService).restartApp();
}
