import { useId, type ReactNode } from 'react';
import styles from './radio_rows.module.css';

interface RadioRowsProps<T> {
  /** Says what is chosen here to shoppers who use a screen reader. */
  label: string;
  rows: readonly T[];
  chosen: T | undefined;
  onChoose: (row: T) => void;
  children: (row: T) => ReactNode;
}

/** A list of options of which one can be selected. */
export function RadioRows<T>({ label, rows, chosen, onChoose, children }: RadioRowsProps<T>) {
  const name = useId();
  return (
    <div className={styles.rows} role="radiogroup" aria-label={label}>
      {rows.map((row, index) => (
        <label key={index} className={styles.row}>
          <input type="radio" name={name} checked={row === chosen} onChange={() => onChoose(row)} />
          <span>{children(row)}</span>
        </label>
      ))}
    </div>
  );
}
