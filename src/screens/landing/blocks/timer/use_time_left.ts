import { useEffect, useState, type RefObject } from 'react';
import { useOnScreen } from '@/core/scrolling/use_on_screen';

const SECOND = 1000;

const MOST_HOURS = 9999;

/** More than a year ahead is a slip, and as good as no time at all: no countdown has room for it. */
export const isAbsurd = (end: number) => end - Date.now() > MOST_HOURS * 3600 * SECOND;

const secondsUntil = (end: number) =>
  isAbsurd(end) ? 0 : Math.max(0, Math.floor((end - Date.now()) / SECOND)) || 0;

/**
 * The time until `end`, in milliseconds since 1970. It is read from the clock each second while the
 * element can be seen: a web view at rest skips ticks, so counting them would go wrong.
 */
export function useTimeLeft(end: number, element: RefObject<Element | null>) {
  const seen = useOnScreen(element);
  const [seconds, setSeconds] = useState(() => secondsUntil(end));

  useEffect(() => {
    if (!seen) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      setSeconds(secondsUntil(end));
      // The next tick comes right after the second has changed.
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
