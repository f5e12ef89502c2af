import type { ReactNode } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import styles from './safe_area.module.css';

/** What the system's bar takes at the foot of the screen, as far as pages make room for it. */
export function safeArea(): number {
  const { deviceBottomPad } = deviceMetrics;
  return deviceBottomPad === 0 ? 0 : deviceBottomPad / 1.5;
}

/** The white frame of a page; with `safeAreaReq` its own buttons clear the system's bar. */
export function SafeAreaContBottomBar({
  children,
  safeAreaReq = false,
}: {
  children: ReactNode;
  safeAreaReq?: boolean;
}) {
  const paddingBottom = safeAreaReq ? Math.max(0, safeArea() - 15) : 0;
  return (
    <div className={styles.frame} style={{ paddingBottom }}>
      {children}
    </div>
  );
}
