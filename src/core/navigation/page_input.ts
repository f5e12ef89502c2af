import { useEffect, useRef, type RefObject } from 'react';
import { busyOverlay } from '@/core/state/loader';
import { afterFrame } from '@/core/utils/after_frame';
import type { AppNavigator } from './navigator';
import type { PageContext } from './page_context';

/** How far apart in time and place the taps of one row may be. */
const ROW = { milliseconds: 500, pixels: 32 };

/** Taps at one place, each soon after the one before, and what lay there when they began. */
interface Taps {
  last: MouseEvent;
  on: PageContext;
  button: Element | null;
  name: string | undefined;
}

/**
 * Who taps again at once means what she tapped first: no tap of a row reaches a page that has opened
 * beneath the finger, nor a button that means something else by now. It is told by the time at which
 * the screen was touched, so that it makes no difference how long a slow phone takes. Only back, back
 * goes back twice.
 */
export function useSingleTaps(navigator: AppNavigator): void {
  useEffect(() => {
    let taps: Taps | undefined;
    let answered = 0;
    const clicked = (event: MouseEvent) => {
      const isByFinger = event.detail > 0;
      if (!isByFinger) return;
      const { current: on } = navigator;
      const button = buttonAt(event);
      if (taps && goesOn(taps.last, event, answered)) {
        taps.last = event;
        // What covers the button while the shop is asked takes taps that were meant for it.
        if (!button && on === taps.on) return;
        const isAnother = on === taps.on ? hasChanged(taps, button) : hasOpened(on, taps, button);
        if (isAnother) {
          event.preventDefault();
          event.stopPropagation();
          return;
        }
      }
      taps = { last: event, on, button, name: nameOf(button) };
    };
    const stopWatching = busyOverlay.addListener(() => (answered = performance.now()));
    window.addEventListener('click', clicked, true);
    return () => {
      stopWatching();
      window.removeEventListener('click', clicked, true);
    };
  }, [navigator]);
}

/** Until the shop has answered, nobody can see that something has changed. */
function goesOn(last: MouseEvent, next: MouseEvent, answered: number): boolean {
  const distance = Math.hypot(next.clientX - last.clientX, next.clientY - last.clientY);
  const time = next.timeStamp - Math.max(last.timeStamp, answered);
  return time < ROW.milliseconds && distance < ROW.pixels;
}

const BACK = 'Back';

/** A page or sheet that only lies there again, after the one above it has closed, takes any tap. */
function hasOpened(on: PageContext, taps: Taps, button: Element | null): boolean {
  const isBackAgain = taps.name === BACK && nameOf(button) === BACK;
  return on.id > taps.on.id && !isBackAgain;
}

/** REMOVE where APPLY was. A neighbour of what was tapped is meant to be tapped, too. */
function hasChanged({ button, name }: Taps, next: Element | null): boolean {
  const isInItsPlace = next === button || !button?.isConnected;
  return !!button && !!next && isInItsPlace && nameOf(next) !== name;
}

const buttonAt = ({ target }: MouseEvent): Element | null =>
  target instanceof Element ? target.closest('button') : null;

const nameOf = (button: Element | null): string | undefined =>
  button?.getAttribute('aria-label') ?? button?.textContent ?? undefined;

/**
 * Keyboards and screen readers go on where the shopper is: at the start of a new page, and where
 * they left one that comes back.
 */
export function useFocusOnTop(page: RefObject<HTMLElement | null>, onTop: boolean): void {
  const left = useRef<HTMLElement>(null);
  useEffect(() => {
    const element = page.current;
    if (!onTop || !element) return;
    let isCurrent = true;
    // Moving the focus lays the whole page out, which must not hold up its first frame.
    void afterFrame().then(() => {
      if (!isCurrent || element.contains(document.activeElement)) return;
      (left.current ?? element).focus({ preventScroll: true });
    });
    return () => {
      isCurrent = false;
      const { activeElement } = document;
      const isInside = activeElement instanceof HTMLElement && element.contains(activeElement);
      // A text field would bring the phone's keyboard back with it.
      left.current = isInside && !activeElement.matches('input, textarea') ? activeElement : null;
    };
  }, [page, onTop]);
}
