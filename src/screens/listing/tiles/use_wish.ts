import { useRef, useState } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { ROUTE_BACK_TO_PRODUCT } from '@/shop/navigation/router';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { WishlistCartActionProv } from '@/shop/bag/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { track } from '@/shop/tracking/track';
import { openSheet } from '@/screens/sheets/open_sheet';

/**
 * Whether a product is on the wishlist, and the function that adds or removes it. A guest signs in
 * first, and the tap then takes effect. `onChanged` is called when the shop has agreed.
 */
export function useWish(id: number | undefined, onChanged: (added: boolean) => void) {
  const context = usePageContext();
  useModel(BagCount.wishlistItems);
  const isWished = BagCount.findProdInWishlist(id);
  // The heart changes at the tap, and changes back if the shop refuses.
  const [asked, setAsked] = useState<boolean>();
  const isBusy = useRef(false);

  const toggle = async () => {
    if (id === undefined) return;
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
  return { isWished: asked ?? isWished, tap };
}

/** Returns whether the guest has signed in and stays on this page. */
async function signIn(context: PageContext): Promise<boolean> {
  const answer = await openSheet(context, (sheets) => {
    track('Lets Get Personal Modal Shown', 'Add to Wishlist', '');
    return sheets.getLoginBottomSheet(context, ROUTE_BACK_TO_PRODUCT);
  });
  return answer === ROUTE_BACK_TO_PRODUCT;
}
