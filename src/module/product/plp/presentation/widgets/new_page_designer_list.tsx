import { memo, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { useModel } from '@/core/state/use_model';
import { screenWidth } from '@/core/widgets/custom_image';
import { Sh } from '@/core/widgets/shimmer';
import { useNear } from '@/core/widgets/use_on_screen';
import type { NewPageDEsgLogicProv } from '../../data/new_page_desg_logic_prov';
import styles from './new_page_designer_list.module.css';
import { VemraPatternOne } from './product_small';

/** Of a designer's name, the cards below it, and the room until the next name. */
export const DESIGNER_ROW_HEIGHT = 44 + 280 + 12;

const CARD = 165;
const GAP = 4;
/** So many cards are ready beyond either edge. */
const AROUND = 2;

const columns = (cards: number) => ({
  gridTemplateColumns: `repeat(${cards}, ${CARD}px)`,
  columnGap: GAP,
});
const cardAt = (left: number): number => Math.max(0, Math.floor(left / (CARD + GAP)));

/** What a designer has brought lately, side by side: only the cards near the screen exist. */
export const NewPageDesignerList = memo(function NewPageDesignerList({
  row,
}: {
  row: NewPageDEsgLogicProv;
}) {
  const context = usePageContext();
  const { designerName, rowNumber, items, hasMore } = useModel(row);
  const list = useRef<HTMLUListElement>(null);
  const first = useFirstInSight(row, list);
  const around = useNear(list) ? AROUND : 0;
  const atRest = cardAt(screenWidth()) + 1;
  const from = Math.max(0, first - around);
  return (
    <section className={styles.row} aria-label={designerName}>
      <header className={styles.header}>
        <button type="button" onClick={() => row.viewAllClicked(context, 'Designer Clicked')}>
          {designerName}
        </button>
        <button type="button" onClick={() => row.viewAllClicked(context, 'View All Clicked')}>
          VIEW ALL
        </button>
      </header>
      <ul ref={list} className={styles.list} style={columns(items.length + Number(hasMore))}>
        {items.slice(from, first + atRest + around).map((product, index) => (
          <li key={from + index} style={{ gridColumn: from + index + 1 }}>
            <VemraPatternOne
              position={from + index}
              product={product}
              rowNumber={rowNumber}
              reQuerry={false}
              hideDesigner
              eager={from + index >= atRest}
            />
          </li>
        ))}
        {hasMore && <li className={styles.blank} style={{ gridColumn: items.length + 1 }} />}
      </ul>
    </section>
  );
});

/** The first card that can be seen. As its last ones come near, the row is asked for more. */
function useFirstInSight(row: NewPageDEsgLogicProv, list: RefObject<HTMLElement | null>): number {
  const [first, setFirst] = useState(() => cardAt(row.slid));
  useLayoutEffect(() => {
    const element = list.current!;
    element.scrollLeft = row.slid;
    const slide = () => {
      const { scrollLeft, scrollWidth, clientWidth } = element;
      row.slid = scrollLeft;
      setFirst(cardAt(scrollLeft));
      if (scrollLeft + 2 * clientWidth >= scrollWidth) void row.more();
    };
    element.addEventListener('scroll', slide, { passive: true });
    return () => element.removeEventListener('scroll', slide);
  }, [row, list]);
  return first;
}

export function NewPageDesignerListSkeleton() {
  const rows = Math.ceil(window.innerHeight / DESIGNER_ROW_HEIGHT);
  return (
    <div className={styles.skeleton} aria-busy="true" aria-label="Loading">
      {Array.from({ length: rows }, (_, row) => (
        <div key={row} className={styles.row} style={{ height: DESIGNER_ROW_HEIGHT }}>
          <div className={styles.header}>
            <i />
            <i />
          </div>
          <div className={styles.list} style={columns(3)}>
            {[0, 1, 2].map((card) => (
              <span key={card} className={styles.blank}>
                <Sh on width="100%" height={235.7} />
                <i />
                <i />
              </span>
            ))}
          </div>
        </div>
      ))}
    </div>
  );
}
