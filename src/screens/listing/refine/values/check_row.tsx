import { Swatch } from './swatch';
import styles from './check_row.module.css';

interface CheckRowProps {
  label?: string;
  isTicked: boolean;
  onChange: () => void;
  count?: number;
  /** The swatch of a colour takes the place of the box. */
  colour?: { code?: string };
}

/** A value to tick, and how much there is of it. */
export const CheckRow = ({ label, isTicked, onChange, count, colour }: CheckRowProps) => (
  <label className={styles.row} data-colour={!!colour || undefined}>
    <input type="checkbox" checked={isTicked} onChange={onChange} />
    {colour && <Swatch code={colour.code} />}
    <span>{label}</span>
    {!!count && <small>{count}</small>}
  </label>
);
