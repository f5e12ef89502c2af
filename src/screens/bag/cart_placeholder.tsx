import { BagCount } from '@/shop/shopper/bag_count';
import { Sh } from '@/core/widgets/shimmer';
import { ProductItemPlaceholder } from './line/product_item';
import { RouteStrip } from './sums/route_strip';
import styles from './cart_listing.module.css';

/** No phone has room for more lines. */
const MOST = 6;

/** Shown while the bag loads, with as many lines as the bag is known to hold. */
export function CartPlaceholder() {
  const count = Math.min(Math.max(1, BagCount.bagCount.value ?? 2), MOST);
  return (
    <>
      <RouteStrip step={0} />
      <div className={styles.list} aria-busy="true">
        <div className={styles.promises}>
          <Sh on width={150} height={13} />
          <Sh on width={150} height={13} />
          <Sh on width={287} height={14} />
        </div>
        <div className={styles.title}>
          <Sh on width={129} height={19} />
        </div>
        {Array.from({ length: count }, (_, index) => (
          <ProductItemPlaceholder key={index} />
        ))}
        <Sh on width="100%" height={48} />
        <Sh on width="100%" height={48} />
      </div>
    </>
  );
}
