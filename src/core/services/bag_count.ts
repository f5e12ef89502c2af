import type { CartItem } from '@/core/models/account_insights_model';
import { ValueNotifier } from '@/core/state/change_notifier';

/** What the bag and the wishlist hold, as the backend last told it. */
export const BagCount = {
  bagCount: new ValueNotifier<number | undefined>(0),
  wishlistCount: new ValueNotifier<number | undefined>(0),
  wishlistItems: [] as readonly number[],
  cartBagItems: [] as readonly CartItem[],

  findProdInWishlist: (productId: number | undefined): boolean =>
    BagCount.wishlistItems.some((item) => item === productId),

  checkInBagProdSize: (productId: number | undefined, sizeId: number | undefined): boolean =>
    BagCount.cartBagItems.some((line) => line.productId === productId && line.sizeId === sizeId),

  reset(): void {
    BagCount.wishlistCount.value = 0;
    BagCount.wishlistItems = [];
    BagCount.cartBagItems = [];
    BagCount.bagCount.value = 0;
  },
};
