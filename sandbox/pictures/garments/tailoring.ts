import { outline, sheetBetween, tube, type Fabric, type Surface } from '../core/cloth';
import { lerp, mirror, pointAlong, points, polygon, smooth, type Point } from '../core/curve';
import { crease, hung, painted, type Gather, type Hem } from '../core/gathers';
import { shape, type Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import { bulkOf } from '../figure/limbs';

/** The right half of each neckline, from the middle outwards. */
const necklines = {
  deep: points([0, 212, 12, 205, 25, 182, 32, 160, 36, 146, 50, 130]),
  vee: points([0, 222, 10, 198, 22, 172, 30, 154, 34, 146, 50, 130]),
  round: points([0, 178, 14, 175, 25, 164, 31, 152, 35, 145, 50, 130]),
  boat: points([0, 164, 24, 161, 40, 154, 48, 146, 50, 130]),
  heart: points([0, 212, 9, 200, 26, 193, 46, 196, 110, 200]),
  high: points([0, 148, 12, 147, 20, 143, 34, 140, 60, 126]),
  /** From behind: nearly to the waist, held by a string. */
  bare: points([0, 236, 18, 230, 33, 204, 40, 172, 42, 150, 54, 130]),
} as const satisfies Record<string, readonly Point[]>;

export type Neckline = keyof typeof necklines;

export interface Cut {
  neck: Neckline;
  hem: number;
  /** Where it leaves the body, and half its width at the hem. */
  from?: number;
  flare?: number;
  ease?: number;
}

const TOP = 128;
/** Down to here the body holds the cloth out. */
const HIP = 420;

/** The cloth of a garment that hangs from the shoulders. */
function bodySurface(body: Body, { hem, from = hem, flare = 0, ease = 2.5 }: Cut): Surface {
  const { facing, swing, build } = body.pose;
  const size = build === 'child' ? 0.74 : 1;
  return tube(
    (side, v) => {
      const y = lerp(TOP, hem, Math.max(0, v));
      const close = body.edge(side, Math.min(y, HIP), ease);
      if (y <= from || !flare) return close;
      const t = (y - from) / (hem - from);
      const start = body.edge(side, from, ease);
      const out = swing * t * t * ((hem - from) / 620) + side * flare * size;
      const free = lerp(facing * start[0], out, t ** 0.85) * side;
      // The hips hold it out, less and less below them.
      const held = lerp(facing * close[0] * side, free, Math.max(0, (y - HIP) / 150));
      const x = y < HIP + 150 ? Math.max(free, held) : free;
      return [facing * side * x, body.air([side * 50, y])[1]];
    },
    [0, flare ? 13 : 4],
  );
}

/** Cuts off what lies on a shoulder where it would go on behind it. */
export function beforeShoulders({ edge, pose }: Body): string {
  const half = (side: 1 | -1) =>
    [118, 136, 147, 157, 168, 190].map((y) => edge(side, y, y < 140 ? 2 : 5));
  const low = 400 * pose.facing;
  return `${smooth([...half(-1).reverse(), ...half(1)])}L${low} 240V1100H${-low}V240Z`;
}

/** All that lies below a neckline. */
function belowNeck(body: Body, neck: Neckline): string {
  const half: readonly Point[] = necklines[neck];
  const curve = [...mirror(half.slice(1)).reverse(), ...half];
  return `${smooth(curve.map(body.place))}L${400 * body.pose.facing} 60V1100H${-400 * body.pose.facing}V60Z`;
}

/** The bust and the waist under the cloth. */
function modelling(sheet: Sheet, { pose, place, edge }: Body, fabric: Fabric): string {
  if (pose.build !== 'woman' || pose.away) return '';
  const [x, y] = place([0, 246]);
  const [lit, high] = place([-22, 208]);
  return (
    sheet.soft([x, y], 58, 13, fabric.shade, 0.34) +
    sheet.soft([lit, high], 24, 22, fabric.light, 0.2) +
    sheet.soft(edge(pose.facing, 285), 20, 60, fabric.shade, 0.4)
  );
}

/** Where a close bodice strains: at the armholes and towards the waist. */
const strained: readonly Gather[] = [
  crease(0.03, 1.5, 0.44, 0.6, 0.1),
  crease(0.98, -1.5, 0.5, 0.64, 0.1),
  crease(0.94, -0.8, 0.72, 0.94, 0.12),
  crease(0.1, 0.9, 0.78, 0.97, 0.1),
];

export function garment(
  sheet: Sheet,
  body: Body,
  cut: Cut,
  fabric: Fabric,
  folds: readonly Gather[] = strained,
  pattern: (surface: Surface) => string = () => '',
  hem?: (surface: Surface) => Hem,
): string {
  const surface = hung(bodySurface(body, cut), folds, cut.flare ? 5 : 0);
  return sheet.inside(belowNeck(body, cut.neck), [
    painted(sheet, surface, folds, fabric, {
      pattern: pattern(surface),
      hem: hem?.(surface),
      depth: cut.flare ? 1 : 0.55,
      modelling: modelling(sheet, body, fabric),
    }),
  ]);
}

export interface SkirtCut {
  top: number;
  hem: number;
  /** Half the width at the hem. */
  flare: number;
  /** Half the width at the knee. */
  knee: number;
  /** How far the hem trails, besides the swing of the walk. */
  trail?: number;
}

/** A skirt that lies on the hips and then falls past the knees to its hem. */
export function skirtSurface(
  body: Body,
  { top, hem, flare, knee, trail = 0 }: SkirtCut,
  folds: readonly Gather[],
): Surface {
  const { swing, sway } = body.pose;
  const side = (out: 1 | -1) => {
    const low = (x: number, y: number) => body.air([x, y]);
    // Short skirts end soon after the knee.
    const bend = Math.min(625, lerp(400, hem, 0.6));
    return [
      body.edge(out, top, 2),
      body.edge(out, lerp(top, 400, 0.55), 4),
      body.edge(out, 400, 5 + (knee - 50) * 0.12),
      low(sway * 0.1 + swing * 0.1 + out * lerp(56, knee, 0.55), lerp(400, bend, 0.5)),
      low(swing * 0.3 + out * knee, bend),
      low((swing + trail) * 0.62 + out * lerp(knee, flare, 0.56), lerp(bend, hem, 0.55)),
      low(swing + trail + out * flare, hem),
    ];
  };
  const [left, right] = [side(-1), side(1)];
  const sag = Math.min(26, flare * 0.12);
  const surface = tube((out, v) => pointAlong(out < 0 ? left : right, v), [4, sag]);
  return hung(surface, folds, Math.min(15, flare * 0.09));
}

/** What a hem at that height leaves in the shade. */
function shadowBelow(sheet: Sheet, surface: Surface, fabric: Fabric, hem: number): string {
  const v = Math.max(0, (hem - 420) / 470);
  const [from, to] = [surface(0.5, v), surface(0.5, v + 0.12)];
  const fade = sheet.linear(from, to, [
    [0, fabric.shade, 0.75],
    [1, fabric.shade, 0],
  ]);
  return shape(outline(surface, 0, v + 0.13), fade);
}

/** Trousers, from tight (churidar) to wide (palazzo); `width` is half a leg at the hem. */
export function trousers(
  sheet: Sheet,
  body: Body,
  fabric: Fabric,
  width: number,
  /** The height of the hem above, which throws its shadow. */
  below = 0,
): string {
  const bulk = bulkOf(body) ** 0.5;
  const leg = (index: 0 | 1) => {
    const [knee, ankle] = body.pose.legs[index];
    const hip: Point = [index ? 20 : -20, 400];
    const end: Point = [ankle[0], ankle[1] + (width > 20 ? 34 : 26)];
    const wide = width > 30;
    const middle = [
      hip,
      [lerp(hip[0], knee[0], 0.5), 510],
      knee,
      [lerp(knee[0], end[0], 0.5), 750],
      end,
    ];
    const halves = [22.5, 22.5, wide ? width * 0.8 : 17.5, wide ? width : 15.5, width];
    const edge = (out: number) =>
      middle.map(([x, y], i) => body.air([x! + out * halves[i]! * bulk, y!]));
    const flat = sheetBetween(edge(-1), edge(1));
    const surface: Surface = (u, v) => {
      const [x, y] = flat(u, v);
      return [x, y + 5 * Math.sin(Math.PI * u) * v ** 3];
    };
    const pattern = below ? shadowBelow(sheet, surface, fabric, below) : '';
    return painted(sheet, surface, creases(width), fabric, { pattern, depth: 0.7, gloss: 0.25 });
  };
  return leg(1) + leg(0);
}

/** The crease down the front; where trousers are tight, they gather above the foot. */
function creases(width: number): Gather[] {
  if (width > 30) {
    return [0.34, 0.8].map((at, i) => crease(at, 0.04, i * 0.2, 1, 0.3));
  }
  const front = crease(0.52, 0, 0.03, 1, 0.34);
  const knee = [crease(0.08, 1.6, 0.47, 0.55, 0.16), crease(0.94, -1.6, 0.51, 0.6, 0.2)];
  if (width > 14) return [front, ...knee, crease(0.06, 5, 0.93, 0.97, 0.2)];
  const low = [0.82, 0.865, 0.9, 0.935, 0.965];
  return [
    front,
    ...knee,
    ...low.map((from, i) => crease(0, i % 2 ? 14 : 11, from, from + 0.055, 0.3)),
  ];
}

/** A line of the figure, bent as the pose is. */
export const seam = (body: Body, points: readonly Point[]) => smooth(points.map(body.place));
export const piece = (body: Body, points: readonly Point[]) => polygon(points.map(body.place));

/** The slit at the side of a long shirt. */
export function slit(surface: Surface, { shade }: Fabric, from: number): string {
  const cut = [surface(0.16, from), surface(0.2, 1), surface(0.11, 1)];
  return shape(polygon(cut), shade, { 'fill-opacity': 0.85 });
}

/** Where the middle of the front lies across a garment's surface. */
export const frontOf = ({ pose }: Body) => 0.5 + 0.22 * (pose.turn[0] + pose.turn[1]) * 0.8;
