import type { ReactNode } from 'react';
import styles from './shopping_container.module.css';

interface ShoppingContainerProps {
  children: ReactNode;
  bordcolor?: string;
}

/** The bordered box around nearly everything in checkout. */
export const ShoppingContainer = ({ children, bordcolor }: ShoppingContainerProps) => (
  <div className={styles.container} style={{ borderColor: bordcolor }}>
    {children}
  </div>
);
