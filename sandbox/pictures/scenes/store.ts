/*
 * Builds the markup for a picture of a shop interior by joining strings from back to front. The
 * wall and floor colours, the size of the arch and the number of garments are worked out first
 * from the picture's width and centre. Two equal rails are then placed outside the arch, and each
 * asks for one freshly drawn garment per place. The order of the joined parts is the only depth
 * there is, so moving one changes what covers what.
 */
import { drape, pleats, sheetBetween } from '../core/cloth';
import { band, strewn } from '../core/embroidery';
import type { Brush } from '../brush';
import { mix, tone } from '../core/colour';
import type { Point } from '../core/curve';
import { motif } from '../core/motifs';
import { box, line, oval, placed, shape } from '../core/sheet';
import { lehenga } from '../garments/lehenga';
import { fabricOf, paletteOf, palettes } from '../palettes';
import { cusped } from '../settings/light';
import { pool } from '../settings/studio';
import { lantern } from '../still/home';
import { womanIn } from '../wardrobe';

/** One garment on its hanger, from the rail at 0 down. */
function hanging({ sheet, random }: Brush): string {
  // Each garment picks its own palette instead of the brush's, so a rail shows mixed colours.
  const { main, metal, accent } = paletteOf(random.pick(palettes));
  const hem = random.between(300, 430);
  const half = random.between(30, 46);
  // One outline serves both edges, mirrored by the sign: with half at 40, the third point lies at
  // -32 or 32.
  const side = (out: number): Point[] => [
    [out * 16, 26],
    [out * 30, 48],
    [out * half * 0.8, 180],
    [out * half, hem],
  ];
  const surface = sheetBetween(side(-1), side(1));
  const buti = motif(sheet, random.pick(['flower', 'paisley', 'sprig'] as const), metal, accent);
  const pattern =
    strewn(surface, buti, [0, 0.86], 9, 4, [0.16, 0.06]) + band(surface, 0.9, 1, metal);
  return (
    line('M0 0V14M-24 30L0 14L24 30', '#8a6a42', 3) +
    drape(sheet, surface, pleats(random, 3, 0.5, 1), main, {
      pattern,
      across: 20,
      down: 10,
      soft: 2,
    })
  );
}

function rail(brush: Brush, x: number, count: number): string {
  const { metal } = brush.colours;
  // Garments sit 62 apart from 34 inside the left post: three take 186 and hang at 34, 96 and 158.
  const width = count * 62;
  const clothes = Array.from({ length: count }, (_, i) =>
    placed(hanging(brush), [x + 34 + i * 62, 372]),
  );
  const posts = `M${x} 850V370H${x + width}V850`;
  return line(posts, tone(metal, 0.7), 9) + line(posts, metal, 5) + clothes.join('');
}

/** The inside of a boutique: a lit niche with a bridal outfit, rails to both sides. */
export function store(brush: Brush): string {
  const { sheet, colours, width, centre } = brush;
  const wall = mix(tone(colours.wall, 0.9, 1.4), colours.second.main, 0.15);
  const [light, dark] = [tone(wall, 1.14, 0.8), tone(wall, 0.66, 1.1)];
  const half = Math.min(210, width * 0.3);
  const niche = cusped(centre, half, 210, 850);
  const glow = sheet.radial([centre, 420], 460, [
    [0, '#fff2d6'],
    [0.6, light],
    [1, wall],
  ]);
  // The wider side sets the count for both rails, with two as the least. At width 1000 and centre
  // 500, half is 210, so 250 / 62 gives 4, and the outer posts land at -16 and 1016, just out of
  // sight.
  const count = Math.max(2, Math.floor((Math.max(centre, width - centre) - half - 40) / 62));
  const floor = sheet.linear(
    [0, 850],
    [0, 1000],
    [
      [0, tone(wall, 0.62)],
      [1, tone(wall, 0.85)],
    ],
  );
  const cloth = fabricOf(colours.main.main);
  return [
    box(0, 0, width, 1000, wall),
    box(0, 0, width, 1000, pool(sheet, centre, 320, Math.max(700, width * 0.6), light, dark)),
    box(0, 120, width, 7, tone(wall, 0.8)),
    shape(cusped(centre, half * 1.12, 176, 850), tone(wall, 1.08), {
      stroke: dark,
      'stroke-width': 2,
    }),
    shape(niche, glow),
    box(0, 850, width, 160, floor),
    sheet.soft([centre, 902], half * 1.8, 62, cloth.shade, 0.6),
    oval([centre, 892], half * 1.3, 40, tone(wall, 1.16)),
    placed(womanIn(lehenga, { jewels: 'bridal' })(brush), [centre, 262], 0.68),
    rail(brush, centre - half * 1.2 - count * 62 - 16, count),
    rail(brush, centre + half * 1.2 + 16, count),
    ...[-1, 1].map((side) => {
      // The width decides up to about 1108; beyond that the lanterns stay 399 from the centre.
      const x = centre + side * Math.min(half * 1.9, width * 0.36);
      return (
        line(`M${x} -10V110`, tone(colours.metal, 0.7), 4) +
        placed(lantern(sheet, colours), [x, 205], 0.28)
      );
    }),
  ].join('');
}
