import type { ReactNode } from 'react';
import { money } from '@/shop/country/money';
import styles from './total_payable_nav_bar.module.css';

interface TotalPayableNavBarProps {
  /** What leads on. */
  children: ReactNode;
  /** Hers unless the bag names another. */
  currencySign?: string;
  amount: string;
  /** The panel with the order's details lies right above. */
  orderDeatails?: boolean;
}

/** At the foot of each checkout page: what is to pay, and the way on. */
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
