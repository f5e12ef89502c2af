import styles from './custo_radio.module.css';

interface CustoRadioProps {
  label: string;
  isSelected: boolean;
  onTap: () => void;
}

/** One of a few words to choose from. */
export const CustoRadio = ({ label, isSelected, onTap }: CustoRadioProps) => (
  <button type="button" className={styles.chip} aria-pressed={isSelected} onClick={onTap}>
    {label}
  </button>
);
