import { outline, type Fabric, type Surface } from './cloth';
import { lerp, polygon, steps, type Point } from './curve';
import type { Random } from './random';
import { shape, type Sheet } from './sheet';

/** One painted fold: an edge that runs down the cloth, dark before it and lit behind it. */
export interface Gather {
  /** Where it starts across the cloth, and how far it has moved at the end. */
  at: number;
  lean: number;
  bow: number;
  from: number;
  to: number;
  width: number;
}

/** A single straight fold. */
export const crease = (
  at: number,
  lean: number,
  from: number,
  to: number,
  width: number,
): Gather => ({
  at,
  lean,
  bow: 0,
  from,
  to,
  width,
});

interface Gathering {
  /** The heights between which folds begin. */
  from?: readonly [number, number];
  width?: number;
  lean?: number;
  bow?: number;
}

/** Uneven, as cloth falls: deep folds from the seam with slighter ones between them. */
export function gathers(
  random: Random,
  count: number,
  { from = [0, 0.35], width = 0.6, lean = 0, bow = 0.02 }: Gathering = {},
): Gather[] {
  const whole = Math.round(count);
  const drift = random.between(-bow, bow);
  return Array.from({ length: whole }, (_, i) => {
    const deep = i % 2 === 0;
    return {
      at: (i + 0.5 + random.between(-0.42, 0.42)) / whole,
      lean: lean + random.between(-0.4, 0.4) / whole,
      bow: drift + random.between(-0.7, 0.7) * bow,
      from: deep ? from[0] + random.between(0, 0.1) : random.between(...from),
      to: 1,
      width: (width / whole) * (deep ? random.between(1, 1.9) : random.between(0.4, 0.8)),
    };
  });
}

const placeOf = ({ at, lean, bow, from }: Gather, v: number) =>
  at + lean * Math.max(0, v - from) + bow * Math.sin(v * Math.PI * 1.4);

/** Lets the hem swing from fold to fold, heavy in between. */
export function hung(surface: Surface, folds: readonly Gather[], depth: number): Surface {
  const ends = [0, ...folds.map((fold) => placeOf(fold, 1)), 1]
    .filter((end) => end >= 0 && end <= 1)
    .toSorted((a, b) => a - b);
  const bulge = (u: number) => {
    const next = ends.findIndex((end) => end > u);
    if (next <= 0) return 0;
    const gap = ends[next]! - ends[next - 1]!;
    const weight = Math.min(1, gap * ends.length * 0.6);
    return (Math.sin(Math.PI * ((u - ends[next - 1]!) / gap) ** 0.7) - 0.5) * weight;
  };
  return (u, v) => {
    const [x, y] = surface(u, v);
    return v < 0.3 ? [x, y] : [x, y + bulge(u) * depth * ((v - 0.3) / 0.7) ** 3];
  };
}

/** How much shadow lies on a place, from 0 to 1. Embroidery fades in it. */
export const shadeOn =
  (folds: readonly Gather[]) =>
  (u: number, v: number): number => {
    let shade = 0;
    for (const fold of folds) {
      const off = placeOf(fold, v) - u;
      if (v > fold.from && off > 0 && off < fold.width) {
        shade = Math.max(shade, (1 - off / fold.width) * Math.min(1, (v - fold.from) * 4));
      }
    }
    return shade;
  };

/** Tapers to nothing where a fold starts, and where it ends within the cloth. */
function swelling({ from, to }: Gather, t: number): number {
  const open = Math.min(1, t * 1.1 + 0.06) ** 0.7;
  return to < 1
    ? open * Math.sin(Math.PI * Math.min(1, t * 0.9 + 0.1))
    : open * (from > 0.9 ? 0 : 1);
}

function strokes(surface: Surface, folds: readonly Gather[], side: number, share: number): string {
  const inside = (u: number) => Math.min(1.02, Math.max(-0.02, u));
  return folds
    .map((fold) => {
      const heights = steps(12);
      const line = (offset: number) =>
        heights.map((t): Point => {
          const v = lerp(fold.from, fold.to, t);
          const u = placeOf(fold, v) + offset * fold.width * swelling(fold, t);
          return surface(inside(u), v);
        });
      return polygon([...line(0), ...line(side * share).reverse()]);
    })
    .join('');
}

