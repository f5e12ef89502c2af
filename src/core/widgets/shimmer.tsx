import type { ReactNode } from 'react';
import styles from './shimmer.module.css';

interface ShimmerProps {
  on: boolean;
  width?: number | string;
  height?: number;
  radius?: number;
  /** A picture is to come. It has a colour of its own until it has loaded. */
  picture?: boolean;
  /** Shown instead of the box once `on` is false. */
  children?: ReactNode;
}

/** Shows a shimmering box in place of what has not been loaded yet. */
export function Sh({
  on,
  width = 100,
  height = 14,
  radius = 0,
  picture = false,
  children,
}: ShimmerProps) {
  if (!on) return children;
  return (
    <span
      className={styles.shimmer}
      data-picture={picture || undefined}
      style={{ width, height, borderRadius: radius }}
    />
  );
}
