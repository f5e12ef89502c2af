import { useEffect } from 'react';
import { busyOverlay } from '@/core/state/loader';
import type { AppNavigator } from './navigator';
import type { PageContext } from './page_context';

/** Taps closer than this in time and place count as one row of taps. */
const ROW = { milliseconds: 500, pixels: 32 };

/** In milliseconds. Nobody sees what a tap has done and taps again within this time. */
const DOUBLE_TAP = 300;

/** A row of taps: the last one, and the first one with the page and the button or field it hit. */
interface Taps {
  last: MouseEvent;
  first: MouseEvent;
  on: PageContext;
  button: Element | null;
  name: string | undefined;
}

/**
 * A shopper who taps the same place again at once means what she tapped first. So a repeated tap
 * counts only if that still lies there and says the same: below the CANCEL of an address may lie
 * PLACE ORDER.
 */
export function useSingleTaps(navigator: AppNavigator): void {
  useEffect(() => {
    let taps: Taps | undefined;
    let changed = 0;
    const noteChange = () => (changed = performance.now());
    const stops = [
      busyOverlay.addListener(noteChange),
      onResize(noteChange),
      chooseTaps((tap) => {
        const { current: on } = navigator;
        if (taps && goesOn(taps, tap, changed) && !hitsSame(taps, tap, on, changed)) {
          taps.last = tap;
          return false;
        }
        const button = buttonAt(tap.target);
        taps = { last: tap, first: tap, on, button, name: nameOf(button) };
        return true;
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigator]);
}

/**
 * An opening keyboard lifts the bar at the page's foot to where something else was. A closing one
 * uncovers what lies below its own last key. Right after that nobody has aimed at either of them, so
 * they take no taps.
 */
export function useTapsBesideKeyboard(): void {
  useEffect(() => {
    let height = innerHeight;
    let keyboard = { top: height, moved: -Infinity };
    const stops = [
      onResize(() => {
        keyboard = { top: Math.min(height, innerHeight), moved: performance.now() };
        height = innerHeight;
      }),
      chooseTaps(({ clientY, target, timeStamp }) => {
        const isOnFoot = target instanceof Element && !!target.closest('section [data-foot]');
        const hasMoved = isOnFoot || clientY > keyboard.top;
        if (!hasMoved || timeStamp - keyboard.moved > ROW.milliseconds) return true;
        keyboard.moved = timeStamp;
        return false;
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);
}

function onResize(listener: () => void): () => void {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

/** Keeps from the app what a finger has tapped but not meant. */
function chooseTaps(isMeant: (tap: MouseEvent) => boolean): () => void {
  const touched = (event: MouseEvent) => {
    const isByFinger = event.detail > 0;
    if (!isByFinger || isMeant(event)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  // The first of a tap's events takes the focus out of a field, and so closes the keyboard.
  const events = ['mousedown', 'click'] as const;
  for (const name of events) window.addEventListener(name, touched, true);
  return () => {
    for (const name of events) window.removeEventListener(name, touched, true);
  };
}

/**
 * The time of the touch counts, not that of the event, which comes late on a slow phone. It counts
 * from the shop's answer or the keyboard's movement, because until then the shopper can't see that
 * anything has changed.
 */
function goesOn({ last }: Taps, next: MouseEvent, changed: number): boolean {
  const distance = Math.hypot(next.clientX - last.clientX, next.clientY - last.clientY);
  const time = next.timeStamp - Math.max(last.timeStamp, changed);
  return time < ROW.milliseconds && distance < ROW.pixels;
}

const BACK = 'Back';

function hitsSame(taps: Taps, next: MouseEvent, on: PageContext, changed: number): boolean {
  const { first, button, name } = taps;
  const nextButton = buttonAt(next.target);
  // Each tap on "Back" goes back.
  if (on !== taps.on) return name === BACK && nameOf(nextButton) === BACK;
  if (nextButton === button) return nameOf(button) === name;
  const isThere = buttonAt(document.elementFromPoint(first.clientX, first.clientY)) === button;
  // Of several filters, each goes at once. She sees that, and taps the next one in its place.
  const isGone = button?.isConnected === false && changed < first.timeStamp;
  return isThere || (isGone && next.timeStamp - first.timeStamp >= DOUBLE_TAP);
}

const buttonAt = (place: EventTarget | null): Element | null =>
  place instanceof Element ? place.closest('button, input, textarea') : null;

const nameOf = (button: Element | null): string | undefined =>
  button?.getAttribute('aria-label') ?? button?.textContent ?? undefined;
