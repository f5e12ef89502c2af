import { useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import type { ModelList } from '@/shop/product/model_list';
import { screenWidth } from '@/screens/frame/custom_image';
import { useNear } from '@/core/scrolling/use_on_screen';
import styles from './card_row.module.css';

const CARD = 165;
const GAP = 4;
/** So many cards are ready beyond either edge. */
const AROUND = 2;

export const columns = (cards: number) => ({
  gridTemplateColumns: `repeat(${cards}, ${CARD}px)`,
  columnGap: GAP,
});

const cardAt = (left: number): number => Math.max(0, Math.floor(left / (CARD + GAP)));

interface CardRowProps {
  products: readonly ModelList[];
  /** Keeps how far the row was slid, for when it comes back into sight. */
  place: { slid: number };
  /** Gets whether the card's picture is to be fetched before it is seen. */
  draw: (product: ModelList, position: number, eager: boolean) => ReactNode;
  /** Others follow: asks for them as the last ones come near. */
  more?: () => void;
}

/** Small cards side by side: only those near the screen exist. */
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
