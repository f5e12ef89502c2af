/*
 * Checks that the stars stay right while calls overlap, that a list keeps its filter, and how rows
 * are searched and placed. The provider is mocked: a follow call stays pending until the test
 * resolves it through `answers`, which lets a test choose the order of the shop's replies. Each
 * test gets a new directory, since followed designers and filters would otherwise carry over.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Designer } from '@/shop/designers/designer_model';
import { Filters } from '@/shop/designers/filters';
import type { PageContext } from '@/core/navigation/page_context';
import { DesignerProvider } from '@/shop/designers/designer_provider';
import { DesignerDirectory } from './designer_directory';
import { letters, rowsOf, sectionAt, sectionsOf } from './directory_rows';

const designer = (id: number, name = `${id}`) => Designer.fromJson({ id, name });
const [ilaira, mogra] = [designer(1), designer(2)];

let directory: DesignerDirectory;
/** The pending answer to each call, by the designer's id. */
let answers: Map<number, (isDone: boolean) => void>;
const loadMine = vi.fn(async () => ({ designers: new Map() }));

beforeEach(() => {
  answers = new Map();
  loadMine.mockClear();
  vi.spyOn(DesignerProvider, 'getFollowingDesigners').mockImplementation(loadMine);
  vi.spyOn(DesignerProvider, 'followUnfollowDesigner').mockImplementation(
    (_, __, id) => new Promise((resolve) => answers.set(id, resolve)),
  );
  directory = new DesignerDirectory({} as PageContext);
});

const stars = () => [ilaira, mogra].map((each) => directory.isFollowed(each));

test('following two designers at once gives each the result of its own call', async () => {
  const calls = [directory.follow(ilaira, true), directory.follow(mogra, true)];
  expect(stars()).toEqual([true, true]);
  // The second call is refused while the first is still pending, so only the second star may go
  // back.
  answers.get(2)!(false);
  expect(await calls[1]).toBe(false);
  expect(stars()).toEqual([true, false]);
  answers.get(1)!(true);
  expect(await calls[0]).toBe(true);
  expect(stars()).toEqual([true, false]);
});

test('the list of followed designers reloads after a change, if it was opened before', async () => {
  const follow = async (isFollow: boolean) => {
    const call = directory.follow(ilaira, isFollow);
    answers.get(1)!(true);
    await call;
  };
  await follow(true);
  // `mine` hasn't been opened yet, so a change gives no reason to load it.
  expect(loadMine).not.toHaveBeenCalled();
  await directory.mine.load();
  await follow(false);
  // One load is the test's own; the other comes from `follow`, as the list was no longer
  // uninitialized.
  expect(loadMine).toHaveBeenCalledTimes(2);
});

test('a star follows the newest list, unless it was tapped since the list was asked for', async () => {
  const designers = new Map([['A', [ilaira, mogra]]]);
  vi.spyOn(DesignerProvider, 'getDesigners').mockResolvedValue({ designers });
  const followed = directory.follow(ilaira, true);
  answers.get(1)!(true);
  await followed;
  // The first star was settled before this load, so the list, which has her as not followed, wins.
  // The second is tapped while the load is pending, so her star stays.
  const loaded = directory.all.load();
  void directory.follow(mogra, true);
  await loaded;
  expect(stars()).toEqual([false, true]);
});

test('a filter that finds no designers can be taken back', async () => {
  const kinds = [
    { name: 'Women', value: 1 },
    { name: 'Men', value: 2 },
  ];
  const filters = [Filters.fromJson({ list: kinds })];
  const designers = new Map([['A', [ilaira]]]);
  const answer = vi.spyOn(DesignerProvider, 'getDesigners');
  const isTicked = () => directory.all.filters[0]?.items.map(({ selected }) => selected);
  answer.mockResolvedValue({ designers, filters });
  await directory.all.load();
  expect(isTicked()).toEqual([false, false]);
  // This answer has no filters, yet the old ones must stay on offer, or '2' could not be unticked.
  answer.mockResolvedValue({ designers: new Map(), filters: [] });
  await directory.all.narrow('2');
  expect(isTicked()).toEqual([false, true]);
  // Only the next load fails, and `refresh` then puts the filter '2' back. The refresh after it
  // succeeds with the empty list, which clears the ticks.
  answer.mockResolvedValueOnce({ error: 'Closed' });
  await directory.all.refresh();
  expect(isTicked(), 'the list that stands is still narrowed').toEqual([false, true]);
  await directory.all.refresh();
  expect(isTicked()).toEqual([false, false]);
});

const everybody = new Map([
  ['S', [designer(1, 'Sona'), designer(2, 'Saanjh'), designer(2, 'Saanjh')]],
  ['T', [designer(3, 'Tara')]],
  ['0-9', [designer(4, '9 Threads')]],
]);

// Case and a space at the end don't matter, a designer listed twice gets one row, and sections
// without a match are dropped. "ara" is inside Tara but doesn't begin the name, so it finds
// nothing.
test.each([
  ['', ['S', 'Sona', 'Saanjh', 'T', 'Tara', '0-9', '9 Threads']],
  ['sA ', ['S', 'Saanjh']],
  ['9', ['0-9', '9 Threads']],
  ['ara', []],
])('searching for "%s" finds the designers whose names begin with it', (text, found) => {
  const shown = rowsOf(everybody, text).map(({ letter, designer: she }) => she?.name ?? letter);
  expect(shown).toEqual(found);
});

test('a letter jumps to its section; names that begin with anything else come last', () => {
  const sections = sectionsOf(rowsOf(everybody, ''));
  const top = (letter: string) => sectionAt(sections, letter)?.top;
  // The tops fit headings of 36 and names of 48: T starts at 36 + 2 × 48 = 132, and '0-9' at 132 +
  // 36 + 48 = 216. X has no section.
  expect(['S', 'T', 'X', '0-9'].map(top)).toEqual([0, 132, undefined, 216]);
  const named = letters.map((letter, top) => ({ letter: letter.toLowerCase(), top }));
  // Here `top` is just the index, so 8 is the last of the nine sections.
  expect(sectionAt(named.slice(0, 9), '0-9')?.top).toBe(8);
});
