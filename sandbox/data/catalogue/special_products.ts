import { draftOf, type Row } from './known_products';
import type { Draft } from './made_up_products';
import type { Offered, Product } from './product';
import { sizeRuns } from './sizes';

interface Special {
  /** What is special about it. */
  label: string;
  piece: Row;
  twist?: Partial<Product>;
}

const [, s, m, l, xl] = sizeRuns.clothing.map((size): Offered => ({ ...size, pieces: 5 }));
const offered = (...sizes: (Offered | undefined)[]) => sizes.filter((size) => size !== undefined);
const soldOut = offered(s, m, l).map((size) => ({ ...size, pieces: 0 }));

/** One of each kind that a shopper seldom meets. The landing page "every-piece" leads to them. */
const specials: Special[] = [
  {
    label: 'Dearer in XL',
    piece: [100_701, 'Saffron Gota Sharara', 552, 20_000, 0, 'Sharara Sets', 'saffron'],
    twist: { sizes: offered(s, m, xl && { ...xl, dearer: 2_000 }) },
  },
  {
    label: 'One size only',
    piece: [100_702, 'Sage Sample Kurta Set', 534, 14_500, 20, 'Embroidered Kurta Sets', 'sage'],
    twist: { sizes: offered(m) },
  },
  {
    label: 'Fits everybody',
    piece: [100_703, 'Seed Pearl Evening Clutch', 532, 12_000, 0, 'Evening Bags', 'ivory'],
  },
  {
    label: 'No sizes',
    piece: [100_704, 'Lilac One-Off Gown', 542, 96_000, 0, 'Evening Gowns', 'lilac'],
    twist: { sizes: [] },
  },
  {
    label: 'Out of stock',
    piece: [100_705, 'Teal Tissue Saree', 520, 34_000, 10, 'Silk Sarees', 'teal'],
    twist: { sizes: soldOut },
  },
  {
    label: 'Price on request',
    piece: [100_706, 'Crimson Heirloom Lehenga', 501, 460_000, 0, 'Bridal Lehengas', 'crimson'],
    twist: { isOnRequest: true },
  },
  {
    label: 'With a video',
    piece: [100_707, 'Rose Twirl Lehenga Set', 556, 88_000, 0, 'Evening Lehengas', 'rose'],
    twist: { film: 'rose-twirl-lehenga.webm' },
  },
  {
    label: 'Made to measure',
    piece: [100_708, 'Blush Organza Lehenga Set', 533, 52_000, 0, 'Light Lehengas', 'blush'],
    twist: { isCustomizable: true },
  },
  {
    label: 'Made to order, and only as it is',
    piece: [100_714, 'Powder Blue Pleated Gown', 542, 68_000, 0, 'Evening Gowns', 'powder'],
    twist: { isCustomizable: true },
  },
  {
    label: 'Made to measure, but not now',
    piece: [100_715, 'Gold Tissue Lehenga Set', 533, 74_000, 0, 'Light Lehengas', 'gold'],
    twist: { isCustomizable: true },
  },
  {
    label: 'For men',
    piece: [100_709, 'Midnight Jacquard Bandhgala', 513, 58_000, 0, 'Bandhgalas', 'midnight'],
  },
  {
    label: 'For children',
    piece: [100_710, 'Mustard Gota Twirl Dress', 557, 9_500, 0, 'Girls’ Party Dresses', 'mustard'],
  },
  {
    label: 'Wide pictures',
    piece: [100_711, 'Lotus Brass Lamp', 514, 18_500, 0, 'Brass Lamps', 'gold'],
  },
  {
    label: 'Goes with one other',
    piece: [100_716, 'Moss Ikat Kurta Set', 508, 11_800, 0, 'Everyday Kurta Sets', 'sage'],
    twist: { companions: 1 },
  },
  {
    label: 'Goes with nothing',
    piece: [100_717, 'Ivory Suzani Cushions', 514, 6_400, 0, 'Embroidered Cushions', 'ivory'],
    twist: { companions: 0 },
  },
  {
    label: 'Not active',
    piece: [100_712, 'Coral Crêpe Drape Gown', 511, 64_000, 0, 'Draped Gowns', 'coral'],
    twist: { state: 'paused' },
  },
  {
    label: 'Withdrawn',
    piece: [100_713, 'Wine Velvet Anarkali', 539, 47_000, 0, 'Festive Anarkalis', 'wine'],
    twist: { state: 'withdrawn' },
  },
];

/** Popular enough to be found, and not so popular that they fill the first pages. */
const usual = { popularity: 0.4, isCustomizable: false };

export const specialProducts = (bestseller: (draft: Omit<Draft, 'isNew'>) => Product): Product[] =>
  specials.map(({ piece, twist }) => ({ ...bestseller(draftOf(piece)), ...usual, ...twist }));

export const specialLabels: [id: number, label: string][] = specials.map(
  ({ piece: [id], label }) => [id, label],
);
