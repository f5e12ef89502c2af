import { SupportDetails } from '@/shop/shopper/session_details';
import { launchUrl } from '@/platform/browser';
import styles from './support_note.module.css';

const support = new SupportDetails();

/** Some things only the shop's own people may change. */
export function SupportNote({ about }: { about: string }) {
  const email = support.getEmailSupport();
  const write = () => void launchUrl(`mailto:${email}`);
  const chat = () => void launchUrl(new URL(support.getWhatsAppDetails()).href);
  return (
    <p className={styles.note}>
      To change your {about}, please write to our customer support at{' '}
      <button type="button" onClick={write}>
        {email}
      </button>{' '}
      or message us on WhatsApp at{' '}
      <button type="button" onClick={chat}>
        {support.callSupportWhatsapp()}
      </button>
    </p>
  );
}
