import { band, pleats, row, selvedge, strewn, thread, type Surface } from '../core/cloth';
import { motif } from '../core/motifs';
import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Outfit } from '../figure/figure';
import type { Pose } from '../figure/pose';
import type { Palette } from '../palettes';
import { stole } from './stole';
import { sleeve } from './sleeve';
import { garment, share, trousers, type Cut } from './tailoring';

/** Fitted to below the bust, then a wide fall to the calf, over tight trousers. */
export function anarkali(sheet: Sheet, random: Random, pose: Pose, colours: Palette): Outfit {
  const { main, second, metal, accent } = colours;
  const cut: Cut = {
    neck: random.pick(['round', 'vee', 'boat'] as const),
    hem: random.between(810, 890),
    from: 284,
    flare: random.between(185, 225),
  };
  const waist = share(cut, 284);
  const folds = pleats(random, random.between(11, 15), 0.05, 1, waist);
  const buti = motif(sheet, random.pick(['sprig', 'flower', 'paisley'] as const), metal, accent);
  const edge = motif(sheet, random.pick(['arch', 'lotus'] as const), metal, accent);
  const pattern = (surface: Surface) =>
    [
      strewn(surface, buti, [0, waist * 0.95], 5, 12, [0.05, 0.03]),
      band(surface, waist, waist + 0.025, metal),
      strewn(surface, buti, [waist + 0.1, 0.84], 5, 15, [0.03, 0.036]),
      band(surface, 0.88, 1, second.main, 0.9),
      row(surface, edge, 0.935, 0.08, 28),
      thread(surface, 0.88, metal, 3),
      band(surface, 0.98, 1, metal),
    ].join('');
  return {
    on: trousers(sheet, pose, second, 13) + garment(sheet, pose, cut, main, folds, pattern),
    sleeve: (arm) =>
      sleeve(sheet, pose, arm, main, { length: 0.9, ease: 1.5, border: metal, wide: 7 }),
    ...stole(sheet, random, pose, { fabric: second, metal, accent }),
  };
}

/** A straight kurta with a worked placket, and trousers. */
export function kurtaSet(sheet: Sheet, random: Random, pose: Pose, colours: Palette): Outfit {
  const { main, second, metal, accent } = colours;
  const cut: Cut = {
    neck: random.pick(['vee', 'round'] as const),
    hem: random.between(640, 740),
    from: 400,
    flare: random.between(84, 104),
    ease: 5,
  };
  const buti = motif(
    sheet,
    random.pick(['sprig', 'leaf', 'diamond', 'flower'] as const),
    metal,
    accent,
  );
  const pattern = (surface: Surface) =>
    [
      random.chance(0.75) ? strewn(surface, buti, [0.1, 0.92], 13, 8, [0.055, 0.036]) : '',
      selvedge(surface, 0.46, 0.54, metal, 0.85),
      selvedge(surface, 0.485, 0.515, accent, 0.7),
      band(surface, 0.95, 1, metal),
      thread(surface, 0.935, metal, 2),
    ].join('');
  const folds = pleats(random, 4, 0.1, 0.55, 0.3);
  const below = random.pick([main, second]);
  return {
    on:
      trousers(sheet, pose, below, random.pick([13, 42, 52])) +
      garment(sheet, pose, cut, main, folds, pattern),
    sleeve: (arm) => sleeve(sheet, pose, arm, main, { length: 0.78, ease: 3, border: metal }),
    ...stole(sheet, random, pose, { fabric: second, metal, accent }),
  };
}
