/*
 * Puts the whole catalogue together once and keeps it in memory by id. Known and special products
 * become bestsellers, made-up drafts get their missing traits from a seeded random source, and
 * both `products` and `productOf` read the same map.
 */
import { seededRandom } from '../../pictures/core/random';
import { knownProducts } from './known_products';
import { madeUpProducts, type Draft } from './made_up_products';
import type { Product } from './product';
import { specialProducts } from './special_products';

let sold: Product[] | undefined;
let byId: Map<number, Product> | undefined;

/** Everything that the shop sells, oldest first. Made when it is first asked for. */
export function products(): Product[] {
  // The filter looks at `state`, not at `sizes`, so a sold-out product is still listed.
  sold ??= [...inBooks().values()].filter(({ state }) => state === undefined);
  return sold;
}

/** Finds any product, even one that is no longer sold. */
export const productOf = (id: number): Product | undefined => inBooks().get(id);

function inBooks(): Map<number, Product> {
  // The order of these groups is the order of `products()`. Should an id occur twice, the later
  // product takes the place of the earlier one.
  byId ??= new Map(
    [
      ...knownProducts().map(bestseller),
      ...specialProducts(bestseller),
      ...madeUpProducts().map(completed),
    ].map((product) => [product.id, product]),
  );
  return byId;
}

const DEAREST_WITH_PRICE = 380_000;

function completed(draft: Draft): Product {
  // Seeded by the id, so a product gets the same traits on each run. They are drawn in sequence: a
  // draw that is added or moved changes those after it.
  const random = seededRandom(`product ${draft.id}`);
  const { kind } = draft.range;
  const isFinished = random.chance(0.3);
  const isSoldOut = random.chance(0.03);
  return {
    ...draft,
    weeks: isFinished ? random.pick([0, 0, 1]) : random.pick([2, 3, 3, 4, 5]),
    stock: isFinished ? random.pick(['bought', 'consigned', 'returned'] as const) : undefined,
    sizes: kind.sizes
      .filter(() => kind.sizes.length === 1 || random.chance(0.85))
      .map((size) => ({ ...size, pieces: isFinished ? random.pick([1, 2, 5]) : 20 }))
      .filter(() => !isSoldOut),
    occasions: kind.occasions.filter(() => random.chance(0.6)),
    popularity: random.between(0, 0.95),
    isOnRequest: draft.price > DEAREST_WITH_PRICE,
    isCustomizable: !isFinished && kind.department.name !== 'Home Decor' && random.chance(0.5),
    staysInIndia: kind.department.name === 'Home Decor' && random.chance(0.3),
  };
}

/** Landing pages and seeded bags rely on these, so they never run out. */
const bestseller = (draft: Omit<Draft, 'isNew'>, place = 0): Product => ({
  ...completed({ ...draft, isNew: false }),
  sizes: draft.range.kind.sizes.map((size) => ({ ...size, pieces: 5 })),
  occasions: draft.range.kind.occasions,
  popularity: 1 - place / 1000,
});
