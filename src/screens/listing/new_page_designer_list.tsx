/*
 * Draws one designer's row of new products, and a placeholder of the same layout for the time
 * before there are rows. The row's model belongs to the caller: the component follows it through
 * useModel and sends clicks and the wish for more cards back to it. The cards are drawn by a
 * callback that CardRow calls.
 */
import { memo } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { Sh } from '@/core/widgets/shimmer';
import type { NewPageDEsgLogicProv } from './new_page_desg_logic_prov';
import { CardRow, columns } from './tiles/card_row';
import styles from './new_page_designer_list.module.css';
import { VemraPatternOne } from './tiles/product_small';

/** In pixels: the designer's name, the cards below it, and the room before the next name. */
export const DESIGNER_ROW_HEIGHT = 44 + 280 + 12;

/** A designer's new products side by side. Only the cards near the screen are in the page. */
export const NewPageDesignerList = memo(function NewPageDesignerList({
  row,
}: {
  row: NewPageDEsgLogicProv;
}) {
  // Both header buttons need this to navigate. They open the same page and differ only in the
  // event that is reported.
  const context = usePageContext();
  // The `row` prop stays the same object when more cards load, so memo alone would keep the old
  // picture. This subscription is what redraws it.
  const { designerName, rowNumber, items, hasMore } = useModel(row);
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
      <CardRow
        products={items}
        place={row}
        more={hasMore ? () => void row.more() : undefined}
        draw={(product, position, eager) => (
          <VemraPatternOne
            position={position}
            product={product}
            rowNumber={rowNumber}
            reQuerry={false}
            hideDesigner
            eager={eager}
          />
        )}
      />
    </section>
  );
});

/**
 * Rounds up so that the rows fill the window: a height of 800 pixels divided by 336 gives 2.4,
 * hence 3 rows. The window is measured when this is drawn, and nothing here follows a later
 * resize.
 */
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
              <span key={card}>
                <Sh on picture width="100%" height={235.7} />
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
