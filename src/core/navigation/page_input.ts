import { useEffect, useRef, type RefObject } from 'react';
import { afterFrame } from '@/core/utils/after_frame';
import type { AppNavigator } from './navigator';

/** How far apart in time and place the two taps of a double tap may be. */
const DOUBLE_TAP = { milliseconds: 400, pixels: 32 };

/**
 * Who taps twice means once: the second tap doesn't reach what the first has just opened beneath
 * the finger. It is told by the time at which the screen was touched, so that it makes no
 * difference how long a slow phone takes to open the page. Only back, back goes back twice.
 */
export function useSingleTaps(navigator: AppNavigator): void {
  useEffect(() => {
    let last: { event: MouseEvent; on: unknown } | undefined;
    const clicked = (event: MouseEvent) => {
      const isByFinger = event.detail > 0;
      if (!isByFinger) return;
      const before = last;
      last = { event, on: navigator.current };
      if (!before || before.on === navigator.current || !isDoubleTap(before.event, event)) return;
      if (isBack(before.event) && isBack(event)) return;
      event.preventDefault();
      event.stopPropagation();
    };
    window.addEventListener('click', clicked, true);
    return () => window.removeEventListener('click', clicked, true);
  }, [navigator]);
}

const isBack = ({ target }: MouseEvent): boolean =>
  target instanceof Element && target.closest('button[aria-label=Back]') !== null;

function isDoubleTap(first: MouseEvent, second: MouseEvent): boolean {
  const distance = Math.hypot(second.clientX - first.clientX, second.clientY - first.clientY);
  const time = second.timeStamp - first.timeStamp;
  return time < DOUBLE_TAP.milliseconds && distance < DOUBLE_TAP.pixels;
}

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
