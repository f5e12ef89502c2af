/*
 * Turns a filter group and the current filter state into one flat list of rows for a scrolling
 * window. Ticks and open headings are read from the state at each call and nothing is kept here,
 * so the caller has to ask again after a change.
 */
import type { FilterItems, Filters, FilterSubItems, FilterTitle } from '@/shop/designers/filters';
import type { Row } from '@/core/scrolling/row_window';
import { valuesOf, type FilterScreenState } from './filter_screen_state';

interface TitleRow extends Row {
  title: FilterTitle;
  isOpen: boolean;
}

interface ValueRow extends Row {
  /**
   * For a row with a `sub` this is the parent, whose field is the one that the tick is stored
   * under.
   */
  item: FilterItems;
  /** The value below it that the row stands for. */
  sub?: FilterSubItems;
  isTicked: boolean;
}

export type FilterRow = TitleRow | ValueRow;

const HEIGHT = 40;

/**
 * The visible rows of a group. A search leaves out the headings; values below another one only show
 * when that one is ticked.
 */
export function filterRows(filter: FilterScreenState, group: Filters, text: string): FilterRow[] {
  const rowsOf = (items: readonly FilterItems[], place: string): FilterRow[] =>
    items.flatMap((item, index) => {
      // Keys grow with the depth: the second value of the first heading gets "title 0 1", and the
      // first value below that "title 0 1 0". The prefixes "title", "found" and "value" keep the
      // lists apart.
      const key = `${place} ${index}`;
      const isTicked = filter.isChosen(group, item);
      const below = (sub: FilterSubItems, subIndex: number): FilterRow => ({
        key: `${key} ${subIndex}`,
        height: HEIGHT,
        item,
        sub,
        isTicked: filter.isChosen(item, sub),
      });
      return [
        { key, height: HEIGHT, item, isTicked },
        ...(isTicked ? item.subItems.map(below) : []),
      ];
    });

  if (text) return rowsOf(valuesOf(group).filter(beginsWith(text)), 'found');
  const titled = group.titles.flatMap((title, index): FilterRow[] => {
    const isOpen = filter.isOpen(title);
    const row = { key: `title ${index}`, height: HEIGHT, title, isOpen };
    return [row, ...(isOpen ? rowsOf(title.items, row.key) : [])];
  });
  return [...titled, ...rowsOf(group.items, 'value')];
}

const beginsWith =
  (text: string) =>
  ({ name = '' }: FilterItems): boolean =>
    name.toLowerCase().startsWith(text.toLowerCase());
