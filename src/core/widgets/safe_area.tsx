import type { ReactNode } from 'react';
import styles from './safe_area.module.css';

/**
 * The white frame of a page. With `safeAreaReq`, the page's own buttons stay above the system's
 * bar.
 */
export function SafeAreaContBottomBar({
  children,
  safeAreaReq,
}: {
  children: ReactNode;
  safeAreaReq?: boolean;
}) {
  return (
    <div className={styles.frame} data-safe={safeAreaReq || undefined}>
      {children}
    </div>
  );
}
