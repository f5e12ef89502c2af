import { VemraButtons } from '@/core/widgets/buttons';
import styles from './refine_button.module.css';

interface RefineButtonProps {
  label?: string;
  clearLabel?: string;
  onApply: () => void;
  /** If left out, there is no button to clear the filters. */
  onClear?: () => void;
}

/** The buttons at the foot of a refine page. */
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
