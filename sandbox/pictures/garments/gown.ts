/*
 * Makes two outfits, each a skirt with a bodice painted over its top and, where the neckline
 * allows, a function that draws a sleeve for a given arm. Random choices settle cut, neckline and
 * decoration once, and the helpers then reuse them, so that skirt and bodice match.
 */
import type { Surface } from '../core/cloth';
import { strewn } from '../core/embroidery';
import { gathers, painted, shadeOn } from '../core/gathers';
import { motif } from '../core/motifs';
import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import type { Outfit } from '../figure/figure';
import { fabricOf, type Palette } from '../palettes';
import { sleeve } from './sleeve';
import { garment, skirtSurface, type Neckline } from './tailoring';

/** An evening gown: satin, close to the knee or falling from the waist, with a train. */
export function gown(sheet: Sheet, random: Random, body: Body, colours: Palette): Outfit {
  const satin = fabricOf(colours.main.main, 1);
  const neck: Neckline = body.pose.away ? 'bare' : random.pick(['heart', 'vee', 'boat'] as const);
  const slim = random.chance(0.5);
  // A slim gown has fewer folds, and they begin further down, where the skirt leaves the knee.
  const folds = gathers(random, slim ? 7 : 9, { from: slim ? [0.3, 0.62] : [0, 0.3], bow: 0.05 });
  // The train goes to the side the hem swings to. A swing of 0 counts as 1, since its sign would
  // otherwise be 0 and the train would vanish.
  const skirt = skirtSurface(
    body,
    {
      top: 296,
      hem: 926,
      knee: slim ? 58 : 100,
      flare: slim ? random.between(110, 130) : random.between(140, 165),
      trail: Math.sign(body.pose.swing || 1) * random.between(16, 44),
    },
    folds,
  );
  const bead = motif(sheet, 'bead', colours.metal, colours.metal);
  const shimmer = random.chance(0.5);
  // Shared by skirt and bodice: either both shimmer or neither does, and without shimmer the
  // pattern is an empty string.
  const sequins = (surface: Surface, area: readonly [number, number], rows: number) =>
    shimmer ? strewn(surface, bead, area, rows, 20, [0.012, 0.004], shadeOn(folds)) : '';
  // Boat necks always have long sleeves, vee necks half the time, the others none; 0 means no
  // sleeve function at all.
  const length = neck === 'boat' ? 0.97 : neck === 'vee' ? random.pick([0, 0.97]) : 0;
  // The bodice ends at 302 and the skirt begins at 296, so it covers the seam by 6.
  return {
    on:
      painted(sheet, skirt, folds, satin, { pattern: sequins(skirt, [0, 0.34], 16) }) +
      garment(sheet, body, { neck, hem: 302 }, satin, undefined, (on) => sequins(on, [0.2, 1], 12)),
    sleeve: length ? (arm) => sleeve(sheet, body, arm, satin, { length, ease: 1.5 }) : undefined,
  };
}

/** A dress to the calf, cut in at the waist. */
export function dress(sheet: Sheet, random: Random, body: Body, colours: Palette): Outfit {
  const { main, second, metal } = colours;
  const child = body.pose.build === 'child';
  const neck: Neckline = child ? 'round' : random.pick(['vee', 'round', 'heart'] as const);
  const folds = gathers(random, random.between(7, 9), { from: [0, 0.3], bow: 0.04 });
  // A child's skirt is wider for its length, from 119.6 up to 156.4.
  const flare = random.between(104, 136) * (child ? 1.15 : 1);
  const cut = {
    top: 296,
    hem: child ? random.between(610, 680) : random.between(700, 780),
    knee: flare * 0.86,
    flare,
  };
  const skirt = skirtSurface(body, cut, folds);
  const bloom = motif(sheet, random.pick(['flower', 'leaf', 'lotus'] as const), second.main, metal);
  const printed = random.chance(0.55);
  // The last figure is 0.3 of one row's share, so it shrinks as rows are added: about 0.033 for
  // the 9 of the skirt, 0.06 for the 5 of the bodice.
  const print = (surface: Surface, rows: number) =>
    printed ? strewn(surface, bloom, [0, 1], rows, 8, [0.05, 0.3 / rows], shadeOn(folds)) : '';
  // Only the heart neckline goes without sleeves, so a child, whose neck is round, always has
  // them.
  return {
    on:
      painted(sheet, skirt, folds, main, { pattern: print(skirt, 9) }) +
      garment(sheet, body, { neck, hem: 302 }, main, undefined, (on) => print(on, 5)),
    sleeve:
      neck === 'heart'
        ? undefined
        : (arm) => sleeve(sheet, body, arm, main, { length: 0.34, ease: 4, flare: 7 }),
  };
}
