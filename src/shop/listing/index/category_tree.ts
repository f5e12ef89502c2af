import type { JsonObject } from '@/core/utils/json_record';
import { facetValues, refineEntry, type FacetValue } from './facet_values';
import type { IndexResult } from './index_answer';

/** The values of the entries "All …", which stand for everything in a category. */
export const ALL_OF_MAIN = -1;
export const ALL_OF_SUB = -2;

/** The entry "All …", which selects everything below a category. */
const all = ({ token, id, name }: FacetValue, value: number) => ({
  name: `All ${name}`,
  value,
  count: 0,
  token,
  selfId: id,
});

/** The three levels of categories; a main one without sub-categories is left out. */
export function categoryTree(result: IndexResult | undefined): JsonObject[] {
  const withParent = (attribute: string) =>
    facetValues(result, attribute).filter(({ extra }) => extra);
  const leaves = withParent('category_token');
  const subCategories = leaves.length ? withParent('sub_category_token') : [];

  return facetValues(result, 'main_category_token').flatMap((main) => {
    const list: JsonObject[] = subCategories
      .filter(({ extra }) => extra === main.id)
      .map((sub) => subCategory(sub, leaves));
    if (!list.length) return [];
    if (list.length > 1) {
      const everything = all(main, ALL_OF_MAIN);
      list.unshift({ ...everything, list: [everything] });
    }
    const { count: _, ...entry } = refineEntry(main);
    return [{ ...entry, list }];
  });
}

const subCategory = (sub: FacetValue, leaves: FacetValue[]): JsonObject => ({
  ...refineEntry(sub),
  field: 'sub_category_id',
  count: 0,
  list: [all(sub, ALL_OF_SUB), ...leaves.filter(({ extra }) => extra === sub.id).map(refineEntry)],
});
