/*
 * Draws evening bags and a pair of slippers as markup around a local origin. A bag's shape is a
 * function from u and v, both 0 to 1, to a point; cloth, embroidery and metal edges all read that
 * same function, which keeps them aligned. A second function gives the relief that the cloth is
 * shaded by. Parts are joined from back to front: shadow, handle, body, then metalwork and stones.
 */
import { drape, pleats, type Surface } from '../core/cloth';
import { band, row, strewn, thread } from '../core/embroidery';
import { tone } from '../core/colour';
import { motif } from '../core/motifs';
import { along, lerp, points, steps } from '../core/curve';
import type { Random } from '../core/random';
import { copy, line, oval, placed, shape, type Sheet } from '../core/sheet';
import type { Palette } from '../palettes';
import { gem, pearl, polished, polki, shadowBelow, strung, use, wire } from './metal';

/**
 * Shared by both bags and the slipper; each draws one motif from it.
 */
const motifs = ['flower', 'paisley', 'sprig', 'lotus'] as const;

/** A hard evening bag with a golden frame. */
function minaudiere(sheet: Sheet, random: Random, colours: Palette): string {
  const { main, metal, accent } = colours;
  const round = random.pick([0.12, 0.3]);
  const surface: Surface = (u, v) => {
    // The fourth power leaves the middle nearly straight and pulls in only near the top and
    // bottom. With round at 0.3 the half width is 320 at v 0.5 and 224 at either end.
    const bulge = 1 - round * (2 * v - 1) ** 4;
    return [(u - 0.5) * 640 * bulge, lerp(-160, 240, v) + Math.sin(u * Math.PI) * 8];
  };
  const buti = motif(sheet, random.pick(motifs), metal, accent);
  const bead = motif(sheet, 'bead', metal, metal);
  const pattern =
    strewn(surface, buti, [0.04, 1], 6, 9, [0.09, 0.15]) +
    strewn(surface, bead, [0, 1], 12, 18, [0.02, 0.03]);
  // Relief is 0.4 along the edges and rises to 1.3 in the middle, so the bag looks padded.
  const swell = (u: number, v: number) => 0.4 + 0.9 * Math.sin(u * Math.PI) * Math.sin(v * Math.PI);
  const gold = polished(sheet, metal);
  // The frame is sampled from the body's own top edge, so it keeps fitting if round or the sag
  // changes.
  const rim = steps(30).map((t) => surface(t, 0));
  const chain = points([-300, -150, -330, -330, -150, -430, 60, -400, 250, -330, 300, -150]);
  // The chain comes before the body, which covers its ends. The two stones of the clasp come last,
  // over the frame.
  return [
    shadowBelow(sheet, 380, 246, tone(colours.wall, 0.4), 22),
    strung(
      sheet.symbol(oval([0, 0], 50, 30, 'none', { stroke: metal, 'stroke-width': 17 })),
      chain,
      64,
      () => 19,
    ),
    drape(sheet, surface, swell, main, { pattern, across: 40, down: 20, soft: 6 }),
    wire(rim, 26, gold),
    wire(
      steps(30).map((t) => surface(t, 1)),
      10,
      gold,
    ),
    use(gem(sheet, accent, metal), [-20, -172], 50),
    use(polki(sheet, metal), [22, -172], 50),
  ].join('');
}

/** A drawstring pouch with tassels. */
function potli(sheet: Sheet, random: Random, colours: Palette): string {
  const { main, second, metal, accent } = colours;
  // Half widths from the mouth down to the base. The 66 makes the gathered neck, and 236 is the
  // widest part of the belly.
  const half = [150, 118, 66, 130, 205, 236, 226, 150];
  const surface: Surface = (u, v) => {
    // The middle of the mouth rises by 10 while the middle of the base sinks by 34, which rounds
    // the pouch below.
    const x = (u - 0.5) * 2 * along(half, v);
    return [x, lerp(-240, 268, v) + Math.sin(u * Math.PI) * lerp(-10, 34, v)];
  };
  const buti = motif(sheet, random.pick(motifs), metal, accent);
  const edge = motif(sheet, 'arch', metal, accent);
  // The scattered motifs stop at 0.84, where the coloured band begins. The thread is added last at
  // the same height and covers the join; the row must follow the band, or the band would hide it.
  const pattern = [
    strewn(surface, buti, [0.36, 0.84], 4, 8, [0.11, 0.11]),
    band(surface, 0.84, 1, second.main),
    row(surface, edge, 0.9, 0.1, 14),
    band(surface, 0, 0.05, metal),
    thread(surface, 0.84, metal, 5),
  ].join('');
  const folds = pleats(random, 9, 1, 0.35);
  // The cord leaves the neck at y -126 and ends at the pearl; the skirt and its threads are
  // measured from that pearl, so moving x and y moves the whole tassel.
  const tassel = (x: number, y: number) =>
    line(`M0 -126C${x * 0.4} -110 ${x} -60 ${x} ${y}`, metal, 6) +
    use(pearl(sheet), [x, y], 30) +
    shape(`M${x - 12} ${y + 14}h24l10 84h-44Z`, accent) +
    line(`M${x - 4} ${y + 20}l-4 76M${x + 5} ${y + 20}l4 76`, tone(accent, 0.6), 2);
  const handle = points([-64, -150, -130, -330, 0, -440, 130, -330, 64, -150]);
  // The handle lies behind the pouch, while the tie and both tassels lie in front of it.
  return [
    shadowBelow(sheet, 250, 292, tone(colours.wall, 0.4), 24),
    strung(pearl(sheet), handle, 44, () => 19),
    drape(sheet, surface, folds, main, { pattern, across: 60, down: 20, soft: 3 }),
    wire(points([-68, -128, 0, -116, 68, -128]), 18, polished(sheet, metal)),
    tassel(-58, 20),
    tassel(40, -8),
  ].join('');
}

