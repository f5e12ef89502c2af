import { useRef } from 'react';
import { useModel } from '@/core/state/use_model';
import { Icon } from '@/core/widgets/icon';
import { shellImages } from '@/images/shell';
import { refineGroups, type GroupName } from '../data/refine_groups';
import type { RefineProvider } from '../data/refine_provider';
import styles from './refine_search_bar.module.css';

interface RefineSearchBarProps {
  refine: RefineProvider;
  name: GroupName;
}

/** Finds the values of a group by their names. */
export function RefineSearchBar({ refine, name }: RefineSearchBarProps) {
  const field = useRef<HTMLInputElement>(null);
  const text = useModel(refine, (model) => model.searchText(name));
  const clear = () => {
    refine.search(name, '');
    field.current?.focus();
  };
  const hint = `Search ${refineGroups[name].title}`;
  return (
    <div className={styles.field}>
      <input
        ref={field}
        enterKeyHint="search"
        autoComplete="off"
        placeholder={hint}
        aria-label={hint}
        value={text}
        onChange={({ target }) => refine.search(name, target.value)}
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
