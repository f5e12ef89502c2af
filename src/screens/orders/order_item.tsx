/*
 * Draws one line of an order as a row that leads to its details. The list and the details page
 * both use it; onDetailsPage decides the tracked category, whether the price shows, and how the
 * next page opens.
 */
import type { OrderData } from '@/shop/orders/my_order_model';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import { usePageContext } from '@/core/navigation/page_context';
import { OrderDetailsPage } from '@/shop/navigation/pages';
import { routePushReplace, routePushTo } from '@/shop/navigation/router';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './order_item.module.css';
import { trackLine } from './order_line';
import { OrderProductDetail } from './order_product_detail';

interface OrderItemProps {
  line: OrderLineItems;
  order: OrderData;
  /** Set on a details page: the tapped line replaces that page instead of opening above it. */
  onDetailsPage?: boolean;
}

/** A line of an order; a tap opens its details. */
export function OrderItem({ line, order, onDetailsPage = false }: OrderItemProps) {
  const context = usePageContext();
  const open = () => {
    trackLine('Order Detail Clicked', onDetailsPage ? 'Order Detail' : 'Order List', order, line);
    const { orderId = 0 } = order;
    const { orderDetailId = 0, productId = 0 } = line;
    // The order goes along as known, so the details page can show this line at once while it loads
    // the rest.
    const page = OrderDetailsPage({ orderId, orderDetailId, productId, known: order });
    // Replacing keeps a shopper who goes from line to line from piling up details pages that she
    // would have to go back through.
    void (onDetailsPage ? routePushReplace(context, page) : routePushTo(context, page));
  };
  // The button has no text of its own, so its label names the product for screen readers.
  return (
    <li className={styles.row}>
      <OrderProductDetail currency={order.currency} line={line} showPrice={onDetailsPage} />
      <Icon src={commonImages.arrowLeft} height={20} tint="var(--text-quiet)" />
      <button
        type="button"
        className={styles.open}
        aria-label={`Details of ${line.productTitle ?? 'this item'}`}
        onClick={open}
      />
    </li>
  );
}
