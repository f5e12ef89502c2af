import type { ShopShipPageModel } from '@/core/models/bag/shop_ship_page_model';
import { BAG_EMPTY, CheckoutProvider, type OrderNotes } from '@/core/providers/checkout_provider';
import { ScreenLoad } from '@/core/state/screen_load';
import { CartTracking } from '@/core/tracking/cart_tracking';

type Dependent = () => Promise<unknown>;

/**
 * The bag as the shop prices it, one for all pages from the bag to the payment, and what the shopper
 * says about the order. An empty bag is an answer, too.
 */
export class ShoppingBagProv extends ScreenLoad<ShopShipPageModel> {
  notes: Required<OrderNotes> = noNotes();
  private opened: 'bag' | 'checkout' | undefined;
  private readonly dependents = new Set<Dependent>();

  constructor() {
    super(() => this.price());
  }

  get isEmpty(): boolean {
    return this.answer?.code === BAG_EMPTY;
  }

  /** What is taken off has left nothing to pay. */
  get isPaid(): boolean {
    const { totalAmountPayable, placeOrderButton } = this.answer?.data ?? {};
    return totalAmountPayable === '0' && placeOrderButton === true;
  }

  /** The sign in front of every amount of the bag; a page names its own where the shop sends none. */
  get currencySymbol(): string | undefined {
    return this.answer?.data?.currencySymbol;
  }

  /** A page opens that shows the bag; the load that follows is told as a view of it. */
  opensOn(page: 'bag' | 'checkout'): void {
    this.opened = page;
    if (page === 'checkout') return;
    this.notes = noNotes();
    this.answer = undefined;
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

  private async price(): Promise<ShopShipPageModel> {
    const { opened } = this;
    this.opened = undefined;
    const summary = await new CheckoutProvider().getShippingPageList(this.notes, opened);
    if (summary.code !== BAG_EMPTY) return summary;
    new CartTracking().commonCartTrack('Empty Cart', 'Cart Empty');
    return { code: BAG_EMPTY };
  }
}

const noNotes = () => ({ isGift: false, giftMessage: '', orderInstructions: '' });
