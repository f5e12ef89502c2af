import {
  band,
  drape,
  pleats,
  row,
  scarf,
  selvedge,
  strewn,
  thread,
  type Surface,
} from '../core/cloth';
import { motif } from '../core/motifs';
import { points, smooth, type Point } from '../core/curve';
import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Outfit } from '../figure/figure';
import { bend, type Pose } from '../figure/pose';
import type { Palette } from '../palettes';
import { sleeve } from './sleeve';
import { beforeShoulders, garment, skirtSurface } from './tailoring';

export function saree(sheet: Sheet, random: Random, pose: Pose, colours: Palette): Outfit {
  const { main, second, metal, accent } = colours;
  const place = bend(pose);
  const buti = motif(
    sheet,
    random.pick(['flower', 'paisley', 'sprig', 'diamond'] as const),
    metal,
    accent,
  );
  const edge = motif(sheet, random.pick(['lotus', 'diamond', 'arch'] as const), metal, accent);
  const border = random.chance(0.6) ? second.main : metal;
  const hang = (points: Point[], widths: number[]) => scarf(points.map(place), widths);

  const wrapFolds = pleats(random, 5, 0.15, 0.7);
  const wrap = skirtSurface(pose, wrapFolds, {
    top: 336,
    hem: 920,
    waist: 45,
    flare: 104,
    bell: 0.85,
    trail: -6,
  });
  const wrapPattern = [
    strewn(wrap, buti, [0.06, 0.86], 11, 9, [0.05, 0.036]),
    band(wrap, 0.9, 1, border),
    thread(wrap, 0.893, metal, 3),
    thread(wrap, 0.985, metal, 4),
    row(wrap, edge, 0.945, 0.06, 18),
  ].join('');

  const frontFolds = pleats(random, 6, 0.9, 1);
  const front = hang(points([8, 344, 14, 480, 24, 660, 36, 926]), [17, 25, 36, 56]);
  const frontPattern =
    band(front, 0.895, 1, border) + thread(front, 0.885, metal, 3) + thread(front, 0.98, metal, 4);

  const pallu = (surface: Surface, rows: number) =>
    strewn(surface, buti, [0, 1], rows, 3, [0.13, 0.3 / rows]) +
    selvedge(surface, 0, 0.16, border) +
    selvedge(surface, 0.16, 0.19, metal) +
    selvedge(surface, 0.9, 1, border) +
    selvedge(surface, 0.88, 0.9, metal);
  const across = hang(
    points([52, 392, 30, 330, -4, 262, -36, 196, -54, 138]),
    [44, 44, 40, 27, 17],
  );
  // Ends where the hip does, as if it came round from the back.
  const tucked = points([
    -90, 120, 30, 120, 56, 220, 48, 280, 44, 318, 53, 362, 60, 396, 52, 410, 0, 372, -90, 330,
  ]);
  const behind = hang(
    points([-46, 156, -84, 270, -112, 420, -128, 580, -134, 760]),
    [16, 32, 42, 50, 56],
  );
  const end =
    band(behind, 0.78, 1, border) +
    row(behind, edge, 0.86, 0.1, 6) +
    band(behind, 0.94, 0.97, metal) +
    thread(behind, 0.78, metal, 4);
  const blouse = garment(
    sheet,
    pose,
    { neck: random.pick(['deep', 'round', 'boat'] as const), hem: 286 },
    second,
  );
  const length = random.pick([0.2, 0.32, 0.43]);
  return {
    behind: drape(sheet, behind, pleats(random, 5, 0.8, 1), main, {
      pattern: pallu(behind, 12) + end,
      across: 40,
    }),
    on: [
      blouse,
      drape(sheet, wrap, wrapFolds, main, { pattern: wrapPattern }),
      drape(sheet, front, frontFolds, main, { pattern: frontPattern, across: 40, round: 0.4 }),
    ].join(''),
    sleeve: (arm) => sleeve(sheet, pose, arm, second, { length, border: metal }),
    over: sheet.inside(
      beforeShoulders(pose),
      sheet.inside(
        smooth(tucked.map(place), true),
        drape(sheet, across, pleats(random, 5, 0.9, 0.9), main, {
          pattern: pallu(across, 8),
          across: 40,
          round: 0.35,
        }),
      ),
    ),
  };
}
