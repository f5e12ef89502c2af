/*
 * Fills the SHIPPING & RETURNS section of a product page. The delivery estimate, if there is one,
 * and the contact for early delivery are visible at once, while the return policy appears only
 * when the section is expanded. The estimate follows the size selection, and the policy is read
 * from the loaded product.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { routePushTo } from '@/shop/navigation/router';
import { SupportDetails } from '@/shop/shopper/session_details';
import { useModel } from '@/core/state/use_model';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { sitePage } from '@/shop/navigation/site_pages';
import { launchUrl } from '@/platform/browser';
import { usePdp } from '../pdp_models';
import { DeliveryEstimate } from '../sizes/delivery_estimate';
import { Expandable } from './expandable';
import styles from './shipping_widget.module.css';

/** The shipping time, a contact for early delivery, and the return policy. */
export function ShippingExpandableWidget() {
  const { sizeSelection } = usePdp();
  // Compares with false on purpose: while there is no answer, priceOnRequest is undefined, and a
  // plain negation would show an estimate too early.
  const isDated = useModel(
    sizeSelection,
    ({ answer, isOffered }) => isOffered && answer?.data?.priceOnRequest === false,
  );
  return (
    <Expandable title="SHIPPING & RETURNS" label="Shipping">
      {(isExpanded) => (
        <>
          {isDated && <DeliveryEstimate />}
          <EarlyDelivery />
          {isExpanded && <ReturnPolicy />}
        </>
      )}
    </Expandable>
  );
}

function EarlyDelivery() {
  // Text and link come from the same call, so the contact that is shown is the one that opens.
  const { text, link } = SupportDetails.chat();
  return (
    <p>
      For customizations & early delivery, reach out to us on WhatsApp at{' '}
      <button type="button" className={styles.link} onClick={() => void launchUrl(link)}>
        {text}
      </button>
    </p>
  );
}

function ReturnPolicy() {
  const context = usePageContext();
  const { productDetail } = usePdp().provider;
  // Undefined until the product has loaded, or if it has no policy: the section then says N/A and
  // leaves out the button for more details.
  const policy = productDetail?.data?.returnPolicy;
  if (policy === '') return null;
  const openPolicy = () => {
    PdpTracking.commonProductCall(productDetail, 'Return Exchanges Page Clicked');
    void routePushTo(context, sitePage('Return Policy', '/returns-exchanges'));
  };
  return (
    <div className={styles.policy}>
      <b>Return Policy : </b>
      {policy ?? 'N/A'}
      {policy !== undefined && (
        <button type="button" className={styles.link} onClick={openPolicy}>
          More Details
        </button>
      )}
    </div>
  );
}
