import {
  lerp,
  mirror,
  pointAlong,
  points,
  polygon,
  ribbon,
  smooth,
  steps,
  type Point,
} from '../core/curve';
import { placed, shape, type Sheet } from '../core/sheet';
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
export function girth(y: number): number {
  const below = side.findIndex((point) => point[1] >= y);
  if (below <= 0) return side[below === 0 ? 0 : side.length - 1]![0];
  const [a, b] = [side[below - 1]!, side[below]!];
  return lerp(a[0], b[0], (y - a[1]) / (b[1] - a[1]));
}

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
    points: points([-1, 290, 0, 316, 0, 340]),
    width: 1.6,
  },
  {
    points: points([12, 132, 8, 150, 4, 164]),
    width: 1.6,
  },
];

export function trunk(sheet: Sheet, skin: Skin, pose: Pose): string {
  const place = bend(pose);
  const outline = smooth([...side, ...mirror(side).reverse()].map(place), true);
  const light = sheet.linear(
    [-64, 170],
    [74, 210],
    [
      [0, skin.light],
      [0.4, skin.main],
      [1, skin.shade],
    ],
  );
  return sheet.inside(outline, [
    shape(outline, light),
    sheet.blurred(
      shadows.map((points) => shape(smooth(points.map(place), true), skin.shade)),
      6,
      { opacity: 0.5 },
    ),
    sheet.blurred(
      lines.map(({ points, width }) =>
        shape(ribbon(points.map(place), [0.5, width, 0.4], 8), skin.shade),
      ),
      1.3,
      { opacity: 0.6 },
    ),
  ]);
}

/** The line of an arm from the shoulder to the wrist. */
export function armLine(pose: Pose, arm: Arm): Point[] {
  const outward = Math.sign(arm.elbow[0]);
  const top = bend(pose)([outward * shoulder[0], shoulder[1]]);
  const on = (a: Point, b: Point, t: number): Point => pointAlong([a, b], t);
  const { elbow, wrist } = arm;
  return [
    top,
    on(top, elbow, 0.42),
    on(top, elbow, 0.86),
    on(elbow, wrist, 0.14),
    on(elbow, wrist, 0.58),
    wrist,
  ];
}

export function arm(sheet: Sheet, skin: Skin, pose: Pose, limb: Arm, nails: string): string {
  const line = armLine(pose, limb);
  const fill = sheet.fitted(
    [0, 0.1],
    [1, 0.2],
    [
      [0, skin.light],
      [0.45, skin.main],
      [1, skin.shade],
    ],
  );
  const outside = limb.elbow[0] > 0;
  const bulk = pose.build === 'man' ? 1.22 : 1;
  const widths = [13, 14, 11.5, 11, 9.5, 6].map((width) => width * bulk);
  return (
    placed(hand(sheet, skin, limb.gesture, nails), limb.wrist, 1.06 * bulk, limb.turn, !outside) +
    shape(ribbon(line, widths, 24), fill)
  );
}

/** Covers the forearm and the hand: what of an arm may lie in front of the clothes. */
export function forearmArea({ elbow, wrist, turn }: Arm): string {
  const angle = (turn * Math.PI) / 180;
  const tips: Point = [wrist[0] - Math.sin(angle) * 80, wrist[1] + Math.cos(angle) * 80];
  const reach = steps(8).map((t) => pointAlong([elbow, wrist, tips], t));
  const [dx, dy] = [wrist[0] - elbow[0], wrist[1] - elbow[1]];
  const length = Math.hypot(dx, dy);
  const out: Point = [(-dy / length) * 46, (dx / length) * 46];
  return polygon([
    ...reach.map(([x, y]): Point => [x + out[0], y + out[1]]),
    ...reach.reverse().map(([x, y]): Point => [x - out[0], y - out[1]]),
  ]);
}
