import { useEffect, useRef, type ReactNode } from 'react';
import { priceTag } from '@/shop/country/money';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import { commonImages } from '@/images/common';
import { Icon } from '@/core/widgets/icon';
import styles from './size_chips.module.css';

interface SizeChipsProps {
  /** Shakes the chips, to remind the shopper to choose a size. */
  isShaking: boolean;
  /** Called when the chips have stopped shaking. */
  onRest?: () => void;
  children: ReactNode;
}

/** The sizes of a product, of which one can be chosen. */
export function SizeChips({ isShaking, onRest, children }: SizeChipsProps) {
  const chips = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (isShaking) focusFirstSize(chips.current);
  }, [isShaking]);
  return (
    <div
      ref={chips}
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

/** Tells a shopper who can't see the sizes that she has to choose one. */
export const focusFirstSize = (place: Element | null): void =>
  place?.querySelector<HTMLElement>('[role=radio]:enabled')?.focus({ preventScroll: true });

interface SizeChipProps {
  size: ProductSize;
  isSelected: boolean;
  isSoldOut?: boolean;
  isInBag?: boolean;
  /** Only given where this size costs something else than the price shown on the page. */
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
      data-price={priceTag(size.displayYouPay)}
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
