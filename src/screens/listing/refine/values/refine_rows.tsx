import { Chevron } from '@/core/widgets/chevron';
import styles from './refine_rows.module.css';

interface RefineHeaderWidgetProps {
  title: string;
  action?: string;
  /** If left out, the action is greyed out. */
  onAction?: () => void;
}

export const RefineHeaderWidget = ({ title, action, onAction }: RefineHeaderWidgetProps) => (
  <div className={styles.header}>
    <h2>{title}</h2>
    {action && (
      <button type="button" disabled={!onAction} onClick={onAction}>
        {action}
      </button>
    )}
  </div>
);

interface RefineRadioWidgetProps {
  label: string;
  isSelected: boolean;
  onChange: () => void;
  /** Called when the entry is tapped although it is already selected. */
  onKeep?: () => void;
}

export const RefineRadioWidget = (props: RefineRadioWidgetProps) => {
  const { label, isSelected, onChange, onKeep } = props;
  return (
    <label className={styles.radio}>
      <input
        type="radio"
        checked={isSelected}
        onChange={onChange}
        onClick={isSelected ? onKeep : undefined}
      />
      {label}
    </label>
  );
};

interface RefineFilterTileWidgetProps {
  name: string;
  /** Shows a dot, because something in the group is chosen. */
  hasDot: boolean;
  onTap: () => void;
}

export const RefineFilterTileWidget = ({ name, hasDot, onTap }: RefineFilterTileWidgetProps) => (
  <button type="button" className={styles.tile} onClick={onTap}>
    <span>{name}</span>
    {hasDot && <i role="img" aria-label="chosen" />}
    <Chevron />
  </button>
);
