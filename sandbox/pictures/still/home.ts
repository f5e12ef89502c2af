/*
 * Draws household pieces as markup around a local origin: cushions, lamps, candles and a laid
 * table. Soft things pair a surface function with a relief function and are draped; brass and
 * glass are made from profiles of half width and height. The flame is shared by the lamps and the
 * candles. Since later strings cover earlier ones, each piece orders its parts so that rims, glass
 * and cloth hide the ends that should not show.
 */
import { drape, outline, type Fabric, type Folds, type Surface } from '../core/cloth';
import { band, row, strewn } from '../core/embroidery';
import { mix, tone } from '../core/colour';
import { motif } from '../core/motifs';
import { lerp, points, steps, type Point } from '../core/curve';
import type { Random } from '../core/random';
import { copy, group, line, oval, placed, shape, type Sheet } from '../core/sheet';
import type { Palette } from '../palettes';
import { polished, shadowBelow, turned } from './metal';

function pillow(sheet: Sheet, random: Random, cloth: Fabric, trim: string, accent: string): string {
  const size = 470;
  const surface: Surface = (u, v) => {
    // Leaves the corners in place and draws each side inwards by 11 percent at its middle: 235
    // from the centre becomes about 209. The clamp keeps the factor at 1 for values outside 0 to
    // 1.
    const pull = (t: number) => 1 - 0.11 * Math.sin(Math.min(1, Math.max(0, t)) * Math.PI);
    return [(u - 0.5) * size * pull(v), (v - 0.5) * size * pull(u)];
  };
  const [a, b] = [random.between(0, 6), random.between(0, 6)];
  const swell: Folds = (u, v) => {
    // The floor of 0 matters because a negative base with the power 0.55 would give NaN. The low
    // power makes the pillow rise steeply at the seams and stay broad on top.
    const height = 2.6 * Math.max(0, Math.sin(u * Math.PI) * Math.sin(v * Math.PI)) ** 0.55;
    // Zero along both middle lines and 1 at the corners, so the fine creases gather there.
    const corner = Math.abs(u - 0.5) * Math.abs(v - 0.5) * 4;
    return (
      height + corner * 0.35 * Math.sin(u * 24 + v * 19 + a) + 0.1 * Math.sin(u * 6 - v * 9 + b)
    );
  };
  const [buti, heart] = [motif(sheet, 'flower', trim, accent), motif(sheet, 'lotus', trim, accent)];
  const style = random.pick(['medallion', 'strewn', 'stripe'] as const);
  // Angle 0 points up. In a ring of 8 without turn, the third copy has 90 degrees and lands at
  // (reach, 0), turned by the same angle so that each copy faces outwards.
  const ring = (count: number, reach: number, turn: number) =>
    Array.from({ length: count }, (_, i) => {
      const angle = (i / count) * 360 + turn;
      const at: Point = [
        Math.sin((angle * Math.PI) / 180) * reach,
        -Math.cos((angle * Math.PI) / 180) * reach,
      ];
      return placed(copy(heart), at, 0.62, angle);
    }).join('');
  // All three patterns are built before the style selects one, so an error in any of them affects
  // every pillow.
  const pattern = {
    medallion: ring(8, 74, 0) + ring(16, 142, 11) + placed(copy(buti), [0, 0], 0.9),
    strewn: strewn(surface, buti, [0.05, 0.95], 7, 7, [0.09, 0.09]),
    stripe: [0.14, 0.38, 0.62, 0.86]
      .map((v) => band(surface, v - 0.05, v + 0.05, trim, 0.55) + row(surface, heart, v, 0.08, 11))
      .join(''),
  }[style];
  // The trim follows the outline of the same surface as the cloth, so it keeps to the pulled-in
  // sides.
  return (
    drape(sheet, surface, swell, cloth, { pattern, across: 34, down: 34, soft: 9, round: 0.5 }) +
    shape(outline(surface), 'none', { stroke: trim, 'stroke-width': 7, 'stroke-linejoin': 'round' })
  );
}

export function cushions(sheet: Sheet, random: Random, colours: Palette): string {
  const { main, second, metal, accent, wall } = colours;
  const lean = random.between(4, 9);
  // The soft shadow stands between the two pillows: it darkens the rear one and is covered by the
  // front one. The rear pillow also takes its random draws first.
  return [
    shadowBelow(sheet, 400, 252, tone(wall, 0.4), 28),
    placed(pillow(sheet, random, second, metal, main.main), [120, -58], 1.12, lean + 4),
    sheet.soft([-50, 70], 320, 290, '#2a1414', 0.5),
    placed(pillow(sheet, random, main, metal, accent), [-96, 34], 0.98, -lean),
  ].join('');
}

function flame(sheet: Sheet, [x, y]: Point, size: number): string {
  const fire = sheet.fitted(
    [0, 0],
    [0, 1],
    [
      [0, '#ffd27a'],
      [0.5, '#fff3c4'],
      [0.85, '#ffb347'],
      [1, '#e2762b'],
    ],
  );
  // The flame's foot lies at about y 0, so the given point is where it meets the wick. The glow is
  // drawn first, behind the fire.
  return placed(
    sheet.soft([0, -34], 160, 170, '#ffcf7a', 0.55) +
      shape('M0 -92C14 -58 24 -40 22 -18C20 2 -20 2 -22 -18C-24 -40 -6 -60 0 -92Z', fire),
    [x, y],
    size,
  );
}

