import { useState } from 'react';
import type { FilterItems, Filters } from '@/shop/designers/filters';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { track } from '@/shop/tracking/track';
import { DialogHeader, floatingBottomSheet } from './custom_bottom_sheet';
import styles from './designer_filter.module.css';

/**
 * Lets the shopper filter a list of designers by what they make. Resolves to the ticked values,
 * joined by commas; undefined if she has changed nothing.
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
  /** Called with all values that are ticked now. */
  onChange: (chosen: string[]) => void;
}

/** The values of the filter, with a checkbox each. */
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
      <footer className={styles.foot}>
        <button type="button" className={styles.apply} onClick={() => sheet.close()}>
          APPLY
        </button>
      </footer>
    </>
  );
}
