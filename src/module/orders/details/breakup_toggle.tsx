/*
 * Shows or hides the parts of a sum below a button. The content is mounted only while open, so any
 * state inside it is lost on closing.
 */
import { useState, type ReactNode } from 'react';
import styles from './breakup_toggle.module.css';

/** Opens what a sum is made of. */
export function BreakupToggle({ children }: { children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <button
        type="button"
        className={styles.toggle}
        aria-expanded={isOpen}
        onClick={() => setOpen(!isOpen)}
      >
        View Breakup
        <span aria-hidden="true">{isOpen ? '−' : '+'}</span>
      </button>
      {isOpen && <div className={styles.breakup}>{children}</div>}
    </>
  );
}
