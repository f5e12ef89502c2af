import { useRef, type PointerEvent, type ReactNode } from 'react';
import styles from './swipe_to_delete.module.css';

/** In pixels: a finger that moves further than this is swiping, not tapping. */
const SLACK = 10;
/**
 * A swipe this fast deletes the row. In pixels per millisecond, measured over the last moment
 * before the finger is lifted.
 */
const FLICK = 0.5;
const MOMENT = 100;

interface Drag {
  /** The last positions of the finger, with their times. */
  trail: [x: number, at: number][];
  moved: boolean;
}

function speedAtEnd({ trail }: Drag, x: number, now: number): number {
  const [before, at] = trail.findLast(([, time]) => time <= now - MOMENT) ?? trail[0]!;
  return (x - before) / Math.min(MOMENT, now - at);
}

interface SwipeProps {
  onDeleted: () => void;
  children: ReactNode;
}

/** A row that can be swiped away to either side. */
export function SwipeToDelete({ onDeleted, children }: SwipeProps) {
  const row = useRef<HTMLLIElement>(null);
  const tile = useRef<HTMLDivElement>(null);
  const drag = useRef<Drag | undefined>(undefined);

  const start = ({ clientX, timeStamp }: PointerEvent) => {
    drag.current = { trail: [[clientX, timeStamp]], moved: false };
  };

  const move = ({ clientX, pointerId, buttons, timeStamp }: PointerEvent) => {
    const { current } = drag;
    if (!current || !buttons) return;
    current.trail.push([clientX, timeStamp]);
    const distance = clientX - current.trail[0]![0];
    if (!current.moved && Math.abs(distance) < SLACK) return;
    if (!current.moved) tile.current!.setPointerCapture(pointerId);
    current.moved = true;
    row.current!.dataset.side = distance > 0 ? 'left' : 'right';
    tile.current!.style.transform = `translateX(${distance}px)`;
  };

  const end = async ({ clientX, timeStamp }: PointerEvent) => {
    const { current } = drag;
    if (!current?.moved) return;
    const distance = clientX - current.trail[0]![0];
    const outwards = Math.sign(distance) * speedAtEnd(current, clientX, timeStamp);
    // Kept in a variable, because the shopper may leave the page while the row slides out.
    const element = row.current!;
    const width = element.offsetWidth;
    const isFar = Math.abs(distance) > width * 0.4 || (outwards > FLICK && Math.abs(distance) > 40);
    if (!isFar) {
      settle();
      return;
    }
    await slideOut(tile.current!, Math.sign(distance) * width);
    await close(element);
    onDeleted();
  };

  const settle = () => {
    const { style } = tile.current!;
    tile.current!.animate([{ transform: style.transform }, { transform: 'none' }], {
      duration: 200,
      easing: 'ease-out',
    });
    style.transform = '';
  };

  return (
    <li ref={row} className={styles.row}>
      <span className={styles.strip} aria-hidden="true">
        Delete
      </span>
      <div
        ref={tile}
        className={styles.tile}
        onPointerDown={start}
        onPointerMove={move}
        onPointerUp={(event) => void end(event)}
        onPointerCancel={() => drag.current?.moved && settle()}
        onClickCapture={(event) => {
          // Lifting the finger after a swipe sends a click, which must not open the row.
          if (drag.current?.moved) event.stopPropagation();
        }}
      >
        {children}
      </div>
    </li>
  );
}

const slideOut = (tile: HTMLElement, to: number) =>
  tile.animate([{ transform: tile.style.transform }, { transform: `translateX(${to}px)` }], {
    duration: 160,
    easing: 'ease-out',
    fill: 'forwards',
  }).finished;

const close = (row: HTMLElement) =>
  row.animate([{ height: `${row.offsetHeight}px` }, { height: '0' }], {
    duration: 180,
    easing: 'ease-out',
    fill: 'forwards',
  }).finished;
