/*
 * Draws one order line as a picture beside its details, for several pages that want different
 * facts. The flags in the props choose between the product's id, the status and neither of them. A
 * gift card takes its own branch in both halves: a fixed image on one side, the quantity instead
 * of title, size and price on the other. The line's data passes unchanged to the picture and the
 * price, which decide for themselves what to draw.
 */
import type { Currency } from '@/shop/country/country_currency_list';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import { usePageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { CustomImage } from '@/screens/frame/custom_image';
import { checkoutImages } from '@/images/checkout';
import styles from './order_product_detail.module.css';
import { amountIn } from './price/rate_conversion';

interface OrderProductDetailProps {
  /**
   * Without it, `amountIn` leaves amounts undivided and writes them with an empty sign.
   */
  currency?: Currency;
  line: OrderLineItems;
  /** Shows the product's id instead of the status, which the details page shows elsewhere. */
  fromItemDetail?: boolean;
  /** Leaves out the status, for pages that say themselves what becomes of the line. */
  isExchange?: boolean;
  /**
   * Has no effect on a gift card, whose branch shows no price.
   */
  showPrice?: boolean;
  /** Of the picture. */
  width?: number;
}

/** Final statuses are grey. */
const greyStatus = ['Delivered', 'Cancelled', 'Refund Completed'];

/** One line of an order. A tap on the picture opens the product. */
export function OrderProductDetail(props: OrderProductDetailProps) {
  const { currency, line, fromItemDetail, isExchange, showPrice, width = 80 } = props;
  const { isGiftCard, productId, designerName = '', productTitle, sizeTitle, quantity = 1 } = line;
  const status = line.status?.message ?? '';
  // Looks for the words anywhere in the message, so "Delivered on Monday" counts as over as well.
  // Case matters: "delivered" alone doesn't match. A line without a status has an empty text here
  // and isn't over.
  const isOver = greyStatus.some((text) => status.includes(text));
  return (
    <div className={styles.line}>
      <Picture line={line} width={width} />
      <div className={styles.details}>
        {fromItemDetail
          ? !isGiftCard && productId !== undefined && <span>Product ID: {productId}</span>
          : !isExchange && (
              <b className={styles.status} data-over={isOver || undefined}>
                {status}
              </b>
            )}
        <span className={styles.designer}>{isGiftCard ? 'GIFT CARD' : designerName}</span>
        {isGiftCard ? (
          <span>Quantity : {quantity}</span>
        ) : (
          <>
            <span className={styles.title}>{productTitle}</span>
            {sizeTitle && <span>Size : {sizeTitle}</span>}
            {showPrice && <Price currency={currency} line={line} />}
          </>
        )}
      </div>
    </div>
  );
}

function Picture({ line, width }: { line: OrderLineItems; width: number }) {
  // Must stay above the early returns, because React needs the same hooks in the same order on
  // each render.
  const context = usePageContext();
  const { isGiftCard, productLink: url, productThumbImg, productTitle = 'the product' } = line;
  // Shared by all three results, so the image, the plain picture and the button get the same class
  // and width. Only a line with a link gets the button; a missing or empty link leaves a picture
  // that can't be tapped.
  const frame = { className: styles.picture, style: { width } };
  if (isGiftCard) return <img {...frame} src={checkoutImages.giftCard} alt="" />;
  const picture = <CustomImage url={productThumbImg} width={width} ratio={2 / 3} alignment="top" />;
  if (!url) return <span {...frame}>{picture}</span>;
  return (
    <button
      {...frame}
      type="button"
      aria-label={`See ${productTitle} in the shop`}
      onClick={() => void routePushTo(context, PDPPage({ url }))}
    >
      {picture}
    </button>
  );
}

/**
 * A free gift shows no amounts at all, even if the line has some. The saving is cut to a whole
 * number before the test, in the shop's own amount and not the converted one: 0.9 becomes 0 and is
 * hidden, 1.2 becomes 1 and shows.
 */
function Price({ currency, line }: Pick<OrderProductDetailProps, 'currency' | 'line'>) {
  const { itemTotalAmount, itemSaveAmount = 0, isFreeGift } = line;
  if (isFreeGift) return <b className={styles.saved}>Free Gift</b>;
  return (
    <span className={styles.price}>
      <b>{amountIn(currency, itemTotalAmount)}</b>
      {Math.trunc(itemSaveAmount) !== 0 && (
        <span>
          Saved <span className={styles.saved}>{amountIn(currency, itemSaveAmount)}</span>
        </span>
      )}
    </span>
  );
}
