import {
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  type RefObject,
} from 'react';
import { ValueNotifier } from '@/core/state/change_notifier';
import { track } from '@/core/tracking/track';
import { PullToRefresh } from '@/core/widgets/pull_to_refresh';
import { RowWindow } from '@/core/widgets/row_window';
import type { DesignerDirectory, ListName } from './designer_directory';
import { DesignerItem } from './designer_item';
import {
  rowsOf,
  sectionAt,
  sectionsOf,
  type DesignerRow,
  type Letters,
  type Section,
} from './designer_rows';
import styles from './designer_sections.module.css';
import { LetterStrip } from './letter_strip';

/** So many rows are found without letters to jump by. */
const FEW = 12;

interface DesignerSectionsProps {
  directory: DesignerDirectory;
  name: ListName;
  designers: Letters;
  /** Names that begin otherwise are left out. */
  text: string;
}

/** Hundreds of names under their letters, and the strip that leads to a letter. */
export function DesignerSections({ directory, name, designers, text }: DesignerSectionsProps) {
  const scroller = useRef<HTMLElement>(null);
  const rows = useMemo(() => rowsOf(designers, text), [designers, text]);
  const sections = useMemo(() => sectionsOf(rows), [rows]);
  const isSearching = text.trim() !== '';
  const draw = useCallback(
    ({ letter, designer }: DesignerRow) =>
      designer ? (
        <DesignerItem
          directory={directory}
          designer={designer}
          place={{ list: name, isSearching }}
        />
      ) : (
        <LetterBand letter={letter} isSearching={isSearching} />
      ),
    [directory, name, isSearching],
  );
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
      {!isSearching && rows.length > FEW && <Strip sections={sections} scroller={scroller} />}
    </div>
  );
}

function LetterBand({ letter, isSearching }: { letter: string; isSearching: boolean }) {
  const tell = () =>
    track('Designer Start alphabet first view clicked', 'Designer Catalog', letter);
  return (
    <h2 className={styles.letter} onClick={isSearching ? undefined : tell}>
      {letter}
    </h2>
  );
}

interface StripProps {
  sections: readonly Section[];
  scroller: RefObject<HTMLElement | null>;
}

function Strip({ sections, scroller }: StripProps) {
  const [current] = useState(() => new ValueNotifier(sections[0]?.letter ?? ''));
  const known = useMemo(() => new Set(sections.map(({ letter }) => letter)), [sections]);
  /** The last letters don't reach the top of the screen, and are where they were asked for all the same. */
  const jumpedTo = useRef(-1);
  useEffect(() => {
    const list = scroller.current!;
    const look = () => {
      if (list.scrollTop === jumpedTo.current) return;
      const { letter = '' } = sections.findLast(({ top }) => top <= list.scrollTop) ?? {};
      current.value = letter;
    };
    list.addEventListener('scroll', look, { passive: true });
    return () => list.removeEventListener('scroll', look);
  }, [scroller, sections, current]);

  const jump = (letter: string) => {
    const section = sectionAt(sections, letter);
    if (!section) return;
    const list = scroller.current!;
    list.scrollTop = section.top;
    jumpedTo.current = list.scrollTop;
    current.value = section.letter;
  };
  const tell = (letter: string) =>
    track('Designer Start alphabet on scroll clicked', 'Designer Catalog', letter);
  return <LetterStrip current={current} known={known} onLetter={jump} onChosen={tell} />;
}
