import { useEffect, useRef, type RefObject } from 'react';
import { useIsOffline } from '@/core/state/connectivity';
import { busyOverlay } from '@/core/state/loader';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import type { Answer } from '@/core/state/failure_texts';
import type { PagedLoad } from '@/core/state/paged_load';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';

/** Shorter than this, the way to the end is soon gone. */
const NEAR = 1500;

/** Scroll events bunch after a long frame: they tell the speed only over so many milliseconds. */
const GLANCE = 100;

/** How long a page may be on its way while the list is flung, in milliseconds. */
const UNDER_WAY = 1000;

/**
 * Asks for the next page long before the shopper sees the end of this one. Called where the list is
 * drawn, because only there its end is known.
 */
export function useNextPage<T extends Answer, I>(
  list: PagedLoad<T, I>,
  scroller: RefObject<HTMLElement | null>,
  /** The page's name in events; without one they aren't told of the pages. */
  screen?: string,
): void {
  const { items } = list;
  const isOffline = useIsOffline();
  const lastTracked = useRef(1);
  // A fling goes on when a page has come.
  const latest = useRef<{ top: number; time: number }[]>([]);
  useEffect(() => {
    if (isOffline) return;
    const ask = () => {
      // What is being changed may move the pages.
      if (list.isWaiting || !list.hasMore || busyOverlay.value) return;
      const pageNo = list.page + 1;
      if (screen !== undefined && pageNo !== lastTracked.current) {
        lastTracked.current = pageNo;
        void UserTrackingDetails.trackScreen(screen, { pageNo });
      }
      void list.more();
    };
    const element = scroller.current!;
    const near = remoteConfigGlobal.getInt('scrollpixels') || NEAR;
    const looks = latest.current;
    const look = () => {
      const { scrollTop: top, clientHeight, scrollHeight } = element;
      const time = performance.now();
      while (looks.length > 1 && looks[1]!.time <= time - GLANCE) looks.shift();
      const before = looks[0] ?? { top, time };
      const speed = Math.max(0, top - before.top) / Math.max(GLANCE, time - before.time);
      looks.push({ top, time });
      const left = scrollHeight - clientHeight - top;
      if (left <= near + speed * UNDER_WAY) ask();
    };
    look();
    element.addEventListener('scroll', look, { passive: true });
    return () => element.removeEventListener('scroll', look);
  }, [list, items, scroller, screen, isOffline]);
}
