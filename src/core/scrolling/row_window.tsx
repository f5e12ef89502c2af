import {
  memo,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  type ReactNode,
  type RefObject,
} from 'react';
import { flushSync } from 'react-dom';
import styles from './row_window.module.css';
import { useGlide } from './use_glide';

export interface Row {
  key: string;
  height: number;
  /** Half as wide as the list. A right row stands beside the left one before it. */
  side?: 'left' | 'right';
}

/** The rows from `from` up to, but not including, `to`. */
interface Span {
  from: number;
  to: number;
}

type Place = 'seen' | 'near' | 'far';

interface RowWindowProps<R extends Row> {
  rows: readonly R[];
  scroller: RefObject<HTMLElement | null>;
  /** Pass the same function each time: a new one draws every row again. */
  draw: (row: R) => ReactNode;
  /** When rows leave, the others glide to their new places. */
  glides?: boolean;
}

/** Rows are drawn this many pixels ahead, so that fast scrolling shows no gaps. */
const AHEAD = 2000;

/**
 * Rows stay until they are this many pixels away. Many then leave at once, because the browser lays
 * out the whole list again whenever some do.
 */
const AWAY = 3000;

/**
 * The rows of a long list, of which only those near the screen exist. Their heights are known, so
 * nothing is measured and nothing jumps.
 */
export function RowWindow<R extends Row>({
  rows,
  scroller,
  draw,
  glides = false,
}: RowWindowProps<R>) {
  const list = useRef<HTMLDivElement>(null);
  const tops = useMemo(() => topsOf(rows), [rows]);
  const [span, setSpan] = useState(() => rowsBetween(tops, 0, window.innerHeight));
  // Set once the rows are in the page: while React is late, no further ones pile up.
  const drawn = useRef(span);
  useLayoutEffect(() => void (drawn.current = span), [span]);

  useEffect(() => {
    const element = scroller.current!;
    let frame = 0;
    const look = () => {
      // The list may already be gone when a last scroll event arrives.
      if (!list.current) return;
      const top = element.scrollTop - list.current.offsetTop;
      const bottom = top + element.clientHeight;
      const seen = rowsBetween(tops, top, bottom);
      const near = rowsBetween(tops, top - AHEAD, bottom + AHEAD);
      const far = rowsBetween(tops, top - AWAY, bottom + AWAY);
      const next = nextSpan(drawn.current, { seen, near, far }, tops);
      if (next === drawn.current) return;
      const isGap = seen.from < drawn.current.from || seen.to > drawn.current.to;
      // Rows are missing on the screen, so they are drawn at once. A normal update could come a
      // frame late.
      const show = () => setSpan((last) => (isSame(last, next) ? last : next));
      if (isGap) flushSync(show);
      else show();
      cancelAnimationFrame(frame);
      frame = requestAnimationFrame(look);
    };
    frame = requestAnimationFrame(look);
    element.addEventListener('scroll', look, { passive: true });
    return () => {
      cancelAnimationFrame(frame);
      element.removeEventListener('scroll', look);
    };
  }, [scroller, tops]);

  useSamePlace(rows, tops, scroller, list);
  useGlide(glides, rows, tops, scroller, list);

  return (
    <div ref={list} className={styles.list} style={{ height: tops.at(-1) }}>
      {rows.slice(span.from, span.to).map((row, index) => (
        <RowView key={row.key} row={row} top={tops[span.from + index]!} draw={draw} />
      ))}
    </div>
  );
}

/** Keeps the row at the top of the screen in place when rows above it change. */
function useSamePlace<R extends Row>(
  rows: readonly R[],
  tops: number[],
  scroller: RefObject<HTMLElement | null>,
  list: RefObject<HTMLElement | null>,
): void {
  const before = useRef({ rows, tops });
  useLayoutEffect(() => {
    const old = before.current;
    before.current = { rows, tops };
    const element = scroller.current;
    if (old.tops === tops || !element) return;
    const top = element.scrollTop - list.current!.offsetTop;
    if (top <= 0) return;
    const places = new Map(rows.map(({ key }, index) => [key, tops[index]!]));
    for (let index = firstAt(old.tops, top); index < old.rows.length; index += 1) {
      const place = places.get(old.rows[index]!.key);
      if (place === undefined) continue;
      if (place !== old.tops[index]) element.scrollTop += place - old.tops[index]!;
      return;
    }
  }, [rows, tops, scroller, list]);
}

interface RowViewProps<R extends Row> extends Pick<RowWindowProps<R>, 'draw'> {
  row: R;
  top: number;
}

const RowView = memo(function RowView<R extends Row>({ row, top, draw }: RowViewProps<R>) {
  return (
    <div
      className={styles.row}
      data-key={row.key}
      data-side={row.side}
      style={{ top, height: row.height }}
    >
      {draw(row)}
    </div>
  );
}) as <R extends Row>(props: RowViewProps<R>) => ReactNode;

/** Where each row begins; the last entry is where the list ends. */
function topsOf(rows: readonly Row[]): number[] {
  const tops: number[] = [];
  let end = 0;
  for (const { height, side } of rows) {
    const top = side === 'right' ? tops.at(-1)! : end;
    tops.push(top);
    end = top + height;
  }
  return [...tops, end];
}

/** The rows to draw next: all on the screen, and one more in each direction per frame. */
function nextSpan(drawn: Span, { seen, near, far }: Record<Place, Span>, tops: number[]): Span {
  if (seen.from >= drawn.to || seen.to <= drawn.from) return seen;
  const above = firstBeside(tops, Math.max(0, drawn.from - 1));
  const below = drawn.to + (tops[drawn.to] === tops[drawn.to + 1] ? 2 : 1);
  const from = drawn.from < far.from ? near.from : Math.min(drawn.from, Math.max(near.from, above));
  const to = drawn.to > far.to ? near.to : Math.max(drawn.to, Math.min(near.to, below));
  if (from === drawn.from && to === drawn.to) return drawn;
  return { from: Math.min(seen.from, from), to: Math.max(seen.to, to) };
}

const isSame = (one: Span, other: Span): boolean => one.from === other.from && one.to === other.to;

/** The last row that begins at this height or above it. */
function rowAt(tops: number[], height: number): number {
  let [low, high] = [0, tops.length - 2];
  while (low < high) {
    const middle = Math.ceil((low + high) / 2);
    if (tops[middle]! <= height) low = middle;
    else high = middle - 1;
  }
  return Math.max(0, low);
}

/** The left row, if two stand side by side. */
const firstBeside = (tops: number[], row: number): number =>
  tops[row - 1] === tops[row] ? row - 1 : row;

const firstAt = (tops: number[], height: number): number => firstBeside(tops, rowAt(tops, height));

const rowsBetween = (tops: number[], top: number, bottom: number): Span => ({
  from: firstAt(tops, top),
  to: Math.min(tops.length - 1, rowAt(tops, bottom) + 1),
});
