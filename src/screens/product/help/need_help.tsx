/*
 * Shows the promises and a button that opens a sheet with the contact buttons. PdpBody draws it
 * while the product is still loading, so the product may come from the tapped card or be
 * undefined. It is read from the provider at the moment of the tap, not when the button is drawn.
 */
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { Icon } from '@/core/widgets/icon';
import { openSheet } from '@/screens/sheets/open_sheet';
import { commonImages } from '@/images/common';
import { usePdp } from '../pdp_models';
import { PdpContactUsUI } from './contact_us';
import styles from './need_help.module.css';

/** The shop's promises and contacts. */
export function ContactPDPDetails() {
  const context = usePageContext();
  const { provider } = usePdp();
  return (
    <>
      <p className={styles.promises}>
        <span>100% Secure Payments</span>
        <span>Hassle Free Return</span>
        <span>Free Shipping</span>
      </p>
      <button
        type="button"
        className={styles.row}
        onClick={() => void contactClicked(context, provider.productDetail)}
      >
        <Icon src={commonImages.whatsapp} height={28} tint="#25d366" />
        <span>
          <b>Need help shopping this product?</b>
          Reach out to us on WhatsApp, Call or Email
        </span>
        <Icon src={commonImages.arrowLeft} height={12} />
      </button>
    </>
  );
}

function contactClicked(
  context: PageContext,
  product: ProductItemDetailModel | undefined,
): Promise<void> {
  // The content is built once, with the product known at the tap; a product that finishes loading
  // afterwards doesn't reach the open sheet.
  const help = (
    <div className={styles.help}>
      <p>Reach out to us on WhatsApp, Call or Email</p>
      <PdpContactUsUI product={product} />
      <small>Clicking on these links will redirect you to an external app.</small>
    </div>
  );
  // The event is sent inside the callback, so it is reported only once openSheet calls it with the
  // sheets.
  return openSheet(context, (sheets) => {
    PdpTracking.commonProductCall(product, 'Need Help Clicked');
    return sheets.vemraCommon(context, help, '', { label: 'Need help shopping this product?' });
  });
}
