import { useId, type ReactNode } from 'react';
import styles from './radio_rows.module.css';

interface RadioRowsProps<T> {
  /** What is chosen here, for who can't see the heading above. */
  label: string;
  rows: readonly T[];
  chosen: T | undefined;
  onChoose: (row: T) => void;
  children: (row: T) => ReactNode;
}

/** Some things of which one is chosen. */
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
