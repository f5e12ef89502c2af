/*
 * Draws one order as a card, with number, date and total above its lines, and offers its date
 * format to other code.
 */
import type { OrderData } from '@/core/models/orders/my_order_model';
import { OrderItem } from '../widgets/order_item';
import { amountIn } from '../widgets/rate_conversion';
import styles from './order_widget.module.css';

/**
 * Built once and shared, since creating a formatter costs far more than using it. No time zone is
 * given, so the device's own decides the day.
 */
const day = new Intl.DateTimeFormat('en-GB', {
  weekday: 'short',
  day: '2-digit',
  month: 'short',
  year: 'numeric',
});

/** "Thu, 31 Dec 2026"; nothing for what is no date. */
export function dateFormate(text = ''): string {
  const date = new Date(text);
  // The check must come first, because `format` throws a RangeError on an invalid date; missing
  // text ends here as well.
  return Number.isNaN(date.getTime()) ? '' : day.format(date);
}

/** An order with each of its lines. */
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
