/*
 * Draws the tier changes as a table that can scroll sideways, in the order received. Each cell
 * passes through one formatter, which recognises a time by its colon and not by its column.
 */
import type { TeirChangeHistory as TierChange } from '@/shop/account/points_list';
import { dobFormatFilterTrip } from '@/core/forms/dob_format';
import { SideScroll } from '@/core/scrolling/side_scroll';
import styles from './teir_change_history.module.css';

/**
 * The order must match the array of values built for each row, because headings and cells are
 * paired by position alone.
 */
const columns = ['DATE', 'PREVIOUS TIER', 'CURRENT TIER', 'STATUS'];

/** The loyalty tiers that the shopper has had. */
export function TeirChangeHistory({ changes }: { changes: readonly TierChange[] }) {
  // Rows are keyed by index, which suits rows without state. "Gold" has no colon and stays as it
  // is, and an undefined value gives an empty cell.
  return (
    <section className={styles.card}>
      <h2>Tier Change History</h2>
      <SideScroll>
        <table>
          <thead>
            <tr>
              {columns.map((name) => (
                <th key={name}>{name}</th>
              ))}
            </tr>
          </thead>
          <tbody>
            {changes.map(({ date, previousTier, currentTier, status }, index) => (
              <tr key={index}>
                {[date, previousTier, currentTier, status].map((value, column) => (
                  <td key={column}>{written(value)}</td>
                ))}
              </tr>
            ))}
          </tbody>
        </table>
      </SideScroll>
    </section>
  );
}

/** Formats a value that contains a time as a date; other values stay as they are. */
const written = (value = ''): string =>
  value.includes(':') ? dobFormatFilterTrip(value, { format: 'dd/MM/yyyy' }) : value;
