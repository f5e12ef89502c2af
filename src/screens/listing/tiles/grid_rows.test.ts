import { expect, test } from 'vitest';
import { ModelList } from '@/shop/product/model_list';
import { readSaleBannerMap, saleBannerPlaces } from '../sale_banners';
import { gridRows } from './grid_rows';

/** "lr lr sale l": which tiles stand side by side, and what takes the whole width. */
function outline(pages: number, count: number): string {
  const products = Array.from({ length: count }, (_, id) => new ModelList({ id }));
  const places = saleBannerPlaces(readSaleBannerMap(), pages, count);
  const wide = places.map((after) => ({ key: 'sale', after, height: () => 1, view: null }));
  const marks = gridRows(products, wide, 360).map(({ side, key }) =>
    side ? { left: ' l', right: 'r' }[side] : ` ${key}`,
  );
  return marks.join('').trim();
}

const pairs = (count: number) => Array.from({ length: count }, () => 'lr').join(' ');

test.each([
  [1, 0, ''],
  [1, 4, 'lr lr sale'],
  [1, 5, 'lr lr l sale'],
  [1, 7, 'lr lr lr sale l'],
  [2, 80, `${pairs(6)} sale ${pairs(20)} sale ${pairs(14)}`],
  [3, 85, `${pairs(6)} sale ${pairs(20)} sale ${pairs(16)} l`],
])('after %i pages, %i products stand as %s', (pages, count, expected) => {
  expect(outline(pages, count)).toBe(expected);
});
