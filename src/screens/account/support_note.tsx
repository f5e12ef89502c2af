import { SupportDetails } from '@/shop/shopper/session_details';
import { launchUrl } from '@/platform/browser';
import styles from './support_note.module.css';

/** For details that only the shop's support can change: says how to reach it. */
export function SupportNote({ about }: { about: string }) {
  const email = SupportDetails.getEmailSupport();
  const write = () => void launchUrl(`mailto:${email}`);
  const chat = () => void launchUrl(new URL(SupportDetails.getWhatsAppDetails()).href);
  return (
    <p className={styles.note}>
      To change your {about}, please write to our customer support at{' '}
      <button type="button" onClick={write}>
        {email}
      </button>{' '}
      or message us on WhatsApp at{' '}
      <button type="button" onClick={chat}>
        {SupportDetails.callSupportWhatsapp()}
      </button>
    </p>
  );
}
