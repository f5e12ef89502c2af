/*
 * Shows the filter groups side by side with the values of the selected one, and picks the panel by
 * the group's kind of selection. The panels write straight into the filter state that the listing
 * passed in, so there is no draft to copy back. Closing the page only reports whether the listing
 * must be loaded again.
 */
import { useState, type ReactNode } from 'react';
import type { Filters } from '@/shop/designers/filters';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { PageTitle } from '@/core/navigation/page_title';
import { useModel } from '@/core/state/use_model';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { ToastMsg } from '@/shop/account/toast_msg';
import { diagnostic } from '@/core/utils/log';
import { RefineButton } from '@/screens/listing/refine/refine_button';
import type { FilterScreenState } from './filter_screen_state';
import { Multiple } from './multiple';
import styles from './my_filter.module.css';
import { PriceRange } from './price_range';
import { Single } from './single';

export interface MyFilterProps {
  filter: FilterScreenState;
}

export interface GroupProps extends MyFilterProps {
  group: Filters;
}

/** The filters for looks. Closes with true if the listing has to be loaded again. */
export default function MyFilter({ filter }: MyFilterProps) {
  const context = usePageContext();
  const groups = useModel(filter).globalCelebFilters.filter(isShown);
  // An index into the shown groups, not into `globalCelebFilters`, which may hold hidden ones in
  // between.
  const [chosen, choose] = useState(0);
  // Closing undoes nothing: the ticks and `isPending` stay, so applying on a later visit still
  // reloads the listing.
  const close = () => {
    diagnostic(`Filter Modification : ${filter.globalCelebFilterState}`);
    context.close(false);
  };
  // Closes with a plain true, because `filter.clearAll` doesn't set `isPending`.
  const clearAll = () => {
    filter.clearAll();
    context.close(true);
    ToastMsg.getLoginSuccess('All Filters Cleared.');
  };
  useBackHandler(close);
  useScreenView('Filter Page');
  const group = groups[chosen];
  // The key on the panel mounts a new one for each group; without it, two groups of the same kind
  // would share a search text or slider position.
  return (
    <div className={styles.page}>
      <header className={styles.bar}>
        <PageTitle>Filter</PageTitle>
        <button type="button" onClick={clearAll}>
          Clear All
        </button>
      </header>
      <div className={styles.columns}>
        <nav className={styles.groups}>
          {groups.map(({ name }, index) => (
            <button
              key={index}
              type="button"
              aria-pressed={index === chosen}
              onClick={() => choose(index)}
            >
              {name}
            </button>
          ))}
        </nav>
        {group && <GetSelectedWidgetItems key={chosen} filter={filter} group={group} />}
      </div>
      <RefineButton
        clearLabel="CLOSE"
        onClear={close}
        onApply={() => context.close(filter.isPending)}
      />
    </div>
  );
}

/**
 * A price group counts by its name, since it may have bounds but no items to list.
 */
const isShown = ({ name = '', nested, items }: Filters): boolean =>
  name.toLowerCase().includes('price') || !!nested || items.length > 0;

const kinds = new Map<string | undefined, (props: GroupProps) => ReactNode>([
  ['single', Single],
  ['multiple', Multiple],
  ['range', PriceRange],
]);

/** The values of the selected group; empty for a kind of group that the app doesn't know. */
function GetSelectedWidgetItems(props: GroupProps) {
  const Panel = kinds.get(props.group.selection);
  return <main className={styles.panel}>{Panel && <Panel {...props} />}</main>;
}
