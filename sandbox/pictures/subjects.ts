import type { Random } from './core/random';
import type { Sheet } from './core/sheet';
import { man, woman } from './cast';
import { legs, shoes, type Shoe } from './figure/feet';
import { figure, type Outfit, type Person } from './figure/figure';
import type { Pose } from './figure/pose';
import { dress, gown } from './garments/gown';
import { bangles, earrings, necklace, tikka } from './garments/jewels';
import { anarkali, kurtaSet } from './garments/kurta';
import { lehenga } from './garments/lehenga';
import { sherwani, suit, waistcoat } from './garments/menswear';
import { saree } from './garments/saree';
import type { Palette } from './palettes';
import { clutch, juttis } from './still/accessories';
import { candles, cushions, lamp, tableware } from './still/home';
import { bangleStack, earringPair, ring } from './still/jewellery';
import { necklaceStand } from './still/necklace';

export interface Brush {
  sheet: Sheet;
  random: Random;
  colours: Palette;
}

export interface Subject {
  /**
   * A figure is drawn 930 tall around x 0, a bust is a figure seen close. Objects stand
   * within a square of 1000 around 0, flat things lie or hang there.
   */
  kind: 'figure' | 'bust' | 'object' | 'flat';
  /** Other words that mean it. */
  words: readonly string[];
  draw: (brush: Brush) => string;
}

type Garment = (sheet: Sheet, random: Random, pose: Pose, colours: Palette) => Outfit;

function wearing(
  brush: Brush,
  person: Person,
  garment: Garment,
  shoe?: Shoe,
  bare = false,
): string {
  const { sheet, random, colours } = brush;
  const { pose, skin } = person;
  const outfit = garment(sheet, random, pose, colours);
  const leather = shoe === 'oxford' ? '#4a2c1f' : colours.accent;
  const under =
    (bare ? legs(sheet, skin, pose) : '') +
    (shoe ? shoes(sheet, skin, pose, shoe, leather, colours.metal) : '');
  return figure(sheet, person, { ...outfit, on: under + outfit.on });
}

type Jewels = 'bridal' | 'light';

/** A garment with the jewellery that goes with it. */
function jewelled(garment: Garment, jewels: Jewels, turn: (brush: Brush) => number): Garment {
  return (sheet, random, pose, colours) => {
    const outfit = garment(sheet, random, pose, colours);
    const looks = turn({ sheet, random, colours });
    const bridal = jewels === 'bridal';
    return {
      ...outfit,
      jewels:
        (outfit.jewels ?? '') +
        (bridal ? necklace(sheet, pose, colours, random.between(16, 34)) : ''),
      headJewels:
        (bridal && random.chance(0.6) ? tikka(colours, looks) : '') +
        earrings(colours, looks) +
        (outfit.headJewels ?? ''),
      sleeve: (arm) => (bridal ? bangles(pose, arm, colours) : '') + (outfit.sleeve?.(arm) ?? ''),
    };
  };
}

function womanIn(garment: Garment, jewels: Jewels, shoe?: Shoe, bare?: boolean) {
  return (brush: Brush) => {
    const person = woman(brush.random, brush.colours);
    return wearing(
      brush,
      person,
      jewelled(garment, jewels, () => person.face.turn),
      shoe,
      bare,
    );
  };
}

const manIn = (garment: Garment, shoe: Shoe) => (brush: Brush) =>
  wearing(brush, man(brush.random), garment, shoe);

type Still = (sheet: Sheet, random: Random, colours: Palette) => string;
const still = (draw: Still) => (brush: Brush) => draw(brush.sheet, brush.random, brush.colours);

const table = {
  saree: { kind: 'figure', words: ['sari'], draw: womanIn(saree, 'bridal') },
  lehenga: {
    kind: 'figure',
    words: ['bride', 'bridal', 'women'],
    draw: womanIn(lehenga, 'bridal'),
  },
  gown: { kind: 'figure', words: ['evening'], draw: womanIn(gown, 'light') },
  'kurta-set': {
    kind: 'figure',
    words: ['kurta', 'tunic', 'suits'],
    draw: womanIn(kurtaSet, 'light', 'jutti'),
  },
  anarkali: { kind: 'figure', words: [], draw: womanIn(anarkali, 'bridal', 'jutti') },
  dress: { kind: 'figure', words: ['dresses'], draw: womanIn(dress, 'light', 'heel', true) },
  blazer: { kind: 'figure', words: ['pantsuit'], draw: womanIn(suit, 'light', 'heel') },
  sherwani: { kind: 'figure', words: ['groom'], draw: manIn(sherwani, 'jutti') },
  suit: { kind: 'figure', words: ['tuxedo', 'men'], draw: manIn(suit, 'oxford') },
  jacket: { kind: 'figure', words: ['bandhgala', 'nehru'], draw: manIn(waistcoat, 'jutti') },
  necklace: {
    kind: 'object',
    words: ['jewellery', 'jewelry', 'kundan'],
    draw: still(necklaceStand),
  },
  earrings: { kind: 'flat', words: ['earring', 'jhumka'], draw: still(earringPair) },
  bangles: { kind: 'object', words: ['bangle', 'bracelet'], draw: still(bangleStack) },
  ring: { kind: 'object', words: ['rings'], draw: still(ring) },
  clutch: { kind: 'object', words: ['bag', 'bags', 'potli', 'accessories'], draw: still(clutch) },
  shoes: { kind: 'flat', words: ['footwear', 'jutti', 'juttis'], draw: still(juttis) },
  cushion: { kind: 'object', words: ['cushions', 'home', 'decor'], draw: still(cushions) },
  lamp: { kind: 'object', words: ['lamps', 'lantern'], draw: still(lamp) },
  tableware: { kind: 'flat', words: ['table', 'dining', 'plate'], draw: still(tableware) },
  candle: { kind: 'object', words: ['candles', 'gifts', 'gift'], draw: still(candles) },
} satisfies Record<string, Subject>;

export type SubjectName = keyof typeof table;
export const subjects = Object.keys(table) as SubjectName[];

export function subjectOf(name: string): Subject {
  const all: [string, Subject][] = Object.entries(table);
  const words = name.split(/[^a-z]+/);
  const named = all
    .filter(([key]) => `-${words.join('-')}-`.includes(`-${key}-`))
    .sort((a, b) => b[0].length - a[0].length)[0];
  const meant = all.find(([, subject]) => subject.words.some((word) => words.includes(word)));
  return (named ?? meant)?.[1] ?? table.lehenga;
}
