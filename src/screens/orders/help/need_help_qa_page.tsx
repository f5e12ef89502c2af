import { PageFrame } from '@/screens/frame/page_frame';
import type { NeedHelpQAProps } from '@/shop/navigation/pages';
import { SupportDetails } from '@/shop/shopper/session_details';
import { Foldable } from '@/core/widgets/foldable';
import { launchUrl } from '@/platform/browser';
import styles from './need_help_qa_page.module.css';

/** Questions and answers on one topic, and ways to reach the shop. */
export default function NeedHelpQAPage({ qaList, activity }: NeedHelpQAProps) {
  return (
    <PageFrame title={`${activity} FAQ's`} showWhatsapp={false}>
      <main className={styles.page}>
        {qaList.map(({ question, answer }, index) => (
          <div key={index} className={styles.question}>
            <Foldable heading={question}>
              <p className={styles.answer}>{answer}</p>
            </Foldable>
          </div>
        ))}
        <ContactUS />
      </main>
    </PageFrame>
  );
}

function ContactUS() {
  const phone = SupportDetails.getMobileSupport();
  const email = SupportDetails.getEmailSupport();
  const whatsApp = new URL(SupportDetails.getWhatsAppDetails()).href;
  return (
    <section className={styles.contact}>
      <h2>Contact Us</h2>
      <Way label="Reach out to us on whatsapp." link={whatsApp}>
        {SupportDetails.callSupportWhatsapp()}
      </Way>
      {phone && (
        <Way label="In case you want to give a call." link={`tel:${phone}`}>
          {phone}
        </Way>
      )}
      <Way label="Reach out to us by email." link={`mailto:${email}`}>
        {email}
      </Way>
    </section>
  );
}

const Way = ({ label, link, children }: { label: string; link: string; children: string }) => (
  <p>
    {label}
    <button type="button" onClick={() => void launchUrl(link)}>
      {children}
    </button>
  </p>
);
