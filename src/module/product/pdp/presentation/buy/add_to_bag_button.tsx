import { usePageContext } from '@/core/navigation/navigator/page_context';
import { BagCount } from '@/core/services/bag_count';
import { WishlistCartActionProv } from '@/core/services/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { PdpTracking } from '@/core/tracking/pdp_tracking';
import { Icon } from '@/core/widgets/icon';
import { productImages } from '@/images/product';
import { shellImages } from '@/images/shell';
import { heavyImpact } from '@/platform/haptics';
import { FavIcoc } from '../../../plp/presentation/widgets/fav_icon';
import { useWish } from '../../../plp/presentation/widgets/use_wish';
import { usePdp } from '../pdp_models';
import styles from './add_to_bag_button.module.css';
import { addProductCart } from './add_product_cart';
import { priceOnReqCall } from './price_on_request';

/** What to do with the product: wish for it, and buy it or ask for its price. */
export function AddToBagButton() {
  const { sizeSelection } = usePdp();
  useModel(sizeSelection);
  const { quickPrices, isSoldOut } = sizeSelection;
  const isOnRequest = quickPrices?.data?.priceOnRequest;
  return (
    <div className={styles.row}>
      <WishlistButton />
      {!isSoldOut && (isOnRequest ? <PriceOnRequestButton /> : <BagButton />)}
    </div>
  );
}

function WishlistButton() {
  const { provider, sizeSelection, page, productId } = usePdp();
  const { isWished, tap } = useWish(productId, (added) => {
    const origin = { querrYReq: page.attachQueryId };
    const { productDetail } = provider;
    const { selectedSize } = sizeSelection;
    new PdpTracking().productAddedRemovedToWishlist(productDetail, selectedSize, added, origin);
  });
  const toggle = () => {
    heavyImpact();
    tap();
  };
  return (
    <button type="button" className={styles.wish} aria-pressed={isWished} onClick={toggle}>
      <FavIcoc isWished={isWished} height={18} />
      {isWished ? 'WISHLISTED' : 'WISHLIST'}
    </button>
  );
}

function BagButton() {
  const context = usePageContext();
  const models = usePdp();
  useModel(appModel(WishlistCartActionProv));
  useModel(BagCount.bagCount);
  const isInBag = BagCount.checkInBagProdSize(
    models.productId,
    models.sizeSelection.selectedSize?.id ?? 0,
  );
  return (
    <button
      type="button"
      className={styles.buy}
      onClick={() => void addProductCart(context, models, isInBag)}
    >
      <Icon src={shellImages.bag} height={18} tint="var(--white)" />
      {isInBag ? 'GO TO BAG' : 'ADD TO BAG'}
    </button>
  );
}

function PriceOnRequestButton() {
  const models = usePdp();
  return (
    <button type="button" className={styles.buy} data-wide onClick={() => priceOnReqCall(models)}>
      <Icon src={productImages.whiteWhatsapp} height={18} />
      PRICE ON REQUEST
    </button>
  );
}
