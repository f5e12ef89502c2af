/*
 * Confirms a cancel request and repeats what was asked: the line, and where the money should go.
 * The refund note needs a refund source in the props, and the price breakdown also needs that
 * source to be the original one. The back button and Done share one way out.
 */
import { TO_ORIGINAL_SOURCE } from '@/shop/orders/request_choices';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import type { CancelConfirmationProps } from '@/shop/navigation/pages';
import { orderImages } from '@/images/order';
import { BottomBar } from '../request/bottom_bar';
import { leaveOrder } from '../request/leave_order';
import { Note } from '../request/note';
import { PaymentRefundPriceBreak } from '../price/payment_refund_price_break';
import styles from '../request/request_page.module.css';
import { RequestSubmitted } from '../request/request_submitted';
import { OrderProductDetail } from '../order_product_detail';

/** Shown after asking to cancel a line that has already shipped: the shop will decide. */
export default function CancelConfirmation(props: CancelConfirmationProps) {
  // The cancel form asks for a refund source only when the order is paid, so this is undefined for
  // payment method COD and both refund parts stay away. The source is compared with
  // TO_ORIGINAL_SOURCE by identity, so it must be passed on as the same object; a copy with equal
  // fields would lose the breakdown.
  const { orderLine: line, orderData: order, refundSource } = props;
  const context = usePageContext();
  const leave = () => leaveOrder(context);
  return (
    <PageFrame title="Confirmation" onBack={leave} showWhatsapp={false} safeAreaReq>
      <main className={styles.body}>
        <RequestSubmitted request="Cancel" />
        <OrderProductDetail currency={order.currency} line={line} isExchange />
        {refundSource && (
          <Note icon={orderImages.timecircle} tint="var(--text-quiet)" title={refundSource.title}>
            {refundSource.subtitle}
          </Note>
        )}
        {refundSource === TO_ORIGINAL_SOURCE && (
          <PaymentRefundPriceBreak
            line={line}
            order={order}
            kind="payment"
            rows={order.priceBreakup}
          />
        )}
      </main>
      <BottomBar label="Done" onTap={leave} />
    </PageFrame>
  );
}
