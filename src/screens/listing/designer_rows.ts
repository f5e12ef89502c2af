import type { ListModelData } from '@/shop/listing/listing_view_model';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { ListingProvider } from '@/shop/listing/listing_provider';
import { DataState } from '@/core/state/data_state';
import { PagedLoad } from '@/core/state/paged_load';
import { NewPageDEsgLogicProv } from './new_page_desg_logic_prov';

/** How many designers are loaded at a time, and how often. */
const BATCH = 13;
const BATCHES = 4;

interface Batch {
  /** The first products of each designer. */
  listings?: ListModelData[];
  error?: string;
}

/** A row of new products for each designer who has some. */
export class DesignerRows extends PagedLoad<Batch, NewPageDEsgLogicProv> {
  private freshDesigners: number[] = [];

  constructor() {
    super({
      fetch: (batch) => this.getNewDesignerListing(batch),
      read: ({ listings = [] }, batch) => ({
        items: this.rowsOf(listings, batch),
        maxPages: Math.min(BATCHES, Math.ceil(this.freshDesigners.length / BATCH)),
      }),
    });
  }

  /** There are no designers with new products, or they couldn't be loaded. */
  get isEmpty(): boolean {
    if (!this.answer) return this.state === DataState.error;
    return this.items.length === 0 && !this.hasMore;
  }

  /** Loads the first rows, unless they are already there or loading. */
  open(): void {
    if (!this.answer && !this.isWaiting) void this.load();
  }

  private async getNewDesignerListing(batch: number): Promise<Batch> {
    if (batch === 0) this.freshDesigners = await ListingProvider.freshNewDesigns();
    const designers = this.designersOf(batch);
    const listings =
      designers.length > 0 ? await ListingProvider.newPageDesignerLogics(designers, 0) : [];
    return listings.length > 0 ? { listings } : { error: FAILURE_TEXT };
  }

  private designersOf(batch: number): number[] {
    return this.freshDesigners.slice(batch * BATCH, (batch + 1) * BATCH);
  }

  private rowsOf(listings: ListModelData[], batch: number): NewPageDEsgLogicProv[] {
    const designers = this.designersOf(batch);
    return listings
      .map((first, index) => {
        const rowNumber = batch * BATCH + index + 1;
        return new NewPageDEsgLogicProv(designers[index]!, rowNumber, first);
      })
      .filter(({ items }) => items.length > 0);
  }
}
