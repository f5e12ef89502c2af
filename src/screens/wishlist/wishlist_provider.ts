import type { ModelList } from '@/shop/product/model_list';
import { EMPTY_WISHLIST, type WishlistListingModel } from '@/shop/account/wishlist_listing_model';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { DataState } from '@/core/state/data_state';
import { PagedLoad } from '@/core/state/paged_load';

/**
 * What the shopper has put aside, page by page. The shop counts its pages anew for each request: when
 * a product leaves, all that come after it move up.
 */
export class WishlistProvider extends PagedLoad<WishlistListingModel, ModelList> {
  private pageSize = 1;
  /** How many products of the shop's list lie before the next one to ask for. */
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
    // A page that is on its way may have moved as well, and would leave a gap.
    if (!this.isWaiting) return;
    this.newest += 1;
    this.state = DataState.fetched;
  }

  private showNothing(): void {
    this.answer = undefined;
    this.fail(EMPTY_WISHLIST);
  }

  /** Hearts on other pages and the bag change the wishlist, too. */
  private follow(): void {
    if (currentShopper.isGuest) return;
    const before = this.wished;
    const now = (this.wished = BagCount.wishlistItems.value);
    this.removeProductFromList(...before.filter((id) => !now.includes(id)));
    // At the start of the app the list may be here before it is known what is on it.
    const wasKnown = this.items.every(({ id }) => before.includes(id!));
    const hasGrown = now.some((id) => !before.includes(id));
    const isAtRest = this.state === DataState.fetched || this.state === DataState.error;
    if (wasKnown && hasGrown && isAtRest) void this.load();
  }
}
