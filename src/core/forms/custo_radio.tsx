import styles from './custo_radio.module.css';

interface CustoRadioProps {
  label: string;
  isSelected: boolean;
  onTap: () => void;
}

const CustoRadio = ({ label, isSelected, onTap }: CustoRadioProps) => (
  <button type="button" className={styles.chip} aria-pressed={isSelected} onClick={onTap}>
    {label}
  </button>
);

interface CustoRadiosProps {
  title: string;
  labels: readonly string[];
  /** In any letter case. */
  selected: string;
  onSelect: (label: string) => void;
}

/** A row of words, one of which is chosen. */
export const CustoRadios = ({ title, labels, selected, onSelect }: CustoRadiosProps) => (
  <fieldset className={styles.chips}>
    <legend>{title}</legend>
    {labels.map((label) => (
      <CustoRadio
        key={label}
        label={label}
        isSelected={label.toLowerCase() === selected.toLowerCase()}
        onTap={() => onSelect(label)}
      />
    ))}
  </fieldset>
);
