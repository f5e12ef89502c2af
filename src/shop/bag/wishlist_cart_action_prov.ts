import type { ModelList } from '@/shop/product/model_list';
import type { PageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { CartProvider, type BagChange, type BagPiece, type GiftCardLine } from './cart_provider';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { BagCount } from '@/shop/shopper/bag_count';

interface WishlistOptions {
  /** Off: no word of a success. */
  toastNotToShow?: boolean;
}

interface BagOptions {
  /** The product goes into the bag with its measurements. */
  fromCustomizationPage?: boolean;
  /** In place of a product. */
  giftCardItem?: GiftCardLine;
}

/** The way to the wishlist and the bag for the whole app. What they hold stands in `BagCount`. */
export class WishlistCartActionProv extends ChangeNotifier {
  /** Tells whether the shop has agreed; if not, the shopper knows why. */
  async addRemoveFromWishlistFunc(
    context: PageContext,
    remove: boolean,
    productId: number,
    { toastNotToShow = true }: WishlistOptions = {},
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
    showLoader: boolean,
    options?: BagOptions,
  ): Promise<boolean> {
    const change = () => this.changeBag(add, product, options);
    return Array.isArray(await (showLoader ? whileBusy(change) : change()));
  }

  /**
   * From the wishlist into the bag, where it may be already. It leaves the wishlist last, so that it
   * is always in one of them. Tells whether it is in the bag now.
   */
  async moveToBag(context: PageContext, product: ModelList, isInBag = false): Promise<boolean> {
    if (!isInBag && !(await whileBusy(() => this.changeBag(true, product)))) return false;
    const silently = { toastNotToShow: false };
    await this.addRemoveFromWishlistFunc(context, true, product.id!, silently);
    return true;
  }

  /**
   * From the bag onto the wishlist, where it may be already. It leaves the bag last. Tells whether it
   * has left it.
   */
  async moveToWishlist(context: PageContext, line: ModelList): Promise<boolean> {
    const isWished =
      (await this.addRemoveFromWishlistFunc(context, false, line.id!)) ||
      BagCount.findProdInWishlist(line.id);
    return isWished && this.addRemoveProdToCart(false, line, true);
  }

  private async changeBag(
    add: boolean,
    product: BagPiece | undefined,
    { fromCustomizationPage = false, giftCardItem }: BagOptions = {},
  ): Promise<BagChange> {
    const change = await CartProvider.addRemoveCartItem(
      add,
      fromCustomizationPage,
      giftCardItem,
      product,
    );
    if (Array.isArray(change)) BagCount.adoptBag(change);
    this.notifyListeners();
    return change;
  }
}
