import { designerOf, slug } from './designers';
import { photo } from './photo';

type Row = [
  id: number,
  name: string,
  designer: number,
  price: number,
  off: number,
  picture: string,
];

/** By category id: women, men, jewellery. */
const styles: Record<number, Row[]> = {
  1: [
    [100_214, 'Rose Zardozi Lehenga Set', 501, 148_000, 0, 'lehenga-rose'],
    [100_118, 'Emerald Silk Saree', 505, 62_500, 10, 'saree-emerald'],
    [100_122, 'Ivory Mirror Anarkali', 504, 54_000, 0, 'anarkali-ivory'],
    [100_307, 'Midnight Velvet Lehenga', 516, 189_000, 20, 'lehenga-midnight'],
    [100_131, 'Sage Chikankari Kurta Set', 508, 28_500, 0, 'kurta-sage'],
    [100_140, 'Coral Drape Gown', 511, 71_000, 15, 'gown-coral'],
    [100_152, 'Saffron Bandhani Sharara', 510, 36_900, 0, 'sharara-saffron'],
    [100_163, 'Wine One-Sleeve Gown', 512, 83_000, 0, 'gown-wine'],
  ],
  2: [
    [100_402, 'Ivory Silk Sherwani', 507, 125_000, 0, 'sherwani-ivory'],
    [100_411, 'Indigo Bandhgala', 513, 48_000, 10, 'jacket-midnight'],
    [100_419, 'Sage Linen Kurta Set', 510, 16_500, 0, 'jacket-sage'],
    [100_427, 'Wine Velvet Sherwani', 516, 142_000, 0, 'sherwani-wine'],
  ],
  5: [
    [100_602, 'Polki Choker, Emerald Drops', 515, 96_000, 0, 'necklace-emerald'],
    [100_609, 'Moon Pearl Jhumkas', 506, 18_500, 0, 'earrings-ivory'],
    [100_615, 'Ruby Line Bangles', 515, 42_000, 25, 'bangles-crimson'],
    [100_622, 'Seed Pearl Maang Tikka', 506, 12_900, 0, 'earrings-blush'],
  ],
};

const all = Object.values(styles).flat();

const PORTRAIT = 175 / 253.4;

/** Product cards as the listings show them; without a category, all of them. */
export const popularStyles = (category = 0) => (styles[category] ?? all).map(card);

const pathOf = ([id, name, designer]: Row): string =>
  `/${slug(designerOf(designer).name)}/${slug(name)}/${id}`;

/** The address of one of them. */
export const stylePath = (id: number): string => pathOf(all.find((style) => style[0] === id)!);

function card(style: Row) {
  const [id, name, designerId, price, off, picture] = style;
  const designer = designerOf(designerId);
  const toPay = Math.round((price * (100 - off)) / 100);
  return {
    id,
    name,
    designer_name: designer.name,
    designer_id: designer.id,
    parent_designer_id: designer.id,
    image: photo(picture, PORTRAIT),
    url: pathOf(style),
    inr_mrp: String(price),
    inr_you_pay: String(toPay),
    mrp: String(price),
    you_pay: String(toPay),
    discount_percentage: off,
    tag: off ? `${off}% OFF` : '',
    rts: id % 2 === 1,
  };
}
