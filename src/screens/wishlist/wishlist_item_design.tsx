/*
 * Draws the wishlist in whichever state its provider is: a skeleton, a failure or the grid of
 * products. Products keeps the grid supplied with further pages and an end tile, and each
 * WishedTile connects its buttons to the wishlist actions. The values given to the grid keep their
 * identity between draws, so that one change doesn't redraw every tile.
 */
import { memo, useCallback, useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import type { ModelList } from '@/shop/product/model_list';
import { usePageContext } from '@/core/navigation/page_context';
import { DataState } from '@/core/state/data_state';
import { whenIdle } from '@/core/utils/idle';
import { ErrorPage } from '@/screens/frame/error_page';
import { FailedLoad, useScreenLoad } from '@/screens/frame/screen_body';
import { loadSheets } from '@/screens/sheets/open_sheet';
import { useNextPage } from '@/screens/frame/use_next_page';
import { useListEnd } from '@/screens/listing/tiles/list_end';
import { ProductGrid, ProductGridSkeleton } from '@/screens/listing/tiles/product_grid';
import { SingleProfuctview } from '@/screens/listing/tiles/single_product_view';
import {
  wishlistProductImageClick,
  wishlistProductMovetoBag,
  wishlistProductRemoval,
} from './wishlist_actions';
import styles from './wishlist_item_design.module.css';
import type { WishlistProvider } from './wishlist_provider';

/** Width divided by height: higher than in listings, for the button below the price. */
const TILE = 0.48;

/**
 * Relies on each product being listed once, since equal ids would give equal keys.
 */
const keyOf = ({ id }: ModelList): string => `product ${id}`;

/** The content of the wishlist page. */
export function WishlistItemDesign({ wishlist }: { wishlist: WishlistProvider }) {
  const { answer, state } = useScreenLoad(wishlist);
  // An answer is looked at before the state, so the skeleton and the failures appear only while
  // there is no list to show.
  if (answer) return <Products wishlist={wishlist} />;
  return (
    <main className={styles.body}>
      {state === DataState.error ? (
        <Failure wishlist={wishlist} />
      ) : (
        <ProductGridSkeleton ratio={TILE} />
      )}
    </main>
  );
}

function Failure({ wishlist }: { wishlist: WishlistProvider }) {
  // An empty wishlist arrives as an error too, also after the last product is removed, and must
  // not offer a retry.
  if (wishlist.errorState === 'missing') return <ErrorPage state="emptyWishlist" />;
  if (wishlist.errorState === 'offline') return <FailedLoad load={wishlist} />;
  return <ErrorPage state="failed" onRetry={() => void wishlist.load()} />;
}

function Products({ wishlist }: { wishlist: WishlistProvider }) {
  const scroller = useRef<HTMLElement>(null);
  const { answer, items } = wishlist;
  useNextPage(wishlist, scroller, 'My Wishlist');
  // Starts with the first list rather than with the skeleton, and waits for idle time so as not to
  // compete with drawing it.
  useEffect(() => whenIdle(loadSheets), []);
  // A new list is shown from its top.
  useLayoutEffect(() => {
    // Runs before the browser paints, so the old position never flashes up. It depends on the
    // answer and not on the items, since a removed product alone must not throw the shopper back
    // to the top.
    scroller.current!.scrollTop = 0;
  }, [answer]);
  const end = useListEnd(wishlist, 'Hope to see you wishlisting more items !!');
  // A new array on each draw would look like a change to the grid.
  const wide = useMemo(() => [end], [end]);
  // Stays the same function for as long as the provider does.
  const tile = useCallback(
    (product: ModelList) => <WishedTile wishlist={wishlist} product={product} />,
    [wishlist],
  );
  return (
    <main ref={scroller} className={styles.scroller}>
      <ProductGrid
        products={items}
        wide={wide}
        scroller={scroller}
        tile={tile}
        ratio={TILE}
        keyOf={keyOf}
      />
    </main>
  );
}

interface WishedTileProps {
  wishlist: WishlistProvider;
  product: ModelList;
}

/**
 * Through memo, a tile whose product is unchanged isn't drawn again when its parent is.
 */
const WishedTile = memo(function WishedTile({ wishlist, product }: WishedTileProps) {
  const context = usePageContext();
  return (
    <SingleProfuctview
      product={product}
      position={0}
      pageUrl=""
      onImageClick={() => wishlistProductImageClick(context, product)}
      removeWish={() => void wishlistProductRemoval(context, wishlist, product)}
      moveToBag={() => void wishlistProductMovetoBag(context, wishlist, product)}
    />
  );
});
