/*
 * Shows the questions of one topic, each answer folded under its question, with the ways to reach
 * the shop below. Questions and topic come in through the props, and the contacts from
 * SupportDetails.
 */
import { PageFrame } from '@/screens/frame/page_frame';
import type { NeedHelpQAProps } from '@/shop/navigation/pages';
import { SupportDetails, type Contact } from '@/shop/shopper/session_details';
import { Foldable } from '@/core/widgets/foldable';
import { launchUrl } from '@/platform/browser';
import styles from './need_help_qa_page.module.css';

/** Questions and answers on one topic, and ways to reach the shop. */
export default function NeedHelpQAPage({ qaList, activity }: NeedHelpQAProps) {
  // ContactUS stands outside the loop, so a topic without questions still offers the contacts.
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
  // Asked once and kept, because a call may not be on offer; its row is then left out, while chat
  // and mail are drawn regardless.
  const call = SupportDetails.call();
  return (
    <section className={styles.contact}>
      <h2>Contact Us</h2>
      <Way label="Reach out to us on whatsapp." {...SupportDetails.chat()} />
      {call && <Way label="In case you want to give a call." {...call} />}
      <Way label="Reach out to us by email." {...SupportDetails.mail()} />
    </section>
  );
}

/**
 * Text and link come spread from one Contact, which keeps the words on the button and the target
 * of the tap together.
 */
const Way = ({ label, text, link }: Contact & { label: string }) => (
  <p>
    {label}
    <button type="button" onClick={() => void launchUrl(link)}>
      {text}
    </button>
  </p>
);
