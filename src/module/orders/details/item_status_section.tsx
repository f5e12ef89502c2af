/*
 * Draws the card for one order line: the product, then the order's journey, then its tracking.
 * Between these come blocks that depend on the line, such as custom sizes, a gift message, a
 * return notice or a refund. It keeps no state and reads everything from `details`.
 */
import { PaymentRefundPriceBreak } from '../request/payment_refund_price_break';
import { OrderProductDetail } from '../widgets/order_product_detail';
import { GiftCardReceiver } from './gift_card_receiver';
import styles from './item_status_section.module.css';
import type { OrderDetails } from './order_details_controller';
import { OrderItemCustomization } from './order_item_customization';
import { OrderItemStatus } from './order_item_status';
import { TrackingWidget } from './tracking_widget';

/** The line itself, and how far it has come. */
export function ItemStatusSection({ details }: { details: OrderDetails }) {
  const { currentOrderData: order, currentOrderLineItem: line } = details;
  // The flags are tested in different ways below: `isReturnInitiated` must be exactly 1, while the
  // refund block needs a non-empty `refundProgress.message`. That message also names the source:
  // "Refunded to your wallet" matches in any letter case and gives `Wallet`; without the word no
  // source is passed.
  const { isGiftCard, specialMessage, isReturnInitiated, refundProgress } = line;
  return (
    <section className={styles.card}>
      <OrderProductDetail currency={order.currency} line={line} fromItemDetail />
      {line.isCustom && <OrderItemCustomization values={line.sizeCustomization} />}
      {isGiftCard && specialMessage && (
        <div className={styles.frame}>
          <h2>SPECIAL MESSAGE</h2>
          <p>{specialMessage}</p>
        </div>
      )}
      <OrderItemStatus journey={order.orderJourney} />
      {isReturnInitiated === 1 && (
        <p className={styles.frame}>Your return request has been submitted for review</p>
      )}
      {refundProgress?.message && (
        <PaymentRefundPriceBreak
          line={line}
          order={order}
          kind="refund"
          refundSource={/wallet/i.test(refundProgress.message) ? 'Wallet' : undefined}
        />
      )}
      {isGiftCard && <GiftCardReceiver line={line} />}
      <TrackingWidget tracking={line.trackingDetails} />
    </section>
  );
}
