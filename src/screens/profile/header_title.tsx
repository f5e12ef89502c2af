/*
 * Gives the sections of the profile a common heading, and the text button that they can nest in
 * it.
 */
import type { ReactNode } from 'react';
import styles from './header_title.module.css';

/** The title of a section, with its buttons. */
export function HeaderTitle({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <header className={styles.header}>
      <h2>{title}</h2>
      {children}
    </header>
  );
}

interface HeaderActionProps {
  label: string;
  isActive: boolean;
  onTap: () => void;
}

/**
 * An inactive button keeps its place but is disabled, so `onTap` can't be called by a click.
 */
export function HeaderAction({ label, isActive, onTap }: HeaderActionProps) {
  return (
    <button type="button" className={styles.action} disabled={!isActive} onClick={onTap}>
      {label}
    </button>
  );
}
