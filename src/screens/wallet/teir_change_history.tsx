import type { TeirChangeHistory as TierChange } from '@/shop/account/points_list';
import { dobFormatFilterTrip } from '@/core/forms/dob_format';
import { SideScroll } from '@/core/scrolling/side_scroll';
import styles from './teir_change_history.module.css';

const columns = ['DATE', 'PREVIOUS TIER', 'CURRENT TIER', 'STATUS'];

/** The tiers that she has been in. */
export function TeirChangeHistory({ changes }: { changes: readonly TierChange[] }) {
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

/** A value with a time in it is shown as its day. */
const written = (value = ''): string =>
  value.includes(':') ? dobFormatFilterTrip(value, { format: 'dd/MM/yyyy' }) : value;
