import { along, between, lerp, pointAlong, polygon, steps, type Point } from './curve';
import type { Random } from './random';
import { shape, type Sheet, type Stop } from './sheet';

/** Where the cloth lies: u runs across it, v down along it, both from 0 to 1. */
export type Surface = (u: number, v: number) => Point;
/** How far the cloth stands out at a place; its slope makes light and shadow. */
export type Folds = (u: number, v: number) => number;

export interface Fabric {
  main: string;
  shade: string;
  light: string;
  /** From 0, a dry cotton, to 1, a satin. */
  sheen: number;
}

/** Cloth between two edges, each given from top to bottom. */
export function sheetBetween(left: readonly Point[], right: readonly Point[]): Surface {
  return (u, v) => {
    const [ax, ay] = pointAlong(left, v);
    const [bx, by] = pointAlong(right, v);
    return [lerp(ax, bx, u), lerp(ay, by, u)];
  };
}

/** Cloth around a body: it sags in the middle by `sag`, at the top and at the bottom. */
export function tube(
  edge: (side: 1 | -1, v: number) => Point,
  sag: readonly [number, number],
): Surface {
  return (u, v) => {
    const round = lerp(u, (1 - Math.cos(Math.PI * u)) / 2, 0.6);
    const [ax, ay] = edge(-1, v);
    const [bx, by] = edge(1, v);
    const drop = Math.sin(Math.PI * Math.min(1, Math.max(0, u))) * lerp(sag[0], sag[1], v);
    return [lerp(ax, bx, round), lerp(ay, by, round) + drop];
  };
}

/** Cloth that runs along a line, `widths` to either side. */
export function scarf(middle: readonly Point[], widths: readonly number[]): Surface {
  return (u, v) => {
    const at = pointAlong(middle, v);
    const [ax, ay] = pointAlong(middle, v - 0.03);
    const [bx, by] = pointAlong(middle, v + 0.03);
    const length = Math.hypot(bx - ax, by - ay) || 1;
    const out = (u - 0.5) * 2 * along(widths, v);
    return [at[0] + ((by - ay) / length) * -out, at[1] + ((bx - ax) / length) * out];
  };
}

/** Folds that fall from a gathered edge: slight at the top, deep at the hem. */
export function pleats(random: Random, count: number, top = 0.25, bottom = 1): Folds {
  const drift = random.between(-0.5, 0.5);
  const phase = random.between(0, 6);
  const [a, b] = [random.between(0, 6), random.between(0, 6)];
  return (u, v) => {
    const uneven = u + 0.035 * Math.sin(u * 9 + a) + 0.02 * Math.sin(u * 17 + b + v);
    const wave = uneven * Math.PI * count + phase + drift * v;
    const sharp = 1 - Math.abs(Math.sin(wave)) ** 0.8;
    const soft = 0.5 + 0.5 * Math.sin(wave * 0.53 + a);
    const depth = lerp(top, bottom, Math.max(0, v));
    return 0.42 * (1 - depth) + depth * (0.62 * sharp + 0.5 * soft);
  };
}

export function outline(surface: Surface, from = 0, to = 1, detail = 40, across = 48): string {
  const down = steps(detail).map((t) => lerp(from, to, t));
  const side = (u: number) => down.map((v) => surface(u, v));
  const edge = (v: number) => steps(across).map((u) => surface(u, v));
  const round = [...edge(from), ...side(1).slice(1, -1)];
  return polygon([...round, ...edge(to).reverse(), ...side(0).reverse().slice(1, -1)]);
}

interface Light {
  /** How finely the light is drawn across and down the cloth. */
  across?: number;
  down?: number;
  soft?: number;
  /** 1 for cloth around a body, 0 for cloth that hangs flat. */
  round?: number;
}

/** From -1, deep shade, to 1, full light from the upper left. */
function brightness(folds: Folds, round: number, u: number, v: number): number {
  const slope = (folds(u + 0.006, v) - folds(u - 0.006, v)) / 0.012;
  const form = round * (Math.cos((u - 0.32) * Math.PI * 1.25) - 0.62);
  return Math.tanh(slope * 0.045 + (folds(u, v) - 0.45) * 0.35 + form * 0.75);
}

/** Light on folded cloth: narrow strips along it, each with its own gradient, then softened. */
function foldLight(
  sheet: Sheet,
  surface: Surface,
  folds: Folds,
  fabric: Fabric,
  { across = 72, down = 9, soft = 1.6, round = 1 }: Light = {},
): string {
  const heights = steps(down);
  const edge = (u: number) => heights.map((v) => surface(u, v));
  const strips: string[] = [];
  let left = edge(-1 / across);
  for (let i = -1; i <= across; i++) {
    const right = edge((i + 1) / across);
    const u = (i + 0.5) / across;
    const [from, to] = [between(left[0]!, right[0]!, 0.5), between(left[down]!, right[down]!, 0.5)];
    const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
    const length = dx * dx + dy * dy || 1;
    const stops = heights.map((v, j): Stop => {
      const light = brightness(folds, round, u, v);
      const [x, y] = left[j]!;
      const offset = ((x - left[0]![0]) * dx + (y - left[0]![1]) * dy) / length;
      return light < 0
        ? [offset, fabric.shade, -light * 0.92]
        : [offset, fabric.light, light ** 1.4 * (0.35 + 0.55 * fabric.sheen)];
    });
    const strip = polygon([...left, ...[...right].reverse()]);
    strips.push(shape(strip, sheet.linear(from, to, stops)));
    left = right;
  }
  return sheet.blurred(strips, soft, { reach: 0.01 });
}

/** A whole piece of cloth: its colour, what is woven or sewn onto it, then the light. */
export function drape(
  sheet: Sheet,
  surface: Surface,
  folds: Folds,
  fabric: Fabric,
  details: Light & { pattern?: string } = {},
): string {
  const silhouette = outline(surface);
  return sheet.inside(silhouette, [
    shape(silhouette, fabric.main),
    details.pattern ?? '',
    foldLight(sheet, surface, folds, fabric, details),
  ]);
}
