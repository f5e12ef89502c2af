import { designerOf } from './designers';
import { ranges } from './categories';
import { shadeOf } from './colours';
import type { Draft } from './made_up_products';

type Shade = Parameters<typeof shadeOf>[0];
export type Row = [
  id: number,
  name: string,
  designer: number,
  price: number,
  off: number,
  range: string,
  shade: Shade,
  celebrity?: string,
];

/** Pieces that landing pages, bags and wishlists speak of. */
const rows: Row[] = [
  [100_214, 'Rose Zardozi Lehenga Set', 501, 148_000, 0, 'Evening Lehengas', 'rose', 'Mira Dastan'],
  [100_118, 'Emerald Silk Saree', 505, 62_500, 10, 'Silk Sarees', 'emerald'],
  [100_122, 'Ivory Mirror Anarkali', 504, 54_000, 0, 'Festive Anarkalis', 'ivory', 'Tanya Verghis'],
  [
    100_307,
    'Midnight Velvet Lehenga',
    516,
    189_000,
    20,
    'Evening Lehengas',
    'midnight',
    'Leena Prakash',
  ],
  [100_131, 'Sage Chikankari Kurta Set', 508, 28_500, 0, 'Embroidered Kurta Sets', 'sage'],
  [100_140, 'Coral Drape Gown', 511, 71_000, 15, 'Draped Gowns', 'coral'],
  [100_152, 'Saffron Bandhani Sharara', 510, 36_900, 0, 'Sharara Sets', 'saffron'],
  [100_163, 'Wine One-Sleeve Gown', 512, 83_000, 0, 'Evening Gowns', 'wine'],
  [100_402, 'Ivory Silk Sherwani', 507, 125_000, 0, 'Silk Sherwanis', 'ivory'],
  [100_411, 'Indigo Bandhgala', 513, 48_000, 10, 'Bandhgalas', 'midnight'],
  [100_419, 'Sage Linen Kurta Set', 510, 16_500, 0, 'Linen & Silk Kurta Sets', 'sage'],
  [100_427, 'Wine Velvet Sherwani', 516, 142_000, 0, 'Velvet Sherwanis', 'wine'],
  [100_602, 'Polki Choker, Emerald Drops', 515, 96_000, 0, 'Chokers', 'emerald'],
  [100_609, 'Moon Pearl Jhumkas', 506, 18_500, 0, 'Jhumkas', 'ivory'],
  [100_615, 'Ruby Line Bangles', 515, 42_000, 25, 'Stacked Bangles', 'crimson'],
  [100_622, 'Seed Pearl Maang Tikka', 506, 12_900, 0, 'Bridal Tikkas', 'blush'],
];

export const knownProducts = (): Omit<Draft, 'isNew'>[] => rows.map(draftOf);

export const draftOf = (row: Row): Omit<Draft, 'isNew'> => {
  const [id, name, designer, price, off, range, shade, celebrity] = row;
  return {
    id,
    name,
    designer: designerOf(designer),
    price,
    off,
    range: ranges.find((one) => one.name === range)!,
    shade: shadeOf(shade),
    celebrity,
  };
};
