/*
 * Paints the wide skirt shared by the anarkali and the lehenga. One set of folds shapes the
 * surface and shades the flowers, and a border closes the hem. Where the near hand holds the
 * cloth, a second, narrow piece is painted on top, running from hand to hem.
 */
import { scarf } from '../core/cloth';
import { band, row } from '../core/embroidery';
import { gathers, hung, painted, shadeOn } from '../core/gathers';
import { motif } from '../core/motifs';
import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import type { Palette } from '../palettes';
import { skirtSurface, type SkirtCut } from './tailoring';
import { border, butis } from './zari';

/** The part of a skirt that the near hand holds up, so that its folds run to the hand. */
function gathered(
  sheet: Sheet,
  random: Random,
  { pose, air }: Body,
  colours: Palette,
  { hem }: SkirtCut,
): string {
  const { near, swing } = pose;
  const [x, y] = near.wrist;
  // No piece is drawn unless the hand holds, in front of the body and far enough out: a wrist at x
  // -60 still counts, one at -50 does not.
  if (near.hand !== 'hold' || near.behind || x > -60) return '';
  const middle = [
    air([x + 2, y + 24]),
    air([x - 2, y + 130]),
    air([x - 18 + swing * 0.4, y + 320]),
    air([x - 40 + swing, hem - 4]),
  ];
  // The widths open from 3 below the hand to 52 at the hem, one for each point of `middle`, so the
  // folds fan out from the grip.
  const folds = gathers(random, 4, { from: [0, 0.1], width: 0.8, bow: 0.06 });
  const surface = hung(scarf(middle, [3, 15, 31, 52]), folds, 10);
  const trim = border(sheet, random, surface, colours, { from: 0.86, count: 8, wide: true });
  return painted(sheet, surface, folds, colours.main, { hem: trim, form: 0.5 });
}

/** A wide skirt with a worked border, and flowers that grow fewer towards the waist. */
export function wideSkirt(
  sheet: Sheet,
  random: Random,
  body: Body,
  colours: Palette,
  cut: SkirtCut,
  from: number,
): string {
  const { main, metal, accent } = colours;
  const folds = gathers(random, random.between(9, 12), { bow: 0.03 });
  const surface = skirtSurface(body, cut, folds);
  const shade = shadeOn(folds);
  // The crest row is sized by the border: with `from` at 0.8 it is 0.032 tall and set at 0.784,
  // half its height above the border's edge.
  const tall = (1 - from) * 0.16;
  const crest = motif(sheet, random.pick(['sprig', 'lotus'] as const), metal, accent);
  // The flower fields meet at from - 0.2, so `from` must stay above 0.3 or the upper range turns
  // over.
  const pattern = [
    butis(sheet, random, surface, colours, [0.1, from - 0.2], [4, 8], [0.026, 0.015], shade),
    butis(
      sheet,
      random,
      surface,
      colours,
      [from - 0.2, from - 0.03],
      [3, 13],
      [0.026, 0.016],
      shade,
    ),
    row(surface, crest, from - tall * 0.5, tall, 30),
    band(surface, 0, 0.02, metal),
  ].join('');
  const hem = border(sheet, random, surface, colours, { from, count: 30, wide: true });
  return (
    painted(sheet, surface, folds, main, { pattern, hem }) +
    gathered(sheet, random, body, colours, cut)
  );
}
