/*
 * Shows the designers' rows in a RowWindow, with the list's end as one more row below them. More
 * rows are asked for through useNextPage, which watches the same scroller.
 */
import { useMemo, type ReactNode, type RefObject } from 'react';
import { RowWindow, type Row } from '@/core/scrolling/row_window';
import { useNextPage } from '@/screens/frame/use_next_page';
import type { DesignerRows } from './designer_rows';
import { useListEnd } from './tiles/list_end';
import {
  DESIGNER_ROW_HEIGHT,
  NewPageDesignerList,
  NewPageDesignerListSkeleton,
} from './new_page_designer_list';

interface DesignerRowsViewProps {
  rows: DesignerRows;
  scroller: RefObject<HTMLElement | null>;
}

interface DrawnRow extends Row {
  view: ReactNode;
}

/** The new arrivals, a row for each designer. */
export function DesignerRowsView({ rows, scroller }: DesignerRowsViewProps) {
  const { answer, items } = rows;
  const end = useListEnd(rows);
  useNextPage(rows, scroller);
  // RowWindow gets a height with each row, so DESIGNER_ROW_HEIGHT has to agree with what
  // NewPageDesignerList really takes up.
  const drawn = useMemo<DrawnRow[]>(
    () => [
      ...items.map((row) => ({
        key: String(row.rowNumber),
        height: DESIGNER_ROW_HEIGHT,
        view: <NewPageDesignerList row={row} />,
      })),
      { key: end.key, height: end.height(0), view: end.view },
    ],
    [items, end],
  );
  // This return must stay below the hooks, which React needs in the same order on each render.
  if (!answer) return <NewPageDesignerListSkeleton />;
  return <RowWindow rows={drawn} scroller={scroller} draw={viewOf} />;
}

const viewOf = ({ view }: DrawnRow) => view;
