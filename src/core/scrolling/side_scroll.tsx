import type { ReactNode } from 'react';
import styles from './side_scroll.module.css';

/** A table that may be wider than the phone; a shade shows where there is more of it. */
export const SideScroll = ({ children }: { children: ReactNode }) => (
  <div className={styles.scroller}>{children}</div>
);
