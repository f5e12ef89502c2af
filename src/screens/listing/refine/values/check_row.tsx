import { Swatch } from './swatch';
import styles from './check_row.module.css';

interface CheckRowProps {
  label?: string;
  isTicked: boolean;
  onChange: () => void;
  count?: number;
  /** Draws a swatch of this colour instead of the checkbox. */
  colour?: { code?: string };
}

/** A value with a checkbox, and the number of its products. */
export const CheckRow = ({ label, isTicked, onChange, count, colour }: CheckRowProps) => (
  <label className={styles.row} data-colour={!!colour || undefined}>
    <input type="checkbox" checked={isTicked} onChange={onChange} />
    {colour && <Swatch code={colour.code} />}
    <span>{label}</span>
    {!!count && <small>{count}</small>}
  </label>
);
