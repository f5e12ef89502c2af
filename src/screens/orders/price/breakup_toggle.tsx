/*
 * Provides the button that opens and closes a price breakdown, in two forms. `BreakupToggle` keeps
 * the open state itself, starts closed and unmounts its children on closing, so state inside them
 * is lost. `ViewBreakup` keeps no state and serves callers such as `PaymentRefundPriceBreak`,
 * which place the rows themselves.
 */
import { useState, type ReactNode } from 'react';
import styles from './breakup_toggle.module.css';

/** A button that shows and hides the rows of a sum. */
export function BreakupToggle({ children }: { children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <ViewBreakup isOpen={isOpen} onTap={() => setOpen(!isOpen)} />
      {isOpen && <div className={styles.breakup}>{children}</div>}
    </>
  );
}

export function ViewBreakup({ isOpen, onTap }: { isOpen: boolean; onTap: () => void }) {
  return (
    <button type="button" className={styles.toggle} aria-expanded={isOpen} onClick={onTap}>
      View Breakup
      <span aria-hidden="true">{isOpen ? '−' : '+'}</span>
    </button>
  );
}
