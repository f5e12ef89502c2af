import type { CartItem } from '@/shop/shopper/account_insights_model';
import type { GiftCardModel } from '@/shop/bag/gift_card_model';
import type { ShopShipPageModel } from '@/shop/bag/shop_ship_page_model';
import { ModelList } from '@/shop/product/model_list';
import type { PageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { insights } from '@/shop/account/insights';
import { PATIENCE } from '@/shop/backend/owner';
import { isBagInDoubt, pricedBag } from '@/shop/bag/priced_bag';
import { CartProvider } from '@/shop/bag/cart_provider';
import { BAG_EMPTY, CheckoutProvider, noNotes, type OrderNotes } from './checkout_provider';
import { orderUnderWay } from './order_under_way';
import { BagCount } from '@/shop/shopper/bag_count';
import { savedCustomizations } from '@/shop/product/sizes/saved_customizations';
import { WishlistCartActionProv } from '@/shop/bag/wishlist_cart_action_prov';
import { appModel } from '@/core/state/app_models';
import { DataState } from '@/core/state/data_state';
import { ScreenLoad } from '@/core/state/screen_load';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { CheckoutTracking } from './checkout_tracking';
import { track } from '@/shop/tracking/track';
import { customSnackBar } from '@/core/popups/toast';
import { within } from '@/core/utils/within';

/** Shown when the shopper tries to go on before the bag has been priced. */
export const BAG_ON_ITS_WAY = "We're trying to fetch your cart";

/** In milliseconds. An empty bag waits no longer for what became of her last order. */
const NEWS_TIME = 5000;

type Dependent = () => Promise<unknown>;

interface Reporting {
  /** Set on pages that report the change with an event of their own. */
  noTrack?: boolean;
}

/**
 * The bag as the shop prices it, one for all pages from the bag to the payment, and what the shopper
 * says about the order. An empty bag is an answer, too.
 */
export class ShoppingBagProv extends ScreenLoad<ShopShipPageModel> {
  notes = noNotes();
  private opened: 'bag' | 'checkout' | undefined;
  /** The notes that the shop has last been told. */
  private savedNotes: OrderNotes | undefined;
  /** How many bag pages are open. Signing in opens another one, and the notes must survive that. */
  private bagPages = 0;
  /** One for each open page that has asked for it: two payment pages name the same load. */
  private dependents: readonly Dependent[] = [];
  /** The bag's items when it was last priced. */
  private priced: readonly CartItem[] | undefined;
  private readonly stopListening: () => void;

  constructor() {
    super(() => this.price(), PATIENCE);
    this.stopListening = BagCount.emptied.addListener(() => (this.notes = noNotes()));
  }

  get isEmpty(): boolean {
    return this.answer?.code === BAG_EMPTY;
  }

  /** Points, coupons or credit already cover the whole amount. */
  get isPaid(): boolean {
    const { totalAmountPayable, placeOrderButton } = this.answer?.data ?? {};
    return totalAmountPayable === '0' && placeOrderButton === true;
  }

  /** The sign before every amount of the bag. If the shop sends none, the shopper's own is used. */
  get currencySymbol(): string | undefined {
    return this.answer?.data?.currencySymbol;
  }

  /** The bag has changed since it was priced, or may have changed. */
  get isOutdated(): boolean {
    return isBagInDoubt() || this.priced !== BagCount.cartBagItems.value;
  }

  /** Call when a page opens that shows the bag; its first good load is reported as a view of it. */
  opensOn(page: 'bag' | 'checkout'): void {
    this.opened = page;
    if (page === 'checkout') return;
    // An order that wasn't placed keeps its notes, also after a restart.
    if (this.bagPages === 0) this.notes = orderUnderWay.order?.notes ?? noNotes();
    this.bagPages += 1;
    this.answer = undefined;
  }

  /** Call when that page closes. If the bag has never loaded there, nobody has seen it. */
  closesOn(page: 'bag' | 'checkout'): void {
    if (page === 'bag') {
      this.bagPages -= 1;
      if (this.bagPages > 0) return;
    }
    if (this.opened === page) this.opened = undefined;
  }

  /** Call when an order is placed: its notes and items no longer belong to the bag. */
  ordered(): void {
    this.notes = noNotes();
    this.priced = undefined;
  }

  /** Keeps notes on the order; they are sent with the next load. */
  note(notes: Partial<OrderNotes>): void {
    this.notes = { ...this.notes, ...notes };
    if (orderUnderWay.order) orderUnderWay.note({ notes: this.notes });
    this.notifyListeners();
  }

  /**
   * Call when the bag or its payment has changed. Loads the bag again with everything that depends
   * on its sums.
   */
  async reprice(): Promise<void> {
    const others = Array.from(new Set(this.dependents), (load) => load());
    await Promise.all([this.reload(), ...others]);
  }

  /** Asks the shop how the bag stands; undefined if it can't be reached. */
  async ask(): Promise<ShopShipPageModel | undefined> {
    void insights.look();
    await this.reprice();
    return this.state === DataState.fetched ? this.answer : undefined;
  }

  /** Loads `dependent` whenever the bag is priced anew, until the returned function is called. */
  repricesWith(dependent: Dependent): () => void {
    this.dependents = [...this.dependents, dependent];
    return () => {
      this.dependents = this.dependents.toSpliced(this.dependents.indexOf(dependent), 1);
    };
  }

  /** Takes a product or a gift card out of the bag. Returns whether it has gone. */
  async removeCartItemApi(
    item: ModelList | GiftCardModel,
    { noTrack = false }: Reporting = {},
  ): Promise<boolean> {
    const isProduct = item instanceof ModelList;
    const hasGone = await appModel(WishlistCartActionProv).addRemoveProdToCart(
      false,
      isProduct ? item : undefined,
      { giftCardItem: isProduct ? undefined : item },
    );
    if (!hasGone) return this.unchanged();
    if (isProduct) forgetMeasurements(item);
    if (!noTrack && isProduct) CartTracking.removeFromCart(item);
    else if (!noTrack) track('Product Removed', 'Cart', 'Gift Card');
    await whileBusy(() => this.reprice());
    return true;
  }

  /** Moves a line to the wishlist. Returns whether it has left the bag. */
  async movetoWishlistApi(
    context: PageContext,
    line: ModelList,
    { noTrack = false }: Reporting = {},
  ): Promise<boolean> {
    if (!(await appModel(WishlistCartActionProv).moveToWishlist(context, line))) {
      return this.unchanged();
    }
    forgetMeasurements(line);
    if (!noTrack) CartTracking.moveToWishlist(line);
    await whileBusy(() => this.reprice());
    return true;
  }

  /** Moves a product from the wishlist to the bag, in the size that was chosen. */
  async addFromWishlist(context: PageContext, line: ModelList, isInBag = false): Promise<void> {
    if (!(await appModel(WishlistCartActionProv).moveToBag(context, line, isInBag))) {
      await this.unchanged();
      return;
    }
    await whileBusy(() => this.reprice());
  }

  /**
   * Changes the measurements of a line and its size; `line` still has the old size. Returns whether
   * the shop has agreed.
   */
  async upadteProductInCart(line: ModelList, sizeId: number): Promise<boolean> {
    const { success, message } = await whileBusy(async () => {
      const answer = await CartProvider.updateCartItem(line, line.id!, sizeId);
      // The bag may lie below, and would show the old size for a moment.
      if (answer.success !== undefined && this.bagPages > 0) await this.reprice();
      return answer;
    });
    customSnackBar(success ?? message);
    return success !== undefined;
  }

  override dispose(): void {
    this.stopListening();
    super.dispose();
  }

  /** With the old answer she could order, though the shop doesn't know her latest notes. */
  protected override fail(failure: ShopShipPageModel | undefined): void {
    if (this.savedNotes !== this.notes) this.answer = undefined;
    super.fail(failure);
  }

  /** Call when a change has failed: the shop may have said that the bag is different by now. */
  private async unchanged(): Promise<false> {
    if (this.answer && this.isOutdated) await whileBusy(() => this.reprice());
    return false;
  }

  private async price(): Promise<ShopShipPageModel> {
    if (insights.isInDoubt) void insights.look();
    const items = BagCount.cartBagItems.value;
    const { notes } = this;
    const { order } = orderUnderWay;
    const wasEmpty = BagCount.bagCount.value === 0;
    const summary = await CheckoutProvider.getShippingPageList(notes);
    if (summary.error === undefined) {
      this.savedNotes = notes;
      this.priced = items;
      BagCount.giftCards = summary.data?.giftCard?.map(({ giftCardId }) => giftCardId) ?? [];
      this.reportView(summary);
    }
    if (summary.error === undefined || summary.code === BAG_EMPTY) pricedBag.learned();
    if (summary.code !== BAG_EMPTY) return summary;
    // She may have paid, also after the shop's first no. Then she reads of her order, not of an empty bag.
    const news = orderUnderWay.ask();
    const isNoNews = wasEmpty && order?.stage === 'refused';
    if (!isNoNews) await within(NEWS_TIME, news);
    const wasOrdered = order && !orderUnderWay.order;
    if (!wasOrdered) customSnackBar(summary.error);
    BagCount.adoptBag([]);
    BagCount.emptied.notifyListeners();
    this.priced = BagCount.cartBagItems.value;
    CartTracking.commonCartTrack('Empty Cart', 'Cart Empty');
    return { code: BAG_EMPTY };
  }

  private reportView(summary: ShopShipPageModel): void {
    if (this.opened === 'bag') CartTracking.cartViewed(summary);
    if (this.opened === 'checkout') CheckoutTracking.checkoutStarted(summary);
    this.opened = undefined;
  }
}

/** The measurements of a line are no longer needed when it leaves the bag. */
const forgetMeasurements = ({ id, sizeId }: ModelList): void =>
  savedCustomizations.forget(id, sizeId);
