import type { ProductSize } from '@/core/models/product/product_size';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './size_chip.module.css';

interface SizeChipProps {
  size: ProductSize;
  isSelected: boolean;
  isSoldOut: boolean;
  /** Where it differs from what the page says. */
  price?: string;
  onTap: () => void;
}

export function SizeChip({ size, isSelected, isSoldOut, price, onTap }: SizeChipProps) {
  return (
    <button
      type="button"
      className={styles.chip}
      role="radio"
      aria-checked={isSelected}
      disabled={isSoldOut}
      onClick={onTap}
    >
      {price && <span className={styles.price}>{price}</span>}
      <span className={styles.name}>
        {size.rts && <Icon src={commonImages.rtsGrey} height={12} tint="currentColor" />}
        {size.name}
      </span>
    </button>
  );
}
