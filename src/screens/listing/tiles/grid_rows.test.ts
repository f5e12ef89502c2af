/*
 * Checks where sale banners land in the two-column grid, by passing the places from `SaleBanners`
 * through `gridRows` and comparing the rows as text.
 */
import { expect, test } from 'vitest';
import { ModelList } from '@/shop/product/model_list';
import { SaleBanners } from '../sale_banners';
import { gridRows } from './grid_rows';

/** Describes a grid as "lr lr sale l": left and right tiles, and entries of the whole width. */
function outline(banners: SaleBanners, count: number): string {
  const products = Array.from({ length: count }, (_, id) => new ModelList({ id }));
  const wide = banners.places.map((after) => ({ key: 'sale', after, height: () => 1, view: null }));
  // Only the left mark starts with a space, so a left and a right tile join into "lr".
  const marks = gridRows(products, wide, 360).map(({ side, key }) =>
    side ? { left: ' l', right: 'r' }[side] : ` ${key}`,
  );
  return marks.join('').trim();
}

const pairs = (count: number) => Array.from({ length: count }, () => 'lr').join(' ');

// Banners stand after 12, 52 and 92 products once there are several pages. With 85 products the
// third is dropped, and 85 - 52 = 33 tiles make 16 pairs and a single one.
test.each([
  [1, 0, ''],
  [1, 4, 'lr lr sale'],
  [1, 5, 'lr lr l sale'],
  [1, 7, 'lr lr lr sale l'],
  [2, 80, `${pairs(6)} sale ${pairs(20)} sale ${pairs(14)}`],
  [3, 85, `${pairs(6)} sale ${pairs(20)} sale ${pairs(16)} l`],
])('after %i pages, %i products stand as %s', (pages, count, expected) => {
  const banners = new SaleBanners();
  banners.follow(pages, count);
  banners.settle();
  expect(outline(banners, count)).toBe(expected);
});

test('a banner among products that already show only moves when it is told to', () => {
  const banners = new SaleBanners();
  banners.follow(1, 40);
  expect(banners.unsettled).toBeUndefined();
  banners.follow(2, 80);
  // The banner at 6 is kept and the one due at 12 is held back, as 40 products already show.
  expect(banners.unsettled).toEqual([6, 12]);
  expect(outline(banners, 80)).toBe(`${pairs(3)} sale ${pairs(23)} sale ${pairs(14)}`);
  banners.follow(3, 120);
  expect(banners.places).toEqual([6, 52, 92]);
  banners.settle();
  expect([banners.places, banners.unsettled]).toEqual([[12, 52, 92], undefined]);
  banners.follow(1, 40);
  expect(banners.places).toEqual([6]);
});
