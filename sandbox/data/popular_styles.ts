import { products } from './catalogue/all_products';
import { sliderCard } from './catalogue/answers/product_card';
import type { Product } from './catalogue/product';

export type ProductCard = ReturnType<typeof sliderCard>;

const ON_A_SLIDER = 12;
const FRESH_DESIGNERS = 30;

/** What can be bought in a department, or in all of them. */
const inStock = (department: number): Product[] =>
  products().filter(
    ({ sizes, range }) =>
      sizes.length > 0 && (department === 0 || range.kind.department.id === department),
  );

export const bestsellers = (department = 0): Product[] =>
  inStock(department).toSorted((one, other) => other.popularity - one.popularity);

/** The cards of a slider. */
export const popularStyles = (department?: number): ProductCard[] =>
  bestsellers(department).slice(0, ON_A_SLIDER).map(sliderCard);

export const newestStyles = (department = 0): ProductCard[] =>
  inStock(department).slice(-ON_A_SLIDER).reverse().map(sliderCard);

/** Who has brought something new, the latest first. */
export function freshDesigners(): number[] {
  const latest = products().toReversed();
  return [...new Set(latest.map(({ designer }) => designer.id))].slice(0, FRESH_DESIGNERS);
}
