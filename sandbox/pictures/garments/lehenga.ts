/*
 * Dresses the figure in a short blouse, a wide skirt to the floor and a stole. The random choices
 * that both arms share are made before the Outfit is returned, so its sleeves match.
 */
import { band } from '../core/embroidery';
import type { Random } from '../core/random';
import type { Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import type { Outfit } from '../figure/figure';
import type { Palette } from '../palettes';
import { wideSkirt } from './skirt';
import { sleeve } from './sleeve';
import { stole } from './stole';
import { garment } from './tailoring';
import { butis } from './zari';

export function lehenga(sheet: Sheet, random: Random, body: Body, colours: Palette): Outfit {
  const { main, metal } = colours;
  const neck = body.pose.away ? 'bare' : random.pick(['deep', 'vee', 'round'] as const);
  const length = random.pick([0.24, 0.34, 0.78]);
  const choli = garment(
    sheet,
    body,
    { neck, hem: 272 },
    main,
    undefined,
    (surface) =>
      butis(sheet, random, surface, colours, [0.3, 0.9], [6, 11], [0.045, 0.05]) +
      band(surface, 0.93, 1, metal),
  );
  // The blouse ends at 272 and the skirt begins at 322, which leaves 50 units of waist bare.
  const cut = {
    top: 322,
    hem: 926,
    knee: random.between(116, 134),
    flare: random.between(164, 192),
  };
  // The veil has to be asked for, as `stole` leaves it out by default; a figure facing away gets
  // only the stole over the arms.
  const styles = body.pose.away ? (['arms'] as const) : (['shoulder', 'arms', 'veil'] as const);
  return {
    on: wideSkirt(sheet, random, body, colours, cut, random.between(0.78, 0.86)) + choli,
    sleeve: (arm) => sleeve(sheet, body, arm, main, { length, border: metal }),
    ...stole(sheet, random, body, colours, styles),
  };
}
