import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DataState } from './data_state';
import { PagedLoad } from './paged_load';

interface Answer {
  words?: string[];
  error?: string;
}

beforeEach(() => void vi.useFakeTimers({ toFake: ['performance'] }));
afterEach(() => void vi.useRealTimers());

function open() {
  const asked: { page: number; answer: (answer: Answer) => void }[] = [];
  const list = new PagedLoad<Answer, string>({
    fetch: (page) => new Promise((resolve) => asked.push({ page, answer: resolve })),
    read: ({ words = [] }) => ({ items: words, maxPages: 3 }),
  });
  const answer = async (answers: Answer, call = asked.length - 1) => {
    asked[call]!.answer(answers);
    await Promise.resolve();
    await new Promise(setImmediate);
  };
  return { list, asked, answer };
}

test('a list loads its next page when asked, up to the last one', async () => {
  const { list, asked, answer } = open();
  void list.load();
  void list.more();
  await answer({ words: ['a', 'b'] });
  for (const word of ['c', 'd', 'e']) {
    void list.more();
    void list.more();
    await answer({ words: [word] });
  }
  expect(asked.map(({ page }) => page)).toEqual([0, 1, 2]);
  expect(list).toMatchObject({ items: ['a', 'b', 'c', 'd'], hasMore: false });
});

test('when a further page fails, the loaded ones stay, and the next scroll asks for it again', async () => {
  const { list, asked, answer } = open();
  void list.load();
  await answer({ words: ['a'] });
  void list.more();
  await answer({ error: 'Lost' });
  expect(list).toMatchObject({ items: ['a'], state: DataState.fetched, isStuck: true });
  void list.more();
  expect(asked).toHaveLength(2);
  vi.advanceTimersByTime(1500);
  void list.more();
  expect(list.isStuck).toBe(false);
  await answer({ words: ['b'] });
  expect(list.items).toEqual(['a', 'b']);
});

test('after a refresh, a page of the old list that comes late is ignored', async () => {
  const { list, answer } = open();
  void list.load();
  await answer({ words: ['a'] });
  void list.more();
  void list.refresh();
  expect(list.answer).toBeUndefined();
  await answer({ words: ['b'] }, 1);
  await answer({ words: ['x'] }, 2);
  expect(list).toMatchObject({ items: ['x'], page: 1, state: DataState.fetched });
});
