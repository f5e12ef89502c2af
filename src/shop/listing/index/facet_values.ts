import { parseWhole } from '@/shop/country/prices';
import type { IndexResult } from './index_answer';

/** A value of an attribute, such as "11|Sarees|1": its id, its name and further details. */
export interface FacetValue {
  token: string;
  id: string;
  name: string;
  /** The id of the parent category, or the code of a colour. */
  extra?: string;
  count: number;
}

/** The values of an attribute in a result. Those without a numeric id or a name are left out. */
export function facetValues(result: IndexResult | undefined, attribute: string): FacetValue[] {
  return Object.entries(result?.facets?.[attribute] ?? {}).flatMap(([token, count]) => {
    const [id = '', name, extra] = token.split('|');
    return name && /^\d+$/.test(id) ? [{ token, id, name, extra, count }] : [];
  });
}

/** A value as the refine screen lists it. */
export const refineEntry = ({ token, id, name, count }: FacetValue) => ({
  name,
  value: parseWhole(id),
  count,
  token,
  selfId: id,
});
