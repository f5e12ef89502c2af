import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';

const components = import.meta.glob<string>('/src/**/*.tsx', {
  query: '?raw',
  import: 'default',
  eager: true,
});

const sheets = Object.keys(import.meta.glob('/src/**/*.css'));

const found = (pattern: RegExp, text: string) =>
  new Set(Array.from(text.matchAll(pattern), (at) => at[1]!));

/** TypeScript doesn't notice a class name that is missing from the style sheet. */
test('every class name in a component exists in its style sheet', () => {
  const missing = Object.entries(components).flatMap(([path, code]) => {
    const [, sheet] = /import styles from '(\..*)';/.exec(code) ?? [];
    if (!sheet) return [];
    const rules = readFileSync(join(process.cwd(), dirname(path), sheet), 'utf8');
    const written = found(/\.([a-z]\w*)/gi, rules);
    return [...found(/\bstyles\.(\w+)/g, code)]
      .filter((name) => !written.has(name))
      .map((name) => `${path}: ${name}`);
  });
  expect(missing).toEqual([]);
});

/** A misspelt variable is no error: the text or colour silently stays as it was. */
test('every CSS variable in a style sheet is defined somewhere', () => {
  const rules = sheets.map((path) => readFileSync(join(process.cwd(), path), 'utf8')).join('\n');
  const set = found(/(--[\w-]+)'?:/g, [rules, ...Object.values(components)].join('\n'));
  const missing = [...found(/var\((--[\w-]+)\)/g, rules)].filter((name) => !set.has(name));
  expect(missing).toEqual([]);
});
