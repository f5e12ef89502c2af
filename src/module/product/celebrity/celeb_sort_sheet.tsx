/*
 * Asks for a sort order in a floating sheet and returns the answer as a promise. The sheet's body
 * reports a choice through a callback, which stores it in a local variable, and then closes. The
 * function reads that variable once the sheet's promise has resolved.
 */
import type { Sort } from '@/core/models/listing_filters';
import { usePageContext, type PageContext } from '@/core/navigation/navigator/page_context';
import { CustomBottomSheet, DialogHeader } from '@/core/widgets/popups/custom_bottom_sheet';
import { RefineRadioWidget } from '../refine/widgets/refine_rows';
import styles from './celeb_sort_sheet.module.css';

/** Asks for an order; resolves to nothing when the shopper leaves it as it is. */
export async function getCelebSortByBottomSheet(
  context: PageContext,
  options: readonly Sort[],
  current: Sort | undefined,
): Promise<Sort | undefined> {
  // Stays undefined if the sheet goes away without a tap on an option.
  let chosen: Sort | undefined;
  const body = (
    <CelebSortSheet options={options} current={current} onChoose={(sort) => (chosen = sort)} />
  );
  await new CustomBottomSheet().floatingBottomSheet(context, body);
  return chosen;
}

interface CelebSortSheetProps {
  options: readonly Sort[];
  current: Sort | undefined;
  onChoose: (sort: Sort) => void;
}

/** Of the order in which a listing comes by itself. */
const USUAL = 0;

function CelebSortSheet({ options, current, onChoose }: CelebSortSheetProps) {
  const sheet = usePageContext();
  const choose = (sort: Sort) => {
    // The choice has to be stored before closing, since closing lets the waiting function go on
    // and read it. The option marked as selected is the one whose `order` equals the current one,
    // or 0 when none is set.
    onChoose(sort);
    sheet.close();
  };
  return (
    <>
      <DialogHeader title="Sort By" />
      <div className={styles.options}>
        {options.map((sort) => (
          <RefineRadioWidget
            key={sort.order}
            label={sort.name ?? ''}
            isSelected={sort.order === (current?.order ?? USUAL)}
            onChange={() => choose(sort)}
          />
        ))}
      </div>
    </>
  );
}
