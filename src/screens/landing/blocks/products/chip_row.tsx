/*
 * Draws a chip as a toggle button for each model and hands the tapped one to the caller, which
 * keeps the selection.
 */
import type { PopularStyleConstModel } from '@/shop/landing/popular_styles';
import styles from './chip_row.module.css';

interface ChipRowProps {
  chips: readonly PopularStyleConstModel[];
  selected?: PopularStyleConstModel;
  onTap: (chip: PopularStyleConstModel) => void;
}

/**
 * The pressed chip is found by identity, so selected has to be an object from chips; an equal copy
 * would leave all chips unpressed.
 */
export function ChipRow({ chips, selected, onTap }: ChipRowProps) {
  return (
    <div className={styles.row}>
      {chips.map((chip, index) => (
        <button
          key={index}
          type="button"
          className={styles.chip}
          aria-pressed={chip === selected}
          onClick={() => onTap(chip)}
        >
          {chip.name}
        </button>
      ))}
    </div>
  );
}
