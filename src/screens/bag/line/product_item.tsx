/*
 * Draws one product as a card, for a line of the bag as well as for a line of an order.
 * ProductItem first brings the two classes to common names through shownOf, then decides whether
 * the line still counts as a bag line; price, coupon state and the link to the measurements depend
 * on that. The corner of the card is left to Action, which picks a remove button, a gift mark or
 * nothing. Children replace the delivery details and the corner, but not the price.
 */
import type { ReactNode } from 'react';
import type { CouponDetails } from '@/shop/bag/coupon_details';
import type { ExtraItemPayModel } from '@/shop/checkout/extra_item_pay_model';
import { ModelList } from '@/shop/product/model_list';
import { money } from '@/shop/country/money';
import { usePageContext } from '@/core/navigation/page_context';
import { CustomizePage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { track } from '@/shop/tracking/track';
import { CustomImage } from '@/screens/frame/custom_image';
import { Icon } from '@/core/widgets/icon';
import { openSheet } from '@/screens/sheets/open_sheet';
import { Sh } from '@/core/widgets/shimmer';
import { commonImages } from '@/images/common';
import styles from './product_item.module.css';
import { ShoppingContainer } from '../sums/shopping_container';

/**
 * Only line is required, and the other props choose the form. The bag page passes the two calls
 * and gets a Remove button; the event date sheet passes children and gets its date field instead.
 */
interface ProductItemProps {
  /** The currency sign of the bag or the order; if left out, the shopper's own. */
  currencySign?: string;
  /** A line of the bag, or of an order. */
  line: ModelList | ExtraItemPayModel;
  /** The smaller form, for the panel with the order's details and for a placed order. */
  compact?: boolean;
  /** The coupon applied to the bag; lines that it makes cheaper say so. */
  coupon?: CouponDetails;
  /** The order is already placed: prices and buttons are left out. */
  thankyouPage?: boolean;
  /**
   * With it the name becomes a button; without it the name is plain text.
   */
  onImageTap?: () => void;
  /** Pass both to let the shopper remove the line from the bag. */
  removeFromBagCall?: () => void;
  /**
   * Offered in the removal sheet as the other choice beside removing.
   */
  moveToWishlistCall?: () => void;
  /** Whether the measurements of a made-to-measure piece can be changed here. */
  showCustomization?: boolean;
  /** Shown in place of the line's details and buttons, for example a question in a sheet. */
  children?: ReactNode;
}

/** One product of the bag or of an order. */
export function ProductItem(props: ProductItemProps) {
  const {
    line,
    currencySign,
    compact,
    coupon,
    thankyouPage,
    onImageTap,
    showCustomization,
    children,
  } = props;
  const { name, image, status, isFreeGift } = shownOf(line);
  // Undefined for a line of an order and for any line of a placed order. The parts that check it
  // vanish together, so a placed order shows neither price nor coupon, even if a coupon is passed.
  const bagLine = line instanceof ModelList && !thankyouPage ? line : undefined;
  return (
    <ShoppingContainer bordcolor={isFreeGift ? 'var(--saving)' : undefined}>
      <article
        className={styles.item}
        data-compact={compact || undefined}
        data-placed={thankyouPage || undefined}
        data-gift={isFreeGift || undefined}
      >
        <span className={styles.picture}>
          <CustomImage url={image} width={compact ? 66 : 94} ratio={94 / 145} />
        </span>
        <div className={styles.details}>
          <b className={styles.designer}>{line.designerName}</b>
          {onImageTap ? (
            <button type="button" className={styles.name} onClick={onImageTap}>
              {name}
            </button>
          ) : (
            <span className={styles.name}>{name}</span>
          )}
          <span>
            Size : <b>{line.sizeName}</b>
            {showCustomization && bagLine?.customizable && <CustomizeLink line={bagLine} />}
          </span>
          {bagLine && <Price line={bagLine} currencySign={currencySign} />}
          {children ?? (
            <>
              {bagLine && <CouponState line={bagLine} coupon={coupon} />}
              {line.estimatedDelivery && (
                <span className={styles.shipping}>
                  Ships by <b>{line.estimatedDelivery}</b>
                </span>
              )}
              {status && <span className={styles.status}>{status}</span>}
            </>
          )}
        </div>
        {!children && <Action {...props} isFreeGift={isFreeGift} image={image} />}
      </article>
    </ShoppingContainer>
  );
}

function shownOf(line: ModelList | ExtraItemPayModel) {
  const { isFreeGift } = line;
  // The class test decides which field names to read. A bag line returns no status, so the status
  // text can appear only for a line of an order.
  if (line instanceof ModelList) return { isFreeGift, name: line.name, image: line.image };
  const { productName: name, productImage: image, itemStatus: status } = line;
  return { isFreeGift, name, image, status };
}

function Price({ line, currencySign }: { line: ModelList; currencySign?: string }) {
  // A missing percentage is treated as '0', meaning no reduction. The value is compared as text,
  // so it has to be the string '0' and not a number.
  const { displayMrp, displayYouPay, discountPercentage = '0' } = line;
  const isReduced = discountPercentage !== '0';
  // With 30 percent off, 27,999 is shown, followed by 39,999 struck through and (30% OFF). With
  // '0' the line shows 39,999 alone and falls back to displayYouPay only if displayMrp is missing.
  const price = isReduced ? displayYouPay : (displayMrp ?? displayYouPay);
  // Without a price the whole element is left out, the percentage included. The string '0' is not
  // empty and passes, so a free gift can show a price of 0.
  if (!price) return null;
  return (
    <span className={styles.price}>
      {money(price, currencySign)}
      {isReduced && (
        <>
          {displayMrp && <s>{money(displayMrp, currencySign)}</s>}
          <em>{`(${discountPercentage}% OFF)`}</em>
        </>
      )}
    </span>
  );
}

/** Opens the measurements of the line. The bag reloads by itself if they change. */
function CustomizeLink({ line }: { line: ModelList }) {
  const context = usePageContext();
  const { sizeId, customization, customized, url } = line;
  const open = () => {
    track('Customize Size Opened', 'Cart', '');
    // Relies on toProductDetailModel giving data for a bag line. The line's own url is written
    // last and so replaces one in that data.
    const product = { ...line.toProductDetailModel().data!, url };
    // The size comes after the spread, so the line's current size wins over a size_id stored with
    // the measurements.
    const preCustomizedData = { ...customization, size_id: sizeId };
    void routePushTo(context, CustomizePage({ product, preCustomizedData, mode: 'cart' }));
  };
  return (
    <>
      <span className={styles.customizable}>Customize : </span>
      <button type="button" className={styles.customize} onClick={open}>
        {customized ? 'Edit Details' : 'Add Details'}
      </button>
    </>
  );
}

function CouponState({ line, coupon }: { line: ModelList; coupon?: CouponDetails }) {
  // Looks for the line's couponCheck among the keys of the discounted items: with the key '7_3',
  // the piece with id 7 in size 3 matches and size 4 does not. Only the presence of the key
  // matters, not the amount. Without a coupon the lookup runs on an empty object and gives false.
  const counts = Object.hasOwn(coupon?.discountedItems ?? {}, line.couponCheck ?? '');
  return (
    <>
      {counts && coupon?.code && (
        <span className={styles.applied}>Coupon Applied : {coupon.code.toUpperCase()}</span>
      )}
      {line.promoExcluded && (
        <span className={styles.excluded}>This item is excluded from all promotional offers.</span>
      )}
    </>
  );
}

function Action(props: ProductItemProps & { isFreeGift?: boolean; image?: string }) {
  const { isFreeGift, image, thankyouPage, removeFromBagCall, moveToWishlistCall } = props;
  const context = usePageContext();
  // Tested first, so a free gift never gets a remove button, even when both calls are passed. A
  // placed order shows the icon in place of the words.
  if (isFreeGift) return thankyouPage ? <GiftIcon /> : <b className={styles.gift}>FREE GIFT</b>;
  // The sheet offers both choices, so a button with just one of the calls would lead to a choice
  // that does nothing.
  if (thankyouPage || !removeFromBagCall || !moveToWishlistCall) return null;
  // The tap only asks; the line leaves the bag through one of the two calls handed to the sheet,
  // which also gets the picture.
  const ask = () =>
    openSheet(context, (sheets) =>
      sheets.removeItemFromCart(context, image, moveToWishlistCall, removeFromBagCall),
    );
  return (
    <button type="button" className={styles.remove} aria-label="Remove" onClick={() => void ask()}>
      <Icon src={commonImages.close} height={16} tint="var(--text-faint)" />
    </button>
  );
}

/**
 * The title gives the drawing its name for screen readers, as there is no text beside it.
 */
function GiftIcon() {
  return (
    <svg className={styles.giftIcon} viewBox="0 0 24 24" width={18} height={18} role="img">
      <title>Free gift</title>
      <path d="M4 11h16v9H4zM3 7.5h18V11H3zM12 7.5V20M12 7.5C9 7.5 7 6.6 7 5.2 7 3 11 3 12 7.5c1-4.5 5-4.5 5-2.3 0 1.4-2 2.3-5 2.3z" />
    </svg>
  );
}

/** Shown while the line loads. */
export function ProductItemPlaceholder({ compact }: { compact?: boolean }) {
  // Grey bars in place of the text lines of a real card, from top to bottom. The list is fixed, so
  // the index is enough as a key. The full picture height of 145 matches the real one, which is 94
  // wide at a ratio of 94 to 145, so the card doesn't jump when the line arrives.
  const boxes = [
    { width: 100 },
    { width: 183 },
    { width: 41 },
    { width: 150 },
    { width: 120, height: 8 },
    { width: 113, height: 26 },
  ];
  return (
    <ShoppingContainer>
      <div className={styles.item} data-compact={compact || undefined}>
        <span className={styles.picture}>
          <Sh on picture width="100%" height={compact ? 101.68 : 145} />
        </span>
        <div className={styles.details}>
          {boxes.map((box, index) => (
            <Sh key={index} on {...box} />
          ))}
        </div>
      </div>
    </ShoppingContainer>
  );
}
