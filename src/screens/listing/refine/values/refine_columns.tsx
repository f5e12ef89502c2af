import type { ReactNode } from 'react';
import styles from './refine_columns.module.css';

interface TileProps {
  label?: string;
  isSelected: boolean;
  /** How many values are ticked below this one. */
  count: number;
  onTap: () => void;
}

/** A tab for a main category. */
export const RefineTabtileWidget = ({ label, isSelected, count, onTap }: TileProps) => (
  <button type="button" className={styles.tab} aria-pressed={isSelected} onClick={onTap}>
    {label}
    {count > 0 && <b>{count}</b>}
  </button>
);

export const RefineSubCatTileWidget = ({ label, isSelected, count, onTap }: TileProps) => (
  <button type="button" className={styles.tile} aria-pressed={isSelected} onClick={onTap}>
    <span>{label}</span>
    {count > 0 && <b>{count}</b>}
  </button>
);

export const RefineTabs = ({ children }: { children: ReactNode }) => (
  <nav className={styles.tabs}>{children}</nav>
);

/** At the left the entries to choose from, at the right the values of the selected one. */
export const RefineColumns = ({ left, children }: { left: ReactNode; children: ReactNode }) => (
  <div className={styles.columns}>
    <nav className={styles.left}>{left}</nav>
    {children}
  </div>
);
