/*
 * Shows the outcome of a return, exchange or alteration from the props alone, without loading
 * anything itself. The shop's answer supplies the texts, and the chosen method and refund source
 * decide which notes and price details appear. The header's back and the DONE button share one
 * handler, so both leave the order flow the same way.
 */
import { EXCHANGE, REFUND, TO_WALLET } from '@/shop/orders/request_choices';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import type { ReturnConfirmationProps } from '@/shop/navigation/pages';
import { orderImages } from '@/images/order';
import { BottomBar } from '../request/bottom_bar';
import { leaveOrder } from '../request/leave_order';
import { Note } from '../request/note';
import { PaymentRefundPriceBreak } from '../price/payment_refund_price_break';
import page from '../request/request_page.module.css';
import { RequestSubmitted } from '../request/request_submitted';
import { OrderProductDetail } from '../order_product_detail';
import { exchangeNote } from './exchange_note';
import { refundLabel } from './refund_label';
import styles from './return_confirmation.module.css';

/** What happens next, once the shop has the request. Back doesn't return to the form. */
export default function ReturnConfirmation(props: ReturnConfirmationProps) {
  // returnMethod and refundSource are compared by identity below, so they must be the very objects
  // from request_choices; copies would silently drop the refund breakdown and the exchange
  // wording.
  const { orderLine, orderData, returnMethod, refundSource, exchangedLine, answer } = props;
  // Each text is optional. Without information the card falls back to its usual sentence, while a
  // missing pickup or refund text removes its whole note.
  const { information, pickupInformation, refundInformation } = answer;
  const { currency } = orderData;
  const context = usePageContext();
  const leave = () => leaveOrder(context);
  // Only an exchange gets its own heading; an alteration is announced as a "Return", just like a
  // refund. The "Exchanging with" block depends on exchangedLine instead, so the caller should
  // pass that only for an exchange.
  const isExchange = returnMethod === EXCHANGE;
  return (
    <PageFrame title="Confirmation" onBack={leave} safeAreaReq>
      <main className={page.body}>
        <RequestSubmitted request={isExchange ? 'Exchange' : 'Return'} message={information} />
        <OrderProductDetail currency={currency} line={orderLine} isExchange />
        {pickupInformation && (
          <Note icon={orderImages.timecircle} tint="var(--saving)" title="Expected Pickup">
            {pickupInformation}
          </Note>
        )}
        {refundInformation && (
          <Note
            icon={orderImages.timecircle}
            tint="var(--text-quiet)"
            title={`Refund to ${refundSource === TO_WALLET ? 'Wallet' : 'Source'}`}
          >
            {refundInformation}
          </Note>
        )}
        {exchangedLine && (
          <section className={styles.exchange}>
            <Note icon={orderImages.renew} tint="var(--accent-light)" title="Exchanging with">
              {exchangeNote}
            </Note>
            <OrderProductDetail currency={currency} line={exchangedLine} isExchange width={60} />
          </section>
        )}
        {returnMethod === REFUND && (
          <PaymentRefundPriceBreak
            line={orderLine}
            order={orderData}
            kind="confirmation"
            refundSource={refundLabel(refundSource)}
            isOpenAtFirst
          />
        )}
        <Note icon={orderImages.check} tint="var(--saving)" title="Please Note">
          Keep your product and brand tags intact to give it back to delivery agent.
          {isExchange && <p>{exchangeNote}</p>}
        </Note>
      </main>
      <BottomBar label="DONE" onTap={leave} />
    </PageFrame>
  );
}
