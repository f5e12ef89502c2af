/*
 * Offers sorting and filtering for a list of looks and starts the reload that follows from a
 * choice. Sorting hands the chosen sort to the looks, which reload themselves. Filtering lends the
 * filter state to another page, which changes it in place and answers only whether a reload is
 * needed.
 */
import { useEffect } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { MyFilter } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { whenIdle } from '@/core/utils/idle';
import { Icon } from '@/core/widgets/icon';
import { openSheet } from '@/screens/sheets/open_sheet';
import { listingImages } from '@/images/listing';
import { heavyImpact } from '@/platform/haptics';
import { FilterButton } from '@/screens/listing/refine/filter_button';
import type { CelebrityStyles } from './celebrity_styles';
import styles from './lower_half.module.css';

const loadSortSheet = () => import('./celeb_sort_sheet');

const loadAhead = () => Promise.all([MyFilter.kind.preload(), loadSortSheet()]);

/** The buttons that sort and filter the looks; shown once the shop has said what there is. */
export function LowerHalf({ looks }: { looks: CelebrityStyles }) {
  const context = usePageContext();
  // Read anew at each render. Nothing here listens to the looks or the filter, so a parent has to
  // render this again when they change.
  const { sortOptions, filter, globalCelebSort, isNarrowed } = looks;
  useEffect(() => whenIdle(loadAhead), []);
  const sort = async () => {
    heavyImpact();
    const chosen = await openSheet(
      context,
      (sheet) => sheet.getCelebSortByBottomSheet(context, sortOptions, globalCelebSort),
      loadSortSheet(),
    );
    if (chosen) looks.sortBy(chosen);
  };
  const narrow = async () => {
    heavyImpact();
    // Any answer but a true one leaves the list as it is; ticks made on the page still stay in
    // `filter`.
    if (await routePushTo(context, MyFilter({ filter }))) void looks.refresh();
  };
  return (
    <footer className={styles.bar} data-foot>
      <button type="button" disabled={sortOptions.length === 0} onClick={() => void sort()}>
        <Icon src={listingImages.sort} height={20} />
        Sort
      </button>
      <FilterButton
        isNarrowed={isNarrowed}
        disabled={filter.globalCelebFilters.length === 0}
        onTap={() => void narrow()}
      />
    </footer>
  );
}
