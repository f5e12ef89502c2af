import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import type { Font } from 'opentype.js';

const require = createRequire(import.meta.url);

// Node takes the package's older form, whose exports have no names.
const { parse } = require('opentype.js') as typeof import('opentype.js');

const fonts = new Map<string, Promise<Font>>();

/** Words in pictures are drawn: nobody knows which fonts a machine has. */
export function font(family: string, weight: number): Promise<Font> {
  const file = `@fontsource/${family}/files/${family}-latin-${weight}-normal.woff`;
  const known = fonts.get(file) ?? read(file);
  fonts.set(file, known);
  return known;
}

async function read(file: string): Promise<Font> {
  const bytes = await readFile(require.resolve(file));
  return parse(new Uint8Array(bytes).buffer);
}
