import { useEffect, useLayoutEffect, useRef, type RefObject } from 'react';
import type { Row } from './row_window';

const PACE = { duration: 280, easing: 'cubic-bezier(0.16, 0.84, 0.3, 1)' };

const wantsRest = () => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** When rows leave, the others glide from where they were seen to their new place. */
export function useGlide(
  isOn: boolean,
  rows: readonly Row[],
  tops: number[],
  scroller: RefObject<HTMLElement | null>,
  list: RefObject<HTMLElement | null>,
): void {
  const before = useRef({ rows, tops });
  // The browser may scroll back at once when the list gets shorter, so the last position is kept
  // here.
  const scrolled = useRef(0);
  useEffect(() => {
    if (!isOn) return;
    const element = scroller.current!;
    const note = () => (scrolled.current = element.scrollTop);
    element.addEventListener('scroll', note, { passive: true });
    return () => element.removeEventListener('scroll', note);
  }, [isOn, scroller]);

  useLayoutEffect(() => {
    const old = before.current;
    before.current = { rows, tops };
    if (!isOn || old.rows === rows || wantsRest()) return;
    const { scrollTop, clientHeight } = scroller.current!;
    const isSeen = (top: number, height: number) => top + height > 0 && top < clientHeight;
    const left = new Set(rows.map(({ key }) => key));
    if (old.rows.every(({ key }) => left.has(key))) return;
    const places = new Map(old.rows.map(({ key, side }, index) => [key, { side, index }]));
    for (const element of list.current!.children as HTMLCollectionOf<HTMLElement>) {
      const place = places.get(element.dataset.key!);
      if (!place) continue;
      const { offsetLeft, offsetTop, offsetWidth, offsetHeight } = element;
      const from = old.tops[place.index]! - scrolled.current;
      const to = offsetTop - scrollTop;
      const right = (place.side === 'right' ? offsetWidth : 0) - offsetLeft;
      const isMoved = from !== to || Math.abs(right) > 1;
      if (!isMoved || !(isSeen(from, offsetHeight) || isSeen(to, offsetHeight))) continue;
      element.animate({ translate: [`${right}px ${from - to}px`, '0 0'] }, PACE);
    }
    scrolled.current = scrollTop;
  }, [isOn, rows, tops, scroller, list]);
}
