import { useRef } from 'react';
import { shellImages } from '@/images/shell';
import { Icon } from './icon';
import styles from './search_field.module.css';

interface SearchFieldProps {
  hint: string;
  text: string;
  onChange: (text: string) => void;
}

/** Searches the names that the page already shows, with each letter that is typed. */
export function SearchField({ hint, text, onChange }: SearchFieldProps) {
  const field = useRef<HTMLInputElement>(null);
  const clear = () => {
    onChange('');
    field.current?.focus();
  };
  return (
    <div className={styles.field}>
      <input
        ref={field}
        enterKeyHint="search"
        autoComplete="off"
        placeholder={hint}
        aria-label={hint}
        value={text}
        onChange={({ target }) => onChange(target.value)}
        onKeyDown={({ key, currentTarget }) => key === 'Enter' && currentTarget.blur()}
      />
      {text ? (
        <button type="button" onClick={clear}>
          Clear
        </button>
      ) : (
        <Icon src={shellImages.searchGrey} height={20} />
      )}
    </div>
  );
}
