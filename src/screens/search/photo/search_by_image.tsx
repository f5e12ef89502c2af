/*
 * Shows the latest search by photo from the shared view model: the photo with its boxes above, and
 * below it the products, a failure with a retry button, or a text that nothing was found. The page
 * starts no search when it opens, since `getImage` has finished one before pushing it. The photo
 * and the grid share one scroller.
 */
import { useCallback, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import type { ModelList } from '@/shop/product/model_list';
import { PageFrame } from '@/screens/frame/page_frame';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { VemraButtons } from '@/core/widgets/buttons';
import { ProductGrid } from '@/screens/listing/tiles/product_grid';
import { SingleProfuctview } from '@/screens/listing/tiles/single_product_view';
import { ViewedProduct } from '@/screens/listing/tiles/viewed_product';
import { visenzeEventsImageSearch } from '@/shop/tracking/visenze_events';
import { ImageSearched } from './image_searched';
import { RetakeImage } from './retake_image';
import styles from './search_by_image.module.css';
import { SearchByImageViewModel } from './search_by_image_view_model';

/** The page with the photo, the recognised things, and products that look like it. */
export default function SearchByImage() {
  const scroller = useRef<HTMLElement>(null);
  // The view model makes a new object for each photo, so a change of identity means a new photo.
  // Choosing a box keeps the object, and with it the scroll position.
  const photo = useModel(appModel(SearchByImageViewModel), ({ imageFile }) => imageFile);
  // A new photo is shown from its top.
  useLayoutEffect(() => {
    scroller.current!.scrollTop = 0;
  }, [photo]);
  return (
    <PageFrame title="Search by Image">
      <div className={styles.body}>
        <main ref={scroller} className={styles.scroller}>
          <ImageSearched />
          <Results scroller={scroller} />
        </main>
        <RetakeImage />
      </div>
    </PageFrame>
  );
}

function Results({ scroller }: { scroller: RefObject<HTMLElement | null> }) {
  const model = useModel(appModel(SearchByImageViewModel));
  // Created once and kept while the page is open, through retakes and changes of box, so that
  // `ViewedProduct` can tell which ids it has already met.
  const [viewed] = useState(() => new Set<number>());
  // Keeps its identity between renders, so the grid doesn't get a new `tile` each time the model
  // notifies.
  const tile = useCallback(
    (product: ModelList, position: number) => (
      <ViewedProduct id={product.id} tracker={visenzeEventsImageSearch} viewed={viewed}>
        <SingleProfuctview product={product} position={position} pageUrl="image-search" />
      </ViewedProduct>
    ),
    [viewed],
  );
  const { visezeModel: answer, showProducts } = model;
  // Has to be tested before the products: after a failed search for a box, the recognised things
  // are still there and `showProducts` is still true.
  if (answer?.error !== undefined) {
    return (
      <div className={styles.failure}>
        {answer.error}
        <VemraButtons label="RETRY" kind="outlined" size="tall" onTap={() => void model.retry()} />
      </div>
    );
  }
  if (answer && showProducts && answer.products.length > 0) {
    return <ProductGrid products={answer.products} scroller={scroller} tile={tile} />;
  }
  // Also reached when products were found but nothing sellable was recognised, because
  // `showProducts` is false then.
  return (
    <p className={styles.nothing}>
      No results Found
      <br />
      for the selected object
    </p>
  );
}
