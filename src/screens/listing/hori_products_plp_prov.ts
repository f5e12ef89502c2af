import type { ListingViewModel } from '@/shop/listing/listing_view_model';
import type { RefineModel } from '@/shop/listing/refine_model';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { ListingProvider } from '@/shop/listing/listing_provider';
import { readAddress } from '@/shop/listing/address/listing_address';
import { pageNumber, ProductListing } from './product_listing';

/** A listing from the shop's own service, whose first page brings the links to all others. */
export class HoriProductsPLPProv extends ProductListing {
  listingUrl: string;

  constructor(
    title: string,
    private readonly pageUrl: string,
  ) {
    super(title, (page) => this.getPlPListning(page));
    this.listingUrl = pageUrl;
  }

  protected override narrow(): void {
    this.listingUrl = this.getSelQuickFilterUrl();
  }

  protected override filterValue({ name = '' }: RefineModel): string {
    return name;
  }

  private async getPlPListning(page: number): Promise<ListingViewModel> {
    const path = page === 0 ? this.listingUrl : this.addressOf(page + 1);
    const listing = await ListingProvider.popuplarStylesCall(path);
    return listing.error === undefined ? listing : { error: FAILURE_TEXT };
  }

  /** The link to a page is its path, or only what it adds to the listing's address: "p=2". */
  private addressOf(page: number): string {
    const links = this.answer?.data?.pageLinks ?? [];
    const link = links.find((other) => pageNumber(other) === page) ?? `p=${page}`;
    if (link.startsWith('/')) return link;
    const { path, parameters } = readAddress(this.listingUrl);
    return withQuery(path, [...parameters, ...new URLSearchParams(link)]);
  }

  /** A filter in the page's own address wins over a chip of the same kind. */
  private getSelQuickFilterUrl(): string {
    const { path, parameters } = readAddress(this.pageUrl);
    const chips = this.selectedQuickFilters.map(({ field = '', name = '' }) => [field, name]);
    return withQuery(path, [...chips, ...parameters]);
  }
}

/** Of two parameters with the same name the later one counts. */
function withQuery(path: string, parameters: string[][]): string {
  const query = new URLSearchParams(Object.fromEntries(parameters));
  return query.size > 0 ? `${path}?${query}` : path;
}
