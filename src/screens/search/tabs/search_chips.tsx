import { stringFormalCase } from '@/core/utils/texts';
import styles from './search_chips.module.css';

interface SearchChipsProps {
  texts: readonly string[];
  onTap: (text: string) => void;
}

/** Searches to start with a tap, in several lines that scroll sideways together. */
export const SearchChips = ({ texts, onTap }: SearchChipsProps) => (
  <div className={styles.scroller}>
    <div className={styles.chips}>
      {texts.map((text, index) => (
        <button key={index} type="button" onClick={() => onTap(text)}>
          <span>{stringFormalCase(text)}</span>
        </button>
      ))}
    </div>
  </div>
);
