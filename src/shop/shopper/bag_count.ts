import type { AccountInsightsData, CartItem } from './account_insights_model';
import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';
import { isSameJson } from '@/core/utils/json_record';

/** The contents of the bag and the wishlist, as the shop last sent them. */
export const BagCount = {
  bagCount: new ValueNotifier<number | undefined>(0),
  wishlistCount: new ValueNotifier<number | undefined>(0),
  wishlistItems: new ValueNotifier<readonly number[]>([]),
  cartBagItems: new ValueNotifier<readonly CartItem[]>([]),
  /** The ids of the gift cards in the bag. */
  giftCards: [] as readonly (number | undefined)[],
  /** Notifies whenever the shop says that nothing is in the bag, also if that was known. */
  emptied: new ChangeNotifier(),

  findProdInWishlist: (productId: number | undefined): boolean =>
    BagCount.wishlistItems.value.some((item) => item === productId),

  checkInBagProdSize: (productId: number | undefined, sizeId: number | undefined): boolean =>
    BagCount.cartBagItems.value.some(
      (line) => line.productId === productId && line.sizeId === sizeId,
    ),

  adopt({ wishlistCount, wishlistItems, cartCount, cartItems = [] }: AccountInsightsData): void {
    BagCount.wishlistCount.value = wishlistCount;
    BagCount.wishlistItems.value = wishlistItems ?? [];
    const { bagCount, cartBagItems } = BagCount;
    if (cartCount === 0) BagCount.emptied.notifyListeners();
    // Pages load the bag again when its lines are replaced, so equal ones stay.
    if (cartCount === bagCount.value && isSameJson(cartItems, cartBagItems.value)) return;
    bagCount.value = cartCount;
    cartBagItems.value = cartItems;
  },

  adoptWishlist(items: readonly number[]): void {
    BagCount.wishlistCount.value = items.length;
    BagCount.wishlistItems.value = items;
  },

  /** `count` may be higher than the number of lines, because gift cards count as well. */
  adoptBag(lines: readonly CartItem[], count = lines.length): void {
    BagCount.bagCount.value = count;
    BagCount.cartBagItems.value = lines;
  },

  reset(): void {
    BagCount.adopt({ wishlistCount: 0, cartCount: 0 });
    BagCount.giftCards = [];
  },
};
