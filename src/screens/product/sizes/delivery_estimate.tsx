/*
 * Turns the state of the size selection into one line about shipping. `ShippingLine` needs no
 * model, so the size guide can use it with a size of its own.
 */
import type { ProductSize } from '@/shop/product/sizes/product_size';
import { useModel } from '@/core/state/use_model';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { usePdp } from '../pdp_models';
import styles from './delivery_estimate.module.css';

/** When the product will be sent in the chosen size. */
export function DeliveryEstimate() {
  const { sizeSelection } = usePdp();
  // The result isn't needed, but the call redraws this on each change; the getters read below
  // don't do so by themselves.
  useModel(sizeSelection);
  const { selectedSize, quickPricesLoading, isSoldOut } = sizeSelection;
  if (isSoldOut) return null;
  // The empty line shows only while a chosen size waits for prices. The request to select a size
  // needs none and appears at once.
  if (selectedSize && quickPricesLoading) return <span className={styles.line} />;
  return <ShippingLine size={selectedSize} />;
}

/** When a size will be sent, in the shop's own words. */
export function ShippingLine({ size }: { size: ProductSize | undefined }) {
  if (!size) {
    return <span className={styles.line}>Please select a size for an estimated shipping time</span>;
  }
  return (
    <span className={styles.line}>
      <Icon src={commonImages.success} height={16} />
      <span>
        Product will be shipped by <b>{size.estimatedDelivery || '-'}</b>
      </span>
    </span>
  );
}
