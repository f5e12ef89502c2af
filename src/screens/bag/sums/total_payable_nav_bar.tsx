import type { ReactNode } from 'react';
import { money } from '@/shop/country/money';
import styles from './total_payable_nav_bar.module.css';

interface TotalPayableNavBarProps {
  /** The button that leads to the next step. */
  children: ReactNode;
  /** The currency sign of the bag; if left out, the shopper's own. */
  currencySign?: string;
  amount: string;
  /** Whether the panel with the order's details lies right above the bar. */
  orderDeatails?: boolean;
}

/** The bar at the foot of each checkout page: the amount to pay and the button to the next step. */
export function TotalPayableNavBar({
  children,
  currencySign,
  amount,
  orderDeatails = false,
}: TotalPayableNavBarProps) {
  return (
    <footer className={styles.bar} data-foot data-joined={orderDeatails || undefined}>
      <p className={styles.total}>
        Total Payable <strong>{money(amount, currencySign)}</strong>
      </p>
      {children}
    </footer>
  );
}
