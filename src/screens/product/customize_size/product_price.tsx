import { priceTag } from '@/shop/country/money';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import styles from './product_price.module.css';

interface ProductPriceProps {
  /** If undefined, its place stays empty, so that nothing moves when a size is chosen. */
  size: ProductSize | undefined;
  compact?: boolean;
}

export function ProductPrice({ size, compact }: ProductPriceProps) {
  const { displayMrp, displayYouPay, discountPercentage } = size ?? {};
  return (
    <p className={styles.price} data-compact={compact || undefined}>
      {discountPercentage ? (
        <>
          {priceTag(displayYouPay)} <s>{priceTag(displayMrp)}</s>{' '}
          <em>{`(${discountPercentage}% OFF)`}</em>
        </>
      ) : (
        size && priceTag(displayMrp)
      )}
    </p>
  );
}
