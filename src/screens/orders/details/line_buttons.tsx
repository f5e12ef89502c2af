/*
 * Offers to cancel or return one line of an order and takes the shopper to the page for it. Both
 * ways share one path: the event is tracked, the controller hands over the loaded details, the
 * next page opens with them, and its result decides whether the controller reloads.
 */
import type { OrderData } from '@/shop/orders/my_order_model';
import { statusWord, type OrderLineItems } from '@/shop/orders/order_line_items';
import { usePageContext } from '@/core/navigation/page_context';
import { CancellationPage, ReturnFlow } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { customSnackBar } from '@/core/popups/toast';
import { RETURN_REQUESTED, trackLine } from '../order_line';
import styles from './line_buttons.module.css';
import type { OrderDetailsController } from './order_details_controller';

interface LineButtonsProps {
  line: OrderLineItems;
  order: OrderData;
  controller: OrderDetailsController;
}

/** The buttons to cancel or return a line, depending on its progress. A free gift has none. */
export function LineButtons({ line, order, controller }: LineButtonsProps) {
  const context = usePageContext();
  const status = statusWord(line);
  // The two lists overlap on purpose: a 'shipped' line gets both buttons, 'pending' only the first
  // and 'delivered' only the second. The words must match exactly.
  const mayCancel = ['pending', 'processing', 'shipped'].includes(status);
  const mayReturn = ['shipped', 'out for delivery', 'delivered'].includes(status);
  if (line.isFreeGift || (!mayCancel && !mayReturn)) return null;

  // Strictly 0 counts as open; with another value, or none, the button is faint.
  const isReturnOpen = line.isReturnInitiated === 0;
  const open = async (page: typeof CancellationPage | typeof ReturnFlow) => {
    const details = await controller.loadedDetails();
    if (!details) return;
    // The page ahead gets the loaded order, not the one from the props, whose amounts may still
    // come from the list.
    const { currentOrderData: orderData, currentOrderLineItem: orderLine } = details;
    const change = await routePushTo(context, page({ orderData, orderLine }));
    if (change) void controller.changed({ isCancelled: change === 'cancelled' });
  };
  const cancel = () => {
    trackLine('Cancel Order Clicked', 'Order Detail', order, line);
    void open(CancellationPage);
  };
  const sendBack = () => {
    // Returning before the tracking keeps such a tap out of the events.
    if (!isReturnOpen) return customSnackBar(RETURN_REQUESTED);
    trackLine('Return Order Clicked', 'Order Detail', order, line);
    void open(ReturnFlow);
  };
  return (
    <div className={styles.row}>
      {mayCancel && (
        <button type="button" onClick={cancel}>
          Cancel Order
        </button>
      )}
      {mayReturn && (
        <button type="button" data-faint={!isReturnOpen || undefined} onClick={sendBack}>
          {status === 'shipped' ? 'Return (Item delivered?)' : 'Raise Return'}
        </button>
      )}
    </div>
  );
}
