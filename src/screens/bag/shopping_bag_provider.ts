import type { CartItem } from '@/shop/shopper/account_insights_model';
import type { GiftCardModel } from '@/shop/bag/gift_card_model';
import type { ShopShipPageModel } from '@/shop/bag/shop_ship_page_model';
import { ModelList } from '@/shop/product/model_list';
import type { PageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { insights } from '@/shop/account/insights';
import { pricedBag } from '@/shop/bag/priced_bag';
import { CartProvider } from '@/shop/bag/cart_provider';
import { BAG_EMPTY, CheckoutProvider, type OrderNotes } from '@/shop/checkout/checkout_provider';
import { BagCount } from '@/shop/shopper/bag_count';
import { savedCustomizations } from '@/shop/product/sizes/saved_customizations';
import { WishlistCartActionProv } from '@/shop/bag/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { ScreenLoad } from '@/core/state/screen_load';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { track } from '@/shop/tracking/track';
import { customSnackBar } from '@/core/popups/toast';

/** Who can't go on before the bag is priced reads so. */
export const BAG_ON_ITS_WAY = "We're trying to fetch your cart";

type Dependent = () => Promise<unknown>;

interface Told {
  /** Off on pages that tell of it in their own words. */
  noTrack?: boolean;
}

/**
 * The bag as the shop prices it, one for all pages from the bag to the payment, and what the shopper
 * says about the order. An empty bag is an answer, too.
 */
export class ShoppingBagProv extends ScreenLoad<ShopShipPageModel> {
  notes: Required<OrderNotes> = noNotes();
  private opened: 'bag' | 'checkout' | undefined;
  /** Whoever signs in from the bag comes back to another one, and goes on with her notes. */
  private bagPages = 0;
  private readonly dependents = new Set<Dependent>();
  /** What was in the bag when it was priced. */
  private priced: readonly CartItem[] | undefined;

  constructor() {
    super(() => this.price());
    pricedBag.ask = async () => {
      await insights.look();
      await this.reprice();
      return this.error === undefined ? this.answer : undefined;
    };
  }

  get isEmpty(): boolean {
    return this.answer?.code === BAG_EMPTY;
  }

  /** What is taken off has left nothing to pay. */
  get isPaid(): boolean {
    const { totalAmountPayable, placeOrderButton } = this.answer?.data ?? {};
    return totalAmountPayable === '0' && placeOrderButton === true;
  }

  /** The sign in front of every amount of the bag; where the shop sends none, the shopper's own is. */
  get currencySymbol(): string | undefined {
    return this.answer?.data?.currencySymbol;
  }

  /** The bag has changed since it was priced, or may have. */
  get isOutdated(): boolean {
    const isInDoubt = insights.isInDoubt || pricedBag.isInDoubt;
    return isInDoubt || this.priced !== BagCount.cartBagItems.value;
  }

  /** A page opens that shows the bag; the load that follows is told as a view of it. */
  opensOn(page: 'bag' | 'checkout'): void {
    this.opened = page;
    if (page === 'checkout') return;
    if (this.bagPages === 0) this.notes = noNotes();
    this.bagPages += 1;
    this.answer = undefined;
  }

  bagPageCloses(): void {
    this.bagPages -= 1;
  }

  /** The order that stands has taken what was in the bag, and what was said about it. */
  ordered(): void {
    this.notes = noNotes();
    this.priced = undefined;
  }

  /** Goes out with the next load. */
  note(notes: Partial<OrderNotes>): void {
    this.notes = { ...this.notes, ...notes };
    this.notifyListeners();
  }

  /**
   * The bag, or what pays it, has changed: what stood there is wrong now, and what else depends on
   * the sums is loaded along with them.
   */
  async reprice(): Promise<void> {
    const others = Array.from(this.dependents, (load) => load());
    await Promise.all([this.load(), ...others]);
    if (this.error === undefined) return;
    this.answer = undefined;
    this.notifyListeners();
  }

  /** Loads `dependent` whenever the bag is priced anew, until the returned function is called. */
  repricesWith(dependent: Dependent): () => void {
    this.dependents.add(dependent);
    return () => this.dependents.delete(dependent);
  }

  /** Takes a product or a gift card out of the bag. Tells whether it has gone. */
  async removeCartItemApi(
    item: ModelList | GiftCardModel,
    { noTrack = false }: Told = {},
  ): Promise<boolean> {
    const isProduct = item instanceof ModelList;
    const hasGone = await appModel(WishlistCartActionProv).addRemoveProdToCart(
      false,
      isProduct ? item : undefined,
      true,
      { giftCardItem: isProduct ? undefined : item },
    );
    if (!hasGone) return this.unchanged();
    if (isProduct) forgetMeasurements(item);
    if (!noTrack && isProduct) CartTracking.removeFromCart(item);
    else if (!noTrack) track('Product Removed', 'Cart', 'Gift Card');
    await whileBusy(() => this.reprice());
    return true;
  }

  /** Puts a line on the wishlist instead. Tells whether it has left the bag. */
  async movetoWishlistApi(
    context: PageContext,
    line: ModelList,
    { noTrack = false }: Told = {},
  ): Promise<boolean> {
    if (!(await appModel(WishlistCartActionProv).moveToWishlist(context, line))) {
      return this.unchanged();
    }
    forgetMeasurements(line);
    if (!noTrack) CartTracking.moveToWishlist(line);
    await whileBusy(() => this.reprice());
    return true;
  }

  /** Brings a wished product into the bag, in the size that was chosen. */
  async addFromWishlist(context: PageContext, line: ModelList, isInBag = false): Promise<void> {
    if (!(await appModel(WishlistCartActionProv).moveToBag(context, line, isInBag))) {
      await this.unchanged();
      return;
    }
    if (!isInBag) CartTracking.productAddFromWishlist(line, line.sizeName ?? 'NA');
    await whileBusy(() => this.reprice());
  }

  /**
   * Changes what is made to measure, and for which size; the line goes by the one that it had so
   * far. Tells whether the shop has agreed.
   */
  async upadteProductInCart(line: ModelList, sizeId: number): Promise<boolean> {
    const { success, message } = await whileBusy(() =>
      CartProvider.updateCartItem(line, line.id!, sizeId),
    );
    customSnackBar(success ?? message);
    return success !== undefined;
  }

  /** For a change that hasn't come about; the shop may have told meanwhile that the bag is another. */
  private async unchanged(): Promise<false> {
    if (this.answer && this.isOutdated) await whileBusy(() => this.reprice());
    return false;
  }

  private async price(): Promise<ShopShipPageModel> {
    const { opened } = this;
    this.opened = undefined;
    if (insights.isInDoubt) await insights.look();
    const items = BagCount.cartBagItems.value;
    const summary = await CheckoutProvider.getShippingPageList(this.notes, opened);
    if (summary.error === undefined) this.priced = items;
    if (summary.error === undefined || summary.code === BAG_EMPTY) pricedBag.learned();
    if (summary.code !== BAG_EMPTY) return summary;
    BagCount.adoptBag([]);
    this.priced = BagCount.cartBagItems.value;
    CartTracking.commonCartTrack('Empty Cart', 'Cart Empty');
    return { code: BAG_EMPTY };
  }
}

/** What was measured for a line is of no use without it. */
const forgetMeasurements = ({ id, sizeId }: ModelList): void =>
  savedCustomizations.forget(id, sizeId);

const noNotes = () => ({ isGift: false, giftMessage: '', orderInstructions: '' });
