/*
 * Draws a titled row of small product cards, both on the product page and inside a sheet. The
 * title of the rail does more than label it: it selects the tracker for seen products and the
 * special treatment of the pair rail. Each card is wrapped in a component that gets this tracker
 * and a set shared by the whole row.
 */
import { useState, type ReactNode } from 'react';
import {
  visenzeEventsBestPair,
  visenzeEventsShopTheLook,
  visenzeEventsSimilarProd,
} from '@/shop/tracking/visenze_events';
import { usePageContext } from '@/core/navigation/page_context';
import { VemraBannerTitle } from './vemra_banner_title';
import { CardRow } from '@/screens/listing/tiles/card_row';
import { VemraPatternOne } from '@/screens/listing/tiles/product_small';
import { ViewedProduct } from '@/screens/listing/tiles/viewed_product';
import type { ProductRail } from './pdp_rails';
import styles from './vemra_you_may_like_list.module.css';

/**
 * Must equal the title given where the rail is loaded, or the rail loses its tracker, its capitals
 * and the hidden wishlist button.
 */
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
  // Kept in state so that every render hands the cards the same set; one created in the render
  // itself would be empty again each time.
  const [viewed] = useState(() => new Set<number>());
  const { title, products } = rail;
  const isPair = title === BEST_PAIR;
  // The heading of the pair rail is put in capitals here, as `VemraBannerTitle` doesn't list it.
  // Its wishlist buttons are hidden with two products and return with three.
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
          <ViewedProduct id={product.id} tracker={trackers[title]} viewed={viewed}>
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
          </ViewedProduct>
        )}
      />
    </section>
  );
}
