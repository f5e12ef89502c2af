import type { Brush } from './brush';
import type { Random } from './core/random';
import type { Sheet } from './core/sheet';
import { dress, gown } from './garments/gown';
import { anarkali, kurtaSet } from './garments/kurta';
import { lehenga } from './garments/lehenga';
import { mensKurta, sherwani, waistcoat } from './garments/menswear';
import { saree } from './garments/saree';
import { suit } from './garments/suit';
import type { Palette } from './palettes';
import { fabric } from './scenes/fabric';
import { flatlay } from './scenes/flatlay';
import { store } from './scenes/store';
import { clutch, juttis } from './still/accessories';
import { candles, cushions, lamp, tableware } from './still/home';
import { bangleStack, earringPair, ring, tikka } from './still/jewellery';
import { necklaceStand } from './still/necklace';
import { boy, couple, girl, kids, manIn, measured, portrait, siblings, womanIn } from './wardrobe';

export interface Subject {
  /**
   * How the drawing is framed. A figure is 930 tall around x 0 and may be cropped; a group never
   * is. A half shows a figure down to the hips, a bust is closer still. Objects stand within a
   * square of 1000 around 0, flat things lie or hang there. A scene fills the picture.
   */
  kind: 'figure' | 'group' | 'half' | 'bust' | 'object' | 'flat' | 'scene';
  draw: (brush: Brush) => string;
  /** Other words that mean it. */
  words: readonly string[];
}

const subject = (kind: Subject['kind'], draw: Subject['draw'], ...words: string[]): Subject => ({
  kind,
  draw,
  words,
});

type Still = (sheet: Sheet, random: Random, colours: Palette) => string;
const still = (draw: Still) => (brush: Brush) => draw(brush.sheet, brush.random, brush.colours);

const table = {
  saree: subject('figure', womanIn(saree, { jewels: 'bridal' }), 'sari', 'sarees'),
  lehenga: subject('figure', womanIn(lehenga, { jewels: 'bridal' }), 'bride', 'bridal', 'women'),
  gown: subject('figure', womanIn(gown, { jewels: 'light' }), 'gowns', 'evening'),
  'kurta-set': subject(
    'figure',
    womanIn(kurtaSet, { jewels: 'light', shoe: 'jutti' }),
    'kurta',
    'tunic',
  ),
  anarkali: subject('figure', womanIn(anarkali, { jewels: 'bridal', shoe: 'jutti' }), 'anarkalis'),
  dress: subject(
    'figure',
    womanIn(dress, { jewels: 'light', shoe: 'heel', bareLegs: true }),
    'dresses',
  ),
  blazer: subject(
    'figure',
    womanIn(suit, { jewels: 'light', shoe: 'heel' }),
    'pantsuit',
    'western',
  ),
  sherwani: subject('figure', manIn(sherwani, 'jutti'), 'groom', 'sherwanis'),
  suit: subject('figure', manIn(suit, 'oxford'), 'tuxedo', 'men', 'menswear'),
  'mens-kurta': subject('figure', manIn(mensKurta, 'jutti'), 'kurtas'),
  jacket: subject('figure', manIn(waistcoat, 'jutti'), 'bandhgala', 'waistcoat'),
  'measured-woman': subject('figure', measured('woman')),
  'measured-man': subject('figure', measured('man')),
  blouse: subject('half', womanIn(saree, { jewels: 'bridal' }), 'blouses'),
  kids: subject('group', kids, 'kid', 'children'),
  girl: subject('group', girl, 'girls'),
  boy: subject('group', boy, 'boys'),
  siblings: subject('group', siblings),
  couple: subject('group', couple, 'wedding', 'pair'),
  portrait: subject('bust', portrait, 'celebrity', 'designer', 'face'),
  necklace: subject('object', still(necklaceStand), 'jewellery', 'jewelry', 'kundan'),
  earrings: subject('flat', still(earringPair), 'earring', 'jhumka'),
  bangles: subject('object', still(bangleStack), 'bangle', 'bracelet'),
  ring: subject('object', still(ring), 'rings'),
  tikka: subject('flat', still(tikka), 'tikkas'),
  clutch: subject('object', still(clutch), 'bag', 'bags', 'potli', 'accessories'),
  shoes: subject('flat', still(juttis), 'footwear', 'jutti', 'juttis'),
  cushion: subject('object', still(cushions), 'cushions', 'home', 'decor'),
  lamp: subject('object', still(lamp), 'lamps', 'lantern'),
  tableware: subject('flat', still(tableware), 'table', 'dining', 'plate'),
  candle: subject('object', still(candles), 'candles', 'gift', 'gifts'),
  fabric: subject('scene', fabric, 'textile', 'silk', 'texture'),
  flatlay: subject('scene', flatlay, 'edit', 'look'),
  store: subject('scene', store, 'boutique', 'stores', 'shop'),
};

type SubjectName = keyof typeof table;
export const subjects = Object.keys(table) as SubjectName[];

/** The subject that the words name last, or else the one that another word stands for. */
export function subjectOf(words: readonly string[]): Subject {
  const text = `-${words.join('-')}-`;
  const named = subjects.filter((name) => text.includes(`-${name}-`)).at(-1);
  if (named) return table[named];
  const all: Subject[] = Object.values(table);
  return all.find((entry) => entry.words.some((word) => words.includes(word))) ?? table.lehenga;
}
