import { useState } from 'react';
import type { FilterItems } from '@/shop/listing/listing_filters';
import { usePageContext } from '@/core/navigation/page_context';
import styles from './designer_filter.module.css';

interface DesignerFilterProps {
  items: readonly FilterItems[];
  /** Gets the values that are ticked by now. */
  onChange: (chosen: string[]) => void;
}

/** What designers make, to be ticked. */
export function DesignerFilter({ items, onChange }: DesignerFilterProps) {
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
