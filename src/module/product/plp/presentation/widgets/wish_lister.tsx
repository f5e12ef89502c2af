import { useRef, useState } from 'react';
import type { ModelList } from '@/core/models/product/model_list';
import { usePageContext, type PageContext } from '@/core/navigation/navigator/page_context';
import { ROUTE_BACK_TO_PRODUCT } from '@/core/navigation/router';
import { BagCount } from '@/core/services/bag_count';
import { currentShopper } from '@/core/services/current_shopper';
import { WishlistCartActionProv } from '@/core/services/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { track } from '@/core/tracking/track';
import { FavIcoc } from './fav_icon';
import styles from './wish_lister.module.css';

interface WishListerProps {
  product: ModelList;
  /** The shop has put the product on the wishlist, or taken it off. */
  onChanged: (added: boolean) => void;
  height?: number;
}

/** The heart of a product: a tap puts it on the wishlist, another takes it off. */
export function WishLister({ product: { id, name }, onChanged, height = 21 }: WishListerProps) {
  const context = usePageContext();
  useModel(BagCount.wishlistItems);
  const isWished = BagCount.findProdInWishlist(id);
  // What was asked for shows at once; where the shop refuses, the heart goes back.
  const [asked, setAsked] = useState<boolean>();
  const isBusy = useRef(false);
  if (id === undefined) return null;

  const toggle = async () => {
    if (currentShopper.isGuest && !(await signIn(context))) return;
    setAsked(!isWished);
    const actions = appModel(WishlistCartActionProv);
    const isDone = await actions.addRemoveFromWishlistFunc(context, isWished, id);
    setAsked(undefined);
    if (isDone) onChanged(!isWished);
  };
  const tap = () => {
    if (isBusy.current) return;
    isBusy.current = true;
    void toggle().finally(() => (isBusy.current = false));
  };
  return (
    <button
      type="button"
      className={styles.heart}
      aria-label={`Wishlist: ${name ?? 'this product'}`}
      aria-pressed={asked ?? isWished}
      onClick={tap}
    >
      <FavIcoc isWished={asked ?? isWished} height={height} />
    </button>
  );
}

/** Tells whether the guest has signed in from the sheet and goes on here. */
async function signIn(context: PageContext): Promise<boolean> {
  track('Lets Get Personal Modal Shown', 'Add to Wishlist', '');
  const { CustomBottomSheet } = await import('@/core/widgets/popups/custom_bottom_sheet');
  const answer = await new CustomBottomSheet().getLoginBottomSheet(context, ROUTE_BACK_TO_PRODUCT);
  return answer === ROUTE_BACK_TO_PRODUCT;
}
