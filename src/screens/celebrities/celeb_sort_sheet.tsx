import { useState } from 'react';
import type { Sort } from '@/shop/listing/listing_filters';
import { usePageContext } from '@/core/navigation/page_context';
import { DialogHeader } from '@/screens/sheets/custom_bottom_sheet';
import { RefineRadioWidget } from '@/screens/listing/refine/values/refine_rows';
import styles from './celeb_sort_sheet.module.css';

interface CelebSortSheetProps {
  options: readonly Sort[];
  current: Sort | undefined;
  onChoose: (sort: Sort) => void;
}

/** The number of the order that holds until another one is chosen. */
const USUAL = 0;

/** One order of several; the choice closes the sheet. */
export function CelebSortSheet({ options, current, onChoose }: CelebSortSheetProps) {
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
