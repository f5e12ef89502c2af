import { searchIds } from '@/shop/tracking/search_ids';
import type { ListingViewModel, ListModelData } from '@/shop/listing/listing_view_model';
import type { ModelList } from '@/shop/product/model_list';
import type { RefineModel } from '@/shop/listing/refine_model';
import { PagedLoad } from '@/core/state/paged_load';
import { clickTrackHandler, filterClicked } from '@/shop/listing/click_trackhandler';
import type { DesignerRows } from './designer_rows';
import { SaleBanners } from './sale_banners';

/** What a listing page shows and how its chips narrow it, wherever the products come from. */
export abstract class ProductListing extends PagedLoad<ListingViewModel, ModelList> {
  /** The chips on offer. */
  quickFilters: readonly RefineModel[] = [];
  /** Those that lead to products, or back to them. */
  usableFilters: readonly RefineModel[] = [];
  selectedQuickFilters: readonly RefineModel[] = [];
  readonly saleBanners = new SaleBanners();
  private isMarked = false;

  constructor(
    /** The page's name in events. */
    readonly screen: string,
    fetch: (page: number) => Promise<ListingViewModel>,
  ) {
    super({ fetch, read: ({ data }, page) => this.read(data, page) });
  }

  /** What the listing shows now, as events and tiles name it. */
  abstract readonly listingUrl: string;

  /** Whether it has chips at all. */
  get isNarrowable(): boolean {
    return true;
  }

  /** Stand in place of the products. */
  get designerRows(): DesignerRows | undefined {
    return undefined;
  }

  /** Whether the shopper has left products out. */
  get isNarrowed(): boolean {
    return this.selectedQuickFilters.length > 0;
  }

  /** Makes the next answer follow a chip that was switched on or off. */
  protected abstract narrow(on: boolean, chip: RefineModel): void;

  /** Whether banners between its products lead to the sale. */
  protected get hasSaleBanners(): boolean {
    return true;
  }

  /** What events tell of a chip. */
  protected abstract filterValue(chip: RefineModel): string;

  /** Which of an answer's chips are on offer. */
  protected offered(chips: RefineModel[]): RefineModel[] {
    return chips;
  }

  /** Which of an answer's products join those that stand. */
  protected added(products: ModelList[]): ModelList[] {
    return products;
  }

  /** A chip that isn't nested is the only one of its kind. */
  selectQuickFilters(chip: RefineModel): void {
    const isSelected = this.selectedQuickFilters.some(({ name }) => name === chip.name);
    const leaving = this.selectedQuickFilters.filter((other) =>
      chip.nested === false ? other.nested === false : other.name === chip.name,
    );
    for (const other of leaving) this.addRemoveQuickFilter(false, other);
    if (!isSelected) this.addRemoveQuickFilter(true, chip);
    void this.refresh();
  }

  clearQuickFilters(): void {
    for (const chip of this.selectedQuickFilters) this.addRemoveQuickFilter(false, chip);
    void this.refresh();
  }

  settleBanners(): void {
    this.saleBanners.settle();
    this.notifyListeners();
  }

  private addRemoveQuickFilter(on: boolean, chip: RefineModel): void {
    const others = this.selectedQuickFilters.filter(({ name }) => name !== chip.name);
    this.selectedQuickFilters = on ? [...others, chip] : others;
    this.narrow(on, chip);
    filterClicked(on, chip.field ?? '', this.filterValue(chip), this.listingUrl, {
      suffix: 'Quick Suggestion-',
    });
  }

  private read(data: ListModelData | undefined, page: number) {
    const answered = data?.list ?? [];
    const items = this.added(answered);
    const chips = this.isNarrowable ? this.offered(data?.quickFilters ?? []) : [];
    this.markApplied(chips);
    this.offer(chips);
    if (data?.queryId) searchIds.globalSearchQueryId = data.queryId;
    clickTrackHandler(this.listingUrl, this.screen, String(page), answered);
    if (this.hasSaleBanners) this.saleBanners.follow(page + 1, this.items.length + items.length);
    return { items, maxPages: data?.pageLinks?.length ?? 1 };
  }

  /** The address may have switched some on; from then on, only the shopper does. */
  private markApplied(chips: RefineModel[]): void {
    if (!this.isMarked) this.selectedQuickFilters = chips.filter(({ selected }) => selected);
    this.isMarked = true;
  }

  /** A chip keeps its place, even where it would leave nothing to see. */
  private offer(chips: RefineModel[]): void {
    const isNew = ({ name }: RefineModel) => !this.quickFilters.some((old) => old.name === name);
    this.quickFilters = [...this.quickFilters, ...chips.filter(isNew)];
    this.usableFilters = [...chips, ...this.selectedQuickFilters];
  }
}
