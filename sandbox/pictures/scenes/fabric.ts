/*
 * Fills the whole picture with one slanting cloth. A surface function maps cloth coordinates u and
 * v, from 0 to 1, to the picture, and a folds function gives the relief at the same coordinates.
 * The pattern is laid on that same surface, so motifs, border and folds all bend together when
 * drape paints them.
 */
import { drape, type Folds, type Surface } from '../core/cloth';
import { band, row, strewn, thread } from '../core/embroidery';
import type { Brush } from '../brush';
import { motif } from '../core/motifs';

/** Cloth that fills the picture, in long slanting folds, with its border. */
export function fabric({ sheet, random, colours, width }: Brush): string {
  const { main, second, metal, accent } = colours;
  const angle = random.pick([-1, 1]) * random.between(0.3, 0.62);
  // The cloth must still reach the corners when turned and bowed. At width 1000 its side is 1960,
  // against a diagonal of about 1414.
  const size = (width + 1000) * 0.98;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const [a, b] = [random.between(0, 6), random.between(0, 6)];
  const bow = (v: number) => 0.05 * Math.sin(v * 4 + a);
  const surface: Surface = (u, v) => {
    const [x, y] = [(u - 0.5 + bow(v)) * size, (v - 0.5) * size];
    return [width / 2 + x * cos - y * sin, 500 + x * sin + y * cos];
  };
  const folds: Folds = (u, v) => {
    const along = u * 13 + 1.6 * Math.sin(v * 3.2 + b) + 0.7 * Math.sin(u * 8 + a);
    // The ridge is 1 where the sine is 0 and falls to 0 where it is 1 or -1. The power narrows the
    // crest: halfway, 0.5 becomes about 0.38.
    const ridge = (1 - Math.abs(Math.sin(along))) ** 1.4;
    return 0.2 + 1.5 * ridge + 0.5 * Math.sin(along * 0.5 + v * 2);
  };
  const buti = motif(
    sheet,
    random.pick(['paisley', 'flower', 'lotus', 'sprig'] as const),
    metal,
    accent,
  );
  const edge = motif(sheet, random.pick(['arch', 'diamond', 'lotus'] as const), metal, accent);
  const bead = motif(sheet, 'bead', metal, metal);
  const count = Math.round(size / 110);
  const from = random.between(0.56, 0.64);
  // The border covers 0.17 of the length from its start, with the large motifs in its middle at
  // 0.085 and the beads 0.016 inside either edge. The band comes before them, or it would cover
  // them.
  const pattern = [
    strewn(surface, buti, [0.02, from - 0.02], Math.round(count * 0.6), count, [0.034, 0.042]),
    band(surface, from, from + 0.17, second.main, 0.95),
    row(surface, edge, from + 0.085, 0.11, Math.round(count * 1.3)),
    row(surface, bead, from + 0.016, 0.012, count * 5),
    row(surface, bead, from + 0.154, 0.012, count * 5),
    thread(surface, from, metal, 9),
    thread(surface, from + 0.17, metal, 9),
    strewn(surface, buti, [from + 0.19, 1], Math.round(count * 0.3), count, [0.034, 0.042]),
  ].join('');
  return drape(sheet, surface, folds, main, { pattern, across: 150, down: 40, soft: 7, round: 0 });
}
