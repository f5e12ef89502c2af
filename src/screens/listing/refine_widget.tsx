/*
 * Draws the button that leads from a listing to its filters. The listing model both supplies the
 * mark that filters apply and handles the tap.
 */
import { useEffect } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { RefinePage } from '@/shop/navigation/pages';
import { useModel } from '@/core/state/use_model';
import { whenIdle } from '@/core/utils/idle';
import { FilterButton } from './refine/filter_button';
import type { PLPProvider } from './plp_provider';
import styles from './refine_widget.module.css';

/** Opens the refine screen, and shows whether filters apply. */
export function RefineWidget({ listing }: { listing: PLPProvider }) {
  const context = usePageContext();
  const isRefined = useModel(listing, (model) => model.isRefined);
  // The empty dependency list makes this run on mount, not on each render, so a changed filter
  // doesn't ask for the preload again.
  useEffect(() => {
    whenIdle(() => RefinePage.kind.preload());
  }, []);
  return (
    <div className={styles.refine}>
      <FilterButton
        label="Refine"
        iconHeight={18}
        isNarrowed={isRefined}
        onTap={() => void listing.getFromRefinePage(context)}
      />
    </div>
  );
}
