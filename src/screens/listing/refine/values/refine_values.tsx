/*
 * Turns values into rows of known height, with optional letter headings, and has a RowWindow draw
 * them inside the scrolling element. Ticks are passed up through onChange.
 */
import { useCallback, useMemo, useRef } from 'react';
import type { RefineModel } from '@/shop/listing/refine_model';
import { RowWindow, type Row } from '@/core/scrolling/row_window';
import type { GroupName } from '../refine_groups';
import type { RefineProvider } from '../refine_provider';
import { RefineCheckboxWidget } from './refine_checkbox_widget';
import styles from './refine_values.module.css';

interface RefineValuesProps {
  refine: RefineProvider;
  name: GroupName;
  values: readonly RefineModel[];
  /** Shows the first letters as headings between the values. */
  hasLetters?: boolean;
  onChange: (value: RefineModel) => void;
}

interface ValueRow extends Row {
  value: RefineModel | string;
}

/** Values to tick. There may be hundreds, so only those near the screen are in the page. */
export function RefineValues(props: RefineValuesProps) {
  const { refine, name, values, hasLetters = false, onChange } = props;
  const scroller = useRef<HTMLElement>(null);
  // Kept between renders, so a long list is gone through again only when the values or the
  // headings change.
  const rows = useMemo(() => rowsOf(values, hasLetters), [values, hasLetters]);
  const draw = useCallback(
    ({ value }: ValueRow) =>
      typeof value === 'string' ? (
        <h2 className={styles.letter}>{value}</h2>
      ) : (
        <RefineCheckboxWidget refine={refine} name={name} value={value} onChange={onChange} />
      ),
    [refine, name, onChange],
  );
  return (
    <main ref={scroller} className={styles.list}>
      {rows.length === 0 && <p className={styles.none}>No match</p>}
      <RowWindow rows={rows} scroller={scroller} draw={draw} />
    </main>
  );
}

const HEIGHT = 40;
const LETTER_HEIGHT = 32;

function rowsOf(values: readonly RefineModel[], hasLetters: boolean): ValueRow[] {
  return values.flatMap((value, index) => {
    const row = { key: `${value.selfId}`, height: HEIGHT, value };
    const letter = firstOf(value);
    // Compares with the previous value only, so values have to come sorted by first letter or a
    // heading repeats. Anita, Asha, Bela give A, Anita, Asha, B, Bela: two headings and three
    // values, 184 high in all.
    const isNew = index === 0 || letter !== firstOf(values[index - 1]!);
    if (!hasLetters || !isNew) return row;
    return [{ key: `letter ${index}`, height: LETTER_HEIGHT, value: letter }, row];
  });
}

/**
 * Spreading splits by code point, so a character made of two code units stays whole. A missing
 * name gives an empty text.
 */
const firstOf = ({ name = '' }: RefineModel): string => [...name][0] ?? '';
