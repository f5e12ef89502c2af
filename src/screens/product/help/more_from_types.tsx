/*
 * Turns the product's moreOptions into buttons that lead to listing pages. The product is read
 * from the provider without subscribing, so a new product shows up only when the parent draws this
 * again.
 */
import { BRAND } from '@/shop/config/brand';
import type { MoreOption } from '@/shop/product/product_side_records';
import { usePageContext } from '@/core/navigation/page_context';
import { PLPDesignView } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { usePdp } from '../pdp_models';
import styles from './more_from_types.module.css';

/** Links to more products of the same designer, colour or category. */
export function MoreFromTypes() {
  const context = usePageContext();
  const { productDetail } = usePdp().provider;
  // Options without a page title would be buttons without a label. A missing product or list ends
  // as an empty array, and then nothing is drawn.
  const options = productDetail?.data?.moreOptions?.filter((option) => option.pageTitle) ?? [];
  if (options.length === 0) return null;
  const open = (option: MoreOption) => {
    // The kind of link is told from its texts, and the title wins: with 'DESIGNER' in the title
    // and color_id in the url, the designer event is sent.
    if (option.title?.includes('DESIGNER')) PdpTracking.productDesignerClicked(productDetail);
    else if (option.url?.includes('color_id')) PdpTracking.productColorClicked(productDetail);
    else PdpTracking.productCategoryClicked(productDetail);
    const { pageTitle: name = BRAND, url } = option;
    // An option without a url is still reported, but leads nowhere.
    if (url) void routePushTo(context, PLPDesignView({ name, url }));
  };
  return (
    <div className={styles.row}>
      {options.map((option, index) => (
        <button key={index} type="button" onClick={() => open(option)}>
          {option.pageTitle}
          <Icon src={commonImages.arrowLeft} height={10} tint="var(--charcoal)" />
        </button>
      ))}
    </div>
  );
}
