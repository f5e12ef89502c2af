/*
 * Holds one designer's row of new products, starting from a first page that the caller has already
 * loaded. Later pages are fetched for this designer alone, and cardsOf prepares the products for
 * display. The row also knows the way to the designer's full listing.
 */
import { BRAND } from '@/shop/config/brand';
import type { ListingViewModel, ListModelData } from '@/shop/listing/listing_view_model';
import type { ModelList } from '@/shop/product/model_list';
import type { PageContext } from '@/core/navigation/page_context';
import { PLPDesignView } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { ListingProvider } from '@/shop/listing/listing_provider';
import { PagedLoad } from '@/core/state/paged_load';
import { commonClickCall } from '@/shop/listing/click_trackhandler';
import { NEW_DESIGNERS } from './tiles/product_small';

/** The latest products of one designer. */
export class NewPageDEsgLogicProv extends PagedLoad<ListingViewModel, ModelList> {
  /** How far the row was scrolled sideways, to restore that when it comes back on the screen. */
  slid = 0;

  constructor(
    readonly designerId: number,
    /** The row's number on the page, counted from 1. */
    readonly rowNumber: number,
    first: ListModelData,
  ) {
    super({
      fetch: (page) => productsOf(designerId, page),
      read: ({ data }) => ({ items: cardsOf(data), maxPages: data?.maxPages ?? 1 }),
    });
    // Takes the given page as the first answer, so the row has cards without a request of its own.
    this.adopt({ data: first });
  }

  /**
   * The name is read from the first card, so a row without cards goes by the brand's name.
   */
  get designerName(): string {
    return this.items[0]?.designerName ?? BRAND;
  }

  /** Opens all products of the designer, the newest first. */
  viewAllClicked(context: PageContext, event: 'Designer Clicked' | 'View All Clicked'): void {
    const { designerId, designerName: name } = this;
    commonClickCall(name, event);
    // "North & Sea" with the id 12 becomes /designers/north-%26-sea/12?sort=new_arrivals. Encoding
    // keeps a slash or question mark in a name from changing the path.
    const words = encodeURIComponent(name.toLowerCase().replace(/\s+/g, '-'));
    const url = `/designers/${words}/${designerId}?sort=new_arrivals`;
    void routePushTo(context, PLPDesignView({ name, url }));
  }
}

async function productsOf(designerId: number, page: number): Promise<ListingViewModel> {
  // The call takes a list of designers, here just one. An empty result is turned into an error,
  // not into a page without products.
  const [data] = await ListingProvider.newPageDesignerLogics([designerId], page);
  return data ? { data } : { error: FAILURE_TEXT };
}

function cardsOf(data: ListModelData | undefined): ModelList[] {
  const products = (data?.list ?? []).filter(({ id }) => id !== undefined);
  // Marks the answer's own objects, not copies.
  for (const product of products) product.sourceTitle = NEW_DESIGNERS;
  return products;
}
