import { placed, shape, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';
import { arm, forearmArea, trunk } from './body';
import { face, type Face } from './face';
import { hair, type HairStyle } from './hair';
import { bend, type Arm, type Pose } from './pose';

/** What a figure wears, from back to front. */
export interface Outfit {
  behind?: string;
  on: string;
  /** Drawn over each arm. */
  sleeve?: (arm: Arm) => string;
  jewels?: string;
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

export function figure(sheet: Sheet, person: Person, outfit: Outfit): string {
  const { pose, skin } = person;
  const locks = hair(sheet, person.hair.style, person.hair.colour, person.hair.flowers);
  const at = bend(pose)([0, 64]);
  const head = (content: string) => placed(content, at, HEAD, pose.headTilt);
  const limbs = [pose.left, pose.right].map((side) => ({
    side,
    drawn: arm(sheet, skin, pose, side, person.nails) + (outfit.sleeve?.(side) ?? ''),
  }));
  return [
    head(locks.back),
    outfit.behind ?? '',
    ...limbs.map(({ drawn }) => drawn),
    trunk(sheet, skin, pose),
    outfit.on,
    outfit.jewels ?? '',
    head(face(sheet, skin, person.face) + locks.front + (outfit.headJewels ?? '')),
    outfit.over ?? '',
    ...limbs
      .filter(({ side }) => side.front)
      .map(({ side, drawn }) => sheet.inside(forearmArea(side), drawn)),
  ].join('');
}

export function ground(sheet: Sheet, width: number, colour: string): string {
  const data = `M${-width} 925C${-width} 912 ${width} 912 ${width * 1.25} 926C${width} 946 ${-width} 944 ${-width} 925Z`;
  return sheet.blurred(shape(data, colour, { 'fill-opacity': 0.5 }), 9);
}
