/*
 * Offers a chat and a mail to the shop in place of the measurement questions, and hands both the
 * address of the product, which may be undefined. It changes nothing in the form: while it is
 * shown, the model neither asks for measurements nor sends them, but a colour can still be
 * ordered.
 */
import { chatOnCustomization, mailOnCustomization } from '@/shop/product/sizes/ask_to_customize';
import { SupportDetails } from '@/shop/shopper/session_details';
import { Icon } from '@/core/widgets/icon';
import { productImages } from '@/images/product';
import styles from './measurement_not_known_view.module.css';

/** For shoppers who don't know their measurements: ways to ask the shop for help. */
export function MeasurementNotKnownView({ url }: { url: string | undefined }) {
  return (
    <div className={styles.help}>
      <Icon src={productImages.icNeedHelp} height={80} />
      <p>You can contact us via WhatsApp or email us to assist you with measurements.</p>
      <button type="button" onClick={() => chatOnCustomization(url)}>
        <Icon src={productImages.icCall} height={20} />
        {SupportDetails.chat().text}
      </button>
      <button type="button" onClick={() => mailOnCustomization(url)}>
        <Icon src={productImages.icMessage} height={20} />
        {SupportDetails.mail().text}
      </button>
    </div>
  );
}
