import type { ModelList } from '@/shop/product/model_list';
import { EMPTY_WISHLIST, type WishlistListingModel } from '@/shop/account/wishlist_listing_model';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { DataState } from '@/core/state/data_state';
import { PagedLoad } from '@/core/state/paged_load';

/**
 * The shopper's wishlist, page by page. The shop divides the list into pages for each request: when
 * a product is removed, all products after it move up.
 */
export class WishlistProvider extends PagedLoad<WishlistListingModel, ModelList> {
  private pageSize = 1;
  /** How many products of the shop's list come before the next one to load. */
  private passed = 0;
  private wished = BagCount.wishlistItems.value;
  private readonly unfollow = BagCount.wishlistItems.addListener(() => this.follow());

  constructor() {
    super({
      fetch: (page) => this.getWishlistListing(page),
      read: (answer, page) => this.read(answer, page),
    });
  }

  removeProductFromList(...gone: number[]): void {
    const left = this.items.filter(({ id }) => !gone.includes(id!));
    const count = this.items.length - left.length;
    if (count === 0) return;
    const { hasMore } = this;
    this.items = left;
    if (left.length > 0) {
      if (hasMore) this.moveUp(count);
      this.notifyListeners();
    } else if (hasMore) void this.refresh();
    else this.showNothing();
  }

  override dispose(): void {
    this.unfollow();
    super.dispose();
  }

  private async getWishlistListing(page: number): Promise<WishlistListingModel> {
    const answer = await ProfileProvider.getWishListNode(page + 1);
    const isEnd = answer === EMPTY_WISHLIST && page > 0;
    return isEnd ? { data: { list: [], totalPages: 0 } } : answer;
  }

  private read({ data }: WishlistListingModel, page: number) {
    const { list = [], totalPages = 1 } = data ?? {};
    if (page === 0) this.pageSize = list.length;
    this.passed = (page + 1) * this.pageSize;
    const all = new Map([...this.items, ...list].map((product) => [product.id, product]));
    return { items: [...all.values()].slice(this.items.length), maxPages: totalPages };
  }

  private moveUp(count: number): void {
    this.passed -= count;
    this.page = Math.floor(this.passed / this.pageSize);
    // The page that is being loaded may have moved up too, and would leave out a product. It is
    // dropped.
    if (!this.isWaiting) return;
    this.newest += 1;
    this.state = DataState.fetched;
  }

  private showNothing(): void {
    this.answer = undefined;
    this.fail(EMPTY_WISHLIST);
  }

  /** The wishlist also changes by the hearts on other pages and by the bag. */
  private follow(): void {
    if (currentShopper.isGuest) return;
    const before = this.wished;
    const now = (this.wished = BagCount.wishlistItems.value);
    this.removeProductFromList(...before.filter((id) => !now.includes(id)));
    // When the app starts, the list may load before the ids of its products are known. That is no
    // change.
    const wasKnown = this.items.every(({ id }) => before.includes(id!));
    const hasGrown = now.some((id) => !before.includes(id));
    const isAtRest = this.state === DataState.fetched || this.state === DataState.error;
    if (wasKnown && hasGrown && isAtRest) void this.load();
  }
}
