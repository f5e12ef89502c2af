/*
 * Draws a searchable list of tick boxes, some of them under headings that open and close. A tap
 * changes the shared filter state, whose notice renders the panel again with freshly built rows.
 * Only the search text is kept here, so it is gone once the panel is unmounted.
 */
import { useCallback, useRef, useState } from 'react';
import { useModel } from '@/core/state/use_model';
import { Chevron } from '@/core/widgets/chevron';
import { RowWindow } from '@/core/scrolling/row_window';
import { SearchField } from '@/core/widgets/search_field';
import { CheckRow } from '@/screens/listing/refine/values/check_row';
import { filterRows, type FilterRow } from './filter_rows';
import type { GroupProps } from './my_filter';
import styles from './my_filter.module.css';

/** A group in which several values can be ticked. A search also finds those below headings. */
export function Multiple({ filter, group }: GroupProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const [text, search] = useState('');
  const rows = filterRows(useModel(filter), group, text);
  // Stays the same function while the shopper types or ticks. That works because each row carries
  // its own `isOpen` and `isTicked`; a value read from outside the row would have to join the
  // dependencies.
  const draw = useCallback(
    (row: FilterRow) => {
      if ('title' in row) {
        return (
          <button
            type="button"
            className={styles.title}
            aria-expanded={row.isOpen}
            onClick={() => filter.toggleTitle(row.title)}
          >
            <span>{row.title.title}</span>
            <Chevron />
          </button>
        );
      }
      const { item, sub, isTicked } = row;
      // A value below another is toggled alone, while a value of the group takes those below it
      // along.
      const toggle = () => (sub ? filter.toggleSubItem(item, sub) : filter.toggle(group, item));
      return (
        <div className={sub && styles.sub}>
          <CheckRow label={(sub ?? item).name} isTicked={isTicked} onChange={toggle} />
        </div>
      );
    },
    [filter, group],
  );
  return (
    <>
      <div className={styles.search}>
        <SearchField hint={`Search for ${group.name ?? ''}`} text={text} onChange={search} />
      </div>
      <div ref={scroller} className={styles.list}>
        {rows.length === 0 && <p className={styles.none}>No match</p>}
        <RowWindow rows={rows} scroller={scroller} draw={draw} />
      </div>
    </>
  );
}
