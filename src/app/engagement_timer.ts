import { useEffect } from 'react';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { lifecycle } from '@/platform/lifecycle';

const ENGAGED_AFTER = 20_000;

/** Calls `report` once, when the app has been in use for 20 seconds without a break. */
export function startEngagementTimer(report: () => void): () => void {
  let reported = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  // The phone may report "resumed" twice: a timer that is already running goes on.
  const start = () => {
    timer ??= setTimeout(() => {
      if (!reported) report();
      reported = true;
    }, ENGAGED_AFTER);
  };
  const pause = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  const stop = lifecycle.onChange((state) => (state === 'resumed' ? start() : pause()));
  start();
  return () => {
    pause();
    stop();
  };
}

export function useEngagementTimer(app: object): void {
  useEffect(() => startEngagementTimer(() => EngagementService.twentySecondEvent()), [app]);
}
