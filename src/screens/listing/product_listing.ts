import { searchIds } from '@/shop/tracking/search_ids';
import type { ListingViewModel, ListModelData } from '@/shop/listing/listing_view_model';
import type { ModelList } from '@/shop/product/model_list';
import type { RefineModel } from '@/shop/listing/refine_model';
import { PagedLoad } from '@/core/state/paged_load';
import { clickTrackHandler, filterClicked } from '@/shop/listing/click_trackhandler';
import type { DesignerRows } from './designer_rows';
import { SaleBanners } from './sale_banners';

/** A listing page with its chips. Subclasses say where the products come from. */
export abstract class ProductListing extends PagedLoad<ListingViewModel, ModelList> {
  /** The chips on offer. */
  quickFilters: readonly RefineModel[] = [];
  /** The chips that would still leave products, and those that are selected. */
  usableFilters: readonly RefineModel[] = [];
  selectedQuickFilters: readonly RefineModel[] = [];
  readonly saleBanners = new SaleBanners();
  /** The chips that the listing's address has switched on; undefined until the first answer. */
  private ownFilters: readonly RefineModel[] | undefined;

  constructor(
    /** The page's name in events. */
    readonly screen: string,
    fetch: (page: number) => Promise<ListingViewModel>,
  ) {
    super({ fetch, read: ({ data }, page) => this.readAndReportView(data, page) });
  }

  /** The listing's address as it is now, for events and product tiles. */
  abstract readonly listingUrl: string;

  /** Whether the listing has chips. */
  get isNarrowable(): boolean {
    return true;
  }

  /** Rows of designers, which are shown instead of the products if there are any. */
  get designerRows(): DesignerRows | undefined {
    return undefined;
  }

  /** Whether the shopper has filtered the products. What the address selects doesn't count. */
  get isNarrowed(): boolean {
    return this.selectedQuickFilters.some((chip) => !this.ownFilters?.includes(chip));
  }

  /** Changes the next request for a chip that was switched on or off. */
  protected abstract narrow(on: boolean, chip: RefineModel): void;

  /** Whether the listing has sale banners between its products. */
  protected get hasSaleBanners(): boolean {
    return true;
  }

  /** The value by which events report a chip. */
  protected abstract filterValue(chip: RefineModel): string;

  /** Returns the chips of an answer that are to be offered. */
  protected offered(chips: RefineModel[]): RefineModel[] {
    return chips;
  }

  /** Returns the products of an answer that are to be added to the list. */
  protected added(products: ModelList[]): ModelList[] {
    return products;
  }

  /** Switches a chip on or off. Of the chips that aren't nested only one can be on. */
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
    this.widen();
    void this.refresh();
  }

  /** Removes the shopper's filters. What the address selects stays. */
  protected widen(): void {
    for (const chip of this.selectedQuickFilters) {
      if (!this.ownFilters?.includes(chip)) this.addRemoveQuickFilter(false, chip);
    }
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

  private readAndReportView(data: ListModelData | undefined, page: number) {
    const answered = data?.list ?? [];
    const items = this.added(answered);
    const chips = this.isNarrowable ? this.offered(data?.quickFilters ?? []) : [];
    this.markApplied(chips);
    this.offer(chips);
    if (data?.queryId) searchIds.globalSearchQueryId = data.queryId;
    clickTrackHandler(this.listingUrl, this.screen, String(page), answered);
    if (this.hasSaleBanners) this.saleBanners.follow(page + 1, this.items.length + items.length);
    // Later answers may lack the links.
    const known = page === 0 ? 1 : this.maxPages;
    return { items, maxPages: Math.max(known, ...(data?.pageLinks ?? []).map(pageNumber)) };
  }

  /**
   * The first answer says which chips the address has switched on; then only the shopper decides.
   */
  private markApplied(chips: RefineModel[]): void {
    if (this.ownFilters) return;
    this.ownFilters = chips.filter(({ selected }) => selected);
    this.selectedQuickFilters = this.ownFilters;
  }

  /** Adds new chips at the end. None ever goes, even if it would leave no products. */
  private offer(chips: RefineModel[]): void {
    const isNew = ({ name }: RefineModel) => !this.quickFilters.some((old) => old.name === name);
    this.quickFilters = [...this.quickFilters, ...chips.filter(isNew)];
    this.usableFilters = [...chips, ...this.selectedQuickFilters];
  }
}

/** The number of the page that a link leads to, counted from 1. The first page may have none. */
export const pageNumber = (link: string): number =>
  Number(new URLSearchParams(link.split('?').at(-1)).get('p')) || 1;
