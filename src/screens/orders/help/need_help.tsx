/*
 * Leads from a line of an order to the help topics, reporting the tap on the way.
 */
import type { OrderData } from '@/shop/orders/my_order_model';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import { usePageContext } from '@/core/navigation/page_context';
import { NeedHelpPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { Icon } from '@/core/widgets/icon';
import { orderImages } from '@/images/order';
import { trackLine } from '../order_line';
import styles from './need_help.module.css';

/** A button that opens questions and answers about orders, and ways to reach the shop. */
export function NeedHelp({ line, order }: { line: OrderLineItems; order: OrderData }) {
  const context = usePageContext();
  const open = () => {
    // The event carries the order and the line, but the page opened next gets neither: its topics
    // don't depend on the order.
    trackLine('Need Help Clicked', 'Order Detail', order, line);
    // Nothing here waits for a result of the help page, hence the void.
    void routePushTo(context, NeedHelpPage());
  };
  return (
    <button type="button" className={styles.chip} onClick={open}>
      <Icon src={orderImages.help} height={16} />
      Need Help
    </button>
  );
}
