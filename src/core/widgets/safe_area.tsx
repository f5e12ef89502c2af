import type { ReactNode } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import styles from './safe_area.module.css';

/** A line for gestures takes no more than this, the system's buttons do. */
const HIGHEST_LINE = 30;
const AIR = 8;

/** What pages leave free at the foot of the screen: a line may lie over them, buttons may not. */
export function safeArea(): number {
  const { deviceBottomPad } = deviceMetrics;
  return deviceBottomPad > HIGHEST_LINE ? deviceBottomPad + AIR : deviceBottomPad / 1.5;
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
