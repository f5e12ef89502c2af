/*
 * Builds the chips above a listing from the counts in an index answer. Yes-or-no chips take their
 * counts from the first result and their selected state from the listing's address, whereas
 * category chips take theirs from the current selection. The caller decides which of the two kinds
 * comes first.
 */
import type { JsonObject } from '@/core/utils/json_record';
import { readAddress } from '../address/listing_address';
import type { ListingRequest } from './algolia_search_request';
import { facetValues } from './facet_values';
import type { IndexAnswer } from './index_answer';

const CATEGORY = 'main_category_token';

/**
 * The quick filters above a listing: up to four yes-or-no filters, and the main categories if there
 * are several.
 */
export function getQuickFilter(
  { results }: IndexAnswer,
  { selection }: Pick<ListingRequest, 'selection'>,
  listingUrl: string,
  categoriesFirst: boolean,
): JsonObject[] {
  const facets = results[0]?.facets ?? {};
  const query = new Map(readAddress(listingUrl).parameters);
  const discounts = Object.keys(facets.discountPercent ?? {});

  // An undefined count means no chip, while a count of 0 still gives one. The chip is selected
  // once its parameter is in the address, whatever its value.
  const flag = (name: string, field: string, parameter: string, count?: number) =>
    count === undefined
      ? []
      : [{ name, quick_value: true, field, count, selected: query.has(parameter), nested: true }];
  // The index counts a yes-or-no attribute under the keys "true" and "false", so a chip appears
  // only if "true" was counted.
  const counted = (name: string, field: string, parameter: string) =>
    flag(name, field, parameter, facets[field]?.true);

  // 'On Sale' has no count of its own. Any discount other than '0' makes it appear with 0;
  // otherwise undefined leaves it out.
  const flags = [
    ...counted('Ready To Ship', 'rts', 'rts'),
    ...counted('New', 'product_activated_in_last_60_days', 'new_arrivals'),
    ...flag(
      'On Sale',
      'discountedProduct',
      'discount',
      discounts.some((percent) => percent !== '0') ? 0 : undefined,
    ),
    ...counted('Customizable', 'customizable', 'customizable'),
  ];
  const categories = categoryChips(results, selection[CATEGORY]);
  return categoriesFirst ? [...categories, ...flags] : [...flags, ...categories];
}

function categoryChips(results: IndexAnswer['results'], selected: string[]): JsonObject[] {
  // With a category selected, a later result counts the categories without that selection, so the
  // last one that has them is preferred. Without a selection this finds the main result.
  const counted = results.findLast(({ facets }) => facets?.[CATEGORY]);
  const chips = facetValues(counted, CATEGORY).map(({ id, name, count }) => ({
    id,
    name,
    quick_value: name,
    field: 'categoryTitle',
    count,
    selected: selected.length === 1 && selected[0] === `categoryID:${id}`,
    nested: false,
  }));
  // A single category offers no choice, so its chip is dropped.
  return chips.length > 1 ? chips : [];
}
