import styles from './badge.module.css';

interface VemraBadgeProps {
  count: number;
  radius: number;
  right: number;
}

/** The count on the bag and wishlist icons. Place it inside the icon's button. */
export function VemraBadge({ count, radius, right }: VemraBadgeProps) {
  if (count === 0) return null;
  return (
    <span className={styles.badge} style={{ minWidth: 2 * radius, height: 2 * radius, right }}>
      {count}
    </span>
  );
}
