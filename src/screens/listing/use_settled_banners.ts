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
    const look = () => {
      // Products are drawn long before they come on the screen.
      const drawn = element.querySelectorAll<HTMLElement>('[data-key]');
      if (![...drawn].some(isMoved)) listing.settleBanners();
    };
    look();
    element.addEventListener('scroll', look, { passive: true });
    return () => element.removeEventListener('scroll', look);
  }, [listing, scroller, first, last]);
}
