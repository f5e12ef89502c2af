import { group, placed, shape, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';
import { arm, trunk, type Halves } from './body';
import { face, type Face } from './face';
import { hair, type Hair, type HairStyle } from './hair';
import { bend, type Arm, type Pose } from './pose';
import { profile } from './profile';

/** What a figure wears, from back to front. */
export interface Outfit {
  behind?: string;
  on: string;
  sleeve?: (arm: Arm) => Halves;
  /** What is worn round a wrist. */
  wrist?: (arm: Arm) => string;
  jewels?: string;
  /** In head units, over the hair: a veil, a turban. */
  hood?: string;
  /** In head units, over the face: a tikka, earrings. */
  headJewels?: string;
  /** Lies over everything but hands that rest in front. */
  over?: string;
}

export interface Person {
  pose: Pose;
  skin: Skin;
  hair: { style: HairStyle; colour: string; flowers?: string };
  face: Face;
  nails: string;
}

const HEAD = 1.12;
const CHILD_HEAD = 1.74;

/** Children are the same figure, pressed together below a larger head. */
const small = (content: string) => group(content, { transform: 'translate(0 186) scale(1.17 .8)' });

function headOf(sheet: Sheet, { skin, face: look, hair: worn }: Person): Hair {
  if (look.aside) return profile(sheet, skin, look, worn);
  const { back, front } = hair(sheet, worn.style, worn.colour, worn.flowers);
  return { back, front: face(sheet, skin, look) + front };
}

export function figure(sheet: Sheet, person: Person, outfit: Outfit): string {
  const { pose, skin } = person;
  const isChild = pose.build === 'child';
  const { back, front } = headOf(sheet, person);
  const [x, y] = bend(pose)([0, 64]);
  const mirrored = person.face.aside === true && person.face.turn > 0;
  const head = (content: string) =>
    isChild
      ? placed(content, [x * 1.17, 234], CHILD_HEAD, pose.headTilt)
      : placed(content, [x, y], HEAD, pose.headTilt, mirrored);
  const body = isChild ? small : (content: string) => content;
  const limbs = [pose.left, pose.right].map((side) => {
    const bare = arm(sheet, skin, pose, side, person.nails);
    const sleeve = outfit.sleeve?.(side) ?? { upper: '', lower: '' };
    return {
      front: side.front,
      upper: bare.upper + sleeve.upper,
      lower: bare.lower + (outfit.wrist?.(side) ?? '') + sleeve.lower,
    };
  });
  const inFront = limbs.filter(({ front }) => front).map(({ lower }) => lower);
  return [
    head(back),
    body(
      (outfit.behind ?? '') +
        limbs.map(({ upper, lower }) => upper + lower).join('') +
        trunk(sheet, skin, pose) +
        outfit.on +
        (outfit.jewels ?? ''),
    ),
    head(front + (outfit.hood ?? '') + (outfit.headJewels ?? '')),
    body((outfit.over ?? '') + inFront.join('')),
  ].join('');
}

export function ground(sheet: Sheet, width: number, colour: string): string {
  const data = `M${-width} 925C${-width} 912 ${width} 912 ${width * 1.25} 926C${width} 946 ${-width} 944 ${-width} 925Z`;
  return sheet.blurred(shape(data, colour, { 'fill-opacity': 0.5 }), 9);
}
