import { expect, test, vi } from 'vitest';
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

test('a load that takes too long has failed for her, and an answer that comes then still counts', async () => {
  vi.useFakeTimers();
  let answer: (given: Answer) => void = () => {};
  const page = new ScreenLoad<Answer>(() => new Promise((resolve) => (answer = resolve)), 10_000);
  const loading = page.load();
  answer({ title: 'old' });
  await loading;
  const held = page.reload();
  await vi.advanceTimersByTimeAsync(10_000);
  await held;
  expect(page).toMatchObject({ state: DataState.error, answer: undefined });
  answer({ title: 'new' });
  await vi.advanceTimersByTimeAsync(0);
  expect(page).toMatchObject({ state: DataState.fetched, answer: { title: 'new' } });
  vi.useRealTimers();
});
