import { useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import type { ModelList } from '@/shop/product/model_list';
import { screenWidth } from '@/screens/frame/custom_image';
import { useNear } from '@/core/scrolling/use_on_screen';
import styles from './card_row.module.css';

const CARD = 165;
const GAP = 4;
/** How many cards are drawn beyond each edge of the screen. */
const AROUND = 2;

export const columns = (cards: number) => ({
  gridTemplateColumns: `repeat(${cards}, ${CARD}px)`,
  columnGap: GAP,
});

const cardAt = (left: number): number => Math.max(0, Math.floor(left / (CARD + GAP)));

interface CardRowProps {
  products: readonly ModelList[];
  /** Remembers how far the row was scrolled, to restore that when it comes back on the screen. */
  place: { slid: number };
  /** Draws a card. `eager`: its picture is fetched before the card is on the screen. */
  draw: (product: ModelList, position: number, eager: boolean) => ReactNode;
  /** Loads more products when the last cards come near; left out if there are none. */
  more?: () => void;
}

/** A row of small product cards. Only those near the screen are in the page. */
export function CardRow({ products, place, draw, more }: CardRowProps) {
  const list = useRef<HTMLUListElement>(null);
  const [first, setFirst] = useState(() => cardAt(place.slid));
  const around = useNear(list) ? AROUND : 0;
  const atRest = cardAt(screenWidth()) + 1;
  const from = Math.max(0, first - around);

  useLayoutEffect(() => {
    list.current!.scrollLeft = place.slid;
  }, [place]);

  const slide = ({ scrollLeft, scrollWidth, clientWidth }: HTMLElement) => {
    place.slid = scrollLeft;
    setFirst(cardAt(scrollLeft));
    if (scrollLeft + 2 * clientWidth >= scrollWidth) more?.();
  };

  return (
    <ul
      ref={list}
      className={styles.list}
      style={columns(products.length + Number(!!more))}
      onScroll={({ currentTarget }) => slide(currentTarget)}
    >
      {products.slice(from, first + atRest + around).map((product, index) => (
        <li key={from + index} style={{ gridColumn: from + index + 1 }}>
          {draw(product, from + index, from + index >= atRest)}
        </li>
      ))}
      {more && <li className={styles.blank} style={{ gridColumn: products.length + 1 }} />}
    </ul>
  );
}
