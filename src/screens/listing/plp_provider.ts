import type { CardLayout } from '@/shop/landing/landing_model';
import type { ListingRequest } from '@/shop/listing/index/algolia_search_request';
import type { ListingViewModel } from '@/shop/listing/listing_view_model';
import type { RefineModel } from '@/shop/listing/refine_model';
import type { ModelList } from '@/shop/product/model_list';
import type { PageContext } from '@/core/navigation/page_context';
import { RefinePage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { ListingProvider } from '@/shop/listing/listing_provider';
import { getAlgoliaUserToken } from '@/shop/tracking/user_token';
import { AlgoliaBodyClassInit } from '@/shop/listing/query_state';
import { readAddress } from '@/shop/listing/address/listing_address';
import { urlDecoderForAlogolia } from '@/shop/listing/address/url_decoder_for_algolia';
import { DesignerRows } from './designer_rows';
import { plpCardsOf } from './listing_banners';
import { ProductListing } from './product_listing';
import { QuickFilterQuery } from './quick_filter_query';

/** Departments have pages of their own, so they aren't offered as chips. */
const departments = ['Women', 'Men', 'Jewellery', 'Kids', 'Accessories', 'Home Decor'];

/** A listing from the search index, opened by an address of the shop's web site. */
export class PLPProvider extends ProductListing {
  /** The listing's query. Chips and the refine page change it. */
  algoliaBodyReq: AlgoliaBodyClassInit;
  /** The banners above the products. */
  plpCards: readonly CardLayout[] = [];
  /** The groups that the listing can be refined by, as of its last answer with products. */
  facets: readonly RefineModel[] = [];
  /** What the address asks for. */
  private readonly ownQuery: AlgoliaBodyClassInit;
  private readonly chips: QuickFilterQuery;
  private readonly newDesigners: DesignerRows | undefined;
  /** How many filters "/new" stands for. */
  private readonly newFilters: number | undefined;
  /**
   * The request for the first page. All pages are asked for in the same way: remote configuration may
   * have changed their size or order since, and products would be missing or come twice.
   */
  private request: ListingRequest | undefined;

  constructor(
    screen: string,
    readonly listingUrl: string,
  ) {
    super(screen, (page) => this.getPlPListning(page));
    this.ownQuery = AlgoliaBodyClassInit.getAlgoliaReuest('', listingUrl);
    this.algoliaBodyReq = new AlgoliaBodyClassInit(this.ownQuery);
    this.chips = new QuickFilterQuery(this.ownQuery.indexName);
    if (readAddress(listingUrl).path !== '/new') return;
    this.newFilters = urlDecoderForAlogolia('/new').filters.length;
    this.newDesigners = new DesignerRows();
    this.newDesigners.addListener(() => this.notifyListeners());
  }

  override get designerRows(): DesignerRows | undefined {
    return this.isNewPage && !this.newDesigners?.isEmpty ? this.newDesigners : undefined;
  }

  /** Whether to show rows of new arrivals: only while nothing filters or sorts the listing. */
  private get isNewPage(): boolean {
    if (!this.newDesigners || this.selectedQuickFilters.length > 0 || this.isRefined) return false;
    const { filters, indexName } = this.algoliaBodyReq;
    return filters?.length === this.newFilters && indexName?.toLowerCase() === 'products_new';
  }

  override get isNarrowable(): boolean {
    return !/clearance-sale|ships-in-24-hours/.test(this.listingUrl);
  }

  /** Whether filters from the refine page apply. */
  get isRefined(): boolean {
    return !this.algoliaBodyReq.checkEmpty();
  }

  override get isNarrowed(): boolean {
    return super.isNarrowed || !this.algoliaBodyReq.selectsLike(this.ownQuery);
  }

  protected override widen(): void {
    super.widen();
    this.algoliaBodyReq.selectLike(this.ownQuery);
    this.markCategory();
  }

  /** Opens the refine page and shows the result. */
  async getFromRefinePage(context: PageContext): Promise<void> {
    const { algoliaBodyReq: state, listingUrl: url, facets: filters, answer: listing } = this;
    const refined = await routePushTo(context, RefinePage({ url, state, filters, listing }));
    if (!(refined instanceof AlgoliaBodyClassInit) || refined.match(state)) return;
    this.algoliaBodyReq = refined;
    this.chips.forgetCategories();
    this.markCategory();
    void this.refresh();
  }

  /** Marks the chip of a category if the query asks for nothing but that category. */
  private markCategory(): void {
    const isCategory = ({ nested }: RefineModel) => nested === false;
    const isAsked = ({ id }: RefineModel) => this.algoliaBodyReq.isOnlyIn(id);
    this.selectedQuickFilters = [
      ...this.selectedQuickFilters.filter((chip) => !isCategory(chip)),
      ...this.quickFilters.filter((chip) => isCategory(chip) && isAsked(chip)),
    ];
  }

  protected override get hasSaleBanners(): boolean {
    return !this.listingUrl.toLowerCase().includes('clearance-sale');
  }

  /** An answer without products has no facets, so the last known ones are kept. */
  protected override adopt(listing: ListingViewModel): void {
    super.adopt(listing);
    if (listing.data?.filters?.length) this.facets = listing.data.filters;
  }

  /** Each page of search results begins with promoted products, which may already be listed. */
  protected override added(products: ModelList[]): ModelList[] {
    if (!this.listingUrl.includes('search')) return products;
    const standing = new Set(this.items.map(({ id }) => id));
    return products.filter(({ id }) => id === undefined || !standing.has(id));
  }

  protected override narrow(on: boolean, chip: RefineModel): void {
    this.chips.turn(this.algoliaBodyReq, on, chip);
  }

  protected override filterValue({ quickValue }: RefineModel): string {
    return String(quickValue);
  }

  protected override offered(chips: RefineModel[]): RefineModel[] {
    return chips.filter(
      (chip) => !departments.includes(chip.name ?? '') && !hideQuickFilters(chip, this.listingUrl),
    );
  }

  private async getPlPListning(page: number): Promise<ListingViewModel> {
    this.algoliaBodyReq.userToken ||= await getAlgoliaUserToken();
    const isOpening = this.page === 0;
    if (this.isNewPage) this.newDesigners!.open();
    const listing = this.listingOf(this.algoliaBodyReq, page);
    if (isOpening) this.plpCards = await plpCardsOf(this.listingUrl, listing);
    return listing;
  }

  /** The refine page may already have loaded this answer. */
  private async listingOf(state: AlgoliaBodyClassInit, page: number): Promise<ListingViewModel> {
    const { listingModel } = state;
    state.listingModel = undefined;
    if (page === 0) this.request = state.getAlgoliaClassBody(this.listingUrl, page);
    if (page === 0 && listingModel) return listingModel;
    const request = structuredClone(this.request!);
    request.body.requests[0]!.page = page;
    return ListingProvider.listingCacheWrapper(request, this.listingUrl);
  }
}

/** Hides chips for filters that the listing's address already contains. */
function hideQuickFilters({ field }: RefineModel, url: string): boolean {
  const path = readAddress(url).path.toLowerCase();
  switch (field) {
    case 'rts':
      return path.replaceAll('-', '').includes('readytoship');
    case 'product_activated_in_last_60_days':
      return path.includes('new');
    case 'discountPercent':
      return path.replaceAll(' ', '').includes('onsale');
    default:
      return false;
  }
}
