import type { ReactNode } from 'react';
import { useIsOffline } from '@/core/state/connectivity';
import { ErrorPage } from './error_page';
import styles from './offline_cover.module.css';

/** While offline, a message covers the page's content, which keeps its scroll position. */
export function OfflineCover({ onRetry, children }: { onRetry?: () => void; children: ReactNode }) {
  const isOffline = useIsOffline();
  return (
    <div className={styles.frame}>
      <div className={styles.content} inert={isOffline}>
        {children}
      </div>
      {isOffline && (
        <div className={styles.cover}>
          <ErrorPage state="offline" onRetry={onRetry} />
        </div>
      )}
    </div>
  );
}
