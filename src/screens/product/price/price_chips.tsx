/*
 * Shows the chips for offers, loyalty points and price match, each of which opens a sheet. Coupons
 * come from the promo model by subscription. The chosen size and the loading flag are read without
 * one here, so a change in them shows only when something else draws this again. While the quick
 * prices load, the box stays but is empty.
 */
import { BRAND } from '@/shop/config/brand';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { Icon } from '@/core/widgets/icon';
import { productImages } from '@/images/product';
import { showOffersBottomSheet } from '../offers/show_offers';
import { usePdp } from '../pdp_models';
import styles from './price_chips.module.css';

/** Offers, loyalty points and price match, in room that is kept for them. */
export function PriceChips() {
  const context = usePageContext();
  const models = usePdp();
  const { provider, sizeSelection, promo } = models;
  const { coupons } = useModel(promo);
  // Undefined and 0 differ: without a known number the chip reads 'Earn Loyalty Points', with 500
  // it reads 'Earn 500 Loyalty Points', and with 0 it is hidden.
  const points = sizeSelection.selectedSize?.loyaltyPoints;
  const showOffers = () => {
    // Read at the tap, when the product may still be missing; the brand then stands in for the
    // name, as it does for an empty one.
    const { name } = provider.productDetail?.data ?? {};
    track('Offers clicked', 'Product Page', name || BRAND);
    void showOffersBottomSheet(context, coupons);
  };
  return (
    <div className={styles.chips}>
      {!sizeSelection.quickPricesLoading && (
        <>
          {coupons.length > 0 && (
            <button type="button" className={styles.saving} onClick={showOffers}>
              Offers: <b>{coupons.length}</b>
              <Icon src={productImages.offerInfo} height={10} />
            </button>
          )}
          {points !== 0 && (
            <button
              type="button"
              className={styles.saving}
              onClick={() => void openNote(context, models, 'loyalty')}
            >
              Earn {points !== undefined && <b>{points}</b>} Loyalty Points
            </button>
          )}
          <button type="button" onClick={() => void openNote(context, models, 'price match')}>
            Price match Guarantee
          </button>
        </>
      )}
    </div>
  );
}

/**
 * The code of the notes is fetched at the first tap, and later taps reuse the loaded module. The
 * provider is passed instead of the product, so the product is read after the import and is as
 * recent as possible.
 */
async function openNote(
  context: PageContext,
  { provider }: ReturnType<typeof usePdp>,
  note: 'loyalty' | 'price match',
): Promise<void> {
  const { loyaltyClicked, priceMatchClicked } = await import('./price_notes');
  const open = note === 'loyalty' ? loyaltyClicked : priceMatchClicked;
  open(context, provider.productDetail);
}
