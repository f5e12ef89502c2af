/*
 * Draws any listing that follows ProductListing, whether it is loading, failed, empty or full.
 * ListingBody reads the listing's state and draws the chips at once, while Content, memoised below
 * it, chooses between rows of designers and products. One scroller ref is made here and handed
 * down, so that paging, banner settling, the grid and the chip bar all refer to the same element.
 * Taps go back to the listing's own methods, and the products follow when its version has changed.
 */
import {
  useCallback,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  type ReactNode,
  type RefObject,
} from 'react';
import type { ModelList } from '@/shop/product/model_list';
import { layoutRouter } from '@/shop/links/layout_router';
import { usePageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { DataState } from '@/core/state/data_state';
import { whenIdle } from '@/core/utils/idle';
import { ErrorPage } from '@/screens/frame/error_page';
import { FailedLoad, useScreenLoad } from '@/screens/frame/screen_body';
import { useNextPage } from '@/screens/frame/use_next_page';
import type { ProductListing } from './product_listing';
import { DesignerRowsView } from './designer_rows_view';
import type { WideEntry } from './tiles/grid_rows';
import { useListEnd } from './tiles/list_end';
import styles from './listing_body.module.css';
import { ProductGrid, ProductGridSkeleton } from './tiles/product_grid';
import { QuickFilterBar, QuickFilterBarSkeleton } from './quick_filter_bar';
import { SalePLPbanner, saleBannerHeight } from './sale_plp_banner';
import { SingleProfuctview } from './tiles/single_product_view';
import { useSettledBanners } from './use_settled_banners';

interface ListingBodyProps {
  listing: ProductListing;
  /** Shown above the products. */
  top?: ReactNode;
  /** Shown before the chips. */
  refine?: ReactNode;
}

/** The content of a listing page, between the app bar and the tab bar. */
export function ListingBody({ listing, top, refine }: ListingBodyProps) {
  // The chips come from this render and not from the deferred one, which is why a tap shows on
  // them before the products have changed.
  const { answer, state, quickFilters } = useScreenLoad(listing);
  const scroller = useRef<HTMLElement>(null);
  // A tapped chip changes at once. Drawing the products again takes longer and may be interrupted.
  const version = useDeferredValue(listing.version);
  // As long as the deferred version lags behind, this returns the same element and React skips
  // Content. The listing is one object that changes inside, so it can't signal a change by itself.
  // A parent that passes a new `top` on each render would defeat the memo.
  const content = useMemo(
    () => <Content listing={listing} top={top} scroller={scroller} version={version} />,
    [listing, top, version],
  );

  // The shopper will probably open a product next, so that page is loaded ahead.
  const hasProducts = answer !== undefined;
  // Depends on whether there is an answer and not on the answer itself, so replacing one answer by
  // another doesn't ask for the preload again.
  useEffect(() => {
    if (hasProducts) whenIdle(() => PDPPage.kind.preload());
  }, [hasProducts]);

  const hasChips = quickFilters.length > 0 || !!refine;
  // The placeholder stands only while chips may still come. An answer without chips, or an error,
  // makes both flags false, and the bar and the room for it go.
  const awaitsChips = !hasChips && !answer && state !== DataState.error;
  return (
    <div className={styles.body}>
      <main
        ref={scroller}
        className={styles.scroller}
        data-chips={hasChips || awaitsChips || undefined}
      >
        {content}
      </main>
      {awaitsChips && <QuickFilterBarSkeleton />}
      {hasChips && (
        <QuickFilterBar
          chips={quickFilters}
          selected={listing.selectedQuickFilters}
          usable={listing.usableFilters}
          onTap={(chip) => listing.selectQuickFilters(chip)}
          scroller={scroller}
        >
          {refine}
        </QuickFilterBar>
      )}
    </div>
  );
}

interface ContentProps extends ListingBodyProps {
  scroller: RefObject<HTMLElement | null>;
  /** Changes with the listing, so that the memoised content is drawn again. */
  version: number;
}

function Content(props: ContentProps) {
  const { listing, scroller } = props;
  const { designerRows, answer } = listing;
  // A new list is shown from its top.
  const list = designerRows ?? answer;
  // A layout effect runs before the browser paints, so the new list is never seen at the old
  // scroll position. While designer rows are shown, they are the list, and an answer that arrives
  // behind them doesn't move the page.
  useLayoutEffect(() => {
    if (scroller.current) scroller.current.scrollTop = 0;
  }, [scroller, list]);
  // Products isn't mounted in this case, so its hooks for paging and banners don't run behind the
  // rows.
  if (designerRows) return <DesignerRowsView rows={designerRows} scroller={scroller} />;
  return <Products {...props} />;
}

function Products({ listing, top, scroller }: ContentProps) {
  const { answer, state, items, listingUrl, isNarrowed } = listing;
  useNextPage(listing, scroller, listing.screen);
  const tile = useCallback(
    (product: ModelList, position: number) => (
      <SingleProfuctview product={product} position={position} pageUrl={listingUrl} />
    ),
    [listingUrl],
  );
  const wide = useWideEntries(listing);
  useSettledBanners(listing, scroller);

  const isLoading = !answer && state !== DataState.error;
  // An answer with no items falls through to the message below, as does a failed load without an
  // answer. `top` is left out there too.
  if (isLoading || (answer && items.length > 0)) {
    return (
      <>
        {top}
        {isLoading ? (
          <ProductGridSkeleton />
        ) : (
          <ProductGrid products={items} wide={wide} scroller={scroller} tile={tile} />
        )}
      </>
    );
  }
  // Without an answer the load itself can be retried. With an empty one, clearing filters is
  // offered only if the shopper set some, as otherwise the address alone leaves nothing.
  return (
    <div className={styles.message}>
      {!answer && <FailedLoad load={listing} />}
      {answer &&
        (isNarrowed ? <NothingLeft listing={listing} /> : <ErrorPage state="noProducts" />)}
    </div>
  );
}

const NothingLeft = ({ listing }: Pick<ListingBodyProps, 'listing'>) => (
  <ErrorPage
    state="tooManyFilters"
    onRetry={() => listing.clearQuickFilters()}
    retryLabel="CLEAR FILTERS"
  />
);

/** Entries as wide as the grid: the sale's banners between the products, and the list's end. */
function useWideEntries(listing: ProductListing): WideEntry[] {
  const context = usePageContext();
  const { page, screen } = listing;
  const { map, places } = listing.saleBanners;
  const end = useListEnd(listing);
  return useMemo(() => {
    const { image, title, url, url_tag } = map;
    const banner = (
      <SalePLPbanner
        image={image}
        title={title}
        onTap={() => void layoutRouter(context, url_tag, url, title)}
        pageName={screen}
        pageNumber={page}
      />
    );
    // Places of [1] give one banner with the key "sale 1" after the first product, then the end.
    // Keys come from the place, so banners already drawn keep theirs when places are added.
    return [
      ...places.map((after) => ({
        key: `sale ${after}`,
        after,
        height: saleBannerHeight,
        view: banner,
      })),
      end,
    ];
  }, [map, places, context, page, screen, end]);
}
