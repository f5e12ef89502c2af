/*
 * Dresses the figure in a jacket, shirt and trousers of plain cloth, with nothing chosen at
 * random. The garment is a closed shape, and the shirt, lapels, pocket lines and buttons are
 * painted on it afterwards through `jewels`, which gives the look of an open front.
 */
import type { Fabric } from '../core/cloth';
import { mix } from '../core/colour';
import { bothSides, points } from '../core/curve';
import type { Random } from '../core/random';
import { line, shape, type Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import type { Outfit } from '../figure/figure';
import { fabricOf, type Palette } from '../palettes';
import { buttons } from './menswear';
import { sleeve } from './sleeve';
import { garment, piece, seam, trousers, type Cut } from './tailoring';

/** What is seen between the lapels. */
function shirtFront(body: Body, shirt: Fabric, tie?: string): string {
  const chest = points([0, 320, 20, 244, 30, 190, 26, 140, 0, 146, -26, 140, -30, 190, -20, 244]);
  const knot = points([-5, 152, 5, 152, 3.4, 163, 7, 280, 0, 306, -7, 280, -3.4, 163]);
  const collar = points([0, 156, 16, 128, 24, 140, 13, 171]);
  const edge = { stroke: shirt.shade, 'stroke-width': 0.7, 'stroke-opacity': 0.6 };
  // Without a tie the collar is left out too, and only the chest panel remains.
  return [
    shape(piece(body, chest), shirt.main),
    tie ? shape(piece(body, knot), tie) : '',
    ...bothSides(collar).map((half) => (tie ? shape(piece(body, half), shirt.light, edge) : '')),
  ].join('');
}

/** Lapels that stand off the chest, so that they throw a shadow. */
function lapels(body: Body, cloth: Fabric): string {
  // The order of these points matters: the seventh and eighth, (50, 186) and (39, 194), are the
  // upper edge of the notch, and `slice(6, 8)` below picks them for the light line.
  const roll = points([
    1, 324, 9, 290, 17, 250, 24, 200, 20, 138, 31, 140, 50, 186, 39, 194, 46, 206, 32, 262, 14, 308,
  ]);
  const edge = { stroke: cloth.shade, 'stroke-width': 1, 'stroke-opacity': 0.9 };
  return bothSides(roll)
    .map((half) => {
      // Both shadows move the same way, 3 across and 5 down, after the mirroring, so the light
      // seems to come from one side.
      const under = half.map(([x, y]) => [x + 3, y + 5] as const);
      return (
        shape(piece(body, under), cloth.shade, { 'fill-opacity': 0.6 }) +
        shape(piece(body, half), mix(cloth.main, cloth.light, 0.12), edge) +
        line(seam(body, half.slice(6, 8)), cloth.light, 0.9, { 'stroke-opacity': 0.5 })
      );
    })
    .join('');
}

/** A jacket over a shirt with narrow trousers; women wear it without a tie, the trousers wide. */
export function suit(sheet: Sheet, _random: Random, body: Body, colours: Palette): Outfit {
  const wool = fabricOf(colours.main.main, 0.25);
  // A build other than 'man', a child's included, gets the second fabric as its shirt, no tie and
  // wide legs of 33 instead of 15.
  const man = body.pose.build === 'man';
  const cut: Cut = { neck: 'high', hem: 446, ease: 5 };
  const shirt = man ? fabricOf('#f7f1e8', 0.2) : colours.second;
  const pocket = points([24, 376, 46, 372]);
  // Painted in this order: the lapels cover the edges of the shirt, and the closing line starts at
  // 322, where they meet, and stops 4 above the hem.
  const front = [
    shirtFront(body, shirt, man ? colours.accent : undefined),
    lapels(body, wool),
    line(seam(body, points([2, 322, 5, 380, 16, 442])), wool.shade, 1.4),
    ...bothSides(pocket).map((side) => line(seam(body, side), wool.shade, 1.6)),
    buttons(body, [332, 366], 2, wool.shade),
  ];
  return {
    on: trousers(sheet, body, wool, man ? 15 : 33, cut.hem) + garment(sheet, body, cut, wool),
    jewels: body.pose.away ? '' : front.join(''),
    sleeve: (arm) => sleeve(sheet, body, arm, wool, { length: 0.97, ease: 2.6 }),
  };
}
