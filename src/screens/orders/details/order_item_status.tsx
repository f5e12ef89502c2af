/*
 * Draws an order's journey as a numbered list, working out the state of each step from its
 * position relative to the active one.
 */
import type { OrderStatus } from '@/shop/orders/order_line_items';
import styles from './order_item_status.module.css';

/** The steps of an order, with the current one marked. */
export function OrderItemStatus({ journey = [] }: { journey?: OrderStatus[] }) {
  if (journey.length === 0) return null;
  // The last active step wins: flags of true, true, false give 1, hence done, active, pending.
  // Without an active step it is -1, and every step is pending.
  const active = journey.findLastIndex(({ isActive }) => isActive);
  const stateOf = (index: number) =>
    index < active ? 'done' : index === active ? 'active' : 'pending';
  return (
    <ol className={styles.journey}>
      {journey.map(({ message, subText }, index) => (
        <li
          key={index}
          className={styles.step}
          data-state={stateOf(index)}
          aria-current={index === active ? 'step' : undefined}
        >
          <span>{message}</span>
          {subText && <small>{subText}</small>}
        </li>
      ))}
    </ol>
  );
}
