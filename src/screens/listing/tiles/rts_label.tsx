import { commonImages } from '@/images/common';
import { Icon } from '@/core/widgets/icon';
import styles from './rts_label.module.css';

/** The tag on the picture of a product that can leave the house at once. */
export function RtsLabel({ label }: { label?: string }) {
  return (
    <span className={styles.tag}>
      {!label && <Icon src={commonImages.rtsGrey} height={10} />}
      {label ?? 'Ready to Ship'}
    </span>
  );
}
