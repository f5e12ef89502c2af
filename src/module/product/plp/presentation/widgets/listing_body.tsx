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
import type { ModelList } from '@/core/models/product/model_list';
import { layoutRouter } from '@/core/navigation/layout_router';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { PDPPage } from '@/core/navigation/pages';
import { ConnectivityStatus, useConnectivity } from '@/core/networking/connectivity';
import { remoteConfigGlobal } from '@/core/services/remote_config_vemra';
import { DataState } from '@/core/state/data_state';
import { idle } from '@/core/utils/idle';
import { ErrorPage } from '@/core/widgets/full_page/error_page';
import { useScreenLoad } from '@/core/widgets/full_page/screen_body';
import type { ProductListing } from '../../data/product_listing';
import type { WideEntry } from './grid_rows';
import { END_HEIGHT, MORE_HEIGHT, MoreFetching, NoMoreDataPLP } from './list_end';
import styles from './listing_body.module.css';
import { ProductGrid, ProductGridSkeleton } from './product_grid';
import { QuickFilterBar, QuickFilterBarSkeleton } from './quick_filter_bar';
import { SalePLPbanner, saleBannerHeight } from './sale_plp_banner';
import { SingleProfuctview } from './single_product_view';

interface ListingBodyProps {
  listing: ProductListing;
  /** What stands above the products. */
  top?: ReactNode;
}

/** What a listing page shows between its bars. */
export function ListingBody({ listing, top }: ListingBodyProps) {
  const { answer, state, isNarrowable, quickFilters } = useScreenLoad(listing);
  const scroller = useRef<HTMLElement>(null);
  // A chip answers within the frame; what it does to the products follows in slices.
  const version = useDeferredValue(listing.version);
  const content = useMemo(
    () => <Content listing={listing} top={top} scroller={scroller} version={version} />,
    [listing, top, version],
  );

  // What a shopper does next is to open one of them.
  const hasProducts = answer !== undefined;
  useEffect(() => {
    if (hasProducts) void idle().then(() => PDPPage.kind.preload().catch(() => undefined));
  }, [hasProducts]);

  const hasChips = quickFilters.length > 0;
  const awaitsChips = !hasChips && isNarrowable && !answer && state !== DataState.error;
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
        />
      )}
    </div>
  );
}

interface ContentProps extends ListingBodyProps {
  scroller: RefObject<HTMLElement | null>;
  /** Of the listing, as far as it is drawn. */
  version: number;
}

function Content({ listing, top, scroller }: ContentProps) {
  const { answer, state, error, items, listingUrl, selectedQuickFilters } = listing;
  // Here, because the end of the list is known only once its products are drawn.
  useNextPage(listing, scroller);
  const tile = useCallback(
    (product: ModelList, position: number) => (
      <SingleProfuctview product={product} position={position} pageUrl={listingUrl} />
    ),
    [listingUrl],
  );
  const wide = useWideEntries(listing);
  // Another list begins at its start.
  useLayoutEffect(() => {
    if (scroller.current) scroller.current.scrollTop = 0;
  }, [scroller, answer]);

  if (!answer && state !== DataState.error) return <ProductGridSkeleton />;
  if (answer && items.length > 0) {
    return (
      <>
        {top}
        <ProductGrid products={items} wide={wide} scroller={scroller} tile={tile} />
      </>
    );
  }
  return (
    <div className={styles.message}>
      {!answer && <ErrorPage message={error} onRetry={() => void listing.load()} />}
      {answer &&
        (selectedQuickFilters.length > 0 ? (
          <NothingLeft listing={listing} />
        ) : (
          <ErrorPage message="No Products Found" />
        ))}
    </div>
  );
}

const NothingLeft = ({ listing }: Pick<ListingBodyProps, 'listing'>) => (
  <ErrorPage
    message="No Products Match"
    onRetry={() => listing.clearQuickFilters()}
    retryLabel="CLEAR FILTERS"
  />
);

/** The sale's banners between the products, and what stands at their end. */
function useWideEntries(listing: ProductListing): WideEntry[] {
  const context = usePageContext();
  const { items, page, hasMore, isStuck, screen } = listing;
  return useMemo(() => {
    const { image, title, url, url_tag } = listing.saleBannerMap;
    const banner = (
      <SalePLPbanner
        image={image}
        title={title}
        onTap={() => void layoutRouter(context, url_tag, url, title)}
        pageName={screen}
        pageNumber={page}
      />
    );
    const end = hasMore ? (
      <MoreFetching isStuck={isStuck} onRetry={() => void listing.more({ atOnce: true })} />
    ) : (
      <NoMoreDataPLP />
    );
    const endHeight = hasMore ? MORE_HEIGHT : END_HEIGHT;
    return [
      ...listing.saleBannerPlaces.map((after) => ({
        key: `sale ${after}`,
        after,
        height: saleBannerHeight,
        view: banner,
      })),
      { key: 'end', after: items.length, height: () => endHeight, view: end },
    ];
  }, [listing, context, items, page, hasMore, isStuck, screen]);
}

/** Shorter than this, the way to the end is soon gone. */
const NEAR = 1500;

/** How long a page may be on its way while the list is flung, in milliseconds. */
const UNDER_WAY = 1000;

/** Asks for the next page long before the shopper sees the end of this one. */
function useNextPage(listing: ProductListing, scroller: RefObject<HTMLElement | null>): void {
  const { items } = listing;
  const isOffline = useConnectivity() === ConnectivityStatus.Offline;
  useEffect(() => {
    if (isOffline) return;
    const element = scroller.current!;
    const near = remoteConfigGlobal.getInt('scrollpixels') || NEAR;
    let before = { top: element.scrollTop, time: performance.now() };
    const look = () => {
      const { scrollTop: top, clientHeight, scrollHeight } = element;
      const time = performance.now();
      const speed = Math.max(0, top - before.top) / Math.max(1, time - before.time);
      before = { top, time };
      const left = scrollHeight - clientHeight - top;
      if (left <= near + speed * UNDER_WAY) listing.nearEnd();
    };
    look();
    element.addEventListener('scroll', look, { passive: true });
    return () => element.removeEventListener('scroll', look);
  }, [listing, items, scroller, isOffline]);
}
