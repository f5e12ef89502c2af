/*
 * Stores recently viewed products, then checks which designers the "Continue Browsing" card picks
 * from them and how it describes them.
 */
import { beforeEach, expect, test } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { ModelList } from '@/shop/product/model_list';
import { replaceRecentProductList } from '@/shop/product/recently_viewed';
import { getDesignersCache } from './continue_browsing';

beforeEach(async () => {
  // `prefs()` needs the registered preferences, and clearing them drops products stored by an
  // earlier test.
  locator.register(Preferences, await Preferences.open());
  prefs().clear();
});

const seen = (id: number, designerName?: string) =>
  new ModelList({ id, designerName, parentDesignerId: 100 + id, image: `${id}.jpg` });

/**
 * The final x keeps one name from being part of another, as "Atelier 1" would be of "Atelier 10".
 */
const names = (count: number) => Array.from({ length: count }, (_, index) => `Atelier ${index}x`);

test('"Continue Browsing" shows 4 to 16 designers, the latest first', () => {
  const shown = (designers: (string | undefined)[]) => {
    replaceRecentProductList(designers.map((name, index) => seen(index, name)));
    return getDesignersCache()?.list?.map((card) => card.section_heading);
  };
  // A missing and a repeated name don't count, which leaves three designers, one too few.
  expect(shown([...names(3), undefined, 'Atelier 1x'])).toBeUndefined();
  expect(shown(names(20))).toEqual(names(16));
  // A name contained in an earlier one is dropped, but a longer name after a shorter one stays.
  expect(shown(['Lina Atelier', 'Lina', ...names(3)])).toEqual(['Lina Atelier', ...names(3)]);
  expect(shown(['Lina', 'Lina Atelier', ...names(2)])).toHaveLength(4);

  // Product 23 has the parent designer 123, which ends the address.
  replaceRecentProductList([seen(23, 'Studio Nine'), ...names(3).map((name, i) => seen(i, name))]);
  expect(getDesignersCache()).toMatchObject({
    layout: 'entity_showcase',
    title: 'Continue Browsing',
    list: [
      { url: '/designers/studio-nine/123', url_tag: 'collection', image: '23.jpg' },
      {},
      {},
      {},
    ],
  });
});
