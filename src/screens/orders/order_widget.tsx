import type { OrderData } from '@/shop/orders/my_order_model';
import { OrderItem } from './order_item';
import { amountIn } from './price/rate_conversion';
import styles from './order_widget.module.css';

/** How far the shop's clock, in India, is ahead of the world's. */
const INDIA_AHEAD = 5.5 * 60 * 60 * 1000;

/**
 * Formats a moment as its day in India, such as "Thu, 03 Sep 2026": the shop dates the steps of an
 * order in the same way. Without a time zone the text is Indian already. Empty if it is no date.
 */
function dateFormate(text = ''): string {
  const isZoned = /(?:z|[+-]\d\d:?\d\d)$/i.test(text);
  const time = isZoned ? Date.parse(text) + INDIA_AHEAD : Date.parse(text.slice(0, 10));
  return Number.isNaN(time) ? '' : new Date(time).toUTCString().slice(0, 16);
}

/** An order with all its lines. */
export function OrderWidget({ order }: { order: OrderData }) {
  const { customerOrderNumber, dateAdded, currency, totalAmount, orderLineItems = [] } = order;
  return (
    <article className={styles.card}>
      <header className={styles.heading}>
        {customerOrderNumber && <span>Order No. {customerOrderNumber}</span>}
        <span>{dateFormate(dateAdded)}</span>
        {totalAmount !== undefined && (
          <span className={styles.total}>Total Paid: {amountIn(currency, totalAmount)}</span>
        )}
      </header>
      <ul>
        {orderLineItems.map((line, index) => (
          <OrderItem key={line.orderDetailId ?? index} line={line} order={order} />
        ))}
      </ul>
    </article>
  );
}
