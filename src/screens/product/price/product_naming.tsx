/*
 * Shows the designer and the name of the product, and leads from the designer to a listing page.
 * Both texts may come from the tapped card at first and are replaced when the product has loaded.
 * The skeleton appears only while neither source has any data.
 */
import { BRAND } from '@/shop/config/brand';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { PLPDesignView } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { useModel } from '@/core/state/use_model';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { usePdp, type PdpModels } from '../pdp_models';
import styles from './product_naming.module.css';

/** The designer and the name of the product. */
export function ProductNamingWidget() {
  const context = usePageContext();
  const models = usePdp();
  // Subscribes to the product's data alone, which is all that is drawn; the tap reads the rest
  // from the provider.
  const product = useModel(models.provider, ({ productDetail }) => productDetail?.data);
  if (!product) return <NamingSkeleton />;
  return (
    <div className={styles.names}>
      <button
        type="button"
        className={styles.designer}
        onClick={() => clickOndesignerName(context, models)}
      >
        {product.designerName || BRAND}
      </button>
      {product.name && <h2 className={styles.name}>{product.name}</h2>}
    </div>
  );
}

function clickOndesignerName(context: PageContext, { provider }: PdpModels): void {
  const { productDetail } = provider;
  const { designerUrl: url, designerName: name } = productDetail?.data ?? {};
  // Sent even without a designer url, in which case the tap leads nowhere.
  PdpTracking.productDesignerClicked(productDetail);
  // Falls back to the brand just as the button's label does, so the page opened bears the name
  // that was tapped.
  if (url) void routePushTo(context, PLPDesignView({ name: name || BRAND, url }));
}

const NamingSkeleton = () => (
  <div className={styles.skeleton}>
    <i />
    <i />
  </div>
);
