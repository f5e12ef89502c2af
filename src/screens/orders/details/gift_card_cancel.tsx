/*
 * Opens a dismissable sheet saying that a gift card can't be cancelled, with buttons for reaching
 * customer care. The contacts come from SupportDetails, and a press hands the contact's link to
 * launchUrl.
 */
import type { PageContext } from '@/core/navigation/page_context';
import { SupportDetails, type Contact } from '@/shop/shopper/session_details';
import { launchUrl } from '@/platform/browser';
import { vemraCommon } from '@/screens/sheets/custom_bottom_sheet';
import styles from './gift_card_cancel.module.css';

/** A gift card can't be cancelled here; customer care can be asked. */
export const showGiftCardCancel = (context: PageContext): Promise<void> =>
  vemraCommon(context, <GiftCardCancel />, 'NOTE', { isDismissable: true });

function GiftCardCancel() {
  // There may be no contact for calls, and the button is then left out. The chat button is drawn
  // in either case.
  const call = SupportDetails.call();
  return (
    <div className={styles.note}>
      <h3>Important Message : </h3>
      <p>
        Gift card cannot be cancelled. Please contact
        <br />
        customer care
      </p>
      <div className={styles.ways}>
        {call && <BoxHelp title="Call us" {...call} />}
        <BoxHelp title="Whatsapp us" {...SupportDetails.chat()} />
      </div>
    </div>
  );
}

const BoxHelp = ({ title, text, link }: Contact & { title: string }) => (
  <button type="button" onClick={() => void launchUrl(link)}>
    <b>{title}</b>
    {text}
  </button>
);
