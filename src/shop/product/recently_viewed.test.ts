import { beforeEach, expect, test } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import type { JsonObject } from '@/core/utils/json_record';
import { ModelList } from './model_list';
import { addToRecentlyProductsList, getRecentlyViewedProducts } from './recently_viewed';

beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  prefs().clear();
});

test('a product that is viewed again keeps its place', () => {
  for (const id of [1, 2, 1]) addToRecentlyProductsList(new ModelList({ id }));
  const { data } = JSON.parse(prefs().getString('recently-viewed')!) as {
    data: { list: JsonObject[] };
  };
  expect(data.list.map((product) => product.id)).toEqual([2, 1]);
  expect(getRecentlyViewedProducts()).toHaveLength(2);
});
