import type { ListingViewModel } from '@/shop/listing/listing_view_model';
import type { MyOrderModel } from '@/shop/orders/my_order_model';
import type { ModelList } from '@/shop/product/model_list';
import { EMPTY_WISHLIST, type WishlistListingModel } from '@/shop/account/wishlist_listing_model';
import { MyOrderProvider } from '@/shop/orders/my_order_provider';
import { ProductDetailProvider } from '@/shop/product/product_detail_provider';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { replaceRecentProductList } from '@/shop/product/recently_viewed';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { ScreenLoad } from '@/core/state/screen_load';

/**
 * The content of the Profile tab: the shopper's orders, her wishlist and the products that she has
 * viewed. She can remove viewed products; that is only saved when she taps "Done". Notifies only of
 * changes to the viewed products, because the other two are models of their own.
 */
export class MyProfileController extends ChangeNotifier {
  readonly orders = new ScreenLoad(fetchOrders);
  readonly wishlist = new ScreenLoad(fetchWishlist);
  recent: readonly ModelList[] = [];
  /** True once `recent` has loaded, even if there are no products. */
  isRecentKnown = false;
  isEditing = false;
  /** The removed products, the latest first: restored in this order, each fits its index. */
  private removed: { product: ModelList; index: number }[] = [];

  get canUndo(): boolean {
    return this.removed.length > 0;
  }

  /** Loads everything again. The old content shows until the new one is there. */
  readonly load = async (): Promise<void> => {
    await Promise.all([this.orders.load(), this.wishlist.load(), this.fetchRecent()]);
  };

  /** Loads the viewed products, which also ends editing and restores those that were removed. */
  async fetchRecent(): Promise<void> {
    const { data } = await fetchViewed();
    if (data) this.recent = data.list ?? [];
    this.isRecentKnown = true;
    this.stopEditing();
  }

  toggleRecentEdit(): void {
    this.isEditing = !this.isEditing;
    this.notifyListeners();
  }

  removeFromRecent(index: number): void {
    this.removed.unshift({ product: this.recent[index]!, index });
    this.recent = this.recent.toSpliced(index, 1);
    this.notifyListeners();
  }

  undoRecentRemoved(): void {
    const last = this.removed.shift();
    if (!last) return;
    this.recent = this.recent.toSpliced(last.index, 0, last.product);
    this.notifyListeners();
  }

  doneRecentChanges(): void {
    replaceRecentProductList(this.recent);
    this.stopEditing();
  }

  private stopEditing(): void {
    this.removed = [];
    this.isEditing = false;
    this.notifyListeners();
  }
}

async function fetchViewed(): Promise<ListingViewModel> {
  return currentShopper.isGuest ? {} : ProductDetailProvider.recentlyViewed();
}

async function fetchOrders(): Promise<MyOrderModel> {
  return currentShopper.isGuest ? {} : MyOrderProvider.fetchAllMyOrder(0);
}

async function fetchWishlist(): Promise<WishlistListingModel> {
  if (currentShopper.isGuest) return {};
  const answer = await ProfileProvider.getWishListNode(1);
  return answer === EMPTY_WISHLIST ? {} : answer;
}
