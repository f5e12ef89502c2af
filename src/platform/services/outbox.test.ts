import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Outbox } from './outbox';

let sent: string[][];
let isOnline: boolean;
let runs = 0;

/** A new run of the app; the ones before it have ended. */
function open(): Promise<Outbox> {
  const run = (runs += 1);
  const send = async (texts: string[]) => {
    const isHeard = isOnline && run === runs;
    if (isHeard) sent.push(texts);
    return isHeard;
  };
  return Outbox.open({ name: 'outbox-test', mostAtOnce: 6, send });
}

beforeEach(() => {
  sent = [];
  isOnline = false;
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(() => vi.useRealTimers());

test('texts from a run without a connection are sent after a restart, in their order and once', async () => {
  const first = await open();
  for (const text of ['one', 'two', 'three']) first.put(text);
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent).toEqual([]);

  isOnline = true;
  const next = await open();
  await vi.waitFor(() => expect(sent).toEqual([['one', 'two'], ['three']]));
  next.put('four');
  await vi.advanceTimersByTimeAsync(5000);
  await vi.waitFor(() => expect(sent.at(-1)).toEqual(['four']));

  sent = [];
  await open();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(sent).toEqual([]);
});

test('a service that is down gets its texts later, after longer and longer pauses', async () => {
  const outbox = await open();
  outbox.put('late');
  await vi.advanceTimersByTimeAsync(5000);
  await vi.advanceTimersByTimeAsync(19_000);
  isOnline = true;
  expect(sent).toEqual([]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(sent).toEqual([['late']]);
});
