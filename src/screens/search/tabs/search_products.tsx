/*
 * Draws products as a grid and decides what a tap on one does. The grid is shared, and each of the
 * two exported components gives it an `onOpen` that reports the tap and then pushes the product
 * page. Found products also record the id of their search first, and have a button that opens the
 * full listing. The proposed ones belong to no search and leave that id alone.
 */
import { searchIds } from '@/shop/tracking/search_ids';
import type { ModelList } from '@/shop/product/model_list';
import { usePageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { productClickedQuickView } from '@/shop/product/card_tracking';
import { track } from '@/shop/tracking/track';
import { ErrorPage } from '@/screens/frame/error_page';
import { SingleProfuctview } from '@/screens/listing/tiles/single_product_view';
import type { PostSearchModel } from '../post_search_model';
import styles from './search_products.module.css';
import { useOpenSearch } from '../use_open_search';

interface ProductGridProps {
  products: readonly ModelList[];
  /**
   * Called only for a product that has a `url`, which is why the implementations below may use
   * `product.url!`. A new caller of `onOpen` has to keep that check.
   */
  onOpen: (product: ModelList, position: number) => void;
}

function ProductGrid({ products, onOpen }: ProductGridProps) {
  if (products.length === 0) return <ErrorPage state="nothingFound" />;
  return (
    <div className={styles.grid}>
      {products.map((product, position) => (
        <SingleProfuctview
          key={product.id}
          product={product}
          position={position}
          pageUrl={product.url ?? ''}
          onImageClick={() => product.url && onOpen(product, position)}
        />
      ))}
    </div>
  );
}

/**
 * `position` is the index in the grid, so the first product is reported as 0. The page type is
 * 'search' in both cases, and only `category` tells proposed products from found ones.
 */
const reportOpened = (category: string, product: ModelList, position: number) =>
  productClickedQuickView(product, category, position, { extra: { item_page_type: 'search' } });

/** Products that the shop suggests before the shopper types anything. */
export function ProposedProducts({ products }: Pick<ProductGridProps, 'products'>) {
  const context = usePageContext();
  const open = (product: ModelList, position: number) => {
    reportOpened('Pre Search', product, position);
    void routePushTo(context, PDPPage({ url: product.url!, imageUrl: product.image }));
  };
  return <ProductGrid products={products} onOpen={open} />;
}

/** The products that were found, with a button that shows all of them. */
export function FoundProducts({ found }: { found: PostSearchModel }) {
  const { productsItemList, query, queryID } = found;
  const context = usePageContext();
  const openSearch = useOpenSearch();
  const open = (product: ModelList, position: number) => {
    // Set before the report and the navigation, so that both run with the id of this search in
    // place.
    searchIds.globalSearchQueryId = queryID;
    reportOpened('Post Search', product, position);
    // Unlike a proposed product, a found one hands over a detail model made from the data already
    // in the list.
    void routePushTo(
      context,
      PDPPage({
        url: product.url!,
        imageUrl: product.image,
        preModel: product.toProductDetailModel(),
        showButtonsWhileLoading: true,
      }),
    );
  };
  const openAll = () => {
    searchIds.globalSearchQueryId = queryID;
    track('View All Products Clicked', 'Search Preview', query);
    // The query serves as title and words just as the answer holds it, and no parameter narrows
    // the listing.
    openSearch(query, query);
  };
  return (
    <>
      <ProductGrid products={productsItemList} onOpen={open} />
      {productsItemList.length > 0 && (
        <button type="button" className={styles.all} onClick={openAll}>
          View All PRODUCTS
        </button>
      )}
    </>
  );
}
