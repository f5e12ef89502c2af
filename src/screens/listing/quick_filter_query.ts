import type { RefineModel } from '@/shop/listing/refine_model';
import type { IndexFilter } from '@/shop/listing/index/filter_text';
import { getIndexNameOnRegion, IndexNameRegion } from '@/shop/listing/index/index_names';
import type { AlgoliaBodyClassInit } from '@/shop/listing/query_state';

/** Chips whose products are searched in an index of their own. */
const ownIndexes = new Map([
  ['rts', IndexNameRegion.RTS],
  ['discountedproduct', IndexNameRegion.OnSale],
]);

const keyOf = (name: string | undefined) => name?.toLowerCase() ?? '';

/** Adds the chips of a listing to its query, and removes them again. */
export class QuickFilterQuery {
  private indexBeforeQuickFilter: string | undefined;
  private categoriesBefore: Partial<AlgoliaBodyClassInit> | undefined;
  private readonly added = new Map<string, IndexFilter>();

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
    const region = ownIndexes.get(keyOf(field));
    if (region && !query.sortSelected) {
      const isFirst = !filters.some(({ name }) => ownIndexes.has(keyOf(name)));
      if (isFirst) this.indexBeforeQuickFilter = query.indexName;
      query.indexName = getIndexNameOnRegion(region);
    }
    const filter: IndexFilter = { name: field, value: quickValue as IndexFilter['value'] };
    this.added.set(field, filter);
    query.filters = [...filters, filter];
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
    if (!ownIndexes.has(keyOf(field)) || query.sortSelected) return;
    const left = query.filters?.find(({ name }) => ownIndexes.has(keyOf(name)));
    const region = left && ownIndexes.get(keyOf(left.name));
    query.indexName = region
      ? getIndexNameOnRegion(region)
      : (this.indexBeforeQuickFilter ?? query.indexName);
  }
}
