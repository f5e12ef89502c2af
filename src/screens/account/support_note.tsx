import { SupportDetails, type Contact } from '@/shop/shopper/session_details';
import { launchUrl } from '@/platform/browser';
import styles from './support_note.module.css';

/** For details that only the shop's support can change: says how to reach it. */
export function SupportNote({ about }: { about: string }) {
  return (
    <p className={styles.note}>
      To change your {about}, please write to our customer support at{' '}
      <ContactLink {...SupportDetails.mail()} /> or message us on WhatsApp at{' '}
      <ContactLink {...SupportDetails.chat()} />
    </p>
  );
}

const ContactLink = ({ text, link }: Contact) => (
  <button type="button" onClick={() => void launchUrl(link)}>
    {text}
  </button>
);
