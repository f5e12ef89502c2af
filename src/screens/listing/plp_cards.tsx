import type { CardLayout } from '@/shop/landing/landing_model';
import { BRAND } from '@/shop/config/brand';
import { LayoutWidget } from '@/screens/landing/layouts';

/** The blocks above the products, drawn like those of a landing page. */
export function PlpCards({ cards }: { cards: readonly CardLayout[] }) {
  return cards.map((card, index) => (
    <LayoutWidget
      key={index}
      card={card}
      blockIndex={index}
      pageName={card.screen_title ?? BRAND}
      fromListing
    />
  ));
}
