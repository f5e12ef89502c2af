import { useEffect, useRef, type ReactNode } from 'react';
import { searchIds } from '@/shop/tracking/search_ids';
import type { visenzeEventsImageSearch } from '@/shop/tracking/visenze_events';
import styles from './viewed_product.module.css';

/** The part of a card that has to be on the screen; rounding may hide a fraction of a pixel. */
const WHOLE = 0.99;

interface ViewedProductProps {
  id: number | undefined;
  /** Tells the visual search, if that has found the product. */
  tracker: typeof visenzeEventsImageSearch | undefined;
  /** The products that were already reported; each is reported once. */
  viewed: Set<number>;
  children: ReactNode;
}

/** The card of a product, which is reported as viewed once all of it was on the screen. */
export function ViewedProduct({ id = 0, tracker, viewed, children }: ViewedProductProps) {
  const card = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (!tracker || viewed.has(id)) return;
    const observer = new IntersectionObserver(
      (entries) => {
        if (!entries.some(({ intersectionRatio }) => intersectionRatio >= WHOLE)) return;
        observer.disconnect();
        if (viewed.has(id)) return;
        viewed.add(id);
        const queryId = searchIds.globalVisualSearchReqId;
        tracker.sendEvent('product_view', { queryId, pid: String(id) });
      },
      { threshold: WHOLE },
    );
    observer.observe(card.current!);
    return () => observer.disconnect();
  }, [id, tracker, viewed]);
  return (
    <div ref={card} className={styles.card}>
      {children}
    </div>
  );
}
