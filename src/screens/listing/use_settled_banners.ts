import { useEffect, type RefObject } from 'react';
import type { ProductListing } from './product_listing';

/** Moves the sale banners to their proper places once the shopper can't see any product move. */
export function useSettledBanners(
  listing: ProductListing,
  scroller: RefObject<HTMLElement | null>,
): void {
  const [first, last] = listing.saleBanners.unsettled ?? [];
  useEffect(() => {
    if (first === undefined || last === undefined) return;
    const element = scroller.current!;
    const isMoved = ({ dataset }: HTMLElement) =>
      Number(dataset.key) >= first && Number(dataset.key) <= last;
    const stop = () => element.removeEventListener('scroll', look);
    const look = () => {
      // Products off the screen are drawn as well, which leaves a margin.
      const drawn = element.querySelectorAll<HTMLElement>('[data-key]');
      if ([...drawn].some(isMoved)) return;
      stop();
      listing.settleBanners();
    };
    element.addEventListener('scroll', look, { passive: true });
    look();
    return stop;
  }, [listing, scroller, first, last]);
}
