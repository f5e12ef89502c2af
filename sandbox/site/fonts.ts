import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';

const font = (file: string) => () =>
  readFile(createRequire(import.meta.url).resolve(`@fontsource-variable/${file}`));

/** The fonts of the brand, for the pages that the sandbox serves itself. */
export const serifFont = font('playfair-display/files/playfair-display-latin-wght-normal.woff2');
export const sansFont = font('roboto/files/roboto-latin-wght-normal.woff2');
