import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';

const file = '@fontsource-variable/playfair-display/files/playfair-display-latin-wght-normal.woff2';

/** The font of the brand, for the sandbox's own pages and posters. */
export const serifFont = () => readFile(createRequire(import.meta.url).resolve(file));
