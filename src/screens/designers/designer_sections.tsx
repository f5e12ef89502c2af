/*
 * Turns the designers and the search text into rows, and the rows into the places where letters
 * begin. The row window draws from the first, the letter strip scrolls by the second, and both
 * share one scroller.
 */
import { useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { track } from '@/shop/tracking/track';
import { PullToRefresh } from '@/core/scrolling/pull_to_refresh';
import { RowWindow } from '@/core/scrolling/row_window';
import type { DesignerDirectory, ListName } from './designer_directory';
import { DesignerItem } from './designer_item';
import { rowsOf, sectionsOf, type DesignerRow, type Letters } from './directory_rows';
import styles from './designer_sections.module.css';
import { LetterStrip } from './letter_strip';

/** Up to this many rows, the list needs no strip of letters. */
const FEW = 12;

interface DesignerSectionsProps {
  directory: DesignerDirectory;
  name: ListName;
  designers: Letters;
  /** Only names that begin with this text are shown. */
  text: string;
}

/** Hundreds of names under their letters, and the strip that leads to a letter. */
export function DesignerSections({ directory, name, designers, text }: DesignerSectionsProps) {
  const scroller = useRef<HTMLElement>(null);
  // Both results must come from the same rows, as the strip scrolls to sums of their heights. With
  // three designers under the first letter, the second begins at 36 + 3 * 48 = 180.
  const rows = useMemo(() => rowsOf(designers, text), [designers, text]);
  const sections = useMemo(() => sectionsOf(rows), [rows]);
  // Trimmed as in rowsOf, so a text of mere spaces filters nothing and keeps the strip.
  const isSearching = text.trim() !== '';
  // Stays the same object while typing goes on from "a" to "as", so draw keeps its identity too.
  const place = useMemo(() => ({ list: name, isSearching }), [name, isSearching]);
  const draw = useCallback(
    ({ letter, designer }: DesignerRow) =>
      designer ? (
        <DesignerItem directory={directory} designer={designer} place={place} />
      ) : (
        <LetterBand letter={letter} isSearching={place.isSearching} />
      ),
    [directory, place],
  );
  // Runs before the browser paints, so the new matches don't appear for a moment at the old scroll
  // position.
  useLayoutEffect(() => {
    scroller.current!.scrollTop = 0;
  }, [text]);
  return (
    <div className={styles.frame}>
      <PullToRefresh
        className={styles.list}
        scroller={scroller}
        onRefresh={directory[name].refresh}
      >
        {rows.length === 0 && <p className={styles.none}>No match</p>}
        <RowWindow rows={rows} scroller={scroller} draw={draw} glides={name === 'mine'} />
      </PullToRefresh>
      {!isSearching && rows.length > FEW && <LetterStrip sections={sections} scroller={scroller} />}
    </div>
  );
}

/**
 * A tap on a heading is reported but moves nothing; while searching it isn't even reported.
 */
function LetterBand({ letter, isSearching }: { letter: string; isSearching: boolean }) {
  const tell = () =>
    track('Designer Start alphabet first view clicked', 'Designer Catalog', letter);
  return (
    <h2 className={styles.letter} onClick={isSearching ? undefined : tell}>
      {letter}
    </h2>
  );
}
