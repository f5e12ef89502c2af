import {
  useCallback,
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
import { QuickFilterBar } from './quick_filter_bar';
import { SalePLPbanner, saleBannerHeight } from './sale_plp_banner';
import { SingleProfuctview } from './single_product_view';

interface ListingBodyProps {
  listing: ProductListing;
  /** What stands above the products. */
  top?: ReactNode;
}

/** What a listing page shows between its bars. */
export function ListingBody({ listing, top }: ListingBodyProps) {
  const { answer, quickFilters, selectedQuickFilters } = useScreenLoad(listing);
  const scroller = useRef<HTMLElement>(null);
  useNextPage(listing, scroller);
  // Another list begins at its start.
  useLayoutEffect(() => {
    scroller.current!.scrollTop = 0;
  }, [answer]);

  // What a shopper does next is to open one of them.
  const hasProducts = answer !== undefined;
  useEffect(() => {
    if (hasProducts) void idle().then(() => PDPPage.kind.preload().catch(() => undefined));
  }, [hasProducts]);

  const hasRoomForChips = !answer || quickFilters.length > 0;
  return (
    <div className={styles.body}>
      <main ref={scroller} className={styles.scroller} data-chips={hasRoomForChips || undefined}>
        <Content listing={listing} top={top} scroller={scroller} />
      </main>
      {quickFilters.length > 0 && (
        <QuickFilterBar
          chips={quickFilters}
          selected={selectedQuickFilters}
          onTap={(chip) => listing.selectQuickFilters(chip)}
          scroller={scroller}
        />
      )}
    </div>
  );
}

interface ContentProps extends ListingBodyProps {
  scroller: RefObject<HTMLElement | null>;
}

function Content({ listing, top, scroller }: ContentProps) {
  const { answer, state, error, items, listingUrl, selectedQuickFilters } = listing;
  const tile = useCallback(
    (product: ModelList, position: number) => (
      <SingleProfuctview product={product} position={position} pageUrl={listingUrl} />
    ),
    [listingUrl],
  );
  const wide = useWideEntries(listing);

  if (!answer) {
    if (state !== DataState.error) return <ProductGridSkeleton />;
    return <ErrorPage message={error} onRetry={() => void listing.load()} />;
  }
  if (items.length > 0) {
    return (
      <>
        {top}
        <ProductGrid products={items} wide={wide} scroller={scroller} tile={tile} />
      </>
    );
  }
  if (selectedQuickFilters.length === 0) return <ErrorPage message="No Products Found" />;
  return (
    <ErrorPage
      message="No Products Match"
      onRetry={() => listing.clearQuickFilters()}
      retryLabel="CLEAR FILTERS"
    />
  );
}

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
      ...listing.saleBannerPlaces.map((after, index) => ({
        key: `sale ${index}`,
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

/** Asks for the next page long before the shopper sees the end of this one. */
function useNextPage(listing: ProductListing, scroller: RefObject<HTMLElement | null>): void {
  const { items } = listing;
  const isOffline = useConnectivity() === ConnectivityStatus.Offline;
  useEffect(() => {
    if (isOffline) return;
    const element = scroller.current!;
    const near = remoteConfigGlobal.getInt('scrollpixels') || NEAR;
    const look = () => {
      const { scrollTop, clientHeight, scrollHeight } = element;
      if (scrollTop + clientHeight >= scrollHeight - near) listing.nearEnd();
    };
    look();
    element.addEventListener('scroll', look, { passive: true });
    return () => element.removeEventListener('scroll', look);
  }, [listing, items, scroller, isOffline]);
}
