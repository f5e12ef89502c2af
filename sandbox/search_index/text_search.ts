import MiniSearch from 'minisearch';
import { products } from '../data/catalogue/all_products';
import type { Product } from '../data/catalogue/product';

/** How well each product fits, by its id. */
export type Scores = Map<unknown, number>;

const fields = ['title', 'kind', 'colour', 'designer', 'occasions', 'department'];

/** What shoppers say for a department: "mens wedding wear". */
const people: Record<string, string> = { Women: 'women womens', Men: 'men mens', Kids: 'kids kid' };

const documentOf = ({ id, name, designer, range, shade, occasions }: Product) => ({
  id,
  title: name,
  kind: `${range.name} ${range.kind.name}`,
  colour: shade.colour.name,
  designer: designer.name,
  occasions: occasions.map((occasion) => occasion.name).join(' '),
  department: people[range.kind.department.name] ?? range.kind.department.name,
});

let engine: MiniSearch | undefined;

function search(words: string, typos: boolean): Scores {
  if (!engine) {
    engine = new MiniSearch({ fields });
    engine.addAll(products().map(documentOf));
  }
  const results = engine.search(words, {
    combineWith: 'AND',
    boost: { title: 3, kind: 2 },
    // Short names are no better than long ones. What fits alike stays in the order of the index.
    bm25: { k: 1.2, b: 0, d: 0.5 },
    // The last word may still be being typed.
    prefix: (_, index, all) => index === all.length - 1,
    fuzzy: (word) => typos && (word.length > 5 ? 2 : word.length > 3 && 1),
  });
  return new Map(results.map(({ id, score }) => [id, score]));
}

/**
 * Finds what holds all the words. Only when nothing does are misspelt words forgiven, and then, one
 * by one, the last words left out.
 */
export function searchText(query: string, keepsAllWords: boolean): Scores {
  const words = query.split(/\s+/);
  for (let count = words.length; count > 0; count--) {
    const asked = words.slice(0, count).join(' ');
    for (const typos of [false, true]) {
      const scores = search(asked, typos);
      if (scores.size > 0) return scores;
    }
    if (keepsAllWords) break;
  }
  return new Map();
}
