import {
  bool,
  int,
  isJsonObject,
  list,
  orElse,
  readBy,
  readOnly,
  record,
  text,
  textForm,
  type Field,
  type Of,
  type Shape,
} from '@/core/utils/json_record';
import { readEach } from '@/core/utils/read_each';

/**
 * The filters and sort orders of designers and celebrity styles. They come from the shop's own
 * services; those of listings come from the search index.
 */

const selected = orElse(bool('selected'), false);

/** Sent back to the shop when the shopper chooses it. Kept as a text, whatever its type. */
const value: Field<string> = { key: 'value', read: textForm, write: (text) => text };

export const FilterSubItems = record({
  value,
  name: text('name'),
  selected,
});
export type FilterSubItems = Of<typeof FilterSubItems>;

/** One value of a group. */
export const FilterItems = record({
  value,
  name: text('name'),
  field: text('field'),
  selected,
  subItems: orElse(list('list', FilterSubItems), []),
});
export type FilterItems = Of<typeof FilterItems>;

const heading = record({ title: text('title'), items: orElse(list('list', FilterItems), []) });

/** A heading within a group, and whether anything under it is chosen. */
export type FilterTitle = Of<typeof heading> & { hasSelection: boolean };

export const FilterTitle = {
  fromJson: (json: unknown): FilterTitle =>
    FilterTitle.expansionTileSelection(heading.fromJson(json)),
  toJson: heading.toJson,
  /** Call this again after a value under the heading was selected or cleared. */
  expansionTileSelection: (title: Of<typeof heading>): FilterTitle => ({
    ...title,
    hasSelection: title.items.some((item) => item.selected),
  }),
};

/** Reads either the headings or the values of a group, which the shop sends in one list. */
const entries = <T>(shape: Shape<T>, ofTitles: boolean) =>
  readBy('list', (value) =>
    readEach(
      (Array.isArray(value) ? value : []).filter(
        (entry) => (isJsonObject(entry) && 'title' in entry) === ofTitles,
      ),
      shape.fromJson,
    ),
  );

export const Filters = record({
  name: text('name'),
  field: text('field'),
  /** "single", "multiple" or "range". */
  selection: text('selection'),
  /** True if the values are grouped under headings. */
  nested: bool('nested'),
  min: text('min'),
  max: text('max'),
  items: entries<FilterItems>(FilterItems, false),
  titles: entries<FilterTitle>(FilterTitle, true),
});
export type Filters = Of<typeof Filters>;

/** A value that was chosen on the filter screen. */
export const FilterModel = record({
  parentId: text('parent_id'),
  selectedValue: text('selectedValue'),
  selectedName: text('selectedName'),
});
export type FilterModel = Of<typeof FilterModel>;

export const Sort = record({
  order: int('order'),
  name: text('name'),
  field: text('field'),
  selected: bool('selected'),
  url: readOnly(text('url')),
});
export type Sort = Of<typeof Sort>;
