/*
 * Shows the price block of a product page in one of several states: blank until prices arrive, a
 * notice for a product that is not offered or is sold out, or the price with its discount. The
 * block subscribes to the size selection; the price line reads the same model without subscribing
 * and is drawn again along with its parent.
 */
import { currentPlace } from '@/shop/shopper/current_place';
import { spacedMoney, spacedPriceTag } from '@/shop/country/money';
import { useModel } from '@/core/state/use_model';
import { usePdp } from '../pdp_models';
import { PriceChips } from './price_chips';
import styles from './product_pricing.module.css';

/** The price of the product, or why it has none. */
export function ProductPricingData() {
  const { sizeSelection } = usePdp();
  useModel(sizeSelection);
  const { quickPrices, isOffered } = sizeSelection;
  const { sizes, priceOnRequest } = quickPrices?.data ?? {};
  // Until the prices arrive `priceOnRequest` is undefined, so in India an offered product already
  // has this paragraph, still empty.
  const isTaxed = currentPlace.globalCountryCode === 'IN' && !priceOnRequest;
  // Unknown `sizes` pass this check too, so the chips of an offered product are drawn before its
  // prices load; a loaded list without sizes hides them.
  return (
    <div className={styles.block}>
      <p className={styles.price}>
        <PriceLine />
      </p>
      {isOffered && sizes?.length !== 0 && (
        <>
          {isTaxed && <p className={styles.taxes}>{quickPrices && '(Inclusive of all taxes)'}</p>}
          <PriceChips />
        </>
      )}
    </div>
  );
}

function PriceLine() {
  const { sizeSelection } = usePdp();
  const { answer, quickPrices, selectedSize, price, isOffered, isSoldOut } = sizeSelection;
  const product = quickPrices?.data;
  if (!product) return <i className={styles.blank} />;
  // The region comes before the stock: a product that is both not offered and sold out gets the
  // region message.
  if (!isOffered) {
    return <strong className={styles.unavailable}>Product is not available in your region</strong>;
  }
  if (isSoldOut) return <strong className={styles.soldOut}>Sold Out</strong>;
  const { displayYouPay, displayMrp, discountPercentage = 0 } = price;
  if (product.priceOnRequest || !displayYouPay) return null;
  // The shop has converted the latest price of the product itself; the others are converted here.
  const withSign = answer?.data?.displayYouPay && !selectedSize ? spacedMoney : spacedPriceTag;
  return (
    <>
      <strong>{withSign(displayYouPay)}</strong>
      {discountPercentage !== 0 && (
        <>
          {' '}
          <s>{withSign(displayMrp)}</s> <em>{`${discountPercentage}% Off`}</em>
        </>
      )}
    </>
  );
}
