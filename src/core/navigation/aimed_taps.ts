import { useLayoutEffect, useRef, type RefObject } from 'react';
import { busyOverlay } from '@/core/state/loader';
import { useModel, useValue } from '@/core/state/use_model';
import { usePageContext } from './page_context';

/** In milliseconds. A shopper needs as long to see something new, and to tap it. */
const MOMENT = 750;

/**
 * For a button that orders, or sends an order back, at once. It takes no tap until it has been in
 * sight for a moment, at its place and with this text: a page that loads, a sheet that closes or a
 * keyboard that opens or closes may have brought it under her finger. Without a text, it costs
 * nothing and takes all taps.
 */
export function useAimedTaps<Place extends HTMLElement>(
  text: string | undefined,
): RefObject<Place | null> {
  const context = usePageContext();
  // A sheet that slides away still covers it, but takes no taps any more.
  const isInSight = useModel(context.navigator, ({ routes }) => routes.at(-1) === context);
  const isBusy = useValue(busyOverlay);
  const place = useRef<Place>(null);
  useLayoutEffect(() => {
    if (text === undefined) return;
    const button = place.current!;
    let pause: Animation;
    const wait = () => {
      pause = button.animate({ pointerEvents: ['none', 'none'] }, MOMENT);
    };
    // The time of the touch counts: a busy phone may hear of it only after the wait.
    const touched = (tap: MouseEvent) => {
      const isByFinger = tap.detail > 0;
      // It has none until the button is drawn.
      const inSightSince = Number(pause.startTime ?? Infinity);
      const isAimed = isInSight && tap.timeStamp >= inSightSince + MOMENT;
      if (isByFinger && !isAimed) tap.stopPropagation();
    };
    wait();
    window.addEventListener('resize', wait);
    button.addEventListener('click', touched);
    return () => {
      window.removeEventListener('resize', wait);
      button.removeEventListener('click', touched);
    };
  }, [isInSight, isBusy, text]);
  return place;
}
