import { placed, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';
import { bodyOf, trunk, type Body } from './body';
import { face, type Face } from './face';
import { hair, type Hair, type HairStyle } from './hair';
import { sketchedHead } from './head';
import { arm } from './limbs';
import type { Arm, Pose } from './pose';
import { profile } from './profile';

/** What a figure wears, from back to front. */
export interface Outfit {
  behind?: string;
  on: string;
  sleeve?: (arm: Arm) => string;
  /** What a hand holds, and so lies behind its fingers. */
  held?: (arm: Arm) => string;
  /** What is worn round a wrist. */
  wrist?: (arm: Arm) => string;
  jewels?: string;
  /** In head units, over the hair: a veil, a turban. */
  hood?: string;
  /** In head units, over the face: a tikka, earrings. */
  headJewels?: string;
  /** Lies over everything but arms that rest in front. */
  over?: string;
  /** Lies over the arms as well. */
  top?: string;
}

export interface Person {
  pose: Pose;
  skin: Skin;
  hair: { style: HairStyle; colour: string; flowers?: string };
  face: Face;
  /** Made to be seen close, with all of the face. */
  close?: boolean;
}

const HEAD = { woman: 0.88, man: 0.93, child: 1.03 };

function headOf(sheet: Sheet, { skin, face: look, hair: worn, close, pose }: Person): Hair {
  if (look.aside) return profile(sheet, skin, look, worn);
  if (!close) {
    const { beard, bindi, age } = look;
    const mirrored = pose.facing < 0;
    return sketchedHead(sheet, skin, { ...worn, beard, bindi, age, mirrored });
  }
  const { back, front } = hair(sheet, worn.style, worn.colour, worn.flowers);
  return { back, front: face(sheet, skin, look) + front };
}

/** Whether a head is drawn the other way round than the figure needs it. */
function isMirrored({ face: look, pose, close }: Person): boolean {
  // Profiles look to the left, sketched heads to the right.
  if (look.aside) return pose.facing > 0;
  return !close && pose.facing < 0;
}

export function figure(sheet: Sheet, person: Person, outfit: Outfit): string {
  const { pose, skin } = person;
  const body = bodyOf(pose);
  const { back, front } = headOf(sheet, person);
  const size = HEAD[pose.build];
  const [x, y] = body.air([person.close ? 0 : 5, 104]);
  const at = [x, y - 46 * size] as const;
  const head = (content: string) =>
    placed(content, at, size, pose.headTilt * pose.facing, isMirrored(person));
  const limbs = [pose.far, pose.near].map((limb) => ({
    behind: limb.behind,
    drawn:
      (outfit.held?.(limb) ?? '') +
      arm(sheet, skin, body, limb) +
      (outfit.wrist?.(limb) ?? '') +
      (outfit.sleeve?.(limb) ?? ''),
  }));
  const arms = (behind: boolean) =>
    limbs.filter((limb) => !!limb.behind === behind).map(({ drawn }) => drawn);
  const tresses = pose.away ? ['', head(back)] : [head(back), ''];
  return [
    tresses[0],
    outfit.behind ?? '',
    ...arms(true),
    trunk(sheet, skin, body),
    outfit.on,
    pose.away ? '' : (outfit.jewels ?? ''),
    tresses[1],
    head(front + (outfit.hood ?? '') + (outfit.headJewels ?? '')),
    outfit.over ?? '',
    ...arms(false),
    outfit.top ?? '',
  ].join('');
}

/** The light comes from the upper left, so the shadow lies to the right, darkest at the feet. */
export function ground(sheet: Sheet, body: Body, colour: string): string {
  const [x, y] = body.air([body.pose.swing * 0.6 + 8, 916]);
  const size = body.pose.build === 'child' ? 0.72 : 1;
  return [
    sheet.soft([x + 120 * size, y - 10], 320 * size, 34 * size, colour, 0.42),
    sheet.soft([x + 48 * size, y], 190 * size, 22 * size, colour, 0.6),
    sheet.soft([x + 4, y + 4], 112 * size, 12 * size, colour, 0.85),
  ].join('');
}
