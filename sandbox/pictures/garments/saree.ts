/*
 * Dresses the figure in a saree: a blouse, a wrapped skirt, pleats in front and a loose end over
 * the shoulder. The wrap and the pleats each go from folds to a surface, then to a pattern or
 * border on it, and `painted` joins these. The loose end comes from `lengthOf` and is split into
 * pieces before and behind the body, so that it seems to pass over the shoulder.
 */
import { scarf } from '../core/cloth';
import { points, smooth, type Point } from '../core/curve';
import { gathers, hung, painted, shadeOn } from '../core/gathers';
import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import type { Outfit } from '../figure/figure';
import type { Palette } from '../palettes';
import { sleeve } from './sleeve';
import { lengthOf } from './stole';
import { beforeShoulders, garment, skirtSurface } from './tailoring';
import { border, butis } from './zari';

/** Wound round the hips and legs, close to the knee. */
function wrap(sheet: Sheet, random: Random, body: Body, colours: Palette): string {
  const folds = gathers(random, 6, { from: [0.1, 0.6], lean: 0.06, width: 0.5 });
  // The knee, at 62, stays narrower than the hem, at 84 or more, so the cloth hugs the legs and
  // opens only below.
  const cut = { top: 318, hem: 922, knee: 62, flare: random.between(84, 100) };
  const surface = skirtSurface(body, cut, folds);
  const pattern = butis(
    sheet,
    random,
    surface,
    colours,
    [0.06, 0.88],
    [10, 6],
    [0.042, 0.022],
    shadeOn(folds),
  );
  const hem = border(sheet, random, surface, colours, { from: 0.91, count: 18 });
  return painted(sheet, surface, folds, colours.main, { pattern, hem, form: 1.1 });
}

/** The pleats tucked in below the navel, opening towards the feet. */
function pleated(sheet: Sheet, random: Random, body: Body, colours: Palette): string {
  const { swing } = body.pose;
  // The swing grows down the line, from nothing at 470 to a fifth at 660 and the whole at 929, so
  // the pleats stay fixed at the waist while their feet move. They end 7 below the wrap's hem and
  // cover it.
  const middle = points([10, 322, 14, 470, 20 + swing * 0.2, 660, 34 + swing, 929]).map(body.air);
  const folds = gathers(random, 6, { from: [0, 0.05], width: 0.9, bow: 0.03 });
  const surface = hung(scarf(middle, [9, 15, 27, 50]), folds, 12);
  const hem = border(sheet, random, surface, colours, { from: 0.91, count: 10 });
  return painted(sheet, surface, folds, colours.main, { hem, form: 0.35 });
}

export function saree(sheet: Sheet, random: Random, body: Body, colours: Palette): Outfit {
  const { main, second, metal } = colours;
  const { away, swing } = body.pose;
  const neck = away ? 'bare' : random.pick(['deep', 'round', 'boat'] as const);
  const blouse = garment(sheet, body, { neck, hem: 272 }, second);
  const length = random.pick([0.2, 0.28, 0.36]);
  // The same cloth as the wrap, so main and second change places.
  const cloth = { ...colours, second: main, main: second };
  // `lengthOf` paints its ground in `second` and the border of its end in `main`, which is why it
  // is given `cloth` and not `colours`.
  const hang = (middle: Point[], widths: number[], end: boolean, sheer: number) =>
    lengthOf(sheet, random, middle.map(body.air), widths, cloth, { end, sheer });
  const fall = points([-38, 146, -62, 280, -84, 440, -98 + swing, 610, -92 + swing * 1.7, 800]);
  const down = points([-32, 124, -34, 250, -36, 390, -48 + swing, 570, -56 + swing * 1.6, 770]);
  // Runs up from the hip to the near shoulder, narrowing from 36 to 15. Its top meets the start of
  // `fall`, so it is hung without an end border: the cloth goes on behind.
  const across = points([56, 392, 40, 330, 4, 262, -24, 200, -38, 124]);
  // The outline that holds the front piece in at the waist. It works together with
  // `beforeShoulders`: only cloth inside both shapes is seen.
  const tucked = points([
    -90, 110, 30, 110, 54, 205, 46, 250, 40, 290, 42, 330, 60, 392, 52, 404, 0, 364, -90, 320,
  ]);
  const sides: Partial<Outfit> = away
    ? {
        over: sheet.inside(beforeShoulders(body), hang(down, [14, 24, 32, 42, 50], true, 0.1)),
      }
    : {
        behind: hang(fall, [12, 26, 38, 46, 50], true, 0.25),
        over: sheet.inside(
          smooth(tucked.map(body.air), true),
          sheet.inside(beforeShoulders(body), hang(across, [36, 38, 34, 24, 15], false, 0)),
        ),
      };
  // From behind, the pleats are left out. Seen from the front they come after the wrap, to lie on
  // it.
  return {
    on: [
      blouse,
      wrap(sheet, random, body, colours),
      away ? '' : pleated(sheet, random, body, colours),
    ].join(''),
    sleeve: (arm) => sleeve(sheet, body, arm, second, { length, border: metal }),
    ...sides,
  };
}
