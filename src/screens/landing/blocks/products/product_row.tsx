/*
 * Draws a strip of product cards, or a short notice when there are none, and offers the
 * placeholders shown while products load. A tap on a card is tracked first and then opens the
 * product page, with the picture address passed along. The row keeps no state: what it shows
 * follows from the products it is given.
 */
import { BRAND } from '@/shop/config/brand';
import { spacedPriceTag } from '@/shop/country/money';
import type { ModelList } from '@/shop/product/model_list';
import { usePageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { noPDPCrash } from '@/shop/product/no_pdp_crash';
import { CustomImage } from '@/screens/frame/custom_image';
import { Sh } from '@/core/widgets/shimmer';
import { trackTap, type Place } from '../../open_block';
import { TapTarget } from '../block';
import { Strip } from '../strip';
import styles from './product_row.module.css';

const WIDTH = 175;
/**
 * The placeholders use this height too, so the pictures take their place without a jump.
 */
const HEIGHT = 253.4;

interface ProductRowProps extends Place {
  products: readonly ModelList[];
  /** The title of the block. */
  section?: string;
}

export function ProductRow({ products, section = BRAND, ...place }: ProductRowProps) {
  const context = usePageContext();
  const open = (product: ModelList, column: number) => {
    const { name: label = '', url = '', image: imageUrl } = product;
    // Tracking comes before the check of the address, so a tap on a product that can't be opened
    // is still reported, with an empty link.
    trackTap(place, { column, label, section, link: url, product });
    // An empty address counts as missing and goes to noPDPCrash, which leaves the shopper on this
    // page.
    if (url) void routePushTo(context, PDPPage({ url, imageUrl }));
    else noPDPCrash();
  };
  if (products.length === 0) return <p className={styles.empty}>Nothing here right now</p>;
  // The designer's name falls back to the brand for an empty string as well as for undefined.
  return (
    <Strip className={styles.row}>
      {products.map((product, column) => (
        <TapTarget key={column} className={styles.card} onTap={() => open(product, column)}>
          <CustomImage url={product.image} width={WIDTH} ratio={WIDTH / HEIGHT} />
          <span className={styles.words}>
            <b>{product.designerName || BRAND}</b>
            <span>{product.name}</span>
            <strong>{priceOf(product)}</strong>
          </span>
        </TapTarget>
      ))}
    </Strip>
  );
}

/**
 * The price on request wins over an amount, so displayYouPay is not shown even if it is set.
 */
const priceOf = ({ priceOnRequest, displayYouPay }: ModelList): string =>
  priceOnRequest ? 'Price on Request' : spacedPriceTag(displayYouPay);

/** As many placeholders as fit on the screen. */
export function ProductRowSkeleton() {
  // The count is fixed at three and not measured. The label tells screen readers what the empty
  // boxes mean.
  return (
    <div className={`${styles.row} ${styles.waiting}`} aria-busy="true" aria-label="Loading">
      {[0, 1, 2].map((column) => (
        <span key={column} className={styles.card}>
          <Sh on picture width="100%" height={HEIGHT} />
          <i />
          <i />
        </span>
      ))}
    </div>
  );
}
