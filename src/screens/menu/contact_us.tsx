/*
 * Shows the shop's contact entries and turns a tap on one into a chat or a mail. The text comes
 * from the static page, while the links come from SupportDetails. An entry's position in the list
 * picks its action, and its heading picks its icon and layout, so both the order and the exact
 * headings of the answer matter.
 */
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import type { SubHeading } from '@/shop/landing/static_page_models';
import { BRAND } from '@/shop/config/brand';
import { PageFrame } from '@/screens/frame/page_frame';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { StaticPageProvider } from '@/shop/landing/static_page_provider';
import { SupportDetails } from '@/shop/shopper/session_details';
import { ScreenLoad } from '@/core/state/screen_load';
import { usePageLife } from '@/core/state/use_page_life';
import { Icon } from '@/core/widgets/icon';
import call from '@/images/checkout/call.svg?icon';
import mail from '@/images/checkout/mail.svg?icon';
import { shellImages } from '@/images/shell';
import { launchUrl } from '@/platform/browser';
import { StaticPageBody } from './static_page_body';
import styles from './contact_us.module.css';

/** Kept between visits, so that the last answer shows until the new one has loaded. */
const contactLoad = new ScreenLoad(() => StaticPageProvider.contactUs());

export default function ContactUs({ title = BRAND }: { title?: string }) {
  usePageLife(() => showInAppMessages('contact_us_page', 'common_page'));
  return (
    <PageFrame title={title} screenView="Contact Us" showNotication showWishlist>
      <StaticPageBody load={contactLoad}>
        {({ description, list }) => (
          <>
            {description && <p className={styles.description}>{description}</p>}
            <ul>
              {list?.map((entry, index) => (
                <li key={index} className={styles.entry}>
                  <Entry entry={entry} onTap={actionAt(index)} />
                </li>
              ))}
            </ul>
          </>
        )}
      </StaticPageBody>
      <BottomNavBar />
    </PageFrame>
  );
}

/** A tap leads to the contacts in the app's settings, never to an address from the page's text. */
function actionAt(index: number): (() => void) | undefined {
  // The first entry opens the chat, the second has no action, and the third and later ones open
  // the mail. The links are read inside the arrow functions, at the tap, so a change of the
  // settings after drawing still counts.
  if (index === 0) return () => void launchUrl(SupportDetails.chat().link);
  return index === 1 ? undefined : () => void launchUrl(SupportDetails.mail().link);
}

/**
 * An entry without an action is a plain `div`, so that keyboards and screen readers don't meet a
 * button that does nothing.
 */
function Entry({ entry, onTap }: { entry: SubHeading; onTap?: () => void }) {
  const content = <BuildContactDetails {...entry} />;
  if (!onTap) return <div className={styles.contact}>{content}</div>;
  return (
    <button type="button" className={styles.contact} onClick={onTap}>
      {content}
    </button>
  );
}

/**
 * Headings are compared exactly; one that matches none of the three shows alone, without its
 * description. The default '' keeps `replaceAll` from failing when there is no description. The
 * WhatsApp prefix is cut out because the markup writes it itself: 'WhatsApp us on 123' leaves
 * '123' to underline. In the business text, runs of four spaces are dropped.
 */
function BuildContactDetails({ heading, description = '' }: SubHeading) {
  return (
    <>
      <span className={styles.heading}>{heading}</span>
      {heading === 'Customer Care' && (
        <span className={styles.row}>
          <Icon src={shellImages.whatsappColor} height={22} />
          <span>
            WhatsApp us on <u>{description.replaceAll('WhatsApp us on', '').trim()}</u>
          </span>
        </span>
      )}
      {heading === 'Email Us' && (
        <span className={styles.row}>
          <Icon src={mail} height={22} />
          <u>{description}</u>
        </span>
      )}
      {heading === 'Business' && (
        <span className={styles.row}>
          <Icon src={call} height={22} />
          <span className={styles.justified}>{description.replaceAll('    ', '')}</span>
        </span>
      )}
    </>
  );
}
