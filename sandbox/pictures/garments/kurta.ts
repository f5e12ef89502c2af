/*
 * Dresses the figure in an anarkali or a kurta with trousers. Each function settles its cut and
 * colours first, then returns the parts as an Outfit: `on` is a string painted from the trousers
 * outwards, `sleeve` is a function to be called with an arm, and the stole adds what hangs behind
 * and over the figure. The stole's parts use other keys than `on` and `sleeve`, so spreading it
 * last replaces neither.
 */
import { selvedge } from '../core/embroidery';
import { gathers, shadeOn } from '../core/gathers';
import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import type { Outfit } from '../figure/figure';
import type { Palette } from '../palettes';
import { wideSkirt } from './skirt';
import { sleeve } from './sleeve';
import { stole } from './stole';
import { frontOf, garment, trousers, type Cut } from './tailoring';
import { border, butis } from './zari';

/** Fitted to below the bust, then a wide fall to the calf, over tight trousers. */
export function anarkali(sheet: Sheet, random: Random, body: Body, colours: Palette): Outfit {
  const { main, second, metal } = colours;
  const neck = random.pick(['round', 'vee', 'boat'] as const);
  const flare = random.between(150, 176);
  // The skirt starts at 262 and the bodice ends at 266, so they overlap by 4 and no gap shows at
  // the join. The knee follows the flare: 150 at the hem gives 114 there.
  const cut = { top: 262, hem: random.between(820, 870), knee: flare * 0.76, flare };
  return {
    on:
      trousers(sheet, body, second, 11, cut.hem) +
      wideSkirt(sheet, random, body, colours, cut, 0.87) +
      garment(sheet, body, { neck, hem: 266 }, main, undefined, (surface) =>
        butis(sheet, random, surface, colours, [0.3, 1], [6, 9], [0.05, 0.06]),
      ),
    sleeve: (arm) => sleeve(sheet, body, arm, main, { length: 0.95, ease: 1.5, border: metal }),
    ...stole(sheet, random, body, colours),
  };
}

/** A straight kurta with a worked placket, and trousers. */
export function kurtaSet(sheet: Sheet, random: Random, body: Body, colours: Palette): Outfit {
  const { main, second, metal, accent } = colours;
  const cut: Cut = {
    neck: random.pick(['vee', 'round'] as const),
    hem: random.between(650, 740),
    from: 396,
    flare: random.between(66, 80),
    ease: 4,
  };
  // The same folds go to the garment and to `shadeOn`, so the flowers darken where the cloth does.
  const folds = gathers(random, 5, { from: [0.3, 0.6], width: 0.5, bow: 0.03 });
  const worked = random.chance(0.7);
  // Seen from behind there is no placket, so both of its strips are left out.
  const placket = !body.pose.away;
  // The placket is centred here: a metal strip 0.05 wide, then an accent strip 0.014 wide painted
  // over its middle.
  const front = frontOf(body);
  const below = random.pick([main, second]);
  return {
    on:
      trousers(sheet, body, below, random.pick([12, 12, 31]), cut.hem) +
      garment(
        sheet,
        body,
        cut,
        main,
        folds,
        (surface) =>
          [
            worked
              ? butis(
                  sheet,
                  random,
                  surface,
                  colours,
                  [0.2, 0.9],
                  [10, 6],
                  [0.045, 0.024],
                  shadeOn(folds),
                )
              : '',
            placket ? selvedge(surface, front - 0.025, front + 0.025, metal, 0.85, 0.5) : '',
            placket ? selvedge(surface, front - 0.007, front + 0.007, accent, 0.7, 0.5) : '',
          ].join(''),
        (surface) => border(sheet, random, surface, colours, { from: 0.93, count: 16 }),
      ),
    sleeve: (arm) => sleeve(sheet, body, arm, main, { length: 0.8, ease: 3, border: metal }),
    ...stole(sheet, random, body, colours),
  };
}
