import { mix, tone } from '../core/colour';
import { along, pointAlong, steps, type Point } from '../core/curve';
import { line, oval, shape, type Sheet } from '../core/sheet';
import { armParts } from '../figure/body';
import type { Face } from '../figure/face';
import { bend, type Arm, type Pose } from '../figure/pose';
import type { Palette } from '../palettes';

const drop = (x: number, y: number, size: number, fill: string) =>
  shape(
    `M${x} ${y}c${-size * 0.5} ${size * 0.7} ${-size * 0.5} ${size * 1.4} 0 ${size * 1.4}s${size * 0.5} ${-size * 0.7} 0 ${-size * 1.4}Z`,
    fill,
  );

/** A collar of stones with drops, worn close to the neck. */
export function necklace(
  sheet: Sheet,
  pose: Pose,
  { metal, accent }: Palette,
  length = 30,
): string {
  const place = bend(pose);
  const curve: Point[] = [
    [-24, 150],
    [-17, 150 + length * 0.72],
    [0, 150 + length],
    [17, 150 + length * 0.72],
    [24, 150],
  ];
  const stone = sheet.ball([
    [0, '#fffaf0'],
    [1, mix(metal, '#fff6e6', 0.45)],
  ]);
  const gold = tone(metal, 0.82, 1.2);
  const points = steps(16).map((t) => place(pointAlong(curve, t)));
  const beads = points.map(
    ([x, y]) => oval([x, y], 3.3, 3.3, gold) + oval([x, y], 2.3, 2.3, stone),
  );
  const drops = points
    .slice(3, -3)
    .map(([x, y], i) => drop(x, y + 3, 4 + (i === 5 ? 4 : i % 2), i === 5 ? accent : gold));
  return drops.join('') + beads.join('');
}

/** Where a face shows its ears. */
export const ears = ({ turn, aside }: Face): number[] =>
  aside ? [10] : [-33 + turn * 3, 33 + turn * 3];

/** Bells below the ears, in head units. */
export function earrings({ metal, accent }: Palette, look: Face): string {
  const gold = tone(metal, 0.88, 1.15);
  return ears(look)
    .map((x) => {
      const bell = `M${x - 5.5} 30C${x - 5} 21 ${x + 5} 21 ${x + 5.5} 30Z`;
      const pearls = [-4, 0, 4].map((at) => oval([x + at, 32.4], 1.5, 1.8, '#fff4e2')).join('');
      return (
        oval([x, 15], 3.4, 3.4, gold) + oval([x, 15], 1.7, 1.7, accent) + shape(bell, gold) + pearls
      );
    })
    .join('');
}

/** A chain along the parting with a pendant on the forehead, in head units. */
export function tikka({ metal, accent }: Palette, turn: number): string {
  const x = turn * 4;
  return (
    line(`M0 -60C1 -52 ${x} -44 ${x} -35`, metal, 1.6) +
    oval([x, -30], 5, 5.4, metal) +
    oval([x, -30], 2.8, 3, accent) +
    drop(x, -25, 3.6, '#fff4e2')
  );
}

export function bangles(pose: Pose, arm: Arm, { metal, accent }: Palette, count = 4): string {
  const [, forearm] = armParts(pose, arm);
  return Array.from({ length: count }, (_, i) => {
    const t = 0.94 - i * 0.042;
    const [x, y] = pointAlong(forearm, t);
    const [bx, by] = pointAlong(forearm, t - 0.05);
    const length = Math.hypot(x - bx, y - by) || 1;
    const width = along([7.6, 8.8], i / count);
    const [nx, ny] = [(-(y - by) / length) * width, ((x - bx) / length) * width];
    const bow = `M${(x - nx).toFixed(1)} ${(y - ny).toFixed(1)}Q${(x + ((x - bx) / length) * 3).toFixed(1)} ${(y + ((y - by) / length) * 3).toFixed(1)} ${(x + nx).toFixed(1)} ${(y + ny).toFixed(1)}`;
    return line(bow, i === 2 ? accent : metal, 2.5);
  }).join('');
}
