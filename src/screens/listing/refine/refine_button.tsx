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
      {onClear && (
        <button type="button" className={styles.clear} onClick={onClear}>
          {clearLabel}
        </button>
      )}
      <button type="button" className={styles.apply} onClick={onApply}>
        {label}
      </button>
    </footer>
  );
}
