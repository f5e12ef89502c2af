/*
 * Lists the settings as rows and, below them, a button to sign out. The rows come from a fixed
 * table; a tap on one is tracked and then leads to the entry's page, or to the app's store page if
 * it has none.
 */
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import type { PageValue } from '@/core/navigation/page_value';
import { ChangePasswordPage, ContactUs, EmailSubscriptionPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { track } from '@/shop/tracking/track';
import { sitePage } from '@/shop/navigation/site_pages';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { profileImages } from '@/images/profile';
import { launchUrl } from '@/platform/browser';
import { deployment } from '@/platform/deployment';
import { signOut } from './sign_out';
import styles from './settings_page.module.css';

interface Entry {
  /**
   * Also serves as the row's key in the list and as the label that is tracked, so titles must
   * differ from one another, and rewording one changes what tracking receives.
   */
  title: string;
  /** If left out, the app's own page in the store opens. */
  page?: PageValue;
}

/**
 * Built once, when the module loads, and shown in this order. The entries therefore can't depend
 * on who is signed in.
 */
const entries: readonly Entry[] = [
  { title: 'Email Subscription', page: EmailSubscriptionPage() },
  { title: 'Change Password', page: ChangePasswordPage() },
  { title: 'About Vemra', page: sitePage('About Vemra', '/about-vemra') },
  { title: 'Contact Us', page: ContactUs({ title: 'Contact Us' }) },
  { title: 'Rate Our App' },
  { title: 'FAQs', page: sitePage('FAQs', '/faqs') },
];

function open(context: PageContext, { title, page }: Entry): void {
  // Tracked before leaving, so entries that open the store are counted as well.
  track('Buttons Clicked', 'Profile Page', title);
  void (page ? routePushTo(context, page) : launchUrl(deployment.storeLink));
}

export default function SettingsPage() {
  const context = usePageContext();
  return (
    <PageFrame title="Settings" showWhatsapp={false}>
      <main className={styles.page}>
        <ul>
          {entries.map((entry) => (
            <li key={entry.title}>
              <button type="button" className={styles.row} onClick={() => open(context, entry)}>
                {entry.title}
                <Icon src={commonImages.arrowLeft} height={20} tint="var(--text-quiet)" />
              </button>
            </li>
          ))}
        </ul>
        <SignOutButton onTap={() => void signOut()} />
      </main>
    </PageFrame>
  );
}

function SignOutButton({ onTap }: { onTap: () => void }) {
  return (
    <button type="button" className={styles.signOut} onClick={onTap}>
      <Icon src={profileImages.signOut} height={20} tint="var(--mark)" />
      Sign Out
    </button>
  );
}
