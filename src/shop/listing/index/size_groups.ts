/*
 * Sorts the sizes counted in a result into groups by means of a fixed table of size ids. The table
 * is turned round once at loading, so that each size finds its kind with one lookup.
 */
import type { JsonObject } from '@/core/utils/json_record';
import { facetValues, refineEntry } from './facet_values';
import type { IndexResult } from './index_answer';

/**
 * Both ends are included: ids(1, 3) gives 1, 2, 3.
 */
const ids = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

const kinds = {
  Clothing: [...ids(1, 7), ...ids(37, 41)],
  Footwear: [...ids(14, 22), ...ids(33, 36), 43, ...ids(54, 63), ...ids(108, 110)],
  Kids: [...ids(24, 32), 42, ...ids(44, 47), 52, 53, ...ids(64, 69), 93],
  Accessories: [...ids(8, 13), ...ids(76, 78), 94, ...ids(97, 107), ...ids(111, 127)],
  Jewellery: [95],
  Homeware: [...ids(70, 75), ...ids(79, 84), ...ids(86, 90), 92, ...ids(128, 131)],
};

/**
 * Each id should stand under one kind only, since a later kind would replace an earlier one here.
 */
const kindOfSize = new Map(
  Object.entries(kinds).flatMap(([kind, sizes]) => sizes.map((size) => [size, kind] as const)),
);

/** The sizes by the kind of clothing that they are for. Sizes of unknown kinds are left out. */
export function sizeGroups(result: IndexResult | undefined): JsonObject[] {
  const groups = new Map<string, ReturnType<typeof refineEntry>[]>();
  for (const size of facetValues(result, 'size_token').map(refineEntry)) {
    const kind = kindOfSize.get(size.value);
    if (kind) groups.set(kind, [...(groups.get(kind) ?? []), size]);
  }
  // Groups keep the order in which their first size turned up, not that of the table. Within a
  // group, sizes go by id.
  return [...groups].map(([name, list]) => ({
    name,
    list: list.toSorted((one, other) => one.value - other.value),
  }));
}
