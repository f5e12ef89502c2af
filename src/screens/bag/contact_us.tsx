import { SupportDetails } from '@/shop/shopper/session_details';
import { Icon } from '@/core/widgets/icon';
import { checkoutImages } from '@/images/checkout';
import { commonImages } from '@/images/common';
import { launchUrl } from '@/platform/browser';
import styles from './contact_us.module.css';

const ways = [
  {
    label: 'WhatsApp',
    icon: commonImages.whatsapp,
    link: () => new URL(SupportDetails.getWhatsAppDetails()).href,
  },
  {
    label: 'Phone',
    icon: checkoutImages.call,
    link: () => {
      const phone = SupportDetails.getMobileSupport();
      return phone && `tel:${phone}`;
    },
  },
  {
    label: 'E-Mail',
    icon: checkoutImages.mail,
    link: () => `mailto:${SupportDetails.getEmailSupport()}`,
  },
];

/** The ways to reach the shop; those that it hasn't told are left out. */
export function ContactUs() {
  return (
    <section className={styles.contact}>
      <h2>CONTACT US</h2>
      <div>
        {ways.map(({ label, icon, link }) => {
          const address = link();
          if (!address) return null;
          return (
            <button key={label} type="button" onClick={() => void launchUrl(address)}>
              <Icon src={icon} height={26} />
              {label}
            </button>
          );
        })}
      </div>
    </section>
  );
}
