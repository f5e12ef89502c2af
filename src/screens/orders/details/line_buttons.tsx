import type { OrderData } from '@/shop/orders/my_order_model';
import { statusWord, type OrderLineItems } from '@/shop/orders/order_line_items';
import { usePageContext } from '@/core/navigation/page_context';
import { CancellationPage, ReturnFlow } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { customSnackBar } from '@/core/popups/toast';
import { RETURN_REQUESTED, trackLine } from '../order_line';
import styles from './line_buttons.module.css';

interface LineButtonsProps {
  line: OrderLineItems;
  order: OrderData;
  /** Called when the line may have changed on the page that a button has opened. */
  onChange: () => void;
}

/** The buttons to cancel or return a line, depending on its progress. A free gift has none. */
export function LineButtons({ line, order, onChange }: LineButtonsProps) {
  const context = usePageContext();
  const status = statusWord(line);
  const mayCancel = ['pending', 'processing', 'shipped'].includes(status);
  const mayReturn = ['shipped', 'out for delivery', 'delivered'].includes(status);
  if (line.isFreeGift || (!mayCancel && !mayReturn)) return null;

  const about = { orderLine: line, orderData: order };
  const isReturnOpen = line.isReturnInitiated === 0;
  const cancel = async () => {
    trackLine('Cancel Order Clicked', 'Order Detail', order, line);
    if ((await routePushTo(context, CancellationPage(about))) === true) onChange();
  };
  const sendBack = async () => {
    if (!isReturnOpen) return customSnackBar(RETURN_REQUESTED);
    trackLine('Return Order Clicked', 'Order Detail', order, line);
    if ((await routePushTo(context, ReturnFlow(about))) === true) onChange();
  };
  return (
    <div className={styles.row}>
      {mayCancel && (
        <button type="button" onClick={() => void cancel()}>
          Cancel Order
        </button>
      )}
      {mayReturn && (
        <button
          type="button"
          data-faint={!isReturnOpen || undefined}
          onClick={() => void sendBack()}
        >
          {status === 'shipped' ? 'Return (Item delivered?)' : 'Raise Return'}
        </button>
      )}
    </div>
  );
}