/** A tall brass oil lamp with a ring of flames. */
function oilLamp(sheet: Sheet, { metal }: Palette): string {
  const brass = tone(metal, 0.92, 1.25);
  const gold = polished(sheet, brass);
  // The numbers are pairs of half width and height, listed from top to bottom.
  const part = (numbers: number[]) => turned(points(numbers), gold);
  // The two outer flames are drawn before the oil dish, whose rim at -176 hides their feet. The
  // other three follow the dish and stand in front of it.
  return [
    part([150, 276, 156, 290, 160, 306]),
    part([24, 214, 60, 236, 120, 256, 152, 278]),
    part([16, 60, 30, 90, 18, 120, 38, 160, 20, 186, 30, 216]),
    part([14, -120, 18, -60, 34, -30, 18, 0, 26, 30, 15, 62]),
    flame(sheet, [-136, -172], 0.5),
    flame(sheet, [136, -172], 0.5),
    part([166, -176, 146, -146, 70, -118, 20, -110]),
    flame(sheet, [0, -150], 0.62),
    flame(sheet, [-70, -156], 0.54),
    flame(sheet, [70, -156], 0.54),
    part([3, -372, 14, -340, 6, -322, 24, -296, 12, -270, 15, -180]),
  ].join('');
}

/** A lantern of pierced brass. */
export function lantern(sheet: Sheet, { metal, accent }: Palette): string {
  const brass = tone(metal, 0.9, 1.25);
  const gold = polished(sheet, brass);
  const glass = sheet.radial([0, 40], 220, [
    [0, '#fff1c2'],
    [0.5, '#ffc766'],
    [1, mix(accent, '#e08a3c', 0.7)],
  ]);
  const arch = 'M-44 150V-10C-44 -60 -16 -70 0 -96C16 -70 44 -60 44 -10V150Z';
  // Only the width is scaled: the side panes at 0.78 look turned away, and the middle one at 1.08
  // seems nearest. All three keep the same height, so their bars line up.
  const pane = (x: number, squeeze: number) =>
    group(
      shape(arch, glass) +
        line('M-44 70H44M-44 0H44M0 -96V150M-44 150L44 0M44 150L-44 0', brass, 5) +
        line(arch, tone(brass, 0.75), 9),
      {
        transform: `translate(${x} 20) scale(${squeeze} 1)`,
      },
    );
  // The flame comes after the panes and so shines over the bars, while the base ring drawn next
  // covers its foot.
  return [
    sheet.soft([0, 40], 430, 430, '#ffd08a', 0.7),
    oval([0, -338], 32, 36, 'none', { stroke: brass, 'stroke-width': 9 }),
    turned(points([10, -304, 22, -284, 60, -236, 150, -176, 176, -140]), gold),
    shape('M-166 -140H166L150 190H-150Z', polished(sheet, tone(brass, 0.8))),
    pane(-102, 0.78),
    pane(0, 1.08),
    pane(102, 0.78),
    flame(sheet, [0, 160], 0.8),
    turned(points([156, 190, 170, 214, 176, 236]), gold),
    ...[-140, 0, 140].map((x) => oval([x, 254], 13, 15, gold)),
  ].join('');
}

export function lamp(sheet: Sheet, random: Random, colours: Palette): string {
  // Each lamp is paired with the height of its shadow, just below its lowest part: 306 for the oil
  // lamp, 269 for the lantern's feet. A changed foot needs a changed number here.
  const [drawn, foot] = random.pick([
    [oilLamp, 312],
    [lantern, 272],
  ] as const);
  return shadowBelow(sheet, 220, foot, tone(colours.wall, 0.4), 20) + drawn(sheet, colours);
}

