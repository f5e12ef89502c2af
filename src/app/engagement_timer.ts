import { useEffect } from 'react';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { lifecycle } from '@/platform/lifecycle';

const ENGAGED_AFTER = 20_000;

/** Reports once for each root that the app was used for 20 seconds without a break. */
export function startEngagementTimer(report: () => void): () => void {
  let reported = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  // The phone may say "resumed" twice; the time that runs already is what counts.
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
