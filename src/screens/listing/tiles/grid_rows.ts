import type { Row } from '@/core/scrolling/row_window';
import type { ReactNode } from 'react';

/** An entry as wide as the product grid: a banner, a loader or the end of the list. */
export interface WideEntry {
  key: string;
  /** How many products stand before it. */
  after: number;
  /** Returns the entry's height in a grid of this width. */
  height: (width: number) => number;
  view: ReactNode;
}

interface Tile<P> extends Row {
  /** The tile's index among the products. */
  position: number;
  product: P;
}

interface WideRow extends Row {
  view: ReactNode;
}

export type GridRow<P> = Tile<P> | WideRow;

const COLUMNS = 2;
const GAP = 0.5;
/** Width to height of a listing's tile. */
const LISTING_TILE = 15 / 28;

/** The height of a tile in whole pixels of the screen; its texts would be blurred otherwise. */
export function tileHeight(width: number, ratio = LISTING_TILE): number {
  const height = (width - GAP) / COLUMNS / ratio + GAP;
  return Math.round(height * devicePixelRatio) / devicePixelRatio;
}

export interface GridForm<P> {
  /** Width to height of a tile. */
  ratio?: number;
  /**
   * Identifies the tile of a product, so that it keeps its tile when others are removed. Only for
   * lists that hold no product twice. By default, the position identifies the tile.
   */
  keyOf?: (product: P) => string;
}

/**
 * Arranges the tiles in pairs. An entry as wide as the grid comes after a full pair, never between
 * its two tiles.
 */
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
