import { seededRandom } from '../pictures/core/random';
import { products } from './catalogue/all_products';
import type { Product } from './catalogue/product';

/** What somebody was seen in. */
export interface Look {
  celebrity: string;
  product: Product;
}

const LOOKS = 120;

/** Who they are, and in whose clothes they are seen. */
export const celebrities: readonly [name: string, department: 'Women' | 'Men'][] = [
  ['Leena Prakash', 'Women'],
  ['Mira Dastan', 'Women'],
  ['Tanya Verghis', 'Women'],
  ['Rhea Solanne', 'Women'],
  ['Dev Ashbrook', 'Men'],
  ['Kavya Tremont', 'Women'],
  ['Zoya Quillon', 'Women'],
  ['Arjun Kestrel', 'Men'],
  ['Naina Wilderose', 'Women'],
  ['Ishani Marrow', 'Women'],
];

let seen: Look[] | undefined;

/** All looks. No two celebrities wear the same product. */
export function celebrityLooks(): Look[] {
  seen ??= allLooks();
  return seen;
}

function allLooks(): Look[] {
  const random = seededRandom('celebrities');
  const known = products().flatMap((product) =>
    product.celebrity ? { celebrity: product.celebrity, product } : [],
  );
  const left = products().filter(
    ({ celebrity, sizes, isOnRequest }) => !celebrity && sizes.length > 0 && !isOnRequest,
  );
  const others = Array.from({ length: LOOKS - known.length }, (_, place): Look => {
    const [celebrity, department] = celebrities[place % celebrities.length]!;
    const wardrobe = left.filter(({ range }) => range.kind.department.name === department);
    const product = random.pick(wardrobe);
    left.splice(left.indexOf(product), 1);
    return { celebrity, product };
  });
  return [...known, ...others];
}
