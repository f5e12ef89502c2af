/*
 * Lists the shop's contact channels as buttons that launch a link. A fixed table pairs a label and
 * an icon with a function that looks the contact up when the section is drawn.
 */
import { SupportDetails } from '@/shop/shopper/session_details';
import { Icon } from '@/core/widgets/icon';
import { checkoutImages } from '@/images/checkout';
import { commonImages } from '@/images/common';
import { launchUrl } from '@/platform/browser';
import styles from './contact_us.module.css';

/**
 * The contact entries are functions, not their results: the table is built when the module loads,
 * and details that arrive later are still found on the next draw.
 */
const ways = [
  {
    label: 'WhatsApp',
    icon: commonImages.whatsapp,
    contact: SupportDetails.chat,
  },
  {
    label: 'Phone',
    icon: checkoutImages.call,
    contact: SupportDetails.call,
  },
  {
    label: 'E-Mail',
    icon: checkoutImages.mail,
    contact: SupportDetails.mail,
  },
];

/** The ways to reach the shop; those that it hasn't told are left out. */
export function ContactUs() {
  return (
    <section className={styles.contact}>
      <h2>CONTACT US</h2>
      <div>
        {ways.map(({ label, icon, contact }) => {
          // A channel without details falls back to an empty object, so its link is undefined and
          // the next line drops it, as it does an empty link.
          const { link } = contact() ?? {};
          if (!link) return null;
          return (
            <button key={label} type="button" onClick={() => void launchUrl(link)}>
              <Icon src={icon} height={26} />
              {label}
            </button>
          );
        })}
      </div>
    </section>
  );
}
