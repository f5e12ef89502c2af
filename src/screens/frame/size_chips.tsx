import type { ReactNode } from 'react';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import { commonImages } from '@/images/common';
import { Icon } from '@/core/widgets/icon';
import styles from './size_chips.module.css';

interface SizeChipsProps {
  /** They ask to be looked at. */
  isShaking: boolean;
  /** They have come to rest. */
  onRest?: () => void;
  children: ReactNode;
}

/** The sizes of a product, of which one can be chosen. */
export function SizeChips({ isShaking, onRest, children }: SizeChipsProps) {
  return (
    <div
      className={styles.sizes}
      role="radiogroup"
      aria-label="Size"
      data-shaking={isShaking || undefined}
      onAnimationEnd={onRest}
    >
      {children}
    </div>
  );
}

interface SizeChipProps {
  size: ProductSize;
  isSelected: boolean;
  isSoldOut?: boolean;
  isInBag?: boolean;
  /** Where it differs from what is said elsewhere. */
  price?: string;
  onTap: () => void;
}

export function SizeChip({ size, isSelected, isSoldOut, isInBag, price, onTap }: SizeChipProps) {
  return (
    <button
      type="button"
      className={styles.chip}
      role="radio"
      aria-checked={isSelected}
      data-in-bag={isInBag || undefined}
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
