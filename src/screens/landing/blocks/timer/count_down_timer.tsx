import { useRef, type ReactNode } from 'react';
import { useTimeLeft } from './use_time_left';

interface CountDownTimerProps {
  end: Date;
  /** The style of the digits; the units are `<small>` in it. */
  className?: string;
  /** Replaces the countdown once the time is up. */
  ended: ReactNode;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Hours, minutes and seconds in one line. */
export function CountDownTimer({ end, className, ended }: CountDownTimerProps) {
  const line = useRef<HTMLSpanElement>(null);
  const { over, hours, minutes, seconds } = useTimeLeft(end.getTime(), line);
  return (
    <span ref={line} className={over ? undefined : className} role="timer">
      {over ? (
        ended
      ) : (
        <>
          {twoDigits(hours)}
          <small> Hrs</small> : {twoDigits(minutes)}
          <small> Min</small> : {twoDigits(seconds)}
          <small> Sec</small>
        </>
      )}
    </span>
  );
}
