/*
 * Holds the shop's range of goods as plain rows, from which categories.ts builds the linked
 * departments, kinds and ranges. Position matters: each kind and range gets its id from its
 * parent's id and its place in the list, so a row put in the middle shifts the ids of those after
 * it. Names matter too, as they are turned into the paths by which designers.ts finds the kinds it
 * refers to. The size runs are imported as a type only, to check the keys.
 */
import type { sizeRuns } from './sizes';

/**
 * One kind of product with the ranges it is split into. The key in `sizes` picks a run from
 * sizeRuns and holds for every range of the kind. The occasions are written as one text, which
 * occasionsOf turns into a list when the kind is built.
 */
export type KindRow = [
  name: string,
  picture: string,
  sizes: keyof typeof sizeRuns,
  occasions: string,
  ranges: RangeRow[],
];

/** Prices are in thousands of rupees. */
export type RangeRow = [
  name: string,
  noun: string,
  cheapest: number,
  dearest: number,
  works: string,
];

/**
 * Women come first and so have id 1: Dresses, in seventh place, get 17 and their only range 171.
 * That range costs from 6.5 to 24, which becomes 6,500 to 24,000 rupees. A place is added to ten
 * times the parent's id, so an eleventh kind here would get 21, the id that Sherwanis already
 * have. New rows are best added at the end, within that limit.
 */
const women: KindRow[] = [
  [
    'Lehengas',
    'lehenga',
    'clothing',
    'Wedding, Sangeet, Reception, Bridesmaid',
    [
      ['Bridal Lehengas', 'Bridal Lehenga', 140, 420, 'Zardozi, Velvet Zardozi, Gold Tilla, Dabka'],
      ['Evening Lehengas', 'Lehenga Set', 68, 190, 'Velvet, Sequinned, Tissue, Zardozi'],
      ['Light Lehengas', 'Lehenga Set', 19, 74, 'Organza, Mirror-Work, Chikankari, Printed'],
    ],
  ],
  [
    'Sarees',
    'saree',
    'clothing',
    'Wedding, Reception, Festive, Day',
    [
      ['Silk Sarees', 'Saree', 18, 98, 'Silk, Kanjivaram, Banarasi, Tussar'],
      ['Light Sarees', 'Saree', 9.9, 36, 'Organza, Chiffon, Linen, Mul Cotton'],
      ['Pre-Draped Sarees', 'Pre-Draped Saree', 26, 88, 'Georgette, Satin, Ruffled, Sequinned'],
    ],
  ],
  [
    'Gowns',
    'gown',
    'clothing',
    'Cocktail, Reception, Sangeet',
    [
      ['Evening Gowns', 'Gown', 42, 140, 'Velvet, Satin, Sequinned, One-Sleeve'],
      ['Draped Gowns', 'Drape Gown', 28, 92, 'Georgette, Pleated, Crêpe, Jersey'],
    ],
  ],
  [
    'Kurta Sets',
    'kurta-set',
    'clothing',
    'Festive, Mehendi, Day',
    [
      ['Embroidered Kurta Sets', 'Kurta Set', 12, 46, 'Chikankari, Gota, Phulkari, Mukaish'],
      ['Everyday Kurta Sets', 'Kurta Set', 4.9, 15, 'Linen, Handloom, Block-Print, Ikat'],
    ],
  ],
  [
    'Anarkalis',
    'anarkali',
    'clothing',
    'Mehendi, Haldi, Festive, Sangeet',
    [['Festive Anarkalis', 'Anarkali', 24, 98, 'Mirror, Gota, Zardozi, Bandhani']],
  ],
  [
    'Shararas',
    'sharara',
    'clothing',
    'Mehendi, Haldi, Festive',
    [['Sharara Sets', 'Sharara', 22, 74, 'Bandhani, Georgette, Gota, Embroidered']],
  ],
  [
    'Dresses',
    'dress',
    'clothing',
    'Day, Cocktail',
    [['Day Dresses', 'Dress', 6.5, 24, 'Linen, Block-Print, Chanderi, Poplin']],
  ],
  [
    'Pantsuits',
    'blazer',
    'clothing',
    'Cocktail, Reception',
    [['Evening Pantsuits', 'Pantsuit', 24, 82, 'Satin, Velvet, Crêpe, Sequinned']],
  ],
  [
    'Blouses',
    'blouse',
    'clothing',
    'Wedding, Festive',
    [['Embroidered Blouses', 'Blouse', 5.5, 28, 'Brocade, Mirror-Work, Velvet, Zardozi']],
  ],
];

/**
 * Kurta Sets stand here as well as under women. The department is part of the path, so
 * men/kurta-sets and women/kurta-sets stay apart, and each has its own picture, occasions and
 * prices. As the third kind of the second department, this one has id 23.
 */
