import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

/**
 * `import close from './Close.svg?icon'` gives the lines of a picture, which `Icon` draws as part of
 * the page. A browser opens a document of its own for each SVG in an `<img>`, and that takes a slow
 * phone about 10 ms.
 */
export function icons(): Plugin {
  return {
    name: 'icons',
    enforce: 'pre',
    load(id) {
      const [file, query] = id.split('?');
      if (query !== 'icon') return null;
      return `export default ${JSON.stringify(readIcon(readFileSync(file!, 'utf8')))}`;
    },
  };
}

/** The picture's own colours and strokes move to a group inside of it. */
function readIcon(svg: string): IconShapes {
  const [, attributes = '', shapes = ''] = /<svg([^>]*)>(.*)<\/svg>/s.exec(svg) ?? [];
  const [, viewBox = ''] = /viewBox="([^"]*)"/.exec(attributes) ?? [];
  const look = attributes.match(/(fill|stroke[a-z-]*)="[^"]*"/g) ?? [];
  return { viewBox, shapes: `<g ${look.join(' ')}>${shapes}</g>` };
}
