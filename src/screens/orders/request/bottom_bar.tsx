import { VemraButtons } from '@/core/widgets/buttons';
import styles from './bottom_bar.module.css';

/** At the foot of a form: what it is filled in for. */
export function BottomBar({ label, onTap }: { label: string; onTap: () => void }) {
  return (
    <footer className={styles.bar} data-foot>
      <VemraButtons label={label} onTap={onTap} />
    </footer>
  );
}
