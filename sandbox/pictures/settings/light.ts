/*
 * Makes plant shadows, window light and the arch outline that other settings lay over their walls.
 * A frond is built around its own foot, then placed, turned and blurred by the shadow function.
 * The window light is likewise drawn at the origin and leaned as one group. The arch is returned
 * as bare path data, so a caller can fill it, stroke it or clip with it.
 */
import { points, ribbon, type Point } from '../core/curve';
import type { Random } from '../core/random';
import { group, placed, shape, type Sheet } from '../core/sheet';

/** A palm frond that grows upwards from 0, about 460 long. */
export function frond(random: Random, colour: string): string {
  const bow = random.between(30, 90);
  const stem: Point[] = [
    [0, 0],
    [bow * 0.3, -180],
    [bow, -330],
    [bow * 2.1, -460],
  ];
  const leaves = Array.from({ length: 13 }, (_, i) => {
    const t = 0.14 + (i / 13) * 0.84;
    // The square follows the bend of the stem: at t 0.72 this gives about 1.09 times bow at y
    // -331, close to the stem's third point.
    const x = bow * 2.1 * t * t;
    const y = -460 * t;
    // Leaves are longest, 150, near t 0.44, and shorten to about 73 at the top.
    const reach = 150 * Math.sin(Math.PI * (0.18 + t * 0.72));
    return [-1, 1].map((side) => {
      const tip: Point = [x + side * reach, y - reach * 0.42];
      const middle: Point = [x + side * reach * 0.5, y - reach * 0.4];
      return shape(ribbon([[x, y], middle, tip], [2, 11, 0.5], 8), colour);
    });
  });
  return shape(ribbon(stem, [4, 3, 2, 1], 12), colour) + leaves.flat().join('');
}

/** The shadow of plants that stand outside the picture. */
export function leafShadow(
  sheet: Sheet,
  random: Random,
  width: number,
  colour: string,
  strength = 0.2,
) {
  // One draw settles the side for all three fronds, so the shadow comes from a single direction.
  const side = random.chance(0.5);
  const fronds = [0, 1, 2].map((i) =>
    placed(
      frond(random, colour),
      [side ? width + 30 - i * 60 : i * 60 - 30, 760 - i * 210],
      random.between(1, 1.4),
      (side ? -1 : 1) * random.between(28, 62),
      side,
    ),
  );
  return sheet.blurred(fronds, 7, { opacity: strength, reach: 0.05 });
}

/** Sun that falls through a window with panes. */
export function windowLight(sheet: Sheet, x: number, size: number, colour: string): string {
  const panes = [0, 1, 2].flatMap((row) =>
    [0, 1].map((column) => {
      const [left, top] = [column * 118, row * 190];
      return shape(`M${left} ${top}h104v176h-104Z`, colour);
    }),
  );
  const leaning = group(panes, {
    transform: `translate(${x.toFixed(0)} 60) skewY(24) scale(${size})`,
  });
  return sheet.blurred(leaning, 5, { opacity: 0.42, reach: 0.05 });
}

/** The outline of a cusped arch that stands on `bottom`. */
export function cusped(x: number, half: number, top: number, bottom: number): string {
  // The curve's height depends on half alone, so bottom must lie below this level.
  const spring = top + half * 1.12;
  const steps = points([1, 1, 0.9, 0.66, 0.66, 0.38, 0.36, 0.17, 0, 0]);
  const at = (side: number, [px, py]: Point) =>
    `${(x + side * px * half).toFixed(1)} ${(top + py * (spring - top)).toFixed(1)}`;
  const radius = (half * 0.24).toFixed(1);
  // The radius exceeds half of each step's length, at most about 0.41 of half, so the arcs can
  // span their steps.
  const up = steps.slice(1).map((p) => `A${radius} ${radius} 0 0 1 ${at(-1, p)}`);
  // The way down reuses the steps in reverse without the apex, which the way up has already
  // reached.
  const down = steps
    .slice(0, -1)
    .reverse()
    .map((p) => `A${radius} ${radius} 0 0 1 ${at(1, p)}`);
  return `M${at(-1, steps[0]!)}${up.join('')}${down.join('')}V${bottom}H${(x - half).toFixed(1)}Z`;
}
