import type { Row } from '@/core/scrolling/row_window';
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

interface Tile<P> extends Row {
  /** Among the products, counted from 0. */
  position: number;
  product: P;
}

interface WideRow extends Row {
  view: ReactNode;
}

export type GridRow<P> = Tile<P> | WideRow;

export const COLUMNS = 2;
export const GAP = 0.5;
/** Width to height of a listing's tile. */
export const LISTING_TILE = 15 / 28;

/** A tile of a grid of this width, in whole pixels of the screen, or its texts would be blurred. */
export function tileHeight(width: number, ratio = LISTING_TILE): number {
  const height = (width - GAP) / COLUMNS / ratio + GAP;
  return Math.round(height * devicePixelRatio) / devicePixelRatio;
}

export interface GridForm<P> {
  /** Width to height of a tile. */
  ratio?: number;
  /** Where none stands twice, and some may leave: a tile moves along with its product. */
  keyOf?: (product: P) => string;
}

/** Two tiles side by side. What takes the whole width waits until the tiles above it are two. */
export function gridRows<P>(
  products: readonly P[],
  wide: readonly WideEntry[],
  width: number,
  { ratio, keyOf }: GridForm<P> = {},
): GridRow<P>[] {
  const rows: GridRow<P>[] = [];
  const height = tileHeight(width, ratio);
  let position = 0;
  const fillUpTo = (end: number) => {
    const full = Math.ceil(end / COLUMNS) * COLUMNS;
    for (; position < Math.min(full, products.length); position += 1) {
      const product = products[position]!;
      const side = position % COLUMNS ? 'right' : 'left';
      const key = keyOf?.(product) ?? String(position);
      rows.push({ key, height, side, position, product });
    }
  };
  for (const entry of wide) {
    fillUpTo(entry.after);
    rows.push({ key: entry.key, height: entry.height(width), view: entry.view });
  }
  fillUpTo(products.length);
  return rows;
}
