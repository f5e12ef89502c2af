import { strewn, type Surface } from '../core/cloth';
import { pleats } from '../core/cloth';
import { motif } from '../core/motifs';
import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Outfit } from '../figure/figure';
import type { Pose } from '../figure/pose';
import { fabricOf, type Palette } from '../palettes';
import { sleeve } from './sleeve';
import { garment, share, type Cut, type Neckline } from './tailoring';

/** Sequins that thin out towards the hem. */
function shimmer(sheet: Sheet, random: Random, metal: string) {
  const bead = motif(sheet, 'bead', metal, metal);
  const rows = random.between(10, 18);
  return (surface: Surface) =>
    strewn(surface, bead, [0, 0.34], Math.round(rows), 26, [0.016, 0.005]) +
    strewn(surface, bead, [0.34, 0.72], 14, 22, [0.011, 0.0035]);
}

/** An evening gown: satin, close to the hip, then falling into a train. */
export function gown(sheet: Sheet, random: Random, pose: Pose, colours: Palette): Outfit {
  const satin = fabricOf(colours.main.main, 1);
  const neck: Neckline = random.pick(['heart', 'vee', 'boat'] as const);
  const cut: Cut = {
    neck,
    hem: 924,
    from: random.pick([310, 400, 440]),
    flare: random.between(130, 210),
    trail: random.pick([-1, 1]) * random.between(20, 70),
  };
  const folds = pleats(random, random.between(6, 9), 0, 1.15, share(cut, cut.from!) * 0.7);
  const pattern = random.chance(0.5) ? shimmer(sheet, random, colours.metal) : undefined;
  const length = neck === 'boat' ? 0.95 : neck === 'vee' ? random.pick([0, 0.42]) : 0;
  return {
    on: garment(sheet, pose, cut, satin, folds, pattern),
    sleeve: length ? (arm) => sleeve(sheet, pose, arm, satin, { length, ease: 1.5 }) : undefined,
  };
}

/** A dress to the calf with a belt. */
export function dress(sheet: Sheet, random: Random, pose: Pose, colours: Palette): Outfit {
  const cut: Cut = {
    neck: pose.build === 'child' ? 'round' : random.pick(['vee', 'round', 'heart'] as const),
    hem: random.between(690, 790),
    from: 318,
    flare: random.between(120, 165),
    trail: random.between(-14, 14),
  };
  const folds = pleats(random, random.between(7, 10), 0, 1.1, share(cut, 310));
  const { main, second, metal } = colours;
  const bloom = motif(sheet, random.pick(['flower', 'leaf', 'lotus'] as const), second.main, metal);
  const printed = random.chance(0.6);
  const pattern = (surface: Surface) =>
    printed ? strewn(surface, bloom, [0, 1], 13, 10, [0.055, 0.045]) : '';
  const puff = cut.neck !== 'heart';
  return {
    on: garment(sheet, pose, cut, main, folds, pattern),
    sleeve: puff
      ? (arm) => sleeve(sheet, pose, arm, main, { length: 0.42, ease: 4, flare: 12 })
      : undefined,
  };
}
