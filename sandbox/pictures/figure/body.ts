import {
  between,
  lookUp,
  mirror,
  pointAlong,
  points,
  ribbon,
  smooth,
  type Point,
} from '../core/curve';
import { oval, placed, shape, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';
import { hand } from './hand';
import { bend, type Arm, type Pose } from './pose';

const shoulder: Point = [56, 184];

/** The right side of neck and trunk, from under the ear to the hip. */
const side: Point[] = points([
  17, 96, 16.5, 124, 20, 142, 37, 155, 57, 164, 69, 179, 69, 196, 57, 220, 52, 242, 44, 274, 38,
  316, 46, 362, 58, 410, 60, 470,
]);

/** How wide the trunk is at a height, from the middle. */
const girths = side.map(([x, y]): Point => [y, x]);
export const girth = (y: number) => lookUp(girths, y);

const shadows: Point[][] = [
  points([-18, 92, 0, 124, 20, 92, 23, 128, 12, 150, 2, 140, -10, 134]),
  points([56, 216, 40, 262, 26, 310, 34, 360, 50, 420, 80, 420, 70, 300]),
];
const lines: { points: Point[]; width: number }[] = [
  {
    points: points([-7, 166, -26, 161, -50, 164]),
    width: 1.7,
  },
  {
    points: points([7, 166, 26, 162, 50, 166]),
    width: 1.7,
  },
  {
    points: points([-1, 300, 0, 316, 0, 332]),
    width: 1.1,
  },
  {
    points: points([12, 132, 8, 150, 4, 164]),
    width: 1.6,
  },
];

export function trunk(sheet: Sheet, skin: Skin, pose: Pose): string {
  const place = bend(pose);
  const outline = smooth([...side, ...mirror(side).reverse()].map(place), true);
  const light = sheet.linear([-70, 0], [94, 12], [skin.light, skin.main, skin.shade]);
  return sheet.inside(outline, [
    shape(outline, light),
    sheet.blurred(
      shadows.map((points) => shape(smooth(points.map(place), true), skin.shade)),
      6,
      { opacity: 0.5, reach: 0.1 },
    ),
    sheet.blurred(
      lines.map(({ points, width }) =>
        shape(ribbon(points.map(place), [0.5, width, 0.4], 8), skin.shade),
      ),
      1.3,
      { opacity: 0.6, reach: 0.1 },
    ),
  ]);
}

/** The line of an arm: from the shoulder to the elbow, and on to the wrist. */
export function armParts(pose: Pose, { elbow, wrist }: Arm): readonly [Point[], Point[]] {
  const top = bend(pose)([Math.sign(elbow[0]) * shoulder[0], shoulder[1]]);
  return [
    [top, between(top, elbow, 0.5), elbow],
    [elbow, between(elbow, wrist, 0.5), wrist],
  ];
}

/** A point of the arm, 0.5 being the elbow. */
export function onArm([upper, lower]: readonly [Point[], Point[]], t: number): Point {
  return t <= 0.5 ? pointAlong(upper, t * 2) : pointAlong(lower, t * 2 - 1);
}

/** An arm, or its sleeve, in two: the forearm may lie in front of the clothes. */
export interface Halves {
  upper: string;
  lower: string;
}

export function arm(sheet: Sheet, skin: Skin, pose: Pose, limb: Arm, nails: string): Halves {
  const [upper, lower] = armParts(pose, limb);
  const across = [...upper, ...lower].map((point) => point[0]);
  const [left, right] = [Math.min(...across) - 15, Math.max(...across) + 20];
  const fill = sheet.linear([left, 0], [right, 0], [skin.light, skin.main, skin.shade]);
  const bulk = pose.build === 'man' ? 1.22 : 1;
  const joint = 11 * bulk;
  const palm = hand(sheet, skin, limb.gesture, nails);
  return {
    upper: shape(ribbon(upper, [13 * bulk, 14 * bulk, joint]), fill),
    lower:
      placed(palm, limb.wrist, 1.06 * bulk, limb.turn, limb.elbow[0] < 0) +
      oval(limb.elbow, joint, joint, fill) +
      shape(ribbon(lower, [joint, 10.6 * bulk, 6 * bulk]), fill),
  };
}

/** Covers the forearm and the hand: what of an arm may lie in front of the clothes. */
export function forearmArea({ elbow, wrist, turn }: Arm): string {
  const angle = (turn * Math.PI) / 180;
  const tips: Point = [wrist[0] - Math.sin(angle) * 78, wrist[1] + Math.cos(angle) * 78];
  const behind = between(elbow, wrist, -0.16);
  return ribbon([behind, wrist], [25, 18], 4) + ribbon([wrist, tips], [17, 30], 4);
}
