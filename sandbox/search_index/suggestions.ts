import MiniSearch from 'minisearch';
import { products } from '../data/catalogue/all_products';

/** The index of what shoppers have typed before. */
export const SUGGESTIONS = 'products_query_suggestions';

/** Made from the catalogue, so that every phrase finds products. */
function phrasesOf(): string[] {
  const phrases = products().flatMap(({ range, designer, shade, occasions }) => {
    const kind = range.kind.name;
    return [
      kind,
      range.name,
      designer.name,
      `${shade.colour.name} ${kind}`,
      `${shade.name} ${range.name}`,
      `${designer.name} ${kind}`,
      ...occasions.map(({ name }) => `${name.replace(' Wear', '')} ${kind}`),
    ];
  });
  return [...new Set(phrases.map((phrase) => phrase.toLowerCase()))];
}

let engine: MiniSearch | undefined;

/** Phrases with words that begin like those typed so far, the shortest first. */
export function suggest(words: string): string[] {
  if (!engine) {
    engine = new MiniSearch({ idField: 'phrase', fields: ['phrase'] });
    engine.addAll(phrasesOf().map((phrase) => ({ phrase })));
  }
  const ask = (fuzzy: number) =>
    engine!.search(words, { combineWith: 'AND', prefix: true, fuzzy }).map(({ id }) => String(id));
  const exact = ask(0);
  return exact.length > 0 ? exact : ask(0.35);
}
