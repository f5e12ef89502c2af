/*
 * Builds the groups of the refine screen from the facet counts in the index's answer. For each
 * group `selectionIndex` says which result to read: the main one, or the group's own count if it
 * has a selection. The entries are then given a common form and sorted, by name or by weeks where
 * this code does the sorting. Price and type are left out when their data is missing, while the
 * others stay even with an empty list.
 */
import type { JsonObject } from '@/core/utils/json_record';
import type { ListingRequest } from './algolia_search_request';
import { categoryTree } from './category_tree';
import { facetValues, refineEntry } from './facet_values';
import type { IndexAnswer, IndexResult } from './index_answer';
import { sizeGroups } from './size_groups';

/**
 * The longest delivery offered. Higher week numbers are dropped, not added to this entry.
 */
const LONGEST_DELIVERY = 5;
/**
 * Stands in for a colour whose key has no code.
 */
const NO_COLOUR = '#FFFFFF';

type SelectionIndex = ListingRequest['selectionIndex'];

/** The names of the groups. */
export type FacetGroup =
  'Categories' | 'Designers' | 'Price' | 'Size' | 'Color' | 'Shipping Time' | 'Occasion' | 'Type';

/** The groups of the refine screen, each counted as if nothing in it were selected. */
export function getFacet(
  { results }: IndexAnswer,
  selectionIndex: SelectionIndex,
  listingUrl: string,
): JsonObject[] | null {
  // Without any counts in the main result there is nothing to refine, and null says so, as
  // distinct from a list of empty groups.
  if (!Object.keys(results[0]?.facets ?? {}).length) return null;
  // Position 0 is the main result. A position beyond the answer gives undefined, which the helpers
  // accept as no values.
  const resultOf = (group: keyof SelectionIndex) => results[selectionIndex[group]];
  return [
    group('Categories', 'category_id', {
      nested: true,
      list: categoryTree(resultOf('main_category_token')),
    }),
    group('Designers', 'designer_id', {
      list: named(resultOf('designer_suggestion_token'), 'designer_suggestion_token'),
    }),
    ...price(resultOf('filterPrice')),
    group('Size', 'size_id', { nested: true, list: sizeGroups(resultOf('size_token')) }),
    group('Color', 'color_id', { list: colours(resultOf('color_token')) }),
    group('Shipping Time', 'delivery', {
      selection: 'single',
      list: deliveryWeeks(resultOf('estimated_delivery_week')),
    }),
    group('Occasion', 'occasion_id', {
      list: named(resultOf('shopByOccassion_token'), 'shopByOccassion_token'),
    }),
    ...(listingUrl.includes('collection/kids') ? types(resultOf('classificationTag')) : []),
  ];
}

/**
 * `rest` comes last so that a group can replace the defaults, as the price does with 'range' and
 * delivery with 'single'.
 */
const group = (name: FacetGroup, field: string, rest: JsonObject): JsonObject => ({
  name,
  field,
  selection: 'multiple',
  nested: false,
  ...rest,
});

/** Sorts by character codes, like the shop's own lists. */
function byName(one: { name: string }, other: { name: string }): number {
  // Comparing with `<` puts capitals before small letters, so 'Zoya' comes before 'asha'; a
  // comparison by locale would not.
  if (one.name === other.name) return 0;
  return one.name < other.name ? -1 : 1;
}

const named = (result: IndexResult | undefined, attribute: string) =>
  facetValues(result, attribute).map(refineEntry).toSorted(byName);

/**
 * `||` also replaces an empty code, which `??` would let through.
 */
const colours = (result: IndexResult | undefined) =>
  facetValues(result, 'color_token')
    .map((colour) => ({ ...refineEntry(colour), colorCode: colour.extra || NO_COLOUR }))
    .toSorted(byName);

/** Without a lowest and a highest price there is no range to choose from. */
function price(result: IndexResult | undefined): JsonObject[] {
  const bounds = result?.facets_stats?.filterPrice;
  if (!bounds) return [];
  // The bounds are passed on as text: 900 and 250000 become '900' and '250000'.
  const [min, max] = [String(bounds.min), String(bounds.max)];
  return [group('Price', 'price', { selection: 'range', min, max })];
}

function deliveryWeeks(result: IndexResult | undefined): JsonObject[] {
  // The empty key needs its own check, since `Number('')` is 0 and would show up as '24 hours'. A
  // key that is no number becomes NaN and fails the comparison.
  return Object.entries(result?.facets?.estimated_delivery_week ?? {})
    .filter(([weeks]) => weeks !== '' && Number(weeks) <= LONGEST_DELIVERY)
    .map(([weeks, count]) => ({
      name: deliveryName(weeks),
      value: Number(weeks),
      count,
      token: weeks,
      selfId: weeks,
    }))
    .toSorted((one, other) => one.value - other.value);
}

/**
 * '0' gives '24 hours', '2' gives '2 week' and '5' gives '5 weeks or More'.
 */
function deliveryName(weeks: string): string {
  if (weeks === '0') return '24 hours';
  return weeks === String(LONGEST_DELIVERY) ? '5 weeks or More' : `${weeks} week`;
}

/** The group of types, or none if the products have no type. */
function types(result: IndexResult | undefined): JsonObject[] {
  const counts = result?.facets?.classificationTag;
  if (!counts) return [];
  // The fixed list sets the order and leaves out other types. `in` looks for the key, so a type
  // with a count of 0 would still be shown.
  const list = ['Indian', 'Western']
    .filter((type) => type in counts)
    .map((type) => ({ name: type, value: type, count: counts[type], selfId: type }));
  return [group('Type', 'type_id', { list })];
}
