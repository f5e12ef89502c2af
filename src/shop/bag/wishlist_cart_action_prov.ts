import type { ModelList } from '@/shop/product/model_list';
import type { PageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { CartTracking } from './cart_tracking';
import { CartProvider, type BagChange, type BagPiece, type GiftCardLine } from './cart_provider';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { BagCount } from '@/shop/shopper/bag_count';

interface ChangeOptions {
  /** False: a success shows no toast. */
  toastNotToShow?: boolean;
}

interface BagOptions extends ChangeOptions {
  /** The product goes into the bag with its measurements. */
  fromCustomizationPage?: boolean;
  /** The gift card to change instead of a product. */
  giftCardItem?: GiftCardLine;
}

/** Changes the wishlist and the bag, for the whole app. `BagCount` has their contents. */
export class WishlistCartActionProv extends ChangeNotifier {
  /** Tells whether the shop has agreed; if not, the shopper knows why. */
  async addRemoveFromWishlistFunc(
    context: PageContext,
    remove: boolean,
    productId: number,
    { toastNotToShow = true }: ChangeOptions = {},
  ): Promise<boolean> {
    const items = await whileBusy(() =>
      ProfileProvider.addRemoveProToWishlist(context, remove, productId, toastNotToShow),
    );
    if (items) BagCount.adoptWishlist(items);
    this.notifyListeners();
    return items !== undefined;
  }

  /** Tells whether the shop has agreed; if not, the shopper knows why. */
  async addRemoveProdToCart(
    add: boolean,
    product: BagPiece | undefined,
    options?: BagOptions,
  ): Promise<boolean> {
    return Array.isArray(await whileBusy(() => this.changeBag(add, product, options)));
  }

  /**
   * Moves a product from the wishlist to the bag, where it may be already. The product leaves the
   * wishlist last, so that it is always in one of the two. Gives true if it is in the bag now.
   */
  async moveToBag(context: PageContext, product: ModelList, isInBag = false): Promise<boolean> {
    if (!isInBag) {
      if (!(await whileBusy(() => this.changeBag(true, product)))) return false;
      CartTracking.productAddFromWishlist(product);
    }
    const silently = { toastNotToShow: false };
    await this.addRemoveFromWishlistFunc(context, true, product.id!, silently);
    return true;
  }

  /**
   * Moves a line from the bag to the wishlist, where the product may be already. The line leaves
   * the bag last. Gives true if it has left the bag.
   */
  async moveToWishlist(context: PageContext, line: ModelList): Promise<boolean> {
    const isAdded = await this.addRemoveFromWishlistFunc(context, false, line.id!);
    if (!isAdded && !BagCount.findProdInWishlist(line.id)) return false;
    // The shopper reads where the product has gone, not that it has left the bag.
    return this.addRemoveProdToCart(false, line, { toastNotToShow: !isAdded });
  }

  private async changeBag(
    add: boolean,
    product: BagPiece | undefined,
    { fromCustomizationPage = false, giftCardItem, toastNotToShow }: BagOptions = {},
  ): Promise<BagChange> {
    const change = await CartProvider.addRemoveCartItem(
      add,
      fromCustomizationPage,
      giftCardItem,
      product,
      toastNotToShow,
    );
    if (Array.isArray(change)) BagCount.adoptBag(change);
    this.notifyListeners();
    return change;
  }
}
