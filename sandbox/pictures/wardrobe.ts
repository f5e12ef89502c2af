import type { Brush } from './brush';
import { child, man, woman } from './cast';
import { tone } from './core/colour';
import type { Random } from './core/random';
import { placed, type Sheet } from './core/sheet';
import { legs, shoes, type Shoe } from './figure/feet';
import { figure, type Outfit, type Person } from './figure/figure';
import { bend, type Pose } from './figure/pose';
import { dress } from './garments/gown';
import { bangles, earrings, ears, necklace, tikka } from './garments/jewels';
import { lehenga } from './garments/lehenga';
import { sherwani, waistcoat } from './garments/menswear';
import type { Palette } from './palettes';
import { headpiece, jhumka } from './still/jewellery';
import { kundan } from './still/necklace';

export type Garment = (sheet: Sheet, random: Random, pose: Pose, colours: Palette) => Outfit;

interface Look {
  shoe?: Shoe;
  bareLegs?: boolean;
  jewels?: 'bridal' | 'light';
}

/** Jewellery that goes with an outfit. */
function adorned(brush: Brush, { pose, face }: Person, outfit: Outfit, bridal: boolean): Outfit {
  const { sheet, random, colours } = brush;
  const collar = bridal ? necklace(sheet, pose, colours, random.between(16, 34)) : '';
  const pendant = bridal && !face.aside && random.chance(0.6) ? tikka(colours, face.turn) : '';
  return {
    ...outfit,
    jewels: (outfit.jewels ?? '') + collar,
    headJewels: pendant + earrings(colours, face),
    wrist: bridal ? (arm) => bangles(pose, arm, colours) : undefined,
  };
}

/** Veils and turbans are made for a face that is seen from the front. */
const facing = (person: Person, { hood }: Outfit): Person =>
  hood ? { ...person, face: { ...person.face, aside: false } } : person;

function dressed(brush: Brush, model: Person, garment: Garment, look: Look = {}): string {
  const { sheet, random, colours } = brush;
  const { pose, skin } = model;
  const plain = garment(sheet, random, pose, colours);
  const person = facing(model, plain);
  const outfit = look.jewels ? adorned(brush, person, plain, look.jewels === 'bridal') : plain;
  const leather = look.shoe === 'oxford' ? '#4a2c1f' : tone(colours.accent, 0.85);
  const below =
    (look.bareLegs ? legs(sheet, skin, pose) : '') +
    (look.shoe ? shoes(sheet, skin, pose, look.shoe, leather, colours.metal) : '');
  return figure(sheet, person, { ...outfit, on: below + outfit.on });
}

export const womanIn = (garment: Garment, look: Look) => (brush: Brush) =>
  dressed(brush, woman(brush.random, brush.colours), garment, look);

export const manIn = (garment: Garment, shoe: Shoe) => (brush: Brush) =>
  dressed(brush, man(brush.random), garment, { shoe });

/** Brother and sister, or one of them. */
export function kids(brush: Brush): string {
  const { random, colours } = brush;
  const girl = () =>
    dressed(brush, child(random, colours, false), dress, {
      shoe: 'jutti',
      bareLegs: true,
      jewels: 'light',
    });
  const boy = () => dressed(brush, child(random, colours, true), waistcoat, { shoe: 'jutti' });
  if (random.chance(0.55)) return placed(random.pick([girl, boy])(), [0, -110], 1.12);
  return placed(boy(), [122, -70], 1.08) + placed(girl(), [-116, 10], 0.99);
}

export function couple(brush: Brush): string {
  const { random, colours } = brush;
  const groom = man(random, [
    ['rest', 'pocket'],
    ['rest', 'rest'],
  ]);
  const bride = woman(random, colours, [
    ['rest', 'waist'],
    ['skirt', 'waist'],
    ['hip', 'rest'],
  ]);
  const ivory = { ...colours, main: colours.second, second: colours.main };
  return (
    placed(
      dressed({ ...brush, colours: ivory }, groom, sherwani, { shoe: 'jutti' }),
      [118, 8],
      0.99,
    ) + placed(dressed(brush, bride, lehenga, { jewels: 'bridal' }), [-78, 46], 0.95)
  );
}

/** A face with a bridal set, or a man in a high collar; made to be seen close. */
export function portrait(brush: Brush): string {
  const { sheet, random, colours } = brush;
  if (random.chance(0.25)) return dressed(brush, man(random, [['rest', 'rest']]), sherwani);
  const model = woman(random, colours, [
    ['rest', 'ear'],
    ['rest', 'rest'],
    ['rest', 'chest'],
  ]);
  const outfit = lehenga(sheet, random, model.pose, colours);
  const person = facing(model, outfit);
  const { turn, aside } = person.face;
  const jewel = sheet.symbol(jhumka(sheet, colours));
  const set = ears(person.face).map((x) => placed(`<use href="#${jewel}"/>`, [x, 34], 0.085));
  return figure(sheet, person, {
    ...outfit,
    jewels: placed(kundan(sheet, random, colours), bend(person.pose)([0, 143]), 0.225),
    headJewels: (aside ? '' : headpiece(sheet, random, colours, turn)) + set.join(''),
  });
}
