import type { RefineModel } from '@/shop/listing/refine_model';
import type { IndexFilter } from '@/shop/listing/index/filter_text';
import { getIndexNameOnRegion, IndexNameRegion } from '@/shop/listing/index/index_names';
import type { AlgoliaBodyClassInit } from '@/shop/listing/address/algolia_body_class_init';

/** Chips whose products have an index of their own. */
const ownIndexes = new Map([
  ['rts', IndexNameRegion.RTS],
  ['discountedproduct', IndexNameRegion.OnSale],
]);

const keyOf = (name: string | undefined) => name?.toLowerCase() ?? '';

/** Writes the chips of a listing into its query, and takes them out again. */
export class QuickFilterQuery {
  private indexBeforeQuickFilter: string | undefined;
  private categoriesBefore: Partial<AlgoliaBodyClassInit> | undefined;
  private readonly added = new Map<string, IndexFilter>();

  turn(query: AlgoliaBodyClassInit, on: boolean, chip: RefineModel): void {
    if (chip.nested === false && chip.id) this.turnCategory(query, on, chip.id);
    else if (on) this.add(query, chip);
    else this.remove(query, chip);
  }

  /** The shopper has chosen categories of her own: those of before don't come back. */
  forgetCategories(): void {
    this.categoriesBefore = undefined;
  }

  /** The one category takes the place of whatever categories the listing had, until it goes. */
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

  /** What the listing's address asks for stays, unless the chip stood for just that. */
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
