/*
 * Shows the coupons of the promo model as cards, and opens the same coupons in a sheet on request.
 * The model starts with an empty list and notifies once getPromoData has filled it, which is when
 * the banner appears.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { usePdp } from '../pdp_models';
import styles from './offer_banner.module.css';
import { VemraOffersUI } from './offer_card';
import { showOffersBottomSheet } from './show_offers';

/** The coupons for the product, side by side. */
export function OfferBanner() {
  const context = usePageContext();
  const { coupons } = useModel(usePdp().promo);
  // Covers both coupons that haven't loaded and a product without any, so the heading never stands
  // over an empty row.
  if (coupons.length === 0) return null;
  const showAll = () => {
    track('Show All Clicked', 'Product Page', 'Offers');
    void showOffersBottomSheet(context, coupons);
  };
  return (
    <section className={styles.offers}>
      <header>
        <h2>OFFERS</h2>
        <button type="button" onClick={showAll}>
          Show All
        </button>
      </header>
      <div className={styles.cards}>
        {coupons.map(({ code, message }) => (
          <VemraOffersUI key={code} code={code} description={message} />
        ))}
      </div>
    </section>
  );
}
