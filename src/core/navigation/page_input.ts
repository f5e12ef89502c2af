import { useEffect, useRef, type RefObject } from 'react';
import { busyOverlay } from '@/core/state/loader';
import { afterFrame } from '@/core/utils/after_frame';
import type { AppNavigator } from './navigator';
import type { PageContext } from './page_context';

/** Taps closer than this in time and place count as one row of taps. */
const ROW = { milliseconds: 500, pixels: 32 };

/** A row of taps: the last one, and the page and button that were there at the first one. */
interface Taps {
  last: MouseEvent;
  on: PageContext;
  button: Element | null;
  name: string | undefined;
}

/**
 * A shopper who taps the same place again at once means what she tapped first. So a row of taps
 * reaches neither a page that has opened under the finger nor a button that has changed its
 * meaning. The time of the touch counts, not that of the event, which comes late on a slow phone.
 * Only repeated taps on "Back" each go back.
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
        // The busy overlay may cover the button by now. The tap was meant for the button, so the
        // row goes on.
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

/**
 * Time counts from the shop's answer, because until then the shopper can't see that anything has
 * changed.
 */
function goesOn(last: MouseEvent, next: MouseEvent, answered: number): boolean {
  const distance = Math.hypot(next.clientX - last.clientX, next.clientY - last.clientY);
  const time = next.timeStamp - Math.max(last.timeStamp, answered);
  return time < ROW.milliseconds && distance < ROW.pixels;
}

const BACK = 'Back';

/**
 * Whether a newer page or sheet has opened under the finger. One that was there before, and is on
 * top again, takes any tap.
 */
function hasOpened(on: PageContext, taps: Taps, button: Element | null): boolean {
  const isBackAgain = taps.name === BACK && nameOf(button) === BACK;
  return on.id > taps.on.id && !isBackAgain;
}

/**
 * Whether the button now says something else, such as REMOVE where APPLY was. A tap on its
 * neighbour is a new one.
 */
function hasChanged({ button, name }: Taps, next: Element | null): boolean {
  const isInItsPlace = next === button || !button?.isConnected;
  return !!button && !!next && isInItsPlace && nameOf(next) !== name;
}

const buttonAt = ({ target }: MouseEvent): Element | null =>
  target instanceof Element ? target.closest('button') : null;

const nameOf = (button: Element | null): string | undefined =>
  button?.getAttribute('aria-label') ?? button?.textContent ?? undefined;

/**
 * Puts the focus of keyboards and screen readers on the title of a new page, or where it was on a
 * page that comes back. A title that isn't drawn yet takes the focus over from its page.
 */
export function useFocusOnTop(page: RefObject<HTMLElement | null>, onTop: boolean): void {
  const left = useRef<HTMLElement>(null);
  useEffect(() => {
    const element = page.current;
    if (!onTop || !element) return;
    let isCurrent = true;
    // Moving the focus makes the browser lay out the whole page, which would delay its first frame.
    void afterFrame().then(() => {
      if (!isCurrent || element.contains(document.activeElement)) return;
      const title = element.querySelector<HTMLElement>('h1[tabindex]');
      (left.current ?? title ?? element).focus({ preventScroll: true });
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
