/*
 * Shows a switch for the shop's e-mails and has `updateSubscription` change the setting when it is
 * tapped. The page keeps no state of its own: it draws the shared `globalEmailSubscribed`, so the
 * switch moves when that value changes, not on the tap itself.
 */
import { PageFrame } from '@/screens/frame/page_frame';
import { globalEmailSubscribed } from '@/shop/shopper/email_subscription';
import { useValue } from '@/core/state/use_model';
import { Icon } from '@/core/widgets/icon';
import { accountImages } from '@/images/account';
import styles from './email_subscription_page.module.css';
import { updateSubscription } from './update_subscription';

export default function EmailSubscriptionPage() {
  // While it isn't known whether she is subscribed, the switch reads "No".
  const isSubscribed = useValue(globalEmailSubscribed) ?? false;
  return (
    <PageFrame title="Email Subscription" screenView="Email Subscription" showWhatsapp={false}>
      <main className={styles.page}>
        <p id="offer">Want to receive emails about our latest offers &amp; designer collections?</p>
        <button
          type="button"
          role="switch"
          className={styles.switch}
          aria-checked={isSubscribed}
          aria-labelledby="offer"
          onClick={() => void updateSubscription()}
        >
          <span className={styles.track}>
            <span className={styles.thumb}>
              <Icon src={accountImages.switchCheck} height={14} />
            </span>
          </span>
          {isSubscribed ? 'Yes' : 'No'}
        </button>
      </main>
    </PageFrame>
  );
}