const men: KindRow[] = [
  [
    'Sherwanis',
    'sherwani',
    'clothing',
    'Wedding, Reception',
    [
      ['Silk Sherwanis', 'Sherwani', 58, 180, 'Silk, Brocade, Raw Silk, Chikankari'],
      ['Velvet Sherwanis', 'Sherwani', 96, 260, 'Velvet, Velvet Zardozi'],
    ],
  ],
  [
    'Nehru Jackets',
    'jacket',
    'clothing',
    'Festive, Sangeet, Haldi, Cocktail',
    [
      ['Printed Nehru Jackets', 'Nehru Jacket', 7.5, 34, 'Linen, Raw Silk, Printed, Brocade'],
      ['Bandhgalas', 'Bandhgala', 38, 96, 'Velvet, Wool, Jacquard'],
    ],
  ],
  [
    'Kurta Sets',
    'mens-kurta',
    'clothing',
    'Haldi, Mehendi, Festive, Day',
    [['Linen & Silk Kurta Sets', 'Kurta Set', 6.9, 34, 'Linen, Chikankari, Silk, Handloom']],
  ],
  [
    'Tuxedos',
    'suit',
    'clothing',
    'Cocktail, Reception',
    [['Evening Tuxedos', 'Tuxedo', 46, 130, 'Velvet, Wool, Satin-Lapel']],
  ],
];

/**
 * The rows of designers.ts refer to these kinds as kids/girls, kids/boys and kids/sets, so a kind
 * renamed here has to be renamed there too. The noun need not repeat the range's name: a piece
 * from the party dresses is called a "twirl dress" in its stylist's note.
 */
const kids: KindRow[] = [
  [
    'Girls',
    'girl',
    'kids',
    'Festive, Wedding',
    [['Girls’ Party Dresses', 'Twirl Dress', 3.9, 18, 'Gota, Tulle, Chanderi, Mirror-Work']],
  ],
  [
    'Boys',
    'boy',
    'kids',
    'Festive, Wedding',
    [['Boys’ Kurta Sets', 'Kurta Set', 3.5, 16, 'Linen, Silk, Printed, Brocade']],
  ],
  [
    'Sets',
    'siblings',
    'kids',
    'Festive, Wedding',
    [['Brother & Sister Sets', 'Sibling Set', 8.9, 32, 'Gota, Silk, Chanderi, Block-Print']],
  ],
];

/**
 * Bags and shoes take different size runs, which is why the run is chosen for each kind and not
 * for the department.
 */
const accessories: KindRow[] = [
  [
    'Clutches',
    'clutch',
    'bag',
    'Wedding, Cocktail',
    [['Evening Bags', 'Evening Clutch', 4.2, 24, 'Beaded, Zardozi, Velvet, Pearl']],
  ],
  [
    'Juttis',
    'shoes',
    'footwear',
    'Wedding, Festive',
    [['Embroidered Juttis', 'Juttis', 3.2, 9.8, 'Mirror-Work, Zardozi, Pearl, Velvet']],
  ],
];

/**
 * Necklaces, earrings and tikkas share one size run, while bangles and rings each have their own.
 * The order of the works counts as well, since a description names the first two: a choker is
 * "Polki and Kundan".
 */
const jewellery: KindRow[] = [
  [
    'Necklaces',
    'necklace',
    'jewellery',
    'Wedding, Reception',
    [
      ['Chokers', 'Choker', 24, 160, 'Polki, Kundan, Pearl, Ruby'],
      ['Long Necklaces', 'Necklace', 18, 120, 'Polki, Temple, Pearl'],
    ],
  ],
  [
    'Earrings',
    'earrings',
    'jewellery',
    'Wedding, Festive, Sangeet',
    [
      ['Jhumkas', 'Jhumkas', 4.5, 38, 'Pearl, Kundan, Polki, Temple'],
      ['Chandbalis', 'Chandbalis', 6.5, 46, 'Pearl, Kundan, Polki'],
    ],
  ],
  [
    'Bangles',
    'bangles',
    'bangles',
    'Wedding, Festive',
    [['Stacked Bangles', 'Bangles', 6, 64, 'Lac, Kundan, Pearl, Ruby']],
  ],
  [
    'Rings',
    'ring',
    'rings',
    'Cocktail, Reception',
    [['Cocktail Rings', 'Ring', 3.8, 42, 'Polki, Kundan, Pearl']],
  ],
  [
    'Maang Tikkas',
    'tikka',
    'jewellery',
    'Wedding, Mehendi',
    [['Bridal Tikkas', 'Maang Tikka', 5.5, 34, 'Polki, Kundan, Pearl']],
  ],
];

/**
 * This department has a fixed id in the assortment, so its kinds are numbered from 1971 and the
 * range of brass lamps is 19721. Its place in the list, the sixth, plays no part in that.
 */
const homeDecor: KindRow[] = [
  [
    'Cushions',
    'cushion',
    'cushions',
    '',
    [['Embroidered Cushions', 'Cushion Pair', 2.2, 12, 'Handloom, Mirror-Work, Velvet, Suzani']],
  ],
  [
    'Lamps',
    'lamp',
    'height',
    '',
    [['Brass Lamps', 'Brass Lamp', 3.4, 28, 'Lotus, Temple, Peacock, Garden']],
  ],
  [
    'Tableware',
    'tableware',
    'tableware',
    '',
    [['Dinner Settings', 'Table Setting', 4.8, 36, 'Linen, Stoneware, Brass-Rimmed']],
  ],
  [
    'Candles',
    'candle',
    'height',
    '',
    [['Scented Candles', 'Candle Pair', 1.4, 6.8, 'Mogra, Sandalwood, Saffron, Vetiver']],
  ],
];

/** What the shop sells, department by department. */
export const assortment: readonly (readonly [name: string, kinds: KindRow[], id?: number])[] = [
  ['Women', women],
  ['Men', men],
  ['Kids', kids],
  ['Accessories', accessories],
  ['Jewellery', jewellery],
  // The app shows the pictures of the department with this id wider than high.
  ['Home Decor', homeDecor, 197],
];
