/*
 * Shows the recipient of a gift card with a button that sends it again.
 */
import type { OrderLineItems } from '@/core/models/orders/order_line_items';
import { whileBusy } from '@/core/networking/loader';
import { GiftCardNetworkProvider } from '@/core/providers/gift_card_network_provider';
import { track } from '@/core/tracking/track';
import { customSnackBar } from '@/core/utils/toast_msg';
import styles from './gift_card_receiver.module.css';

/** Who was given the card; it can be sent once more. */
export function GiftCardReceiver({ line }: { line: OrderLineItems }) {
  const { recipientEmail, giftDetailId } = line;
  // Both the address and the id are needed. An empty address hides the row, while an id of 0 still
  // counts, since only `undefined` is refused.
  if (!recipientEmail || giftDetailId === undefined) return null;
  const resend = async () => {
    const { success, message } = await whileBusy(() =>
      new GiftCardNetworkProvider().resendGiftCard(giftDetailId),
    );
    // The first non-empty text wins: the success text, then the shop's message, then the fixed
    // sentence. Only a success is tracked.
    customSnackBar(success || message || 'Unable to resend, Please try again after sometime');
    if (success) track('Resend Gift Card Clicked', 'Order Detail', recipientEmail);
  };
  return (
    <div className={styles.receiver}>
      <span>Receiver - {recipientEmail}</span>
      <button type="button" onClick={() => void resend()}>
        Resend
      </button>
    </div>
  );
}
