import type { Designer } from '@/shop/designers/designer_model';
import type { Row } from '@/core/scrolling/row_window';

export interface DesignerRow extends Row {
  letter: string;
  /** If left out, the row is the heading with the letter itself. */
  designer?: Designer;
}

const LETTER_HEIGHT = 36;
const HEIGHT = 48;

export type Letters = ReadonlyMap<string, readonly Designer[]>;

/** The letters, each with those of its designers whose names begin with the text. */
export function rowsOf(designers: Letters, text: string): DesignerRow[] {
  const beginning = text.trim().toLowerCase();
  const rows = new Map<string, DesignerRow>();
  for (const [letter, group] of designers) {
    const found = group.filter(({ name = '' }) => name.toLowerCase().startsWith(beginning));
    if (found.length > 0) rows.set(letter, { key: letter, height: LETTER_HEIGHT, letter });
    for (const designer of found) {
      // The shop may list a designer twice under a letter; she is shown once.
      const key = `${letter} ${designer.id ?? designer.name}`;
      rows.set(key, { key, height: HEIGHT, letter, designer });
    }
  }
  return [...rows.values()];
}

export interface Section {
  letter: string;
  top: number;
}

/** Where each letter begins. */
export function sectionsOf(rows: readonly DesignerRow[]): Section[] {
  const sections: Section[] = [];
  let top = 0;
  for (const { letter, designer, height } of rows) {
    if (!designer) sections.push({ letter, top });
    top += height;
  }
  return sections;
}

const NUMBERS = '0-9';
/** The strip always offers these, whichever letters the shop sends. */
export const letters: readonly string[] = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ', NUMBERS];

/** Names that begin with something else come last, whichever letter the shop gives them. */
export function sectionAt(sections: readonly Section[], letter: string): Section | undefined {
  const found = sections.find((section) => section.letter === letter);
  return (
    found ?? (letter === NUMBERS ? (sections.at(letters.length - 1) ?? sections.at(-1)) : undefined)
  );
}
