import { useEffect, useRef, type RefObject } from 'react';
import { useIsOffline } from '@/core/state/connectivity';
import { busyOverlay } from '@/core/state/loader';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import type { Answer } from '@/core/state/failure_texts';
import type { PagedLoad } from '@/core/state/paged_load';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';

/** In pixels: the next page is loaded when less than this is left to scroll. */
const NEAR = 1500;

/** In milliseconds: scroll events come in bunches, so speed is only measured over this time. */
const GLANCE = 100;

/** In milliseconds: fast scrolling asks for a page this long before its products are needed. */
const UNDER_WAY = 1000;

/**
 * Loads the next page long before the shopper reaches the end of the list. Call it in the component
 * that draws the list, because the end is only known there.
 */
export function useNextPage<T extends Answer, I>(
  list: PagedLoad<T, I>,
  scroller: RefObject<HTMLElement | null>,
  /** The page's name in events; if left out, loading further pages isn't reported. */
  screen?: string,
): void {
  const { items } = list;
  const isOffline = useIsOffline();
  const lastTracked = useRef(1);
  // Kept when a new page arrives, because the shopper may still be scrolling fast.
  const latest = useRef<{ top: number; time: number }[]>([]);
  useEffect(() => {
    if (isOffline) return;
    const ask = () => {
      // A change that is being sent may move products from one page to another.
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
