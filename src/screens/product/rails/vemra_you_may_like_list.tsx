import { useEffect, useRef, type ReactNode } from 'react';
import {
  visenzeEventsBestPair,
  visenzeEventsShopTheLook,
  visenzeEventsSimilarProd,
} from '@/shop/tracking/visenze_events';
import { searchIds } from '@/shop/tracking/search_ids';
import { usePageContext } from '@/core/navigation/page_context';
import { VemraBannerTitle } from './vemra_banner_title';
import { CardRow } from '@/screens/listing/tiles/card_row';
import { VemraPatternOne } from '@/screens/listing/tiles/product_small';
import type { ProductRail } from './pdp_rails';
import styles from './vemra_you_may_like_list.module.css';

const BEST_PAIR = 'Best Paired With';

/** What reports that a recommended product was seen, by the title of the rail. */
const trackers: Partial<Record<string, typeof visenzeEventsBestPair>> = {
  [BEST_PAIR]: visenzeEventsBestPair,
  'Similar Products': visenzeEventsSimilarProd,
  'Shop The Look': visenzeEventsShopTheLook,
};

interface VemraYouMayLikeListProps {
  rail: ProductRail;
  /** The rail is shown in a sheet, which closes when a product is opened. */
  fromBottomSheet?: boolean;
  /** Shown beside the title. */
  action?: ReactNode;
}

/** A rail of small product cards. */
export function VemraYouMayLikeList({ rail, fromBottomSheet, action }: VemraYouMayLikeListProps) {
  const context = usePageContext();
  const seen = useRef(new Set<number>());
  const { title, products } = rail;
  const isPair = title === BEST_PAIR;
  const tracker = trackers[title];
  const reportSeen = (id = 0) => {
    if (seen.current.has(id)) return;
    seen.current.add(id);
    tracker?.sendEvent('product_view', {
      queryId: searchIds.globalVisualSearchReqId,
      pid: String(id),
    });
  };
  return (
    <section className={styles.rail} aria-label={title}>
      <header className={styles.header}>
        <VemraBannerTitle title={isPair ? title.toUpperCase() : title} />
        {action}
      </header>
      <CardRow
        products={products}
        place={rail}
        draw={(product, position, eager) => (
          <Watched onSeen={tracker && (() => reportSeen(product.id))}>
            <VemraPatternOne
              position={position}
              product={product}
              parentContext={context}
              fromBottomSheet={fromBottomSheet}
              reQuerry={false}
              hideWishlist={isPair && products.length <= 2}
              hidePriceDiscount
              eager={eager}
            />
          </Watched>
        )}
      />
    </section>
  );
}

/** The part of a card that has to be on the screen; rounding may hide a fraction of a pixel. */
const WHOLE = 0.99;

function Watched({ onSeen, children }: { onSeen?: () => void; children: ReactNode }) {
  const card = useRef<HTMLDivElement>(null);
  const report = useRef(onSeen);
  const isWatched = !!onSeen;
  useEffect(() => {
    report.current = onSeen;
  });
  useEffect(() => {
    if (!isWatched) return;
    const observer = new IntersectionObserver(
      (entries) => {
        if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
        observer.disconnect();
        report.current?.();
      },
      { threshold: WHOLE },
    );
    observer.observe(card.current!);
    return () => observer.disconnect();
  }, [isWatched]);
  return <div ref={card}>{children}</div>;
}
