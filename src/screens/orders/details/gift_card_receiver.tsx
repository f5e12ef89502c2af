/*
 * Shows who receives a gift card and offers to send it again or to ask about cancelling. Resending
 * waits for the backend and reports the result in a toast; the cancel button sends no request and
 * opens the customer care sheet.
 */
import type { OrderData } from '@/shop/orders/my_order_model';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import { usePageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { GiftCardNetworkProvider } from '@/shop/bag/gift_card_network_provider';
import { track } from '@/shop/tracking/track';
import { customSnackBar } from '@/core/popups/toast';
import { openSheet } from '@/screens/sheets/open_sheet';
import { lineLabel } from '../order_line';
import styles from './gift_card_receiver.module.css';

interface GiftCardReceiverProps {
  line: OrderLineItems;
  order: OrderData;
}

/** The receiver of a gift card, with a button that sends the card again. */
export function GiftCardReceiver({ line, order }: GiftCardReceiverProps) {
  const context = usePageContext();
  const { recipientEmail, giftDetailId } = line;
  // Without a recipient or a detail id there is nothing to resend, so the whole card goes, its
  // cancel button included. The id is compared with undefined, so 0 would still count as one.
  if (!recipientEmail || giftDetailId === undefined) return null;
  const resend = async () => {
    const { success, message } = await whileBusy(() =>
      GiftCardNetworkProvider.resendGiftCard(giftDetailId),
    );
    // On success the toast shows the success text itself. Empty texts are skipped too, so a
    // failure without a message still gets the fixed sentence.
    customSnackBar(success || message || 'Unable to resend, Please try again after sometime');
    if (success) track('Resend Gift Card Clicked', 'Order Detail', recipientEmail);
  };
  const cancel = () => {
    track('Cancel Order Clicked', 'Order Detail', lineLabel(order, line));
    // The import starts with the press, so the sheet's code isn't needed to draw the order.
    void openSheet(
      context,
      ({ showGiftCardCancel }) => showGiftCardCancel(context),
      import('./gift_card_cancel'),
    );
  };
  return (
    <div className={styles.card}>
      <p className={styles.receiver}>
        Receiver - {recipientEmail}
        <button type="button" onClick={() => void resend()}>
          Resend
        </button>
      </p>
      <button type="button" className={styles.cancel} onClick={cancel}>
        CANCEL
      </button>
    </div>
  );
}
