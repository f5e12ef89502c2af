import type { Properties } from '@/core/engagement/visitor';
import type { ModelList } from '@/core/models/product/model_list';
import { productAddedRemovedToWishlist, productClickedQuickView } from './click_trackhandler';

/** What happens on the product page, and on the cards of its rails. */
export class PdpTracking {
  productExtrasViewedClicked(
    card: ModelList,
    category: string,
    position: number,
    extra: Properties,
    firebaseExtra?: Properties,
  ): void {
    const more = { querryReq: false, extra, firebaseExtra };
    productClickedQuickView(card, category, position, more);
  }

  prodRecViewAddRem2Wishlist(
    card: ModelList,
    added: boolean,
    category: string,
    querryReq: boolean,
  ): void {
    productAddedRemovedToWishlist(card, added, category, 0, { querryReq });
  }
}
