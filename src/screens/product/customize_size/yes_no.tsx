import type { ReactNode } from 'react';
import styles from './yes_no.module.css';

interface YesNoProps {
  isYes: boolean;
  onTap: () => void;
  /** The question; a tap on it counts as well. */
  children: ReactNode;
}

export function YesNo({ isYes, onTap, children }: YesNoProps) {
  return (
    <button type="button" role="switch" aria-checked={isYes} className={styles.row} onClick={onTap}>
      <span>{children}</span>
      <i />
      <b>{isYes ? 'Yes' : 'No'}</b>
    </button>
  );
}
