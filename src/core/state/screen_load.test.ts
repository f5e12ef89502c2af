import { expect, test } from 'vitest';
import { DataState } from './data_state';
import { ScreenLoad } from './screen_load';

interface Answer {
  title?: string;
  error?: string;
}

test('a page shows the answer to its newest call, and keeps it when a later call fails', async () => {
  const waiting: ((answer: Answer) => void)[] = [];
  const page = new ScreenLoad<Answer>(() => new Promise((resolve) => waiting.push(resolve)));
  const loads = [page.load(), page.load()];
  waiting[1]!({ title: 'new' });
  waiting[0]!({ title: 'old' });
  await Promise.all(loads);
  expect(page).toMatchObject({ state: DataState.fetched, answer: { title: 'new' } });

  const retry = page.load();
  expect(page.state).toBe(DataState.moreFetching);
  waiting[2]!({ error: 'Sold out' });
  await retry;
  expect(page).toMatchObject({
    state: DataState.error,
    error: 'Sold out',
    answer: { title: 'new' },
  });
});
