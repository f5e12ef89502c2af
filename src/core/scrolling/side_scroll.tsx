import type { ReactNode } from 'react';
import styles from './side_scroll.module.css';

/**
 * A table that may be wider than the phone; a shade shows where there is more of it. Older web views
 * let a keyboard scroll only what has a `tabIndex`.
 */
export const SideScroll = ({ children }: { children: ReactNode }) => (
  <div className={styles.scroller} tabIndex={0}>
    {children}
  </div>
);