export function candles(sheet: Sheet, random: Random, colours: Palette): string {
  const { main, metal, wall } = colours;
  const jar = (x: number, half: number, top: number, colour: string) => {
    // The gradient runs across the jar's own width. The pale stop at 0.2 is the reflection, and
    // the dark ends make the glass look round.
    const glass = sheet.linear(
      [-half, 0],
      [half, 0],
      [
        [0, tone(colour, 0.62)],
        [0.2, mix(colour, '#ffffff', 0.4)],
        [0.36, colour],
        [0.75, tone(colour, 0.78)],
        [1, tone(colour, 0.55)],
      ],
    );
    // Label and writing are set as shares of the height between top and 270, so they fit every
    // jar. With top at -120 the label runs from about 44 to 176, and its two lines lie near 98 and
    // 130.
    const label = `M${-half * 0.6} ${lerp(top, 270, 0.42)}h${half * 1.2}v${(270 - top) * 0.34}h${-half * 1.2}Z`;
    // Wick and flame are drawn twice. The first pair lies behind the glass and the wax; the
    // second, with a slightly smaller flame, stands on the wax and stays visible.
    return placed(
      flame(sheet, [0, top - 14], half / 130) +
        line(`M0 ${top + 6}V${top - 22}`, '#3a2a22', 4) +
        turned(points([half, top, half, 260]), glass, true) +
        oval([0, top], half * 0.93, half * 0.14, mix(colour, '#fff6e2', 0.72)) +
        line(`M0 ${top + 2}V${top - 20}`, '#3a2a22', 4) +
        flame(sheet, [0, top - 14], half / 150) +
        shape(label, '#f8f1e6') +
        shape(label, 'none', { stroke: metal, 'stroke-width': 3 }) +
        line(
          `M${-half * 0.3} ${lerp(top, 270, 0.56)}h${half * 0.6}M${-half * 0.2} ${lerp(top, 270, 0.64)}h${half * 0.4}`,
          '#8a7766',
          4,
        ),
      [x, 0],
    );
  };
  // The front jar's top is always 130 lower than this one, so the rear candle shows above it
  // whatever is drawn.
  const deep = random.between(-150, -90);
  return [
    shadowBelow(sheet, 360, 280, tone(wall, 0.4), 24),
    jar(132, 116, deep, colours.second.main),
    jar(-104, 142, deep + 130, main.main),
  ].join('');
}

function plate(
  sheet: Sheet,
  radius: number,
  glaze: string,
  rim: string,
  name: 'lotus' | 'arch' | 'flower',
) {
  const print = motif(sheet, name, rim, rim);
  // The number of prints follows the size, which keeps their spacing alike: 30 for a radius of 268
  // and 19 for 168.
  const count = Math.round(radius / 9);
  const china = sheet.ball([mix(glaze, '#ffffff', 0.3), glaze, tone(glaze, 0.84)], [0.42, 0.38]);
  // The first step is left out because it falls on the same spot as the last, a full turn later,
  // and two prints would overlap.
  const ring = steps(count)
    .slice(1)
    .map((t) => {
      const angle = t * 2 * Math.PI;
      const at: Point = [Math.sin(angle) * radius * 0.85, -Math.cos(angle) * radius * 0.85];
      return placed(copy(print), at, radius / 640, t * 360);
    });
  const edge = { stroke: rim, 'stroke-width': radius * 0.025 };
  // The inner disc is drawn after the ring and covers whatever reaches within 0.68 of the radius,
  // so the prints show only on the rim.
  return [
    sheet.blurred(
      oval([radius * 0.05, radius * 0.07], radius, radius, '#2a1a14', { 'fill-opacity': 0.4 }),
      12,
      { reach: 0.15 },
    ),
    oval([0, 0], radius, radius, china, edge),
    ...ring,
    oval([0, 0], radius * 0.68, radius * 0.68, china, {
      stroke: tone(glaze, 0.8),
      'stroke-width': 2,
    }),
  ].join('');
}

/** A laid place seen from above. */
export function tableware(sheet: Sheet, random: Random, colours: Palette): string {
  const { main, second, metal } = colours;
  const gold = polished(sheet, metal);
  const print = random.pick(['lotus', 'arch', 'flower'] as const);
  // A cloth of 780 by 620 whose height wavers by 3, just enough to keep its edges from looking
  // ruled.
  const linen: Surface = (u, v) => [-390 + u * 780, -300 + v * 620 + Math.sin(u * 9) * 3];
  const weave: Folds = (u, v) =>
    0.45 + 0.1 * Math.sin(u * 14 + v * 3) + 0.08 * Math.sin(v * 11 - u * 5);
  // Fork and spoon share this handle, so they match in length and both lie at the same height.
  const handle = 'M-5 -40C-9 60 -9 180 -12 240C-12 260 12 260 12 240C9 180 9 60 5 -40Z';
  const fork = shape(
    `${handle}M-22 -190V-100C-22 -60 -8 -50 -5 -36H5C8 -50 22 -60 22 -100V-190H15V-104H9V-190H-2V-104H-8V-190Z`,
    gold,
  );
  const spoon = shape(handle, gold) + oval([0, -110], 33, 74, gold);
  const sprig = motif(sheet, 'sprig', tone('#6f8a63', 0.9), '#8fa487');
  // The small plate takes the main colour and the large one uses it for its rim, both with the
  // same print. The cutlery at 330 to each side clears the large plate's radius of 268 and stays
  // within the cloth's half width of 390.
  return [
    sheet.blurred(shape('M-380 -280H400V340H-380Z', '#2a1a14', { 'fill-opacity': 0.3 }), 14, {
      reach: 0.08,
    }),
    drape(sheet, linen, weave, second, {
      pattern: band(linen, 0.03, 0.05, metal) + band(linen, 0.95, 0.97, metal),
      soft: 5,
      round: 0.2,
    }),
    plate(sheet, 268, '#f7f0e6', main.main, print),
    plate(sheet, 168, main.main, metal, print),
    placed(copy(sprig), [0, 6], 2, 28),
    placed(fork, [-330, 10], 1),
    placed(spoon, [330, 10], 1),
  ].join('');
}
