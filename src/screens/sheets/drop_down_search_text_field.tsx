import { useLayoutEffect, useRef, useState } from 'react';
import type { CCList } from '@/shop/country/country_currency_list';
import { usePageContext } from '@/core/navigation/page_context';
import { containsText } from '@/core/utils/texts';
import { Chevron } from '@/core/widgets/chevron';
import { openSheet } from './open_sheet';
import styles from './drop_down_search_text_field.module.css';

interface DropDownSearchTextFieldProps {
  hint: string;
  /** The hint in the search field. If left out, the list is short and has no search. */
  searchHint?: string;
  selected?: CCList;
  /** The text in the field; by default the name of the selected item. */
  shown?: string;
  /** Called when the list is opened. If it returns no items, the list stays closed. */
  items: () => Promise<CCList[] | undefined>;
  onChanged: (item: CCList) => void;
}

/** A field whose value is chosen from a searchable list in a sheet. */
export function DropDownSearchTextField({
  hint,
  searchHint,
  selected,
  shown = selected?.name,
  items,
  onChanged,
}: DropDownSearchTextFieldProps) {
  const context = usePageContext();
  const open = async () => {
    const found = await items();
    if (!found?.length) return;
    const list = (
      <SearchList items={found} hint={searchHint} selected={selected} onPick={onChanged} />
    );
    void openSheet(context, (sheets) =>
      sheets.vemraCommon(context, list, hint, { isDismissable: true }),
    );
  };
  return (
    <button
      type="button"
      className={styles.field}
      aria-haspopup="dialog"
      aria-label={shown ? `${hint}: ${shown}` : undefined}
      data-empty={!shown || undefined}
      onClick={() => void open()}
    >
      {shown || hint}
      <Chevron />
    </button>
  );
}

interface SearchListProps {
  items: CCList[];
  hint?: string;
  selected?: CCList;
  onPick: (item: CCList) => void;
}

function SearchList({ items, hint, selected, onPick }: SearchListProps) {
  const sheet = usePageContext();
  const list = useRef<HTMLUListElement>(null);
  const [query, setQuery] = useState('');
  useLayoutEffect(() => {
    const current = list.current!.querySelector<HTMLElement>('[aria-current]');
    if (current) list.current!.scrollTop = current.offsetTop - list.current!.clientHeight / 2;
  }, []);
  const pick = (item: CCList) => {
    sheet.close();
    onPick(item);
  };
  const found = items.filter(({ name = '' }) => containsText(name, query));
  return (
    <div className={styles.search}>
      {hint && (
        <input
          className={styles.input}
          placeholder={hint}
          aria-label={hint}
          enterKeyHint="search"
          value={query}
          onChange={({ target }) => setQuery(target.value)}
        />
      )}
      <ul ref={list} className={styles.list}>
        {found.map((item) => (
          <li key={item.id ?? item.name}>
            <button
              type="button"
              aria-current={isSame(item, selected) || undefined}
              onClick={() => pick(item)}
            >
              {item.name}
            </button>
          </li>
        ))}
        {found.length === 0 && <li className={styles.empty}>Nothing found</li>}
      </ul>
    </div>
  );
}

/** Currencies have no ids, so names are compared as well. */
const isSame = (item: CCList, other?: CCList) => item.id === other?.id && item.name === other?.name;
