import { useEffect, useRef } from 'react';
import { visenzeEventsImageSearch } from '@/shop/tracking/visenze_events';
import { searchIds } from '@/shop/tracking/search_ids';
import type { ModelList } from '@/shop/product/model_list';
import { SingleProfuctview } from '@/screens/listing/tiles/single_product_view';
import styles from './lookalike.module.css';

interface LookalikeProps {
  product: ModelList;
  position: number;
  /** The products that were already reported as viewed; each is reported once. */
  viewed: Set<number | undefined>;
}

/** A product that looks like the photo, reported as viewed once all of it was on the screen. */
export function Lookalike({ product, position, viewed }: LookalikeProps) {
  const tile = useRef<HTMLDivElement>(null);
  const { id } = product;
  useEffect(() => {
    if (viewed.has(id)) return;
    const observer = new IntersectionObserver(
      (entries) => {
        if (!entries.some(({ intersectionRatio }) => intersectionRatio >= WHOLE)) return;
        observer.disconnect();
        if (viewed.has(id)) return;
        viewed.add(id);
        const queryId = searchIds.globalVisualSearchReqId;
        visenzeEventsImageSearch.sendEvent('product_view', { queryId, pid: String(id) });
      },
      { threshold: WHOLE },
    );
    observer.observe(tile.current!);
    return () => observer.disconnect();
  }, [id, viewed]);
  return (
    <div ref={tile} className={styles.tile}>
      <SingleProfuctview product={product} position={position} pageUrl="image-search" />
    </div>
  );
}

/** The part of a tile that has to be on the screen; rounding may hide a fraction of a pixel. */
const WHOLE = 0.99;
