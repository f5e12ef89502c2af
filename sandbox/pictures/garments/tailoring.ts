import { drape, sheetBetween, tube, withHem } from '../core/cloth';
import type { Fabric, Folds, Surface } from '../core/cloth';
import { lerp, points, polygon, ribbon, smooth, steps, type Point } from '../core/curve';
import { oval, shape, type Sheet } from '../core/sheet';
import { girth } from '../figure/body';
import { bend, stand, type Pose } from '../figure/pose';

/** The right half of each neckline, from the middle outwards. */
const necklines = {
  deep: points([0, 224, 15, 215, 29, 188, 35, 159, 40, 150, 56, 134]),
  vee: points([0, 236, 12, 208, 24, 178, 32, 157, 38, 150, 54, 134]),
  round: points([0, 190, 16, 186, 27, 172, 33, 157, 39, 150, 55, 134]),
  boat: points([0, 176, 24, 172, 42, 162, 50, 150, 52, 130]),
  heart: points([0, 226, 10, 212, 28, 205, 48, 209, 110, 214]),
  high: points([0, 156, 14, 154, 24, 150, 36, 149, 60, 136]),
} as const satisfies Record<string, readonly Point[]>;

export type Neckline = keyof typeof necklines;

export interface Cut {
  neck: Neckline;
  hem: number;
  /** Where it leaves the body, and half its width at the hem. */
  from?: number;
  flare?: number;
  ease?: number;
  trail?: number;
}

const TOP = 132;

/** How far down a garment's surface a height of the figure lies. */
export const share = (cut: Cut, y: number) => (y - TOP) / (cut.hem - TOP);

function halfWidth({ hem, from, flare = 0, ease = 3 }: Cut, y: number): number {
  if (from === undefined || y <= from) return girth(y) + ease;
  return lerp(girth(from) + ease, flare, ((y - from) / (hem - from)) ** 0.85);
}

/** The cloth of a garment that hangs from the shoulders. */
export function bodySurface(pose: Pose, folds: Folds, cut: Cut): Surface {
  const place = bend(pose);
  const edge = (side: number, v: number) => {
    const y = lerp(TOP, cut.hem, Math.max(0, v));
    return place([side * halfWidth(cut, y) + (cut.trail ?? 0) * Math.max(0, v) ** 3, y]);
  };
  return withHem(tube(edge, [0, cut.from ? 14 : 5]), folds, cut.from ? 10 : 0);
}

/** All that lies below a neckline. */
export function belowNeck(pose: Pose, neck: Neckline): string {
  const half: readonly Point[] = necklines[neck];
  const curve = [
    ...half
      .slice(1)
      .map(([x, y]): Point => [-x, y])
      .reverse(),
    ...half,
  ];
  const line = smooth(curve.map(bend(pose)));
  return `${line}L400 100V1100H-400V100Z`;
}

const shoulders = points([
  -110, 230, -76, 176, -58, 158, -38, 149, -22, 139, 0, 134, 22, 139, 38, 149, 58, 158, 76, 176,
  110, 230,
]);

/** Cuts off what lies on a shoulder where it would go on behind it. */
export const beforeShoulders = (pose: Pose) =>
  `${smooth(shoulders.map(bend(pose)))}L400 1100H-400Z`;

/** Soft creases of a close-fitting piece. */
export const creases: Folds = (u, v) =>
  0.42 + 0.12 * Math.sin(v * 13 + u * 5) * Math.sin(u * 7) + 0.04 * Math.sin(u * 31 + v * 9);

/** The soft modelling of a bodice. */
function modelling(sheet: Sheet, pose: Pose, fabric: Fabric): string {
  if (pose.build !== 'woman') return '';
  const place = bend(pose);
  const under = [-1, 1].map((side) => {
    const line = points([50, 222, 42, 252, 22, 258, 6, 246]).map(([x, y]) => place([x * side, y]));
    return shape(ribbon(line, [1, 6, 7, 1], 10), fabric.shade, { 'fill-opacity': 0.32 });
  });
  const lit = [-32, 22].map((x) =>
    oval(place([x, 226]), 14, 13, fabric.light, { 'fill-opacity': 0.14 }),
  );
  return sheet.blurred([...under, ...lit], 5);
}

export function garment(
  sheet: Sheet,
  pose: Pose,
  cut: Cut,
  fabric: Fabric,
  folds: Folds = creases,
  pattern: (surface: Surface) => string = () => '',
): string {
  const surface = bodySurface(pose, folds, cut);
  const detail = { pattern: pattern(surface), across: cut.from ? 64 : 36, down: 14, soft: 2 };
  return sheet.inside(belowNeck(pose, cut.neck), [
    drape(sheet, surface, folds, fabric, detail),
    modelling(sheet, pose, fabric),
  ]);
}

export interface SkirtCut {
  top: number;
  hem: number;
  waist: number;
  /** Half the width at the hem. */
  flare: number;
  /** 0 falls straight, 1 stands out like a bell. */
  bell: number;
  /** How far the hem trails to one side. */
  trail?: number;
}

export function skirtSurface(pose: Pose, folds: Folds, shape: SkirtCut): Surface {
  const { top, hem, waist, flare, bell, trail = 0 } = shape;
  const place = bend(pose);
  const edge = (side: number, v: number) => {
    const t = Math.max(0, v);
    const y = lerp(top, hem, t);
    const hip = y < 476 ? girth(y) + 4 : 0;
    const x = Math.max(hip, lerp(waist, flare, t ** (1.25 - bell * 0.55)));
    return place([side * x + trail * t ** 2.2, y]);
  };
  return withHem(tube(edge, [5, 18]), folds, 13);
}

/** Trousers, from tight (churidar) to wide (palazzo); `width` is half a leg at the hem. */
export function trousers(
  sheet: Sheet,
  pose: Pose,
  fabric: Fabric,
  width: number,
  hem = 905,
): string {
  const leg = (side: number) => {
    const place = stand(pose, side);
    const middle = (t: number) => place([lerp(30, width > 30 ? 46 : 27, t), lerp(400, hem, t)]);
    const half = (t: number) => (t < 0.12 ? 34 : lerp(33, width, Math.min(1, (t - 0.12) * 1.3)));
    const edge = (out: number) =>
      steps(8).map((t): Point => {
        const [x, y] = middle(t);
        return [x + out * half(t), y];
      });
    const folds: Folds = (u, v) =>
      width < 20
        ? 0.45 + 0.35 * Math.sin(v * 70 + u * 3) * Math.max(0, v - 0.72) * 3
        : 0.45 + 0.2 * Math.cos((u - 0.5) * 16) * Math.min(1, v * 2);
    return drape(sheet, sheetBetween(edge(-1), edge(1)), folds, fabric, {
      across: 18,
      down: 24,
      soft: 2,
    });
  };
  return leg(-1) + leg(1);
}

/** A line of the figure, bent as the pose is. */
export const seam = (pose: Pose, points: readonly Point[]) => smooth(points.map(bend(pose)));
export const piece = (pose: Pose, points: readonly Point[]) => polygon(points.map(bend(pose)));
