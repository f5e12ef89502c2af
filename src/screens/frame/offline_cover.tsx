import type { ReactNode } from 'react';
import { useIsOffline } from '@/core/state/connectivity';
import { ErrorPage } from './error_page';
import styles from './offline_cover.module.css';

/**
 * Covers the page's content with a message while offline. The content below keeps its scroll
 * position.
 */
export function OfflineCover({ children }: { children: ReactNode }) {
  const isOffline = useIsOffline();
  return (
    <div className={styles.frame}>
      <div className={styles.content} inert={isOffline}>
        {children}
      </div>
      {isOffline && (
        <div className={styles.cover}>
          <ErrorPage state="offline" />
        </div>
      )}
    </div>
  );
}
