import { products } from '../data/catalogue/all_products';
import { isInStock, type Product } from '../data/catalogue/product';

/** How well a piece fits another one; what has no number doesn't go with it at all. */
type Fit = (piece: Product, other: Product) => number | undefined;

const occasionsInCommon = ({ occasions }: Product, other: Product): number =>
  occasions.filter((occasion) => other.occasions.includes(occasion)).length;

/** From 0 to 1. */
const pricedAlike = (piece: Product, other: Product): number =>
  Math.min(piece.price, other.price) / Math.max(piece.price, other.price);

const departmentOf = ({ range }: Product): string => range.kind.department.name;

const adornments = ['Accessories', 'Jewellery'];

const fits = {
  /** More of its kind. */
  similar: (piece, other) =>
    piece.range.kind === other.range.kind
      ? 2 * Number(piece.shade === other.shade) +
        Number(piece.range === other.range) +
        pricedAlike(piece, other)
      : undefined,

  /** What completes it: bags, shoes and jewellery for the same occasion. */
  look: (piece, other) =>
    adornments.includes(departmentOf(other)) && piece.range.kind !== other.range.kind
      ? occasionsInCommon(piece, other) + Number(piece.shade === other.shade) + other.popularity
      : undefined,

  /** Other things of the same houses. */
  together: (piece, other) =>
    piece.range.kind !== other.range.kind && departmentOf(piece) === departmentOf(other)
      ? 3 * Number(piece.designer === other.designer) + occasionsInCommon(piece, other)
      : undefined,

  /** What the same shoppers have looked at. */
  viewed: (piece, other) =>
    departmentOf(piece) === departmentOf(other)
      ? 2 * other.popularity + pricedAlike(piece, other)
      : undefined,
} satisfies Record<string, Fit>;

export type Recommendation = keyof typeof fits;

/** What the shop recommends beside a piece, the best first. */
export function companionsOf(piece: Product, as: Recommendation, limit: number): Product[] {
  return products()
    .filter((other) => other !== piece && isInStock(other))
    .map((other) => [fits[as](piece, other), other] as const)
    .filter((found): found is [number, Product] => found[0] !== undefined)
    .toSorted(([one], [other]) => other - one)
    .slice(0, Math.min(limit, piece.companions ?? limit))
    .map(([, other]) => other);
}
