import type { ReactNode } from 'react';
import styles from './shopping_container.module.css';

interface ShoppingContainerProps {
  children: ReactNode;
  bordcolor?: string;
  color?: string;
  radius?: number;
}

/** The bordered box around nearly everything in checkout. */
export function ShoppingContainer({
  children,
  bordcolor = 'var(--divider)',
  color,
  radius = 4,
}: ShoppingContainerProps) {
  return (
    <div
      className={styles.container}
      style={{ borderColor: bordcolor, background: color, borderRadius: radius }}
    >
      {children}
    </div>
  );
}
