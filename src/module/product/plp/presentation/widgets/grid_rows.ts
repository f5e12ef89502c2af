import type { ModelList } from '@/core/models/product/model_list';
import type { Row } from '@/core/widgets/row_window';
import type { ReactNode } from 'react';

/** Takes the whole width of a product grid: a banner, a loader, the end of the list. */
export interface WideEntry {
  key: string;
  /** How many products stand before it. */
  after: number;
  /** Of its row, on a grid of this width. */
  height: (width: number) => number;
  view: ReactNode;
}

interface TileRow extends Row {
  /** Of the first tile, counted from 0. */
  position: number;
  tiles: readonly ModelList[];
}

interface WideRow extends Row {
  view: ReactNode;
}

export type GridRow = TileRow | WideRow;

export const COLUMNS = 2;
export const GAP = 0.5;
/** Width to height of a tile. */
const TILE = 15 / 28;

/** A tile of a grid of this width, in whole pixels of the screen, or its texts would be blurred. */
export function tileHeight(width: number): number {
  const height = (width - GAP) / COLUMNS / TILE + GAP;
  return Math.round(height * devicePixelRatio) / devicePixelRatio;
}

/** Two tiles a row. What takes the whole width waits until the row above it is full. */
export function gridRows(
  products: readonly ModelList[],
  wide: readonly WideEntry[],
  width: number,
): GridRow[] {
  const rows: GridRow[] = [];
  const height = tileHeight(width);
  let position = 0;
  const fillUpTo = (end: number) => {
    while (position < Math.min(end, products.length)) {
      const tiles = products.slice(position, position + COLUMNS);
      rows.push({ key: String(position), height, position, tiles });
      position += COLUMNS;
    }
  };
  for (const entry of wide) {
    fillUpTo(entry.after);
    rows.push({ key: entry.key, height: entry.height(width), view: entry.view });
  }
  fillUpTo(products.length);
  return rows;
}
