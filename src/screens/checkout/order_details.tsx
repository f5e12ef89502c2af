/*
 * Draws the lines, gift cards, notes and prices from the latest answer of the shared bag model.
 * Taking a line out or moving it to the wishlist goes through that model, which says whether it
 * worked. After a success the event is tracked for the page it happened on, and on the payment
 * page the coupons are loaded again.
 */
import type { GiftCardModel } from '@/shop/bag/gift_card_model';
import type { AdditionalInfo } from '@/shop/bag/shop_ship_page_model';
import { ModelList } from '@/shop/product/model_list';
import { usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { CheckoutTracking } from '@/shop/checkout/checkout_tracking';
import { PaymentPageTracking } from '@/shop/checkout/payment_page_tracking';
import { known } from '@/core/utils/texts';
import { editGiftCard } from '@/screens/bag/line/edit_gift_card';
import { CouponsProv } from './coupons/coupons_prov';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { openLine } from '@/screens/bag/line/open_line';
import { GiftCardItem } from '@/screens/bag/line/gift_card_item';
import styles from './order_details.module.css';
import { PriceDetailWidget } from '@/screens/bag/sums/price_detail_widget';
import { ProductItem } from '@/screens/bag/line/product_item';
import { ShoppingContainer } from '@/screens/bag/sums/shopping_container';

/** The lines and prices of the order. A line can still be taken out of the bag here. */
export function OrderDetails({ onPaymentPage }: { onPaymentPage: boolean }) {
  const context = usePageContext();
  const bag = useModel(appModel(ShoppingBagProv));
  const { answer, currencySymbol } = bag;
  const summary = answer?.data;
  // Until the bag has an answer with data there is nothing to draw. The hooks stand above this
  // return, since React needs them to run in the same order each time.
  if (!summary) return null;
  const { list: lines = [], giftCard: cards = [], couponDetails, additionalInfo } = summary;
  // Both trackers are used in the same way below, so whatever is called on one here must exist on
  // the other.
  const tracking = onPaymentPage ? PaymentPageTracking : CheckoutTracking;

  const page = onPaymentPage ? 'Payment Page' : 'Chcekout Page';

  /** A line has left the bag, so other coupons may apply now. */
  const hasLeft = () => {
    // An emptied bag has no use for coupons, and on the checkout page they aren't loaded from
    // here. The load isn't awaited.
    if (onPaymentPage && !bag.isEmpty) void appModel(CouponsProv).load();
  };
  const remove = async (item: ModelList | GiftCardModel) => {
    // If the removal fails, no event is sent and the coupons stay as they are. The bag is told not
    // to track, as the event is sent here.
    if (!(await bag.removeCartItemApi(item, { noTrack: true }))) return;
    // A gift card leaves without a removal event from here, but the coupons are still looked at
    // again.
    if (item instanceof ModelList) tracking.removeFromCart(item);
    hasLeft();
  };
  const moveToWishlist = async (line: ModelList) => {
    if (!(await bag.movetoWishlistApi(context, line, { noTrack: true }))) return;
    // A line without a size is tracked with 'NA'.
    tracking.productAdd2Wishlist(line, line.sizeName ?? 'NA');
    hasLeft();
  };

  // The key joins couponCheck with the free gift flag, so two lines that share the first but
  // differ in the second, ending in 'true' and 'false', stay apart. The handlers drop the
  // promises, as nothing here waits for them.
  return (
    <>
      {lines.map((line) => (
        <ProductItem
          key={`${line.couponCheck} ${line.isFreeGift}`}
          currencySign={currencySymbol}
          line={line}
          compact
          coupon={couponDetails}
          onImageTap={() => openLine(context, line)}
          removeFromBagCall={() => void remove(line)}
          moveToWishlistCall={() => void moveToWishlist(line)}
        />
      ))}
      {cards.map((card) => (
        <GiftCardItem
          key={card.giftCardId}
          currencySign={currencySymbol}
          card={card}
          compact
          onEdit={() => void editGiftCard(context, { card, page })}
          onRemove={() => void remove(card)}
        />
      ))}
      <OrderNotes {...additionalInfo} />
      <PriceDetailWidget
        currencySign={currencySymbol}
        summary={summary}
        couponHint={!onPaymentPage}
      />
    </>
  );
}

/**
 * The props are partial because the bag may have no additional information, and spreading
 * undefined gives none. A gift without a message still shows its title, whereas instructions need
 * a text to appear.
 */
function OrderNotes({ isGift, giftMessage, orderInstructions }: Partial<AdditionalInfo>) {
  const instructions = known(orderInstructions);
  return (
    <>
      {isGift && <Note title="Gifting Comments : ">{giftMessage}</Note>}
      {instructions && <Note title="Special Comments : ">{instructions}</Note>}
    </>
  );
}

function Note({ title, children }: { title: string; children?: string }) {
  return (
    <ShoppingContainer>
      <p className={styles.note}>
        {title}
        <span>{children}</span>
      </p>
    </ShoppingContainer>
  );
}
