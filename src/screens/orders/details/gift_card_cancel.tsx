import type { PageContext } from '@/core/navigation/page_context';
import { SupportDetails } from '@/shop/shopper/session_details';
import { launchUrl } from '@/platform/browser';
import { vemraCommon } from '@/screens/sheets/custom_bottom_sheet';
import styles from './gift_card_cancel.module.css';

/** A gift card can't be cancelled here; customer care can be asked. */
export const showGiftCardCancel = (context: PageContext): Promise<void> =>
  vemraCommon(context, <GiftCardCancel />, 'NOTE', { isDismissable: true });

function GiftCardCancel() {
  const phone = SupportDetails.getMobileSupport();
  const whatsApp = new URL(SupportDetails.getWhatsAppDetails()).href;
  return (
    <div className={styles.note}>
      <h3>Important Message : </h3>
      <p>
        Gift card cannot be cancelled. Please contact
        <br />
        customer care
      </p>
      <div className={styles.ways}>
        {phone && <BoxHelp title="Call us" value={phone} link={`tel:${phone}`} />}
        <BoxHelp title="Whatsapp us" value={SupportDetails.callSupportWhatsapp()} link={whatsApp} />
      </div>
    </div>
  );
}

const BoxHelp = ({ title, value, link }: { title: string; value: string; link: string }) => (
  <button type="button" onClick={() => void launchUrl(link)}>
    <b>{title}</b>
    {value}
  </button>
);
