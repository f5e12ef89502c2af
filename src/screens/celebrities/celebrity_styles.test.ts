/*
 * Checks which addresses a celebrity listing requests as it is paged, sorted and filtered, against
 * a faked backend. Each test starts from a fresh listing that `open` has loaded, with its three
 * filter groups in shared variables. The tests then change the choice, trigger a request and
 * compare the last address sent. The order of parameters counts, as whole strings are compared.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Filters } from '@/shop/designers/filters';
import { testBackend } from '@/test_backend';
import { CelebrityStyles } from './celebrity_styles';

const { sent, answer, toast } = testBackend();
/**
 * Looks at the latest request only, so it must be called after the awaited load and before the
 * next one. The result is decoded and starts behind the API prefix.
 */
const asked = () => decodeURIComponent(String(sent.mock.lastCall![0]).split('/velquor/v1')[1]!);

const value = (id: number, rest: object = {}) => ({ value: id, name: `No. ${id}`, ...rest });
/**
 * `marked` ticks category 2 when it is 2; any other number ticks nothing. Values 1 and 2 occur in
 * two groups on purpose, so a mix-up between groups would show.
 */
const filters = (marked?: number) => [
  {
    name: 'Category',
    field: 'category',
    selection: 'multiple',
    list: [
      value(1, { field: 'part', list: [value(11), value(12)] }),
      value(2, { selected: marked === 2 }),
    ],
  },
  { name: 'Occasion', field: 'occasion', selection: 'single', list: [value(1), value(2)] },
  { name: 'Price', field: 'price', selection: 'range', min: '100', max: '900' },
];

/**
 * `rest` overrides single fields of `data`; by default a link to a further page is present.
 */
const page = (names: string[], rest: object = {}) => ({
  message: 'Success',
  data: {
    total_records: 5,
    list: names.map((name) => ({ celebrity_name: name })),
    filters: filters(),
    sort: [{ order: 1, name: 'Latest', field: 'latest', url: '/seen?sort=latest&by=all' }],
    page_links: ['/seen?p=2'],
    ...rest,
  },
});

let looks: CelebrityStyles;
let category: Filters;
let occasion: Filters;
let price: Filters;

async function open(url: string, first = page(['Mira', 'Leena'])) {
  looks = new CelebrityStyles(url);
  answer(200, first);
  await looks.load();
  // Relies on the order in `filters`. The groups can only be taken after the load, since they come
  // with the answer.
  [category, occasion, price] = looks.filter.globalCelebFilters as [Filters, Filters, Filters];
}

beforeEach(() => open('/seen?at=gala'));

test('scrolling loads page after page until the last one', async () => {
  expect(asked()).toBe('/seen?at=gala&p=1');
  answer(500, { message: 'Error', data: { message: 'Come back at noon.' } });
  await looks.more();
  expect(await toast()).toBe('Come back at noon.');
  answer(200, page(['Tanya'], { page_links: [] }));
  await looks.more({ atOnce: true });
  // The failed attempt has not used up page 2; it is asked for again.
  expect(asked()).toBe('/seen?at=gala&p=2');
  expect(looks.items.map(({ name }) => name)).toEqual(['Mira', 'Leena', 'Tanya']);
  expect(looks.hasMore).toBe(false);

  await open('/seen');
  // The answer still links to a further page, so it is the empty list that ends the paging.
  answer(200, page([]));
  await looks.more();
  expect(looks.hasMore, 'a page without looks is the last').toBe(false);
});

test('sorting and filters apply to all pages, from the next listing on', async () => {
  const { filter, sortOptions } = looks;
  looks.sortBy(sortOptions[0]!);
  await looks.load();
  const sorted = '/seen?at=gala&sort=latest&by=all';
  // The sort option's own address lacks `at=gala`, which has to be carried over from the page's
  // address.
  expect(asked(), 'the looks stay those of the gala').toBe(`${sorted}&p=1`);

  filter.toggle(category, category.items[1]!);
  filter.toggle(category, category.items[0]!);
  filter.replace(occasion, occasion.items[0]!);
  filter.replace(occasion, occasion.items[1]!);
  filter.setPrice(price, { min: 612.6, max: 900 });
  await looks.more();
  expect(asked(), 'the choice waits').toBe(`${sorted}&p=2`);
  await looks.refresh();
  // Ticking category 1 brings its sub-values 11 and 12 along, the second occasion replaces the
  // first, and 612.6 is rounded to 613.
  const choice = 'category=2,+1&part=11,+12&occasion=2&price=613-900';
  // Once filters are chosen, `at=gala` and `by=all` are gone from the address; clearing them below
  // brings both back.
  expect(asked()).toBe(`/seen?sort=latest&${choice}&p=1`);
  await looks.more();
  expect(asked()).toBe(`/seen?sort=latest&${choice}&p=2`);

  filter.clearAll();
  await looks.refresh();
  await looks.more();
  expect(asked()).toBe(`${sorted}&p=2`);

  filter.replace(occasion, occasion.items[0]!);
  // This sort address has the chosen occasion baked in, and clearing must remove it from there as
  // well.
  looks.sortBy({ ...sortOptions[0]!, url: '/seen?at=gala&occasion=1&sort=latest' });
  filter.clearAll();
  await looks.refresh();
  expect(asked()).toBe('/seen?at=gala&sort=latest&p=1');
});

test('unticking a value also unticks the values below it, but nothing in other groups', async () => {
  const { filter } = looks;
  const [first, second] = category.items;
  filter.replace(occasion, occasion.items[0]!);
  filter.toggle(category, first!);
  // Unticks 11 alone; its sibling 12 and the parent stay ticked.
  filter.toggleSubItem(first!, first!.subItems[0]!);
  expect(filter.isChosen(first!, first!.subItems[1]!)).toBe(true);
  filter.toggle(category, second!);
  filter.toggle(category, first!);
  await looks.refresh();
  // Category 1 has taken 12 with it, while occasion 1 survives despite the equal number. Groups
  // appear in the order in which they were first chosen.
  expect(asked()).toBe('/seen?sort=&occasion=1&category=2&p=1');
});

test('values that the address has ticked are sent along with those that the shopper ticks', async () => {
  await open('/seen?category=2', page(['Mira'], { filters: filters(2) }));
  const { filter } = looks;
  expect(filter.isChosen(category, category.items[1]!)).toBe(true);
  // A tick that came with the answer is already applied, so nothing waits to be sent.
  expect(filter.isPending).toBe(false);
  filter.replace(occasion, occasion.items[0]!);
  expect(filter.isPending).toBe(true);
  answer(200, page([], { filters: [] }));
  await looks.refresh();
  expect(asked()).toBe('/seen?sort=&category=2&occasion=1&p=1');
  // An answer without filters keeps the earlier groups, or the shopper could not undo the choice
  // that led to an empty list.
  expect(filter.globalCelebFilters, 'the way back stays open').toHaveLength(3);
});
