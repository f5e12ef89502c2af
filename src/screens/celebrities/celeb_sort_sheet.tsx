import { useState } from 'react';
import type { Sort } from '@/shop/designers/filters';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { DialogHeader, floatingBottomSheet } from '@/screens/sheets/custom_bottom_sheet';
import { RefineRadioWidget } from '@/screens/listing/refine/values/refine_rows';
import styles from './celeb_sort_sheet.module.css';

/** Lets the shopper sort the looks; resolves to undefined if she keeps the current order. */
export async function getCelebSortByBottomSheet(
  context: PageContext,
  options: readonly Sort[],
  current: Sort | undefined,
): Promise<Sort | undefined> {
  let chosen: Sort | undefined;
  const choose = (sort: Sort) => (chosen = sort);
  const body = <CelebSortSheet options={options} current={current} onChoose={choose} />;
  await floatingBottomSheet(context, body, 'Sort By');
  return chosen;
}

interface CelebSortSheetProps {
  options: readonly Sort[];
  current: Sort | undefined;
  onChoose: (sort: Sort) => void;
}

/** The `order` of the sorting that applies until the shopper chooses another one. */
const USUAL = 0;

/** One order of several; the choice closes the sheet. */
function CelebSortSheet({ options, current, onChoose }: CelebSortSheetProps) {
  const sheet = usePageContext();
  const [marked, mark] = useState(current);
  const choose = (sort: Sort) => {
    mark(sort);
    onChoose(sort);
    sheet.close();
  };
  return (
    <>
      <DialogHeader title="Sort By" />
      <div className={styles.options}>
        {options.map((sort, index) => (
          <RefineRadioWidget
            key={index}
            label={sort.name ?? ''}
            isSelected={sort.order === (marked?.order ?? USUAL)}
            onChange={() => choose(sort)}
            onKeep={() => sheet.close()}
          />
        ))}
      </div>
    </>
  );
}
