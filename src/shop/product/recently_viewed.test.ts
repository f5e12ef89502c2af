/*
 * Adds products through the public functions, then checks both the stored text and the list that
 * is read back.
 */
import { beforeEach, expect, test } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import type { JsonObject } from '@/core/utils/json_record';
import { ModelList } from './model_list';
import { addToRecentlyProductsList, getRecentlyViewedProducts } from './recently_viewed';

beforeEach(async () => {
  // Preferences have to be registered before prefs() is used. Clearing them also outdates the
  // module's cached list, since its text no longer matches the stored one.
  locator.register(Preferences, await Preferences.open());
  prefs().clear();
});

test('a product that is viewed again keeps its place, with its new price', () => {
  const views = [
    [1, '900'],
    [2, '500'],
    [1, '800'],
  ] as const;
  // The list grows from [1] to [2, 1]; the third view finds 1 at index 1 and replaces it there, so
  // 2 stays first.
  for (const [id, youPay] of views) addToRecentlyProductsList(new ModelList({ id, youPay }));
  const { data } = JSON.parse(prefs().getString('recently-viewed')!) as {
    data: { list: JsonObject[] };
  };
  expect(data.list).toMatchObject([
    { id: 2, you_pay: '500' },
    { id: 1, you_pay: '800' },
  ]);
  expect(getRecentlyViewedProducts()).toHaveLength(2);
});
