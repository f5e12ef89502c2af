import type { ReactNode } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import styles from './safe_area.module.css';

/** A system bar of up to this height is the line for gestures; a higher one holds buttons. */
const HIGHEST_LINE = 30;
const AIR = 8;

/**
 * The space that pages leave free at the bottom: the gesture line may lie over them, buttons may
 * not.
 */
export function safeArea(): number {
  const { deviceBottomPad } = deviceMetrics;
  return deviceBottomPad > HIGHEST_LINE ? deviceBottomPad + AIR : deviceBottomPad / 1.5;
}

/**
 * The white frame of a page. With `safeAreaReq`, the page's own buttons stay above the system's
 * bar.
 */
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
