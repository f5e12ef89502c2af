import { useState } from 'react';
import type { FilterItems, Filters } from '@/shop/listing/listing_filters';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { track } from '@/shop/tracking/track';
import { DialogHeader, floatingBottomSheet } from './custom_bottom_sheet';
import styles from './designer_filter.module.css';

/**
 * Narrows a list of designers by what they make. Tells the ticked values, joined by commas; nothing
 * when the shopper has ticked nothing on or off.
 */
export async function getDesignerFilterBottomSheet(
  context: PageContext,
  filters: readonly Filters[],
): Promise<string | undefined> {
  let chosen: string[] | undefined;
  const tellReset = () => track('Filter Reset', 'Designer Page', 'All');
  const body = (
    <>
      <DialogHeader title="Filter" onClose={tellReset} />
      <DesignerFilter items={filters[0]?.items ?? []} onChange={(values) => (chosen = values)} />
    </>
  );
  await floatingBottomSheet(context, body, 'Filter');
  return chosen?.join(',');
}

interface DesignerFilterProps {
  items: readonly FilterItems[];
  /** Gets the values that are ticked by now. */
  onChange: (chosen: string[]) => void;
}

/** What designers make, to be ticked. */
function DesignerFilter({ items, onChange }: DesignerFilterProps) {
  const sheet = usePageContext();
  const [ticked, setTicked] = useState(() => items.filter(({ selected }) => selected));
  const toggle = (item: FilterItems) => {
    const others = ticked.filter((other) => other !== item);
    const next = others.length < ticked.length ? others : [...ticked, item];
    setTicked(next);
    onChange(next.map(({ value }) => value));
  };
  return (
    <>
      <div className={styles.items}>
        {items.map((item, index) => (
          <label key={index}>
            {item.name}
            <input type="checkbox" checked={ticked.includes(item)} onChange={() => toggle(item)} />
          </label>
        ))}
      </div>
      <button type="button" className={styles.apply} onClick={() => sheet.close()}>
        APPLY
      </button>
    </>
  );
}
