import type { Brush } from './brush';
import { child, man, woman } from './cast';
import { mix, tone } from './core/colour';
import type { Random } from './core/random';
import { copy, line, placed, type Sheet } from './core/sheet';
import { bodyOf, type Body } from './figure/body';
import { figure, ground, type Outfit, type Person } from './figure/figure';
import { legs, shoes, type Shoe } from './figure/limbs';
import { dress } from './garments/gown';
import { bangles, earrings, ears, necklace, purse, tikka } from './garments/jewels';
import { lehenga } from './garments/lehenga';
import { mensKurta, sherwani, waistcoat } from './garments/menswear';
import type { Palette } from './palettes';
import { headpiece, jhumka } from './still/jewellery';
import { kundan } from './still/necklace';

type Garment = (sheet: Sheet, random: Random, body: Body, colours: Palette) => Outfit;

interface Look {
  shoe?: Shoe;
  bareLegs?: boolean;
  jewels?: 'bridal' | 'light';
}

/** Jewellery that goes with an outfit. */
function adorned(brush: Brush, { pose, face }: Person, outfit: Outfit, bridal: boolean): Outfit {
  const { sheet, random, colours } = brush;
  const body = bodyOf(pose);
  const collar = bridal ? necklace(sheet, body, colours, random.between(12, 26)) : '';
  const pendant = bridal && !face.aside && random.chance(0.6) ? tikka(colours) : '';
  return {
    ...outfit,
    jewels: (outfit.jewels ?? '') + collar,
    headJewels: pendant + earrings(colours, face),
    held:
      bridal || pose.build === 'child'
        ? undefined
        : (arm) => (arm.hand === 'hold' ? purse(sheet, body, arm, colours) : ''),
    wrist: bridal ? (arm) => bangles(body, arm, colours) : undefined,
  };
}

/** Veils and turbans are made for a face that is seen from the front. */
const facing = (person: Person, { hood }: Outfit): Person =>
  hood ? { ...person, face: { ...person.face, aside: false } } : person;

function dressed(brush: Brush, model: Person, garment: Garment, look: Look = {}): string {
  const { sheet, random, colours } = brush;
  const body = bodyOf(model.pose);
  const plain = garment(sheet, random, body, colours);
  const person = facing(model, plain);
  const outfit = look.jewels ? adorned(brush, person, plain, look.jewels === 'bridal') : plain;
  const leather = look.shoe === 'oxford' ? '#3a2219' : tone(colours.accent, 0.85);
  const below =
    (look.bareLegs
      ? legs(sheet, person.skin, body, model.pose.build === 'child' ? 650 : 740, look.shoe)
      : '') + (look.shoe ? shoes(sheet, person.skin, body, look.shoe, leather, colours.metal) : '');
  const shadow = ground(sheet, body, mix(colours.wall, '#3f2827', 0.8));
  return shadow + figure(sheet, person, { ...outfit, on: below + outfit.on });
}

export const womanIn = (garment: Garment, look: Look) => (brush: Brush) =>
  dressed(brush, woman(brush.random), garment, look);

export const manIn = (garment: Garment, shoe: Shoe) => (brush: Brush) =>
  dressed(brush, man(brush.random), garment, { shoe });

/** Where a tape goes round, from the chest down to the hips. */
const girths = [216, 300, 398];

/** Somebody who is being measured. */
export const measured =
  (build: 'woman' | 'man') =>
  (brush: Brush): string => {
    const isWoman = build === 'woman';
    const model = (isWoman ? woman : man)(brush.random, ['front']);
    const body = bodyOf(model.pose);
    const { accent } = brush.colours;
    const tapes = girths.map((height) => {
      const [left, right] = [body.edge(-1, height, 7), body.edge(1, height, 7)];
      const middle = [(left[0] + right[0]) / 2, (left[1] + right[1]) / 2 + 11];
      const path = `M${left.join(' ')}Q${middle.join(' ')} ${right.join(' ')}`;
      return line(path, '#fff6df', 8) + line(path, accent, 8, { 'stroke-dasharray': '0.1 11' });
    });
    const figure = isWoman
      ? dressed(brush, model, dress, { shoe: 'heel', bareLegs: true })
      : dressed(brush, model, mensKurta, { shoe: 'jutti' });
    return figure + tapes.join('');
  };

const girlOf = (brush: Brush) =>
  dressed(brush, child(brush.random, false), dress, {
    shoe: 'jutti',
    bareLegs: true,
    jewels: 'light',
  });

const boyOf = (brush: Brush) =>
  dressed(brush, child(brush.random, true), brush.random.pick([waistcoat, mensKurta]), {
    shoe: 'jutti',
  });

const alone = (drawn: string) => placed(drawn, [0, 132], 1.23);

export const girl = (brush: Brush): string => alone(girlOf(brush));
export const boy = (brush: Brush): string => alone(boyOf(brush));

export const siblings = (brush: Brush): string =>
  placed(boyOf(brush), [92, 132], 1.23) + placed(girlOf(brush), [-84, 236], 1.07);

/** Brother and sister, or one of them. */
export function kids(brush: Brush): string {
  const { random } = brush;
  return random.chance(0.55) ? random.pick([girl, boy])(brush) : siblings(brush);
}

export function couple(brush: Brush): string {
  const { random, colours } = brush;
  const groom = man(random, ['behind', 'pocket']);
  const bride = woman(random, ['poise', 'gather', 'hip']);
  const turned = (person: Person, to: 1 | -1): Person => ({
    ...person,
    pose: { ...person.pose, facing: to },
  });
  const ivory = { ...colours, main: colours.second, second: colours.main };
  return (
    placed(
      dressed({ ...brush, colours: ivory }, turned(groom, -1), sherwani, { shoe: 'jutti' }),
      [104, -6],
      1,
    ) + placed(dressed(brush, turned(bride, 1), lehenga, { jewels: 'bridal' }), [-70, 46], 0.95)
  );
}

/** A face with a bridal set, or a man in a high collar; made to be seen close. */
export function portrait(brush: Brush): string {
  const { sheet, random, colours } = brush;
  if (random.chance(0.25)) {
    return dressed(brush, { ...man(random, ['front']), close: true }, sherwani);
  }
  const model: Person = { ...woman(random, ['front']), close: true };
  const body = bodyOf(model.pose);
  const outfit = lehenga(sheet, random, body, colours);
  const person = facing(model, outfit);
  const { turn, aside } = person.face;
  const jewel = sheet.symbol(jhumka(sheet, colours));
  const set = ears(person.face).map((x) => placed(copy(jewel), [x, 34], 0.085));
  return figure(sheet, person, {
    ...outfit,
    jewels: placed(kundan(sheet, random, colours), body.place([0, 134]), 0.2),
    headJewels: (aside ? '' : headpiece(sheet, random, colours, turn)) + set.join(''),
  });
}
