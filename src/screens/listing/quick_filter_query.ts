import type { RefineModel } from '@/shop/listing/refine_model';
import type { IndexFilter } from '@/shop/listing/index/filter_text';
import { getIndexNameOnRegion, IndexNameRegion } from '@/shop/listing/index/index_names';
import type { AlgoliaBodyClassInit } from '@/shop/listing/query_state';

/** Chips whose products are searched in an index of their own. */
const ownIndexes = new Map([
  ['rts', IndexNameRegion.RTS],
  ['discountedproduct', IndexNameRegion.OnSale],
]);

/** Adds the chips of a listing to its query, and removes them again. */
export class QuickFilterQuery {
  private categoriesBefore: Partial<AlgoliaBodyClassInit> | undefined;
  private readonly added = new Map<string, IndexFilter>();

  /** `listingIndex`: where the products are searched, and in which order, without any chip. */
  constructor(private readonly listingIndex: string | undefined) {}

  turn(query: AlgoliaBodyClassInit, on: boolean, chip: RefineModel): void {
    if (chip.nested === false && chip.id) this.turnCategory(query, on, chip.id);
    else if (on) this.add(query, chip);
    else this.remove(query, chip);
  }

  /** Call when the shopper has chosen other categories: the earlier ones won't be restored. */
  forgetCategories(): void {
    this.categoriesBefore = undefined;
  }

  /** A category chip replaces all categories of the listing. Switching it off restores them. */
  private turnCategory(query: AlgoliaBodyClassInit, on: boolean, id: string): void {
    const { maincatToken = [], subCatToken, subSubCatToken } = query;
    if (on) {
      this.categoriesBefore = { maincatToken, subCatToken, subSubCatToken };
      Object.assign(query, { maincatToken: [id], subCatToken: [], subSubCatToken: [] });
      return;
    }
    const others = maincatToken.filter((token) => token.split('|')[0] !== id);
    Object.assign(query, this.categoriesBefore ?? { maincatToken: others });
    this.categoriesBefore = undefined;
  }

  private add(query: AlgoliaBodyClassInit, { field = '', quickValue }: RefineModel): void {
    const { filters = [] } = query;
    const filter: IndexFilter = { name: field, value: quickValue as IndexFilter['value'] };
    this.added.set(field, filter);
    query.filters = [...filters, filter];
    this.reorder(query);
  }

  /**
   * Removes the chip's own filter. A filter of the same field from the listing's address only goes
   * if the chip was switched on by the address.
   */
  private remove(query: AlgoliaBodyClassInit, { field = '' }: RefineModel): void {
    const own = this.added.get(field);
    this.added.delete(field);
    query.filters = query.filters?.filter((filter) =>
      own ? filter !== own : filter.name !== field,
    );
    this.reorder(query);
  }

  /** The index of the latest chip that has one counts, unless the shopper has chosen an order. */
  private reorder(query: AlgoliaBodyClassInit): void {
    if (query.sortSelected) return;
    const regions = [...this.added.keys()].map((field) => ownIndexes.get(field.toLowerCase()));
    const region = regions.findLast(Boolean);
    query.indexName = region ? getIndexNameOnRegion(region) : this.listingIndex;
  }
}
