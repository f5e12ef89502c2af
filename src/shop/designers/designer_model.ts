import {
  asObject,
  bool,
  dataOf,
  int,
  list,
  orElse,
  record,
  text,
  type Json,
  type Of,
} from '@/core/utils/json_record';
import { readEach } from '@/core/utils/read_each';
import { Filters } from './filters';

/** A designer in one of the shop's lists. */
export const Designer = record({
  id: int('id'),
  name: text('name'),
  url: text('url'),
  following: orElse(bool('following'), false),
});
export type Designer = Of<typeof Designer>;

const filters = orElse(list('filters', Filters), []);

export interface DesignerModel {
  /** The designers by their first letters, in the shop's order. */
  designers?: ReadonlyMap<string, readonly Designer[]>;
  filters?: readonly Filters[];
  error?: string;
}

export const DesignerModel = {
  /**
   * `areFollowed`: for the shopper's own list, where the answer may not say that she follows these
   * designers.
   */
  fromJson(envelope: unknown, areFollowed = false): DesignerModel {
    const data = dataOf(envelope);
    const read = (json: Json): Designer => {
      const designer = Designer.fromJson(json);
      return areFollowed ? { ...designer, following: true } : designer;
    };
    const groups = Object.entries(groupsOf(data.list)).map(
      ([letter, group]) => [letter, Array.isArray(group) ? readEach(group, read) : []] as const,
    );
    return { designers: new Map(groups), filters: filters.read(data.filters, data) };
  },
};

/** The shop may send an empty list, or null, in place of an empty object. */
const groupsOf = (value: Json | undefined) =>
  value === null || (Array.isArray(value) && value.length === 0) ? {} : asObject(value, 'list');
