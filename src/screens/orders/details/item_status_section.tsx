/*
 * Stacks up what is known about one order line, from the product and its progress down to tracking
 * and the action buttons. Fields of the line decide which of the optional parts appear, and the
 * journey and the currency come from its order. The controller isn't read here; it is passed on to
 * the buttons.
 */
import { statusWord } from '@/shop/orders/order_line_items';
import { PaymentRefundPriceBreak } from '../price/payment_refund_price_break';
import { RETURN_REQUESTED } from '../order_line';
import { OrderProductDetail } from '../order_product_detail';
import { GiftCardReceiver } from './gift_card_receiver';
import styles from './item_status_section.module.css';
import { LineButtons } from './line_buttons';
import { NeedHelp } from '../help/need_help';
import type { OrderDetails, OrderDetailsController } from './order_details_controller';
import { OrderItemCustomization } from './order_item_customization';
import { OrderItemStatus } from './order_item_status';
import { OrderReviewFeedback } from './order_review_feedback';
import { TrackingWidget } from './tracking_widget';

interface ItemStatusSectionProps {
  details: OrderDetails;
  controller: OrderDetailsController;
}

/** The product of the line, its progress, and what can be done with it. */
export function ItemStatusSection({ details, controller }: ItemStatusSectionProps) {
  const { currentOrderData: order, currentOrderLineItem: line } = details;
  // These fields are tested in different ways. A feedbackRecorded of 0 still shows the rating on a
  // delivered line, since only undefined hides it, while isReturnInitiated must be exactly 1 to
  // show the return notice.
  const { isGiftCard, specialMessage, isReturnInitiated, refundProgress, feedbackRecorded } = line;
  // The refund source is read from the wording of the progress message: one that contains "wallet"
  // in upper or lower case gives 'Wallet', and other wording passes undefined. Without a message
  // the refund breakdown is left out altogether.
  return (
    <section>
      <div className={styles.product}>
        <OrderProductDetail currency={order.currency} line={line} fromItemDetail />
        <NeedHelp line={line} order={order} />
      </div>
      {statusWord(line) === 'delivered' && feedbackRecorded !== undefined && (
        <OrderReviewFeedback line={line} />
      )}
      {line.isCustom && <OrderItemCustomization values={line.sizeCustomization} />}
      {isGiftCard && specialMessage && (
        <div className={styles.frame}>
          <h2>SPECIAL MESSAGE</h2>
          <p>{specialMessage}</p>
        </div>
      )}
      <OrderItemStatus journey={order.orderJourney} />
      {isReturnInitiated === 1 && <p className={styles.frame}>{RETURN_REQUESTED}</p>}
      {refundProgress?.message && (
        <PaymentRefundPriceBreak
          line={line}
          order={order}
          kind="refund"
          refundSource={/wallet/i.test(refundProgress.message) ? 'Wallet' : undefined}
        />
      )}
      {isGiftCard && <GiftCardReceiver line={line} order={order} />}
      <TrackingWidget tracking={line.trackingDetails} />
      <LineButtons line={line} order={order} controller={controller} />
    </section>
  );
}
