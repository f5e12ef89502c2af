/*
 * Defines the stylists' edits and tells which of them a product belongs to, by its occasions and
 * price.
 */
import { slug } from './slug';
import type { Product } from './product';

export interface Edit {
  id: number;
  name: string;
  path: string;
}

/** What the shop's stylists put together: everything for one occasion, in a price that fits it. */
const rows: [id: number, name: string, occasion: string, from: number, to: number][] = [
  [31, 'The Bridal Edit', 'Wedding Wear', 90_000, Infinity],
  [32, 'The Good Guest', 'Wedding Wear', 0, 60_000],
  [33, 'Henna Hours', 'Mehendi Wear', 0, 80_000],
  [34, 'After Eight', 'Cocktail Party Wear', 0, Infinity],
  [35, 'A Plain Tuesday', 'Day Wear', 0, 20_000],
];

export const edits: Edit[] = rows.map(([id, name]) => ({
  id,
  name,
  path: `/vemra-curates/${slug(name)}/${id}`,
}));

export const editsWith = ({ occasions, price }: Product): Edit[] =>
  edits.filter((_, index) => {
    // Edits and rows share their order, so the index finds the rule. Both price limits count: a
    // wedding piece at 60,000 is in The Good Guest, one at 75,000 in neither wedding edit.
    const [, , occasion, from, to] = rows[index]!;
    return from <= price && price <= to && occasions.some(({ name }) => name === occasion);
  });
