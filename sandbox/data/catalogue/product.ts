import type { Range } from './categories';
import type { Shade } from './colours';
import type { Designer } from './designers';
import type { Occasion } from './occasions';
import type { Size } from './sizes';
import { slug } from './slug';

export interface Offered extends Size {
  /** How many can still be ordered. */
  pieces: number;
  /** Rupees that it costs more than the others. */
  dearer?: number;
}

/**
 * One piece as the shop knows it. Every service tells of it in a way of its own: those stand in
 * answers/, a file each.
 */
export interface Product {
  id: number;
  name: string;
  designer: Designer;
  range: Range;
  shade: Shade;
  /** Rupees in India, before the discount. */
  price: number;
  /** Whole per cent. */
  off: number;
  /** None when it is sold out for good. */
  sizes: Offered[];
  /** How long it takes to leave the house; 0 is within a day. */
  weeks: number;
  /** Where a finished piece comes from; left out for what is made to order. */
  stock?: 'bought' | 'consigned' | 'returned';
  occasions: Occasion[];
  /** From 0 to 1. */
  popularity: number;
  isNew: boolean;
  isOnRequest: boolean;
  isCustomizable: boolean;
  /** Too heavy or too fragile for a journey abroad. */
  staysInIndia: boolean;
  /** Who was seen in it. */
  celebrity?: string;
  /** The file name of its video. */
  film?: string;
  /** How many products are recommended with it at most; left out where there is no limit. */
  companions?: number;
  /** Kept in the books, but no longer sold: for now, or for good. */
  state?: 'paused' | 'withdrawn';
}

export const productPath = ({ id, name, designer }: Product): string =>
  `/products/${slug(designer.name)}-${slug(name)}/${id}`;

/** The file names of its pictures: the whole piece, then nearer and nearer. */
export function pictureFiles({ id, range, shade }: Product): string[] {
  const name = `${range.kind.picture}-${shade.palette}-${id}`;
  return [`${name}.jpg`, `${name}-close.jpg`, `${name}-detail.jpg`];
}

export const isInStock = ({ sizes }: Product): boolean => sizes.some(({ pieces }) => pieces > 0);

/** Only finished pieces lie in stock. The others are made once somebody has ordered them. */
export const quantityOf = ({ stock }: Product, { pieces }: Offered): number => (stock ? pieces : 0);

export const filmAddress = (file: string): string => `/uploads/film/${file}`;

export const pictureAddress = (file: string): string => `/uploads/product/${file}`;

/** The few words that stand on a product's picture. */
export function labelOf({ isNew, popularity }: Product): string {
  if (isNew) return 'New';
  return popularity > 0.94 ? 'Bestseller' : '';
}
