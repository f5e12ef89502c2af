import { useEffect, useState, type RefObject } from 'react';
import { useOnScreen } from '@/core/scrolling/use_on_screen';

const SECOND = 1000;

const MOST_HOURS = 9999;

/**
 * A time more than a year ahead is a mistake in the shop's data, and there is no room for it: it
 * counts as none.
 */
export const isAbsurd = (end: number) => end - Date.now() > MOST_HOURS * 3600 * SECOND;

const secondsUntil = (end: number) =>
  isAbsurd(end) ? 0 : Math.max(0, Math.floor((end - Date.now()) / SECOND)) || 0;

/**
 * The time until `end`, which is in milliseconds since 1970. It is read from the clock each second
 * while the element is on the screen. Counting ticks would go wrong, because an idle web view skips
 * some.
 */
export function useTimeLeft(end: number, element: RefObject<Element | null>) {
  const seen = useOnScreen(element);
  const [seconds, setSeconds] = useState(() => secondsUntil(end));

  useEffect(() => {
    if (!seen) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      setSeconds(secondsUntil(end));
      // The next tick comes just after the clock has moved on to the next second.
      if (secondsUntil(end) > 0) timer = setTimeout(tick, ((end - Date.now()) % SECOND) + 1);
    };
    tick();
    return () => clearTimeout(timer);
  }, [end, seen]);

  return {
    over: seconds === 0,
    hours: Math.floor(seconds / 3600),
    minutes: Math.floor(seconds / 60) % 60,
    seconds: seconds % 60,
  };
}
