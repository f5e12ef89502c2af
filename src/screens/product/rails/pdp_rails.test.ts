/*
 * Checks the order and timing in which rails appear, with fake timers in place of real waiting. A
 * helper gives every load a delay, a result or a failure, asks for all rails at once, and the
 * tests then move the clock and read the titles.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ModelList } from '@/shop/product/model_list';
import type { PDPBottomProducts } from './pdp_bottom_products';
import { PDPRails } from './pdp_rails';

const products = {
  getBougthTogetherProducts: vi.fn(),
  getSimilarProducts: vi.fn(),
  getCuratesViewed: vi.fn(),
  getFasterDeliveryStyles: vi.fn(),
  getCustomerViewed: vi.fn(),
  getRecentViewed: vi.fn(),
};

const after = <T>(ms: number, value: T) =>
  new Promise<T>((resolve) => setTimeout(() => resolve(value), ms));

/**
 * Rails that share this product overwrite each other's `sourceTitle` on it, so the tests compare
 * rail titles instead.
 */
const some = [new ModelList({ id: 1 })];

beforeEach(() => {
  vi.useFakeTimers();
  return () => void vi.useRealTimers();
});

function railsOf(answers: Partial<Record<keyof typeof products, () => Promise<unknown>>>) {
  // The mocks are shared by the tests, so resetting them also clears the call counts. A load
  // without an answer finds nothing.
  for (const [name, load] of Object.entries(products)) {
    load.mockReset().mockImplementation(answers[name as keyof typeof products] ?? (async () => []));
  }
  const rails = new PDPRails(products as unknown as PDPBottomProducts);
  while (rails.hasMore) rails.more();
  // One call more than there are rails, which must not load anything again.
  rails.more();
  return { rails, titles: () => rails.rails.map(({ title }) => title) };
}

test('rails keep their order, load once, and are left out if they have no products', async () => {
  const { rails, titles } = railsOf({
    getBougthTogetherProducts: () => after(800, some),
    getSimilarProducts: () => after(100, some),
    getFasterDeliveryStyles: () => Promise.reject(new Error('unreadable')),
    getCuratesViewed: async () => [{ images: [] }],
  });
  await vi.advanceTimersByTimeAsync(700);
  // Similar products came at 100 ms but wait for the rail above, due at 800, so all six still
  // count as waiting.
  expect([titles(), rails.waiting]).toEqual([[], 6]);
  await vi.advanceTimersByTimeAsync(200);
  expect(titles()).toEqual(['Best Paired With', 'Similar Products', 'Curated By Vemra']);
  expect(rails.waiting).toBe(0);
  for (const load of Object.values(products)) expect(load).toHaveBeenCalledTimes(1);
});

test('a rail that loads late doesn’t move the ones that already show', async () => {
  const { titles } = railsOf({
    getBougthTogetherProducts: () => after(9000, some),
    getSimilarProducts: async () => some,
    getCustomerViewed: async () => some,
  });
  // The first rail takes 9000 ms. The others stop waiting for it after 1500 and are there by 2000.
  await vi.advanceTimersByTimeAsync(2000);
  expect(titles()).toEqual(['Similar Products', 'Customer Also Viewed']);
  await vi.advanceTimersByTimeAsync(8000);
  expect(titles().at(-1)).toBe('Best Paired With');
});
