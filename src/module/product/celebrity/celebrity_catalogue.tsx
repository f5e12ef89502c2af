/*
 * Shows a scrolling grid of celebrity looks above a bar with sort and filter buttons. All parts
 * share one `CelebrityStyles` model, which holds the loaded answer, the items, the filter and the
 * sort order. The buttons change that model or have it refreshed, and the grid draws what it then
 * holds. While no grid can be shown, a skeleton or a message page stands in its place.
 */
import { useEffect, useLayoutEffect, useMemo, useRef, type RefObject } from 'react';
import type { CelebrityData } from '@/core/models/celebrity_list';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { MyFilter, PDPPage } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { DataState } from '@/core/state/data_state';
import { idle } from '@/core/utils/idle';
import { ErrorPage } from '@/core/widgets/full_page/error_page';
import { useScreenLoad } from '@/core/widgets/full_page/screen_body';
import { Icon } from '@/core/widgets/icon';
import { openSheet } from '@/core/widgets/popups/open_sheet';
import { useNextPage } from '@/core/widgets/use_next_page';
import { listingImages } from '@/images/listing';
import { heavyImpact } from '@/platform/haptics';
import { useListEnd } from '../plp/presentation/widgets/list_end';
import { ProductGrid, ProductGridSkeleton } from '../plp/presentation/widgets/product_grid';
import styles from './celebrity_catalogue.module.css';
import { CelebrityLook, LookOutline } from './celebrity_look';
import type { CelebrityStyles } from './celebrity_styles';

interface CelebrityCatalogueProps {
  looks: CelebrityStyles;
  /** Stands where there is no look. */
  title: string;
  /** It keeps its place meanwhile. */
  isHidden: boolean;
}

/**
 * Used both for the early fetch and on the tap. A module is loaded once, so the second call gets
 * the same one.
 */
const loadSortSheet = () => import('./celeb_sort_sheet');

/** The looks, and below them how to sort and filter them. */
export function CelebrityCatalogue({ looks, title, isHidden }: CelebrityCatalogueProps) {
  const scroller = useRef<HTMLElement>(null);
  const { answer } = useScreenLoad(looks);
  useNextPage(looks, scroller);
  // Another list begins at its start.
  useLayoutEffect(() => {
    // Runs whenever `answer` becomes another object. Further pages must therefore leave that
    // object in place, or the shopper would be thrown back to the top.
    scroller.current!.scrollTop = 0;
  }, [answer]);
  useEffect(() => {
    // Wrapped in functions so that nothing is fetched until `idle` resolves. A failure is
    // swallowed, because this is only a head start and the code is asked for again when needed.
    const ahead = [MyFilter.kind, PDPPage.kind].map((kind) => () => kind.preload());
    void idle()
      .then(() => Promise.all([...ahead, loadSortSheet].map((load) => load())))
      .catch(() => undefined);
  }, []);
  return (
    <div className={styles.body} hidden={isHidden}>
      <main ref={scroller} className={styles.scroller}>
        <Looks looks={looks} title={title} scroller={scroller} />
      </main>
      <LowerHalf looks={looks} />
    </div>
  );
}

/** Width to height of a look with the room around it. */
const TILE = 0.61;
/**
 * Given to the grid as a fixed height, so a change to the count line's styling has to be matched
 * here.
 */
const COUNT_HEIGHT = 48;

/**
 * Defined outside the component, so the grid gets the same function on every render.
 */
const drawLook = (look: CelebrityData) => <CelebrityLook look={look} />;

interface LooksProps extends Pick<CelebrityCatalogueProps, 'looks' | 'title'> {
  scroller: RefObject<HTMLElement | null>;
}

function Looks({ looks, title, scroller }: LooksProps) {
  const { answer, state, error, items } = looks;
  const total = answer?.totalRecords ?? 0;
  const end = useListEnd(looks);
  // Rebuilt only when the total or the list's end changes, which spares the grid a new array on
  // other renders.
  const wide = useMemo(() => {
    const view = <p className={styles.count}>{`Celebrity | Showing ${total} Styles`}</p>;
    return [{ key: 'count', after: 0, height: () => COUNT_HEIGHT, view }, end];
  }, [total, end]);

  // The order of these checks matters. Without an answer, anything but an error counts as loading;
  // with one, the looks stay even if a later load fails.
  if (!answer && state !== DataState.error) {
    return (
      <>
        <p className={styles.count} />
        <ProductGridSkeleton ratio={TILE} tile={<LookOutline />} />
      </>
    );
  }
  if (!answer) return <ErrorPage message={error} onRetry={() => void looks.load()} />;
  if (items.length === 0) return <NoLooks looks={looks} title={title} />;
  return (
    <ProductGrid products={items} wide={wide} scroller={scroller} tile={drawLook} ratio={TILE} />
  );
}

function NoLooks({ looks, title }: Pick<LooksProps, 'looks' | 'title'>) {
  // With no filter set, the list itself is empty, and there is nothing to clear.
  if (looks.filter.filterModel.length === 0) return <ErrorPage message={title} />;
  // The filters are cleared first, so that the refresh already asks without them.
  const clear = () => {
    looks.filter.clearAll();
    void looks.refresh();
  };
  return <ErrorPage message="No Products Match" onRetry={clear} retryLabel="CLEAR FILTERS" />;
}

function LowerHalf({ looks }: Pick<LooksProps, 'looks'>) {
  const context = usePageContext();
  const { sortOptions, filter, globalCelebSort } = looks;
  // The sheet's code is requested along with the popup. If nothing was chosen, the list is left as
  // it is.
  const sort = async () => {
    heavyImpact();
    const chosen = await openSheet(
      context,
      (_, sheet) => sheet.getCelebSortByBottomSheet(context, sortOptions, globalCelebSort),
      loadSortSheet(),
    );
    if (chosen) looks.sortBy(chosen);
  };
  const narrow = async () => {
    heavyImpact();
    // Waits for the filter page to be left and loads again only if it returned something truthy;
    // going back without a result keeps the list.
    if (await routePushTo(context, MyFilter({ filter }))) void looks.refresh();
  };
  return (
    <footer className={styles.bar}>
      <button type="button" disabled={sortOptions.length === 0} onClick={() => void sort()}>
        <Icon src={listingImages.sort} height={20} />
        Sort
      </button>
      <button type="button" disabled={filter.filters.length === 0} onClick={() => void narrow()}>
        <Icon src={listingImages.filter} height={20} />
        Filter
      </button>
    </footer>
  );
}
