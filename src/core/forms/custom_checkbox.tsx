import type { ReactNode } from 'react';
import styles from './custom_checkbox.module.css';

interface CustomCheckboxProps {
  checked: boolean;
  onTap: () => void;
  /** The words beside the box. A tap on them ticks the box, too. */
  children: ReactNode;
  /** Where the box stands. */
  side?: 'left' | 'right';
}

/** The small square check box of checkout. The box and its words are one button. */
export function CustomCheckbox({ checked, onTap, children, side = 'left' }: CustomCheckboxProps) {
  return (
    <button
      type="button"
      role="checkbox"
      aria-checked={checked}
      className={styles.row}
      data-side={side}
      onClick={onTap}
    >
      <Tick />
      <span>{children}</span>
    </button>
  );
}

/** The square itself; it is filled as soon as the check box around it is checked. */
export const Tick = () => (
  <svg className={styles.box} viewBox="0 0 14 14" width={14} height={14} aria-hidden="true">
    <path d="M3.5 7.2l2.3 2.3 4.7-5" />
  </svg>
);