export function clutch(sheet: Sheet, random: Random, colours: Palette): string {
  // Both bags take the same arguments in the same order, which lets the picked one be called
  // directly.
  return random.pick([minaudiere, potli])(sheet, random, colours);
}

/** One embroidered slipper seen from above, its toe pointing up. */
function jutti(sheet: Sheet, random: Random, colours: Palette): string {
  const { main, second, metal, accent } = colours;
  const sole =
    'M0 -330C36 -290 108 -230 112 -110C114 0 84 60 80 140C78 240 60 300 0 300C-60 300 -78 240 -80 140C-84 60 -110 0 -106 -110C-104 -230 -30 -290 0 -330Z';
  const inside =
    'M0 -70C56 -70 76 -20 68 50C60 110 62 150 60 190C56 250 40 276 0 276C-40 276 -56 250 -60 190C-62 150 -60 110 -66 50C-74 -20 -56 -70 0 -70Z';
  // A plain rectangle a little larger than the sole on all sides. The clip to the sole gives the
  // cloth its outline, so the surface must keep covering it.
  const surface: Surface = (u, v) => [(u - 0.5) * 250, lerp(-340, 310, v)];
  const buti = motif(sheet, random.pick(motifs), metal, accent);
  const bead = pearl(sheet);
  // Highest over the toe, 0.95 in the middle at v 0, and flattening to an even 0.45 at the heel.
  const swell = (u: number, v: number) => 0.45 + 0.5 * Math.sin(u * Math.PI) * (1 - v);
  // Traces the front of the opening just around its edge, so the pearls sit on the metal line
  // drawn before them.
  const throat = points([-66, 60, -72, -10, -50, -62, 0, -80, 50, -62, 72, -10, 66, 60]);
  return [
    sheet.inside(sole, [
      drape(sheet, surface, swell, main, { across: 26, down: 26, soft: 5 }),
      strewn(surface, buti, [0.06, 0.98], 9, 5, [0.2, 0.085]),
    ]),
    shape(sole, 'none', { stroke: metal, 'stroke-width': 9 }),
    shape(
      inside,
      sheet.linear(
        [-60, -70],
        [70, 270],
        [
          [0, second.shade],
          [0.35, second.main],
          [1, second.light],
        ],
      ),
    ),
    sheet.inside(
      inside,
      sheet.blurred(
        shape('M-90 -90H90V0C40 -40 -40 -40 -90 40Z', '#2a1414', { 'fill-opacity': 0.5 }),
        12,
      ),
    ),
    shape(inside, 'none', { stroke: metal, 'stroke-width': 8 }),
    strung(bead, throat, 19, () => 17),
    use(gem(sheet, accent, metal), [0, -150], 66),
    ...[-1, 1].map((side) => use(polki(sheet, metal), [side * 46, -126], 36)),
    use(polki(sheet, metal), [0, -210], 40),
  ].join('');
}

export function juttis(sheet: Sheet, random: Random, colours: Palette): string {
  // The slipper is drawn once and copied, so both share one motif and one set of stones. The
  // second copy is mirrored to make the other foot.
  const one = sheet.symbol(jutti(sheet, random, colours));
  const spread = random.between(7, 15);
  const shadow = [-140, 170].map((x) =>
    oval([x + 10, 30], 118, 300, tone(colours.wall, 0.4), { 'fill-opacity': 0.45 }),
  );
  // Both shadows lie below both slippers. The right one turns by only 0.4 of the left one's angle,
  // so the pair does not look perfectly symmetrical.
  return (
    sheet.blurred(shadow, 20) +
    placed(copy(one), [-142, 14], 1.04, -spread) +
    placed(copy(one), [142, -14], 1.04, spread * 0.4, true)
  );
}
