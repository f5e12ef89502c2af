import { useEffect } from 'react';
import { busyOverlay } from '@/core/state/loader';
import type { AppNavigator } from './navigator';
import type { PageContext } from './page_context';

/** Taps closer than this in time and place count as one row of taps. */
const ROW = { milliseconds: 500, pixels: 32 };

/** In milliseconds. Nobody sees that something has changed and taps within this time. */
const A_LOOK = 300;

/** A row of taps: the last one, and the first one with the page and the button or field it hit. */
interface Taps {
  last: MouseEvent;
  first: MouseEvent;
  on: PageContext;
  button: Element;
  name: string | null;
}

/**
 * A shopper who taps the same place again at once means what she tapped first. So a repeated tap
 * counts only if that still lies there and says the same, or if she can have seen that it doesn't.
 */
export function useSingleTaps(navigator: AppNavigator): void {
  useEffect(() => {
    let taps: Taps | undefined;
    let answered = 0;
    const touched = (tap: MouseEvent) => {
      const isByFinger = tap.detail > 0;
      if (!isByFinger) return;
      const { current: on } = navigator;
      if (taps && goesOn(taps, tap, answered) && !hitsSame(taps, tap, on, answered)) {
        taps.last = tap;
        tap.preventDefault();
        tap.stopImmediatePropagation();
        return;
      }
      const button = buttonAt(tap.target as Element);
      taps = { last: tap, first: tap, on, button, name: nameOf(button) };
    };
    const stopWatching = busyOverlay.addListener(() => (answered = performance.now()));
    for (const event of eventsOfTap) window.addEventListener(event, touched, true);
    return () => {
      stopWatching();
      for (const event of eventsOfTap) window.removeEventListener(event, touched, true);
    };
  }, [navigator]);
}

/** The first of them takes the focus out of a field, and so closes the keyboard. */
const eventsOfTap = ['mousedown', 'click'] as const;

function goesOn(taps: Taps, next: MouseEvent, answered: number): boolean {
  const { clientX, clientY } = taps.first;
  const distance = Math.hypot(next.clientX - clientX, next.clientY - clientY);
  return distance < ROW.pixels && timeToSee(taps, next, answered) < ROW.milliseconds;
}

/**
 * The time of the touch counts, not that of the event, which comes late on a slow phone. It counts
 * from the shop's answer, because until then the shopper can't see that anything has changed.
 */
const timeToSee = ({ last }: Taps, next: MouseEvent, answered: number): number =>
  next.timeStamp - Math.max(last.timeStamp, answered);

const BACK = 'Back';

function hitsSame(taps: Taps, next: MouseEvent, on: PageContext, answered: number): boolean {
  const { first, button, name } = taps;
  const nextButton = buttonAt(next.target as Element);
  // Each tap on "Back" goes back.
  if (on !== taps.on) return name === BACK && nameOf(nextButton) === BACK;
  if (nextButton === button ? nameOf(button) === name : liesAt(first, button)) return true;
  // She sees that a button says something else by now, and taps it again. Of several filters, each
  // goes at once, and she taps the next one in its place.
  const isNextFilter = answered < first.timeStamp && nextButton.className === button.className;
  const isSeen = timeToSee(taps, next, answered) >= A_LOOK;
  return isSeen && (nextButton === button || isNextFilter);
}

/** Also if she has tapped beside all buttons, where one of them takes taps only by now. */
function liesAt({ clientX, clientY }: MouseEvent, button: Element): boolean {
  const there = document.elementFromPoint(clientX, clientY);
  return !!there && button.contains(buttonAt(there));
}

/**
 * The browser clicks the field of a tapped label as well: both are one tap, and so one button. What
 * is no button may take taps, too, such as an address.
 */
const buttonAt = (place: Element): Element =>
  place.closest('label')?.control ?? place.closest('button, input, textarea') ?? place;

const nameOf = (button: Element): string | null =>
  button.getAttribute('aria-label') ?? button.textContent;
