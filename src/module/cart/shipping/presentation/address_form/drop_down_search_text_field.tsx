/*
 * Lets the shopper choose one entry of a long list through a button that looks like a field. A tap
 * loads the entries, then opens a bottom sheet with a search input above them. The chosen entry
 * goes back through `onChanged`; the field keeps no copy, so its text changes only when the parent
 * passes a new `selected`.
 */
import { Autocomplete } from '@base-ui/react/autocomplete';
import { useLayoutEffect, useRef } from 'react';
import type { CCList } from '@/core/models/country_currency_list';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { CustomBottomSheet } from '@/core/widgets/popups/custom_bottom_sheet';
import styles from './drop_down_search_text_field.module.css';

interface DropDownSearchTextFieldProps {
  hint: string;
  searchHint: string;
  selected?: CCList;
  /** Asked when the list is opened; with nothing in it, it stays closed. */
  items: () => Promise<CCList[] | undefined>;
  onChanged: (item: CCList) => void;
}

/** A field whose value is chosen from a long list, which a sheet shows and searches. */
export function DropDownSearchTextField({
  hint,
  searchHint,
  selected,
  items,
  onChanged,
}: DropDownSearchTextFieldProps) {
  const context = usePageContext();
  const open = async () => {
    const found = await items();
    // Loading takes time, so the page may have been left meanwhile. The sheet opens only if there
    // are entries and this page is still the navigator's current one.
    if (!found?.length || context.navigator.current !== context) return;
    const list = (
      <SearchList items={found} hint={searchHint} selected={selected} onPick={onChanged} />
    );
    void new CustomBottomSheet().vemraCommon(context, list, hint, { isDismissable: true });
  };
  return (
    <button
      type="button"
      className={styles.field}
      aria-haspopup="dialog"
      aria-label={selected?.name ? `${hint}: ${selected.name}` : undefined}
      data-empty={!selected?.name || undefined}
      onClick={() => void open()}
    >
      {selected?.name || hint}
    </button>
  );
}

interface SearchListProps {
  items: CCList[];
  hint: string;
  selected?: CCList;
  onPick: (item: CCList) => void;
}

function SearchList({ items, hint, selected, onPick }: SearchListProps) {
  // Read inside the sheet's body, this context stands for the sheet and not the page beneath,
  // which is why `pick` can close it.
  const sheet = usePageContext();
  const list = useRef<HTMLDivElement>(null);
  // Runs once, before the first paint, so the list appears already at the current choice and later
  // searching does not move it back. With an item at 900 and a list 400 high, the scroll becomes
  // 900 - 200 = 700. Near the top the result is negative, which the browser treats as 0.
  useLayoutEffect(() => {
    const current = list.current!.querySelector<HTMLElement>('[data-current]');
    if (current) list.current!.scrollTop = current.offsetTop - list.current!.clientHeight / 2;
  }, []);
  // The sheet is told to close before the parent hears of the choice, so whatever `onPick` starts
  // comes after that.
  const pick = (item: CCList) => {
    sheet.close();
    onPick(item);
  };
  return (
    <div className={styles.search}>
      <Autocomplete.Root inline open items={items} itemToStringValue={({ name = '' }) => name}>
        <Autocomplete.Input className={styles.input} placeholder={hint} enterKeyHint="search" />
        <div ref={list} className={styles.list}>
          <Autocomplete.Empty className={styles.empty}>Nothing found</Autocomplete.Empty>
          <Autocomplete.List>
            {(item: CCList) => (
              <Autocomplete.Item
                key={item.id}
                value={item}
                className={styles.item}
                data-current={item.id === selected?.id || undefined}
                onClick={() => pick(item)}
              >
                {item.name}
              </Autocomplete.Item>
            )}
          </Autocomplete.List>
        </div>
      </Autocomplete.Root>
    </div>
  );
}
