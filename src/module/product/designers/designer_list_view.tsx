import { useEffect, useState } from 'react';
import type { Filters } from '@/core/models/listing_filters';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { NO_DESIGNERS } from '@/core/providers/designer_provider';
import { currentShopper } from '@/core/services/current_shopper';
import { useModel } from '@/core/state/use_model';
import { ErrorPage } from '@/core/widgets/full_page/error_page';
import { LoadedBody, useScreenLoad } from '@/core/widgets/full_page/screen_body';
import { openSheet } from '@/core/widgets/popups/open_sheet';
import { SearchField } from '@/core/widgets/search_field';
import { heavyImpact } from '@/platform/haptics';
import { FilterButton } from '../refine/widgets/filter_button';
import type { DesignerDirectory, DesignerList, ListName } from './designer_directory';
import styles from './designer_list_view.module.css';
import { DesignerSections } from './designer_sections';

interface DesignerListViewProps {
  directory: DesignerDirectory;
  name: ListName;
}

/** Designers from A to Z, to be found by their names and narrowed by what they make. */
export function DesignerListView({ directory, name }: DesignerListViewProps) {
  const list = useScreenLoad(directory[name]);
  const [text, setText] = useState('');
  const isGuest = useModel(currentShopper, (shopper) => shopper.isGuest);
  useEffect(() => {
    // Whom she follows is known since she has signed in.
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
            <ErrorPage message={NO_DESIGNERS} />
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
    if (chosen !== undefined) void list.narrow(chosen);
  };
  const isNarrowed = filters.some(({ items }) => items.some(({ selected }) => selected));
  return (
    <footer className={styles.filter}>
      <FilterButton isNarrowed={isNarrowed} onTap={() => void choose()} />
    </footer>
  );
}
