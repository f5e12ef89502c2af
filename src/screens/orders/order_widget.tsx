import type { OrderData } from '@/shop/orders/my_order_model';
import { localDayOf } from '@/core/popups/calendar';
import { OrderItem } from './order_item';
import { amountIn } from './price/rate_conversion';
import styles from './order_widget.module.css';

/** Formats a day as "Thu, 03 Sep 2026"; empty if the text is no date. */
function dateFormate(text = ''): string {
  const day = localDayOf(text);
  return day ? new Date(day).toUTCString().slice(0, 'Thu, 03 Sep 2026'.length) : '';
}

/** An order with all its lines. */
export function OrderWidget({ order }: { order: OrderData }) {
  const { customerOrderNumber, dateAdded, currency, totalAmount, orderLineItems = [] } = order;
  return (
    <article className={styles.card}>
      <header className={styles.heading}>
        {customerOrderNumber && <span>Order No. {customerOrderNumber}</span>}
        <span>{dateFormate(dateAdded)}</span>
        <span className={styles.total}>Total Paid: {amountIn(currency, totalAmount)}</span>
      </header>
      <ul>
        {orderLineItems.map((line, index) => (
          <OrderItem key={line.orderDetailId ?? index} line={line} order={order} />
        ))}
      </ul>
    </article>
  );
}
