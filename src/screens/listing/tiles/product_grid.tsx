import {
  useCallback,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  type ReactNode,
  type RefObject,
} from 'react';
import { screenWidth } from '@/screens/frame/custom_image';
import { RowWindow } from '@/core/scrolling/row_window';
import { gridRows, tileHeight, type GridForm, type GridRow, type WideEntry } from './grid_rows';
import styles from './product_grid.module.css';

interface ProductGridProps<P> extends GridForm<P> {
  products: readonly P[];
  /** Entries as wide as the grid between the products, from top to bottom. */
  wide?: readonly WideEntry[];
  /** The element that scrolls the grid, which may have other content above it. */
  scroller: RefObject<HTMLElement | null>;
  /** Pass the same function on each render: a new one draws every tile again. */
  tile: (product: P, position: number) => ReactNode;
}

const nothing: WideEntry[] = [];

/** Products in two columns. Only the tiles near the screen are in the page. */
export function ProductGrid<P>({
  products,
  wide = nothing,
  scroller,
  tile,
  ratio,
  keyOf,
}: ProductGridProps<P>) {
  const grid = useRef<HTMLDivElement>(null);
  const width = useWidth(grid);
  const rows = useMemo(
    () => gridRows(products, wide, width, { ratio, keyOf }),
    [products, wide, width, ratio, keyOf],
  );
  const draw = useCallback((row: GridRow<P>) => drawRow(row, tile), [tile]);
  return (
    <div ref={grid}>
      <RowWindow rows={rows} scroller={scroller} draw={draw} glides={!!keyOf} />
    </div>
  );
}

const drawRow = <P,>(row: GridRow<P>, tile: ProductGridProps<P>['tile']): ReactNode =>
  'view' in row ? row.view : tile(row.product, row.position);

function useWidth(element: RefObject<HTMLElement | null>): number {
  const [width, setWidth] = useState(screenWidth);
  useLayoutEffect(() => {
    const observer = new ResizeObserver(([entry]) => setWidth(entry!.contentRect.width));
    observer.observe(element.current!);
    return () => observer.disconnect();
  }, [element]);
  return width;
}

interface SkeletonProps {
  ratio?: number;
  /** A placeholder for grids whose tiles aren't products. */
  tile?: ReactNode;
}

/** Placeholders in the shape of the grid, shown while its products load. */
export function ProductGridSkeleton({ ratio, tile = <SkeletonTile /> }: SkeletonProps) {
  const height = tileHeight(screenWidth(), ratio);
  const rows = Math.ceil(window.innerHeight / height);
  return (
    <div className={styles.skeleton} aria-busy="true" aria-label="Loading">
      {Array.from({ length: rows }, (_, row) => (
        <div key={row} className={styles.row} style={{ height }}>
          <div data-side="left">{tile}</div>
          <div data-side="right">{tile}</div>
        </div>
      ))}
    </div>
  );
}

const SkeletonTile = () => (
  <span className={styles.blank}>
    <i />
    <i />
    <i />
    <i />
  </span>
);
