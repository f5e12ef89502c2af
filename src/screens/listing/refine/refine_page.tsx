/*
 * Creates the provider for one visit to the refine screen and draws the sort orders and filter
 * groups from it. Tapping a group opens its page with the same provider, so what is ticked there
 * also shows in the dots and the total here. The screen closes with a result from sendFilterToPLP,
 * either through the cross or through "Show Results", which passes fromSelections.
 */
import { useEffect } from 'react';
import type { FacetGroup } from '@/shop/listing/index/facet_groups';
import type { RefineModel } from '@/shop/listing/refine_model';
import { usePageContext } from '@/core/navigation/page_context';
import type { PageFactory } from '@/core/navigation/page_value';
import {
  RefineCategoryPage,
  RefineColorPage,
  RefineDeliveryPage,
  RefineDesignerPage,
  RefineOccasionPage,
  RefinePriceRange,
  RefineSizePage,
  RefineTypePage,
} from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { whenIdle } from '@/core/utils/idle';
import { RefineProvider, type Refined } from './refine_provider';
import { RefineAppbarWidget } from './refine_appbar_widget';
import { RefineButton } from './refine_button';
import {
  RefineFilterTileWidget,
  RefineHeaderWidget,
  RefineRadioWidget,
} from './values/refine_rows';
import { closeRefine, type RefineGroupProps } from './refine_group_page';
import frame from './refine_group_page.module.css';
import styles from './refine_page.module.css';

/** The page of each group. */
const pages: Record<FacetGroup, PageFactory<RefineGroupProps>> = {
  Categories: RefineCategoryPage,
  Designers: RefineDesignerPage,
  Price: RefinePriceRange,
  Size: RefineSizePage,
  Color: RefineColorPage,
  'Shipping Time': RefineDeliveryPage,
  Occasion: RefineOccasionPage,
  Type: RefineTypePage,
};

/** The refine screen: the order of the products, and the groups of filters. */
export default function RefinePage(props: Refined) {
  const context = usePageContext();
  const refine = useModel(useOwnModel(() => new RefineProvider(props)));
  useScreenView('Refine Page');
  // Requests the code of the group pages once the screen is mounted, but leaves it until the
  // browser is idle so that it doesn't hold up the first drawing.
  useEffect(() => {
    const preload = ({ kind }: PageFactory<RefineGroupProps>) => kind.preload();
    whenIdle(() => Promise.all(Object.values(pages).map(preload)));
  }, []);
  // The name picks the page, so each group that gets a tile needs an entry in pages; without one
  // this call would throw. Passing the context as the screen lets the cross on a group page close
  // both: closeRefine closes this screen first and then the group page, with the same state.
  const open = (name: string) =>
    void routePushTo(context, pages[name as FacetGroup]({ refine, name, screen: context }), {
      isSlide: true,
    });
  // "Clear all" only gets its action while checkEmpty is false. A sort order is marked by
  // comparing its index name with the provider's current one.
  return (
    <div className={frame.page}>
      <RefineAppbarWidget
        title="Refine"
        refine={refine}
        onClose={() => closeRefine(refine, context)}
      />
      <main className={styles.body}>
        <RefineHeaderWidget title="Sort by" />
        {refine.sortList.map((sort) => (
          <RefineRadioWidget
            key={sort.indexName}
            label={sort.name}
            isSelected={sort.indexName === refine.sortByGroupValue}
            onChange={() => refine.setSortByGroupValue(sort)}
          />
        ))}
        <RefineHeaderWidget
          title="Filter by"
          action="Clear all"
          onAction={refine.checkEmpty() ? undefined : () => void refine.clearAllFilters()}
        />
        {refine.refineFilters.filter(isUsable).map(({ name = '' }) => (
          <RefineFilterTileWidget
            key={name}
            name={name}
            hasDot={refine.selectionDot(name)}
            onTap={() => open(name)}
          />
        ))}
      </main>
      <RefineButton
        label="Show Results"
        onApply={() => context.close(refine.sendFilterToPLP({ fromSelections: true }))}
      />
    </div>
  );
}

/**
 * Price is described by a min and a max instead of a list, so it is kept without one. Other groups
 * need at least one value: a missing list and an empty one both drop the tile, as its page would
 * have nothing to tick.
 */
const isUsable = ({ name, list }: RefineModel): boolean => name === 'Price' || !!list?.length;
