import type { Fabric, Surface } from '../core/cloth';
import { lerp } from '../core/curve';
import { band, beads, row, selvedge, strewn } from '../core/embroidery';
import { tone } from '../core/colour';
import type { Hem } from '../core/gathers';
import { motif } from '../core/motifs';
import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Palette } from '../palettes';

type Shade = (u: number, v: number) => number;

interface Border {
  /** Where it begins on the cloth; it ends at the hem. */
  from: number;
  /** Motifs across the cloth. */
  count: number;
  /** Wide borders have a second, smaller row of motifs. */
  wide?: boolean;
  fabric?: Fabric;
}

/** A woven border: a cloth of its own, motifs between fine lines, and gold at the hem. */
export function border(
  sheet: Sheet,
  random: Random,
  surface: Surface,
  { metal, accent, second }: Palette,
  { from, count, wide = false, fabric = second }: Border,
): Hem {
  const edge = motif(sheet, random.pick(['arch', 'lotus', 'paisley'] as const), metal, accent);
  const small = motif(sheet, 'flower', metal, accent);
  const at = (share: number) => lerp(from, 1, share);
  const tall = (share: number) => (1 - from) * share;
  const height = surface(0.5, 1)[1] - surface(0.5, from)[1];
  const dark = tone(metal, 0.8, 1.15);
  const rows = wide
    ? [
        row(surface, small, at(0.2), tall(0.12), Math.round(count * 1.7)),
        band(surface, at(0.295), at(0.315), metal),
        row(surface, edge, at(0.51), tall(0.34), count),
        band(surface, at(0.7), at(0.72), metal),
      ]
    : [row(surface, edge, at(0.42), tall(0.46), count)];
  const pattern = [
    band(surface, from, at(0.07), metal),
    band(surface, at(0.1), at(0.13), dark, 0.9),
    ...rows,
    beads(surface, at(0.768), metal, Math.min(4, height * 0.04)),
    band(surface, at(0.82), 1, metal),
    band(surface, at(0.87), at(0.895), dark),
    band(surface, at(0.95), 1, dark, 0.7),
  ].join('');
  return { from, fabric, pattern };
}

/** Small motifs, few of them. */
export function butis(
  sheet: Sheet,
  random: Random,
  surface: Surface,
  { metal, accent }: Palette,
  area: readonly [number, number],
  [rows, count]: readonly [number, number],
  size: readonly [number, number],
  shade?: Shade,
): string {
  const kind = random.pick(['flower', 'sprig', 'paisley', 'diamond'] as const);
  return strewn(surface, motif(sheet, kind, metal, accent), area, rows, count, size, shade);
}

/** Narrow gold along both edges of a length of cloth. */
export const edges = (surface: Surface, metal: string, wide = 0.05): string =>
  selvedge(surface, 0, wide, metal) +
  selvedge(surface, wide * 1.5, wide * 1.9, metal, 0.8) +
  selvedge(surface, 1 - wide, 1, metal) +
  selvedge(surface, 1 - wide * 1.9, 1 - wide * 1.5, metal, 0.8);
