import { band, drape, pleats, row, strewn, thread, type Surface } from '../core/cloth';
import { motif } from '../core/motifs';
import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Outfit } from '../figure/figure';
import type { Pose } from '../figure/pose';
import type { Palette } from '../palettes';
import { stole } from './stole';
import { sleeve } from './sleeve';
import { garment, skirtSurface } from './tailoring';

function embroidery(sheet: Sheet, random: Random, skirt: Surface, colours: Palette): string {
  const { second, metal, accent } = colours;
  const buti = motif(sheet, random.pick(['flower', 'sprig', 'paisley'] as const), metal, accent);
  const edge = motif(sheet, random.pick(['arch', 'lotus', 'diamond'] as const), metal, accent);
  const bead = motif(sheet, 'bead', metal, metal);
  return [
    strewn(skirt, buti, [0.08, 0.74], 8, 15, [0.032, 0.042]),
    band(skirt, 0.78, 1, second.main, 0.92),
    row(skirt, edge, 0.885, 0.12, 26),
    row(skirt, bead, 0.795, 0.02, 70),
    band(skirt, 0.965, 1, metal),
    band(skirt, 0, 0.022, metal),
    thread(skirt, 0.775, metal, 2.5),
    thread(skirt, 0.955, metal, 1.5),
  ].join('');
}

export function lehenga(sheet: Sheet, random: Random, pose: Pose, colours: Palette): Outfit {
  const { main, second, metal, accent } = colours;
  const folds = pleats(random, random.between(9, 13));
  const skirt = skirtSurface(pose, folds, {
    top: 338,
    hem: 922,
    waist: 47,
    flare: random.between(205, 250),
    bell: 0.75,
    trail: random.between(-30, 30),
  });
  const buti = motif(sheet, 'flower', metal, accent);
  const neck = random.pick(['deep', 'vee', 'round'] as const);
  const length = random.pick([0.3, 0.42, 0.78]);
  const choli = garment(
    sheet,
    pose,
    { neck, hem: 288 },
    main,
    undefined,
    (surface) =>
      strewn(surface, buti, [0.1, 0.92], 8, 11, [0.07, 0.1]) + band(surface, 0.93, 1.02, metal),
  );
  return {
    on:
      drape(sheet, skirt, folds, main, { pattern: embroidery(sheet, random, skirt, colours) }) +
      choli,
    sleeve: (arm) => sleeve(sheet, pose, arm, main, { length, border: metal }),
    ...stole(sheet, random, pose, { fabric: second, metal, accent }, ['shoulder', 'arms', 'veil']),
  };
}
