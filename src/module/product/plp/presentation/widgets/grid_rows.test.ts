import { expect, test } from 'vitest';
import { ModelList } from '@/core/models/product/model_list';
import { readSaleBannerMap, saleBannerPlaces } from '../../data/sale_banners';
import { gridRows } from './grid_rows';

/** "2 2 sale 1": how many tiles each row has, or what takes its whole width. */
function outline(pages: number, count: number): string {
  const products = Array.from({ length: count }, (_, id) => new ModelList({ id }));
  const places = saleBannerPlaces(readSaleBannerMap(), pages, count);
  const wide = places.map((after) => ({ key: 'sale', after, height: () => 1, view: null }));
  return gridRows(products, wide, 360)
    .map((row) => ('tiles' in row ? row.tiles.length : row.key))
    .join(' ');
}

const rows = (count: number) => Array.from({ length: count }, () => 2).join(' ');

test.each([
  [1, 0, ''],
  [1, 4, '2 2 sale'],
  [1, 5, '2 2 1 sale'],
  [1, 7, '2 2 2 sale 1'],
  [2, 80, `${rows(6)} sale ${rows(20)} sale ${rows(14)}`],
  [3, 85, `${rows(6)} sale ${rows(20)} sale ${rows(16)} 1`],
])('after %i pages, %i products stand in rows of %s', (pages, count, expected) => {
  expect(outline(pages, count)).toBe(expected);
});
