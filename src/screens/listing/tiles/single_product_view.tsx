/*
 * Draws one product of a grid and handles its taps. A tap normally goes through `productClicked`,
 * which tracks the click, opens the product page with what the tile already knows, and sends a
 * second event to the image search service. The caller's optional callbacks change the tile: they
 * can replace the tap, swap the heart for a remove button, or add a button for the bag.
 */
import { memo, type MouseEvent } from 'react';
import { AppConfig } from '@/shop/config/app_config';
import { BRAND } from '@/shop/config/brand';
import { visenzeEventsImageSearch } from '@/shop/tracking/visenze_events';
import { spacedPriceTag } from '@/shop/country/money';
import { searchIds } from '@/shop/tracking/search_ids';
import type { ModelList } from '@/shop/product/model_list';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import {
  clickTrackProductAddToWishlist,
  clickTrackProductView,
} from '@/shop/listing/click_trackhandler';
import { customSnackBar } from '@/core/popups/toast';
import { openSheet } from '@/screens/sheets/open_sheet';
import { RtsLabel } from './rts_label';
import { screenWidth, VemraCustomImage } from '@/screens/frame/custom_image';
import styles from './single_product_view.module.css';
import { WishLister } from './wish_lister';

interface TileProps {
  product: ModelList;
  /** The product's index in its list. */
  position: number;
  /** The listing's address; "image-search" for a search by photo. */
  pageUrl: string;
  /** Runs instead of opening the product page. */
  onImageClick?: () => void;
  /** For the wishlist: shows a button that removes the product instead of the heart. */
  removeWish?: () => void;
  /**
   * Its button is left out if the price is "0" or the size list is empty. A product with no
   * `sizes` at all still gets it.
   */
  moveToBag?: () => void;
}

/** The product tile of all grids: the picture, the designer, the name and the price. */
export const SingleProfuctview = memo(function SingleProfuctview({
  product,
  position,
  pageUrl,
  onImageClick,
  removeWish,
  moveToBag,
}: TileProps) {
  const context = usePageContext();
  // If `onImageClick` is given this doesn't run, so the caller's function also takes the place of
  // the tracking.
  const open = () => productClicked(context, product, position, pageUrl);
  const wished = (added: boolean) =>
    clickTrackProductAddToWishlist(added, position, product, pageUrl);
  // Long names are cut off in the tile. A long press shows the whole name.
  const held = (event: MouseEvent) => {
    // Stops the browser's own context menu from opening over the message or sheet.
    event.preventDefault();
    if (!AppConfig.isDebug) customSnackBar(product.name ?? BRAND);
    else void openSheet(context, ({ testPID }) => testPID(context), import('./test_pid'));
  };
  // The heart and the other buttons stand beside the opening button, as HTML allows no button
  // within a button. This also keeps their taps from reaching `open`.
  return (
    <article className={styles.tile}>
      <button
        type="button"
        className={styles.open}
        onClick={onImageClick ?? open}
        onContextMenu={held}
      >
        <VemraCustomImage
          url={product.image}
          width={screenWidth(0.5) - 2.5}
          ratio={2 / 3}
          showNotFound
          eager
        />
        {product.rts && (
          <span className={styles.label}>
            <RtsLabel />
          </span>
        )}
        <b className={styles.designer}>{product.designerName || BRAND}</b>
        <span className={styles.name}>{product.name || 'NA'}</span>
        <Price product={product} />
      </button>
      {removeWish ? (
        <button type="button" className={styles.remove} aria-label="Remove" onClick={removeWish} />
      ) : (
        <WishLister product={product} onChanged={wished} />
      )}
      {moveToBag && product.displayYouPay !== '0' && product.sizes?.list?.length !== 0 && (
        <button type="button" className={styles.move} onClick={moveToBag}>
          Move to bag
        </button>
      )}
    </article>
  );
});

/**
 * Both signs are needed: a price of "0" with one size left, or with `sizes` missing, isn't sold
 * out. The price is compared as text, so "0.00" wouldn't count.
 */
const isSoldOut = ({ displayYouPay, sizes }: ModelList): boolean =>
  displayYouPay === '0' && sizes?.list?.length === 0;

function Price({ product }: { product: ModelList }) {
  // A missing percentage counts as "0", so no struck-out price is shown.
  const { displayYouPay, displayMrp, discountPercentage = '0' } = product;
  // This comes first, so a product priced on request never reads "Sold Out".
  if (product.priceOnRequest) return <span className={styles.request}>Price on Request</span>;
  return (
    <span className={styles.price}>
      {isSoldOut(product) ? (
        <strong className={styles.soldOut}>Sold Out</strong>
      ) : (
        <strong>{spacedPriceTag(displayYouPay)}</strong>
      )}
      {discountPercentage !== '0' && (
        <>
          {' '}
          <s>{spacedPriceTag(displayMrp)}</s> <em>{`${discountPercentage}% OFF`}</em>
        </>
      )}
    </span>
  );
}

function productClicked(
  context: PageContext,
  product: ModelList,
  position: number,
  pageUrl: string,
): void {
  // Without an address nothing opens, and neither event is sent.
  if (!product.url) return;
  clickTrackProductView(position, product, pageUrl);
  // A search by photo returns too little about its products to show the page before it has loaded.
  const isKnown = pageUrl !== 'image-search';
  // The push isn't awaited, so the event below is sent without waiting for the page.
  void routePushTo(
    context,
    PDPPage({
      url: product.url,
      imageUrl: product.image,
      preModel: isKnown ? product.toProductDetailModel() : undefined,
      showButtonsWhileLoading: isKnown,
    }),
  );
  visenzeEventsImageSearch.sendEvent('product_click', {
    queryId: searchIds.globalVisualSearchReqId,
    pid: String(product.id),
  });
}
