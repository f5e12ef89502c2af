/*
 * Lays out an outfit as seen from above: a folded saree, shoes, earrings and a clutch on creased
 * linen, with leaves around them. Each piece is drawn about its own origin, then moved, scaled and
 * turned into place. The order in the joined list is the stacking order, and all pieces draw from
 * the same random source, so moving one can also change how others look.
 */
import { drape, type Folds, type Surface } from '../core/cloth';
import { band, row, selvedge, strewn } from '../core/embroidery';
import type { Brush } from '../brush';
import { mix, tone } from '../core/colour';
import { lerp, type Point } from '../core/curve';
import { motif } from '../core/motifs';
import { box, placed, shape } from '../core/sheet';
import { fabricOf } from '../palettes';
import { frond, leafShadow } from '../settings/light';
import { clutch, juttis } from '../still/accessories';
import { earringPair } from '../still/jewellery';

/** A saree, folded as it lies in the shop, with its border to the front. */
function folded({ sheet, random, colours }: Brush): string {
  const { main, second, metal, accent } = colours;
  // A larger offset sticks out at both sides and the front while the back edge stays at -250. With
  // 14 the cloth spans -214 to 214 and ends at about 272 instead of 250.
  const layer =
    (offset: number): Surface =>
    (u, v) => [lerp(-200 - offset, 200 + offset, u), lerp(-250, 250 + offset * 1.6, v)];
  const calm: Folds = (u, v) =>
    0.45 + 0.12 * Math.sin(u * 7 + v * 4) + 0.1 * Math.sin(v * 9 - u * 3);
  const edge = motif(sheet, 'arch', metal, accent);
  const buti = motif(sheet, random.pick(['paisley', 'flower'] as const), metal, accent);
  const top = layer(0);
  // The scattered motifs stop at 0.7, short of the border that begins at 0.72. The band goes on
  // before the row and the gold lines, which lie on it; the row is centred at 0.86, halfway
  // between 0.72 and 1.
  const pattern = [
    strewn(top, buti, [0.02, 0.7], 5, 6, [0.1, 0.08]),
    selvedge(top, 0.9, 1, metal),
    band(top, 0.72, 1, second.main),
    row(top, edge, 0.86, 0.19, 9),
    band(top, 0.72, 0.74, metal),
    band(top, 0.97, 1, metal),
  ].join('');
  // From the bottom up: the shadow, the layer that sticks out furthest, the next one, then the
  // patterned top. The lowest layer, at 14, shows the second fabric.
  return [
    sheet.blurred(shape('M-200 -240H226V290H-200Z', '#2a1a14', { 'fill-opacity': 0.45 }), 18),
    ...[14, 7].map((offset) =>
      drape(sheet, layer(offset), calm, offset > 7 ? second : main, { across: 10, down: 10 }),
    ),
    drape(sheet, top, calm, main, { pattern, across: 24, down: 24, soft: 6, round: 0.3 }),
  ].join('');
}

/** An outfit laid out on linen, seen from above. */
export function flatlay(brush: Brush): string {
  const { sheet, random, colours, width, centre } = brush;
  const linen = mix(colours.wall, '#efe8de', 0.4);
  // The linen runs 40 units past every side, so that its edges stay out of the picture.
  const ground: Surface = (u, v) => [lerp(-40, width + 40, u), lerp(-40, 1040, v)];
  const creased: Folds = (u, v) =>
    0.45 + 0.13 * Math.sin(u * 5 + v * 8) + 0.1 * Math.sin(v * 5 - u * 11);
  const green = mix('#6f8a63', colours.wall, 0.25);
  // The height is always 1000, so the width alone decides the scale: 0.75 at width 570, 1 at 760,
  // and no more than 1.08 on wide pictures. Positions and sizes both use it, which keeps the
  // arrangement together.
  const unit = Math.min(1.08, width / 760);
  const at = (x: number, y: number): Point => [centre + x * unit, 500 + y * unit];
  const leaf = (x: number, y: number, turn: number) =>
    placed(
      sheet.blurred(placed(frond(random, '#2a1a14'), [14, 16]), 9, { opacity: 0.3 }) +
        frond(random, green),
      at(x, y),
      0.62 * unit,
      turn,
    );
  // The clutch gets the palette with its two fabrics swapped, so that it stands out from the
  // saree.
  return [
    box(0, 0, width, 1000, linen),
    drape(sheet, ground, creased, fabricOf(linen, 0.2), {
      across: 40,
      down: 30,
      soft: 14,
      round: 0,
    }),
    leafShadow(sheet, random, width, tone(linen, 0.5), 0.22),
    leaf(-340, 60, 16),
    leaf(350, 480, -34),
    placed(folded(brush), at(-130, 130), 0.96 * unit, -9),
    placed(juttis(sheet, random, colours), at(196, 240), 0.5 * unit, 14),
    placed(earringPair(sheet, random, colours), at(-190, -300), 0.46 * unit, -8),
    placed(
      clutch(sheet, random, { ...colours, main: colours.second, second: colours.main }),
      at(178, -214),
      0.54 * unit,
      9,
    ),
  ].join('');
}
