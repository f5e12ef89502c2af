/*
 * Draws two layouts of a sale box, each with a name, a line of text and a countdown from the card.
 * Both hand their outer element to `Cells`, which lets `useTimeLeft` follow whether the box is on
 * the screen and tick only then.
 */
import { useRef, type RefObject } from 'react';
import type { BlockProps } from '../block';
import styles from './sale_boxes.module.css';
import { useTimeLeft } from './use_time_left';

/**
 * The boxes need only the card, as they report no taps.
 */
type SaleBoxProps = Pick<BlockProps, 'card'>;

/** A sale's name above its countdown. */
export function LuxurySale({ card }: SaleBoxProps) {
  const box = useRef<HTMLDivElement>(null);
  return (
    <div ref={box} className={`${styles.box} ${styles.luxury}`}>
      <h2>{card.section_heading}</h2>
      <div className={styles.row}>
        <p>{card.section_sub_heading}</p>
        <Cells end={card.end_timestamp} box={box} />
      </div>
    </div>
  );
}

/** A sale's name beside its countdown. */
export function FestivalSale({ card }: SaleBoxProps) {
  const box = useRef<HTMLDivElement>(null);
  return (
    <div ref={box} className={`${styles.box} ${styles.festival}`}>
      <div>
        <h2>{card.section_heading}</h2>
        <p>{card.section_sub_heading}</p>
      </div>
      <Cells end={card.end_timestamp} box={box} />
    </div>
  );
}

/** `end` is in seconds since 1970, as text. If it is not a number, the countdown shows zero. */
function Cells({ end, box }: { end: string; box: RefObject<HTMLElement | null> }) {
  // Text such as "soon" becomes NaN, which counts as no time left. So does a value already in
  // milliseconds: times 1000 it lies too far ahead. `over` is not read, so an ended sale keeps its
  // box, with zeros.
  const { hours, minutes, seconds } = useTimeLeft(Number(end) * 1000, box);
  return (
    <div className={styles.cells} role="timer">
      <TimerSale value={hours} label="Hours" />
      <TimerSale value={minutes} label="Minutes" />
      <TimerSale value={seconds} label="Seconds" />
    </div>
  );
}

/**
 * Numbers have no leading zero, and hours are not split into days: 125 hours read "125".
 */
function TimerSale({ value, label }: { value: number; label: string }) {
  return (
    <span className={styles.cell}>
      <b>{value}</b>
      {label}
    </span>
  );
}
