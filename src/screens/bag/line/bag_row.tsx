import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './bag_row.module.css';

interface BagRowProps {
  icon: IconShapes;
  label: string;
  onTap: () => void;
}

/** A row of the bag page that opens something when it is tapped. */
export function BagRow({ icon, label, onTap }: BagRowProps) {
  return (
    <button type="button" className={styles.row} onClick={onTap}>
      <Icon src={icon} height={17} />
      <span>{label}</span>
      <Icon src={commonImages.arrowLeft} height={12} />
    </button>
  );
}
