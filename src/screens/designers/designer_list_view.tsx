/*
 * Shows one list of the directory with a search field above it and a filter button below. The
 * search text is kept here and narrows only what is drawn, whereas a chosen filter goes to
 * `list.narrow`, which asks the shop again. Both controls depend on the latest answer, which stays
 * while a narrowed list loads, so they don't vanish in between.
 */
import { useEffect, useState } from 'react';
import type { Filters } from '@/shop/designers/filters';
import { usePageContext } from '@/core/navigation/page_context';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { useModel } from '@/core/state/use_model';
import { ErrorPage } from '@/screens/frame/error_page';
import { LoadedBody, useScreenLoad } from '@/screens/frame/screen_body';
import { openSheet } from '@/screens/sheets/open_sheet';
import { SearchField } from '@/core/widgets/search_field';
import { heavyImpact } from '@/platform/haptics';
import { FilterButton } from '@/screens/listing/refine/filter_button';
import type { DesignerDirectory, DesignerList, ListName } from './designer_directory';
import styles from './designer_list_view.module.css';
import { DesignerSections } from './designer_sections';

interface DesignerListViewProps {
  directory: DesignerDirectory;
  name: ListName;
}

/** Designers from A to Z, with a search by name and a filter by what they make. */
export function DesignerListView({ directory, name }: DesignerListViewProps) {
  const list = useScreenLoad(directory[name]);
  const [text, setText] = useState('');
  const isGuest = useModel(currentShopper, (shopper) => shopper.isGuest);
  // The effect also runs when the view first appears. Without an answer it does nothing, which
  // leaves the first load to `useScreenLoad`; with one from an earlier visit it loads the list
  // again.
  useEffect(() => {
    // After signing in, the list also knows whom the shopper follows.
    if (list.answer) void list.load();
  }, [list, isGuest]);
  const { latest, filters } = list;
  return (
    <>
      {!!latest.designers?.size && (
        <div className={styles.search}>
          <SearchField hint="Search for designers" text={text} onChange={setText} />
        </div>
      )}
      <LoadedBody load={list}>
        {({ designers }) =>
          designers?.size ? (
            <DesignerSections directory={directory} name={name} designers={designers} text={text} />
          ) : (
            <ErrorPage state="noDesigners" />
          )
        }
      </LoadedBody>
      {filters.length > 0 && <FilterBar list={list} filters={filters} />}
    </>
  );
}

function FilterBar({ list, filters }: { list: DesignerList; filters: readonly Filters[] }) {
  const context = usePageContext();
  const choose = async () => {
    heavyImpact();
    const chosen = await openSheet(context, (sheets) =>
      sheets.getDesignerFilterBottomSheet(context, filters),
    );
    // Without a result from the sheet the list and its filter stay as they are.
    if (chosen !== undefined) void list.narrow(chosen);
  };
  // The ticks are set by the list from its active filter, so after narrowing by '2' the item with
  // that value makes this true.
  const isNarrowed = filters.some(({ items }) => items.some(({ selected }) => selected));
  return (
    <footer className={styles.filter} data-foot>
      <FilterButton isNarrowed={isNarrowed} onTap={() => void choose()} />
    </footer>
  );
}
