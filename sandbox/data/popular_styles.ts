import { products } from './catalogue/all_products';
import type { Product } from './catalogue/product';

const ON_A_SLIDER = 12;
const FRESH_DESIGNERS = 30;

/** What can be bought in a department, or in all of them. */
const inStock = (department = 0): Product[] =>
  products().filter(
    ({ sizes, range }) =>
      sizes.length > 0 && (department === 0 || range.kind.department.id === department),
  );

export const bestsellers = (department?: number): Product[] =>
  inStock(department).toSorted((one, other) => other.popularity - one.popularity);

/** As many as fit on a slider. */
export const popularStyles = (department?: number): Product[] =>
  bestsellers(department).slice(0, ON_A_SLIDER);

export const newestStyles = (department?: number): Product[] =>
  inStock(department).slice(-ON_A_SLIDER).reverse();

/** Who has brought something new, the latest first. */
export function freshDesigners(): number[] {
  const latest = products().toReversed();
  return [...new Set(latest.map(({ designer }) => designer.id))].slice(0, FRESH_DESIGNERS);
}
