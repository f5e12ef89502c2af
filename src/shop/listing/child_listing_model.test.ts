/*
 * Checks which answers of the search are accepted and in what form, and how a group of filters is
 * split up. The page number matters as much as the content, since a first page may lack its
 * products and a later one may not.
 */
import { expect, test } from 'vitest';
import { ChildListingModel } from './child_listing_model';
import { Filters, FilterTitle } from './listing_filters';

const list = [{ id: 1, name: 'Gown' }];
const data = { list, total_records: '1,245', page_links: ['p=2'], page_name: 'Gowns' };
const ids = ({ list }: ChildListingModel) => list?.map(({ id }) => id);

test('the results of a search are read from a first page, a later page or an answer without an envelope', () => {
  const first = ChildListingModel.fromJson({ data }, 1);
  expect(first).toMatchObject({ totalRecords: '1,245', pageLinks: ['p=2'], pageName: 'Gowns' });
  expect([ids(first), first.collectionList]).toEqual([[1], undefined]);
  expect(ids(ChildListingModel.fromJson({ data: {} }, 1))).toEqual([]);

  const flat = ChildListingModel.fromJson({ list, total_records: 12 }, 1);
  expect(flat).toMatchObject({ totalRecords: '12', collectionList: [{ id: 1 }] });
  // A missing total becomes the text "null" here, not undefined.
  expect(ChildListingModel.fromJson({ list }, 1).totalRecords).toBe('null');
});

// In order: a later page without products, a later page whose total is a number, a page number
// below 1, and a filter whose name isn't text.
test.each<[object, number]>([
  [{ data: {} }, 2],
  [{ data: { list, total_records: 12 } }, 2],
  [{ data }, 0],
  [{ data: { ...data, filters: [{ name: 5 }] } }, 1],
])('the answer %j is refused as page %i', (answer, page) => {
  expect(() => ChildListingModel.fromJson(answer, page)).toThrow();
});

test('a group of filters separates its headings from its values', () => {
  const chosen = { value: 12, name: 'Red', selected: true };
  const group = Filters.fromJson({
    list: [{ value: 5, count: 3 }, { title: 'Warm', value: 1, list: [chosen] }, { title: 'Cold' }],
  });
  // An entry with a title becomes a heading and any other a value; the number 5 turns into text.
  expect(group.items).toEqual([{ value: '5', selected: false, subItems: [] }]);
  expect(group.titles.map(({ title, hasSelection }) => [title, hasSelection])).toEqual([
    ['Warm', true],
    ['Cold', false],
  ]);
  const [warm] = group.titles;
  warm!.items[0]!.selected = false;
  // The heading's flag is worked out again from its values, so it has to be refreshed after a
  // value changes.
  expect(FilterTitle.expansionTileSelection(warm!).hasSelection).toBe(false);
});
