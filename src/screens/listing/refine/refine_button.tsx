import { VemraButtons } from '@/core/widgets/buttons';
import styles from './refine_button.module.css';

interface RefineButtonProps {
  label?: string;
  clearLabel?: string;
  onApply: () => void;
  /** Without it there is nothing to clear. */
  onClear?: () => void;
}

/** What a refine page ends with. */
export function RefineButton({
  label = 'APPLY',
  clearLabel = 'CLEAR ALL',
  onApply,
  onClear,
}: RefineButtonProps) {
  return (
    <footer className={styles.bar}>
      {onClear && <VemraButtons label={clearLabel} kind="outlined" onTap={onClear} />}
      <VemraButtons label={label} onTap={onApply} />
    </footer>
  );
}
