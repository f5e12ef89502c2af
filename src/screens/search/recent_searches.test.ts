/*
 * Checks the order of the recent searches, and that entries which can't be read are skipped.
 */
import { beforeEach, expect, test } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { prefs } from '@/core/state/preferences';
import { getSearchHistory, saveSearch } from './recent_searches';

beforeEach(async () => {
  await setupLocator();
  // Keeps the searches of one test out of the next.
  prefs().clear();
});

test('a repeated search moves to the top of the recent searches', () => {
  // Names are compared exactly, so 'Kurta' and 'kurta' are two searches.
  for (const name of ['Kurta', 'kurta', 'Saree', 'Kurta']) saveSearch({ id: '5', name });
  expect(getSearchHistory().map(({ name }) => name)).toEqual(['Kurta', 'Saree', 'kurta']);
});

test('an unreadable entry doesn’t affect the other recent searches', () => {
  const kurta = { id: '5', name: 'Kurta', image: '/k.jpg', isShow: 1 };
  prefs().set('search_history', ['{', JSON.stringify(kurta), '5']);
  expect(getSearchHistory()).toEqual([kurta]);
});