const layers = (
  surface: Surface,
  folds: readonly Gather[],
  side: number,
  fill: string,
  sizes: readonly Point[],
) =>
  sizes
    .map(([share, opacity]) =>
      shape(strokes(surface, folds, side, share), fill, { 'fill-opacity': opacity }),
    )
    .join('');

/** A border of another cloth, from a height down to the hem. */
export interface Hem {
  from: number;
  fabric: Fabric;
  pattern: string;
}

interface Painting {
  pattern?: string;
  hem?: Hem;
  /** What the body below does to the light. */
  modelling?: string;
  /** From 0, opaque, to 1, hardly there. */
  sheer?: number;
  /** How round the body below makes it. */
  form?: number;
  /** How deep the folds are, and how much they shine. */
  depth?: number;
  gloss?: number;
}

/** From one edge to the other at a right angle to the way the cloth falls. */
function across(surface: Surface, [x, y]: Point, [toX, toY]: Point): Point {
  const [top, end] = [surface(0.5, 0.25), surface(0.5, 1)];
  const [dx, dy] = [end[0] - top[0], end[1] - top[1]];
  const share = ((toX - x) * dy - (toY - y) * dx) / (dx * dx + dy * dy || 1);
  return [x + dy * share, y - dx * share];
}

/** Whether a surface runs to the right of the picture, or mirrored. */
export const flowOf = (surface: Surface) => (surface(1, 0.35)[0] >= surface(0, 0.35)[0] ? 1 : -1);

/** One large shadow on the side away from the light. */
function roundness(sheet: Sheet, surface: Surface, { light, shade }: Fabric, form: number): string {
  const edges = [surface(0, 0.7), surface(1, 0.7)] as const;
  const [from, to] = flowOf(surface) > 0 ? edges : [edges[1], edges[0]];
  return sheet.linear(from, across(surface, from, to), [
    [0, shade, 0.22 * form],
    [0.1, light, 0.1 * form],
    [0.3, light, 0.24 * form],
    [0.52, shade, 0.06 * form],
    [0.78, shade, 0.5 * form],
    [1, shade, 0.72 * form],
  ]);
}

/** Folds in a few layers of paint, with one crisp edge. */
function foldPaint(
  surface: Surface,
  folds: readonly Gather[],
  { light, shade, sheen }: Fabric,
  { depth = 1, gloss = 1 }: Painting,
): string {
  const flow = flowOf(surface);
  const glow = (0.35 + 0.5 * sheen) * gloss * depth;
  // Only what faces the light shines.
  const lit = folds.filter(({ at }) => (flow > 0 ? at : 1 - at) < 0.66);
  return (
    layers(surface, lit, flow, light, [
      [0.8, 0.2 * glow],
      [0.4, 0.26 * glow],
    ]) +
    layers(surface, folds, -flow, shade, [
      [1, 0.17 * depth],
      [0.7, 0.2 * depth],
      [0.42, 0.26 * depth],
      [0.16, 0.36 * depth],
    ])
  );
}

/** Cloth as gouache has it: a flat colour, its embroidery, then shadows and folds. */
export function painted(
  sheet: Sheet,
  surface: Surface,
  folds: readonly Gather[],
  fabric: Fabric,
  look: Painting = {},
): string {
  const { pattern = '', hem, modelling = '', sheer = 0, form = 1 } = look;
  const silhouette = outline(surface, 0, 1, 30, 110);
  const coat = (area: string, cloth: Fabric, worked: string, opacity: number) => [
    shape(area, cloth.main, { 'fill-opacity': opacity }),
    worked,
    shape(area, roundness(sheet, surface, cloth, form)),
  ];
  const low = hem ? outline(surface, hem.from, 1, 4, 110) : '';
  return sheet.inside(silhouette, [
    ...coat(silhouette, fabric, pattern, 1 - sheer),
    modelling,
    foldPaint(surface, folds, fabric, look),
    hem
      ? sheet.inside(low, [
          ...coat(low, hem.fabric, hem.pattern, 1 - sheer * 0.4),
          foldPaint(surface, folds, hem.fabric, look),
        ])
      : '',
  ]);
}
