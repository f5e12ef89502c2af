import type { PageContext } from '@/core/navigation/navigator/page_context';
import { loadingView, popOutloadingView } from '@/core/networking/loader';
import { ProfileProvider } from '@/core/providers/profile_provider';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { BagCount } from './bag_count';

interface WishlistOptions {
  /** The bag's own call follows and takes the overlay down. */
  moveToBag?: boolean;
  /** Off: no word of a success. */
  toastNotToShow?: boolean;
}

/** The way to the wishlist for the whole app. What they hold stands in `BagCount`. */
export class WishlistCartActionProv extends ChangeNotifier {
  /** Tells whether the shop has agreed; if not, the shopper knows why. */
  async addRemoveFromWishlistFunc(
    context: PageContext,
    remove: boolean,
    productId: number,
    { moveToBag = false, toastNotToShow = true }: WishlistOptions = {},
  ): Promise<boolean> {
    loadingView(context);
    const items = await new ProfileProvider().addRemoveProToWishlist(
      context,
      remove,
      productId,
      toastNotToShow,
    );
    if (items) BagCount.adoptWishlist(items);
    this.notifyListeners();
    if (!moveToBag || !items) popOutloadingView();
    return items !== undefined;
  }
}
