import { useEffect, type RefObject } from 'react';
import type { ProductListing } from './product_listing';

/** Banners that are due elsewhere go there once that moves nothing the shopper could see. */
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
      // Products are drawn long before they come on the screen.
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
