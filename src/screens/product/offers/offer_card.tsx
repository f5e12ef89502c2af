/*
 * Draws one coupon with its code as a button, a link to the terms and the description. The banner
 * on the page and the sheet with all coupons both use it. A tap on the code ends in one of two
 * messages, depending on what the clipboard answers.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { routePushTo } from '@/shop/navigation/router';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { ToastMsg } from '@/shop/account/toast_msg';
import { sitePage } from '@/shop/navigation/site_pages';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { customSnackBar } from '@/core/popups/toast';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { copyText } from '@/platform/clipboard';
import { heavyImpact } from '@/platform/haptics';
import styles from './offer_card.module.css';

/** A coupon for the product; a tap copies its code. */
export function VemraOffersUI({ code, description }: { code?: string; description?: string }) {
  const context = usePageContext();
  // Both props are optional, and a coupon lacking either isn't drawn. The check has to follow the
  // hook, because hooks must run in the same order on each render.
  if (!code || !description) return null;
  const copy = async () => {
    // Reported before the clipboard has answered, so a copy that fails is counted too.
    PdpTracking.couponCopy(code);
    heavyImpact();
    // A falsy answer means that nothing was copied; the return keeps the success message from
    // following the failure text.
    if (!(await copyText(code))) return customSnackBar(FAILURE_TEXT);
    ToastMsg.getLoginSuccess('Code Copied to Clipboard');
  };
  const openTerms = () =>
    void routePushTo(context, sitePage('Terms and Conditions', '/terms-and-conditions'));
  return (
    <article className={styles.card}>
      <header>
        <button
          type="button"
          className={styles.code}
          aria-label={`Copy the code ${code}`}
          onClick={() => void copy()}
        >
          {code}
          <Icon src={commonImages.copyCoupon} height={14} />
        </button>
        <button type="button" className={styles.terms} onClick={openTerms}>
          T&C Apply*
        </button>
      </header>
      <p>{description}</p>
    </article>
  );
}
