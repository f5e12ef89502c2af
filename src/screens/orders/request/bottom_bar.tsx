import { VemraButtons } from '@/core/widgets/buttons';
import styles from './bottom_bar.module.css';

/** The button at the foot of a form. */
export function BottomBar({ label, onTap }: { label: string; onTap: () => void }) {
  return (
    <footer className={styles.bar} data-foot>
      <VemraButtons label={label} onTap={onTap} />
    </footer>
  );
}
