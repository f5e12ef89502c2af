/*
 * Checks that the speed of scrolling, and not only the distance left, decides when `useNextPage`
 * loads. Scroll steps are replayed on a bare element while the clock is moved by hand. The first
 * load counts as a fetch too, so a result of 1 means that scrolling loaded nothing.
 */
import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PagedLoad } from '@/core/state/paged_load';
import { useNextPage } from './use_next_page';

// Only `performance` is faked, so the `setTimeout` that lets pending loads finish still fires by
// itself.
beforeEach(() => void vi.useFakeTimers({ toFake: ['performance'] }));
afterEach(() => void vi.useRealTimers());

/** Scrolls a list in these steps, from 6000 pixels above its end. Returns how many pages loaded. */
async function pagesAfter(moves: [pixels: number, milliseconds: number][]): Promise<number> {
  const fetch = vi.fn(async () => ({}));
  const list = new PagedLoad({ fetch, read: () => ({ items: [1], maxPages: 9 }) });
  await list.load();
  const element = document.createElement('main');
  Object.defineProperties(element, {
    scrollHeight: { value: 6600 },
    clientHeight: { value: 600 },
  });
  const { rerender, unmount } = renderHook(() => useNextPage(list, { current: element }));
  for (const [pixels, milliseconds] of moves) {
    vi.advanceTimersByTime(milliseconds);
    element.scrollTop += pixels;
    element.dispatchEvent(new Event('scroll'));
  }
  await new Promise((resolve) => void setTimeout(resolve));
  rerender();
  unmount();
  return fetch.mock.calls.length;
}

const frames = (count: number, pixels: number) =>
  Array.from({ length: count }, (): [number, number] => [pixels, 16]);

test('fast scrolling loads the next pages early, a slow swipe does not', async () => {
  expect(await pagesAfter(frames(20, 20))).toBe(1);
  // The last steps come 1 ms apart, but speed is taken over 110 ms: 160 pixels, about 1.5 per ms.
  expect(await pagesAfter([...frames(8, 20), [60, 60], [20, 1], [20, 1]])).toBe(1);
  // After the page asked for while scrolling has arrived, `rerender` looks again with the
  // remembered speed and asks for the third.
  expect(await pagesAfter(frames(20, 80))).toBe(3);
});
