import { memo } from 'react';
import type { ModelList } from '@/shop/product/model_list';
import { spacedPriceTag } from '@/shop/country/money';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { askForPrice } from '@/shop/product/ask_for_price';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { noPDPCrash } from '@/shop/product/no_pdp_crash';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { openSheet } from '@/screens/sheets/open_sheet';
import type { MoveToBag } from '@/screens/sheets/wishlist_size_sheet';
import { RtsLabel } from './rts_label';
import styles from './product_small.module.css';
import { WishLister } from './wish_lister';

/** Cards with one of these as their `sourceTitle` look or open in a way of their own. */
export const FROM_WISHLIST = 'Complete From Your Wishlist';
export const NEW_DESIGNERS = 'new_page_desg_logic';

/** The size of the picture, in pixels. */
const WISHED = { width: 120, height: 178.21 };
const IN_ROWS = { width: 165, height: 235.7 };

interface VemraPatternOneProps {
  /** The card's index in its row. */
  position: number;
  /** Its `sourceTitle` names the rail or screen that shows it, and decides how the card looks. */
  product: ModelList;
  /** The page or sheet that shows the card. A sheet is closed before the product opens. */
  parentContext?: PageContext;
  fromBottomSheet?: boolean;
  /** False if the products don't come from the shopper's last search. */
  reQuerry?: boolean;
  hideWishlist?: boolean;
  /** Hides the designer's name. */
  hideDesigner?: boolean;
  hidePriceDiscount?: boolean;
  /** The number of its row, where each designer has one. */
  rowNumber?: number;
  /** Fetches the picture at once, not only when the card comes near the screen. */
  eager?: boolean;
  /** For products of the wishlist: gets the product in the chosen size, as a line of the bag. */
  moveToBag?: MoveToBag;
}

/** The small product card of rails and rows. */
export const VemraPatternOne = memo(function VemraPatternOne(props: VemraPatternOneProps) {
  const { product, reQuerry = true, hideWishlist, hideDesigner, hidePriceDiscount, eager } = props;
  const { sourceTitle, image, designerName, name, tag, rts } = product;
  const context = usePageContext();
  const size = sourceTitle === FROM_WISHLIST ? WISHED : IN_ROWS;
  const isFromWishlist = sourceTitle === FROM_WISHLIST;
  const showsDesigner = hideDesigner === undefined;
  const wished = (added: boolean) =>
    PdpTracking.prodRecViewAddRem2Wishlist(product, added, `${sourceTitle} PDP`, reQuerry);
  return (
    <article className={styles.card} style={{ width: size.width }}>
      <button type="button" className={styles.open} onClick={() => openProduct(context, props)}>
        <span className={styles.picture} style={size}>
          <VemraCustomImage url={image} {...size} alignment="top" eager={eager} />
          {(tag || rts) && <RtsLabel label={tag || undefined} />}
        </span>
        {showsDesigner && <b className={styles.designer}>{designerName}</b>}
        {!isFromWishlist && <span className={styles.name}>{name}</span>}
        <Price product={product} hideDiscount={hidePriceDiscount} />
      </button>
      {showsDesigner && !isFromWishlist && !hideWishlist && (
        <span className={styles.heart} style={{ top: size.height }}>
          <WishLister product={product} height={18} onChanged={wished} />
        </span>
      )}
      {isFromWishlist && <WishedAction {...props} />}
    </article>
  );
});

function WishedAction({ product, parentContext, moveToBag }: VemraPatternOneProps) {
  const context = usePageContext();
  const { priceOnRequest, url, sizes } = product;
  if (priceOnRequest) {
    return (
      <button type="button" className={styles.action} onClick={() => askForPrice(url)}>
        REQUEST
      </button>
    );
  }
  if (!moveToBag || sizes?.list?.length === 0) return null;
  const opener = parentContext ?? context;
  const add = () =>
    openSheet(opener, (sheets) => sheets.vemraWishlistSizeBottomSheet(opener, product, moveToBag));
  return (
    <button type="button" className={styles.action} onClick={() => void add()}>
      ADD TO BAG
    </button>
  );
}

function Price({ product, hideDiscount }: { product: ModelList; hideDiscount?: boolean }) {
  const { displayYouPay, displayMrp, discountPercentage = '0' } = product;
  if (product.priceOnRequest) return <span className={styles.price}>Price on Request</span>;
  const isReduced = discountPercentage !== '0';
  if (hideDiscount || !isReduced) {
    const price = hideDiscount ? displayYouPay : displayMrp;
    return <span className={styles.price}>{spacedPriceTag(price)}</span>;
  }
  return (
    <span className={styles.price}>
      {spacedPriceTag(displayYouPay)}
      <s>{spacedPriceTag(displayMrp)}</s>
      {product.sourceTitle !== FROM_WISHLIST && <em>{`(${discountPercentage}% Off)`}</em>}
    </span>
  );
}

function openProduct(context: PageContext, props: VemraPatternOneProps): void {
  const { product, position, parentContext, fromBottomSheet, reQuerry = true } = props;
  const { url, image, sourceTitle } = product;
  if (fromBottomSheet) parentContext?.close();
  if (sourceTitle === NEW_DESIGNERS) {
    const row = { row_number: props.rowNumber ?? 0 };
    PdpTracking.productExtrasViewedClicked(product, 'New Page', position, row);
  } else {
    const section = fromBottomSheet ? { section_name: sourceTitle } : {};
    const category = `${sourceTitle} PDP`;
    PdpTracking.productExtrasViewedClicked(product, category, position, section, section);
  }
  if (!url) noPDPCrash();
  else void routePushTo(context, PDPPage({ url, attachQueryId: reQuerry, imageUrl: image }));
}
