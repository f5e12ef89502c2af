/*
 * Checks the filter state and the row builder together on one group with two headings. A single
 * state object runs through the whole test, so each expectation builds on the taps before it.
 */
import { expect, test } from 'vitest';
import { Filters } from '@/shop/designers/filters';
import { filterRows } from './filter_rows';
import { FilterScreenState } from './filter_screen_state';

const named = (name: string, rest: object = {}) => ({ name, value: name, ...rest });
const group = Filters.fromJson({
  field: 'category',
  list: [
    { title: 'Women', list: [named('Sarees'), named('Kaftans', { selected: true })] },
    { title: 'Men', list: [named('kurtas', { field: 'part', list: [named('Silk')] })] },
  ],
});

test('a heading opens and closes its values; a search finds values below closed headings too', () => {
  const filter = new FilterScreenState();
  filter.offer([group]);
  const rows = (text = '') =>
    filterRows(filter, group, text).map((row) =>
      'title' in row ? row.title.title : `${row.isTicked ? '+' : '-'}${(row.sub ?? row.item).name}`,
    );
  const [women, men] = group.titles;
  expect(rows()).toEqual(['Women', '-Sarees', '+Kaftans', 'Men']);
  filter.toggleTitle(women!);
  filter.toggleTitle(men!);
  expect(rows()).toEqual(['Women', 'Men', '-kurtas']);
  // Ticking kurtas ticks Silk along with it, so the search for "K" lists Silk too, although only
  // its parent matches. "urtas" finds nothing, because a name has to begin with the text.
  filter.toggle(group, men!.items[0]!);
  expect(rows('K')).toEqual(['+Kaftans', '+kurtas', '+Silk']);
  expect(rows('urtas')).toEqual([]);
});
