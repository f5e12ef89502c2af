import { commonImages } from '@/images/common';
import { Icon } from '@/core/widgets/icon';
import styles from './rts_label.module.css';

/** The "ready to ship" label on a product's picture. */
export function RtsLabel({ label }: { label?: string }) {
  return (
    <span className={styles.tag}>
      {!label && <Icon src={commonImages.rtsGrey} height={10} />}
      {label ?? 'Ready to Ship'}
    </span>
  );
}
