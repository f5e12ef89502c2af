import type { CardLayout } from '@/core/models/landing_model';
import type { ListingViewModel } from '@/core/models/listing_view_model';
import type { RefineModel } from '@/core/models/refine_model';
import { ListingProvider } from '@/core/providers/listing_provider';
import { getAlgoliaUserToken } from '@/core/utils/shopper';
import { AlgoliaBodyClassInit } from '@/core/utils/urldecoder_for_algolia/algolia_body_class_init';
import { readAddress } from '@/core/utils/urldecoder_for_algolia/listing_address';
import { DesignerRows } from './designer_rows';
import { plpCardsOf } from './plp_cards';
import { ProductListing } from './product_listing';
import { QuickFilterQuery } from './quick_filter_query';

/** The departments have pages of their own; their chips would only repeat them. */
const departments = ['Women', 'Men', 'Jewellery', 'Kids', 'Accessories', 'Home Decor'];

/** A listing of the hosted search index, opened by an address of the shop's web site. */
export class PLPProvider extends ProductListing {
  /** Set by the first load; chips change it, and so does whoever refines the listing. */
  algoliaBodyReq: AlgoliaBodyClassInit | undefined;
  /** What stands above the products. */
  plpCards: readonly CardLayout[] = [];
  private readonly chips = new QuickFilterQuery();
  private readonly newDesigners: DesignerRows | undefined;

  constructor(
    screen: string,
    readonly listingUrl: string,
  ) {
    super(screen, (page) => this.getPlPListning(page));
    if (readAddress(listingUrl).path !== '/new') return;
    this.newDesigners = new DesignerRows();
    this.newDesigners.addListener(() => this.notifyListeners());
  }

  override get designerRows(): DesignerRows | undefined {
    return this.isNewPage && !this.newDesigners?.isEmpty ? this.newDesigners : undefined;
  }

  /** The new arrivals, as long as the shopper has not narrowed or sorted them. */
  private get isNewPage(): boolean {
    const { newDesigners, selectedQuickFilters, algoliaBodyReq: query } = this;
    if (!newDesigners || selectedQuickFilters.length > 0) return false;
    return !query || (query.checkEmpty() && query.indexName?.toLowerCase() === 'products_new');
  }

  override get isNarrowable(): boolean {
    return !/clearance-sale|ships-in-24-hours/.test(this.listingUrl);
  }

  override get saleBannerPlaces(): number[] {
    const isTheSale = this.listingUrl.toLowerCase().includes('clearance-sale');
    return isTheSale ? [] : super.saleBannerPlaces;
  }

  protected override narrow(on: boolean, chip: RefineModel): void {
    if (this.algoliaBodyReq) this.chips.turn(this.algoliaBodyReq, on, chip);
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
    this.algoliaBodyReq ??= AlgoliaBodyClassInit.getAlgoliaReuest(
      await getAlgoliaUserToken(),
      this.listingUrl,
    );
    const request = this.algoliaBodyReq.getAlgoliaClassBody(this.listingUrl, page);
    const isOpening = this.page === 0;
    if (this.isNewPage) this.newDesigners!.open();
    const [listing, cards] = await Promise.all([
      new ListingProvider().listingCacheWrapper(request, this.listingUrl),
      isOpening ? plpCardsOf(this.listingUrl) : this.plpCards,
    ]);
    this.plpCards = cards;
    return listing;
  }
}

/** What the address says already needs no chip. */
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
