/** As some services write and expect numbers, always with a decimal point: "317.0". */
export const realText = (value: number): string =>
  Number.isInteger(value) ? value.toFixed(1) : String(value);

const withCapital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** "lehenga_sets-new" becomes "Lehenga sets new". */
export const stringFormalCase = (text: string): string => withCapital(text).replace(/[_-]/g, ' ');

export const algoliaNameFormatter = (text: string): string => text.replaceAll('-', ' ');

export const encodedQuery = (text: string): string => encodeURIComponent(text.trim());

export const toCapitalized = (text: string): string => withCapital(text.toLowerCase());

/** Capitalises every word and leaves the spaces between them as they are. */
export const onlyCapitalize = (text: string): string =>
  text.split(' ').map(toCapitalized).join(' ');

export const toTitleCase = (text: string): string => onlyCapitalize(text.replace(/ +/g, ' '));

/** Typing "reunion " finds "La Réunion". */
export const containsText = (name: string, typed: string): boolean =>
  plain(name).includes(plain(typed));

const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').trim().toLowerCase();

/** For comparing what was typed with a text that the shop may have written in its own way. */
export const spelling = (text: string | number = ''): string =>
  plain(String(text)).replaceAll(/\s/g, '');

/** The text, or undefined if it is empty or "null", which the shop sends for an unknown value. */
export const known = (text: string | null | undefined): string | undefined =>
  text && text !== 'null' ? text : undefined;

/** The known parts of an address, with the mark between them. */
export const joined = (mark: string, ...parts: (string | undefined)[]): string =>
  parts.filter(known).join(mark);
