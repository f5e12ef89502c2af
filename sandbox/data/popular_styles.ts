import { products } from './catalogue';
import { productCard } from './catalogue/answers/product_card';
import type { Product } from './catalogue/product';

export type ProductCard = ReturnType<typeof productCard>;

const ON_A_SLIDER = 12;

const by = (value: (product: Product) => number) => (one: Product, other: Product) =>
  value(other) - value(one);

const inStock = ({ sizes }: Product) => sizes.length > 0;

const inDepartment = (id: number) => (product: Product) =>
  !id || product.range.kind.department.id === id;

/** What sells best; without a department, of all of them. */
export const bestsellers = (department = 0): Product[] =>
  products()
    .filter(inStock)
    .filter(inDepartment(department))
    .toSorted(by(({ popularity }) => popularity));

/** The cards of a slider. */
export const popularStyles = (department?: number): ProductCard[] =>
  bestsellers(department).slice(0, ON_A_SLIDER).map(productCard);

export const newestStyles = (department = 0): ProductCard[] =>
  products()
    .filter(inStock)
    .filter(inDepartment(department))
    .toSorted(by(({ id }) => id))
    .slice(0, ON_A_SLIDER)
    .map(productCard);
