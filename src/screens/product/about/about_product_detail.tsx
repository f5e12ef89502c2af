/*
 * Fills the ABOUT section of a product page. Closed, it shows the stylist's note in a short style;
 * opened, it shows the note in full, the further information and the origin. The product comes
 * from the page's shared models and may not be there yet, so texts have a placeholder.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { AboutVemra } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { SafeHtml } from '@/core/utils/safe_html';
import { deployment } from '@/platform/deployment';
import { usePdp } from '../pdp_models';
import styles from './about_product_detail.module.css';
import { Expandable } from './expandable';

const UNKNOWN = '--';

/** The stylist's note on the product, further details, and where it comes from. */
export function AboutExpandableWidget() {
  const { productDetail } = usePdp().provider;
  // The empty object lets both fields be read as undefined before the product has loaded. The `||`
  // below then shows the placeholder for them, and for an empty text too.
  const { stylistNote, additionalInformation } = productDetail?.data ?? {};
  return (
    <Expandable title="ABOUT" label="About">
      {(isExpanded) => (
        <>
          <SafeHtml
            className={isExpanded ? styles.note : styles.shortNote}
            html={stylistNote || UNKNOWN}
          />
          {isExpanded && (
            <>
              <SafeHtml className={styles.note} html={additionalInformation || UNKNOWN} />
              <Origin />
            </>
          )}
        </>
      )}
    </Expandable>
  );
}

function Origin() {
  const context = usePageContext();
  const { productDetail } = usePdp().provider;
  // The click is reported before the page changes, and the route isn't waited for.
  const openAbout = () => {
    PdpTracking.commonProductCall(productDetail, 'About Vemra Page Clicked');
    void routePushTo(context, AboutVemra({ title: 'About Vemra' }));
  };
  return (
    <ul className={styles.origin}>
      <li>Item ID: {productDetail?.data?.id ?? UNKNOWN}</li>
      <li>
        Manufactured / Packed by :{' '}
        <button type="button" onClick={openAbout}>
          {deployment.companyName}
        </button>
      </li>
      <li>Manufactured / Assembled in India</li>
    </ul>
  );
}
