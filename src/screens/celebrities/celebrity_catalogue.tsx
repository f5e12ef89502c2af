/*
 * Lays out a listing of looks in its own scrolling area, with the sort and filter controls below.
 * `CelebrityCatalogue` owns the scroller and hands it both to the paging hook and to the grid;
 * `Looks` picks skeleton, failure, empty page or grid from the model's state. The model is shared
 * with `LowerHalf`, so a choice made there changes what is listed here.
 */
import { useEffect, useLayoutEffect, useMemo, useRef, type RefObject } from 'react';
import type { CelebrityData } from '@/shop/designers/celebrity_list';
import { PDPPage } from '@/shop/navigation/pages';
import { DataState } from '@/core/state/data_state';
import { whenIdle } from '@/core/utils/idle';
import { ErrorPage } from '@/screens/frame/error_page';
import { OfflineCover } from '@/screens/frame/offline_cover';
import { FailedLoad, useScreenLoad } from '@/screens/frame/screen_body';
import { useNextPage } from '@/screens/frame/use_next_page';
import { useListEnd } from '@/screens/listing/tiles/list_end';
import { ProductGrid, ProductGridSkeleton } from '@/screens/listing/tiles/product_grid';
import styles from './celebrity_catalogue.module.css';
import { CelebrityLook, LookOutline } from './celebrity_look';
import type { CelebrityStyles } from './celebrity_styles';
import { LowerHalf } from './lower_half';

interface CelebrityCatalogueProps {
  looks: CelebrityStyles;
  /** Shown when there are no looks. */
  title: string;
}

/** The looks, and below them how to sort and filter them. */
export function CelebrityCatalogue({ looks, title }: CelebrityCatalogueProps) {
  const scroller = useRef<HTMLElement>(null);
  const { answer } = useScreenLoad(looks);
  useNextPage(looks, scroller);
  // A new list is shown from its top.
  useLayoutEffect(() => {
    // Done in a layout effect, before the browser paints, so the new list is never seen at the old
    // scroll position.
    scroller.current!.scrollTop = 0;
  }, [answer]);
  useEffect(() => {
    // A tap on a look leads to this page, so it is fetched ahead, once per mount.
    whenIdle(() => PDPPage.kind.preload());
  }, []);
  return (
    <OfflineCover>
      <main ref={scroller} className={styles.scroller}>
        <Looks looks={looks} title={title} scroller={scroller} />
      </main>
      <LowerHalf looks={looks} />
    </OfflineCover>
  );
}

/** Width to height of a look with the room around it. */
const TILE = 0.61;
const COUNT_HEIGHT = 48;

/**
 * Kept outside the component so that the grid gets the same function on every render.
 */
const drawLook = (look: CelebrityData) => <CelebrityLook look={look} />;

interface LooksProps extends Pick<CelebrityCatalogueProps, 'looks' | 'title'> {
  scroller: RefObject<HTMLElement | null>;
}

function Looks({ looks, title, scroller }: LooksProps) {
  // Read straight from the model, whose object stays the same while its content changes; wrapping
  // `Looks` in a memo could therefore leave it showing old content.
  const { answer, state, items } = looks;
  // The size of the whole listing as the shop reports it, not the number loaded so far: with 5
  // records and two looks loaded, the line says 5.
  const total = answer?.totalRecords ?? 0;
  const end = useListEnd(looks);
  const wide = useMemo(() => {
    const view = <p className={styles.count}>{`Celebrity | Showing ${total} Styles`}</p>;
    return [{ key: 'count', after: 0, height: () => COUNT_HEIGHT, view }, end];
  }, [total, end]);

  // The early returns start only here because the hooks above must run on every render.
  if (!answer && state !== DataState.error) {
    return (
      <>
        <p className={styles.count} />
        <ProductGridSkeleton ratio={TILE} tile={<LookOutline />} />
      </>
    );
  }
  // Reached only after an error with no answer; if an answer is at hand, the looks stay in spite
  // of an error.
  if (!answer) return <FailedLoad load={looks} />;
  if (items.length === 0) return <NoLooks looks={looks} title={title} />;
  return (
    <ProductGrid products={items} wide={wide} scroller={scroller} tile={drawLook} ratio={TILE} />
  );
}

function NoLooks({ looks, title }: Pick<LooksProps, 'looks' | 'title'>) {
  // With nothing narrowed there is nothing to clear, so no button for it is offered.
  if (!looks.isNarrowed) return <ErrorPage state="nothingFound" message={title} />;
  const clear = () => {
    // Clearing alone sends no request; the refresh after it fetches the full listing.
    looks.filter.clearAll();
    void looks.refresh();
  };
  return <ErrorPage state="tooManyFilters" onRetry={clear} retryLabel="CLEAR FILTERS" />;
}
