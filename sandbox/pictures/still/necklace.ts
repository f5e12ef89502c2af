import { mix, tone } from '../core/colour';
import { onCircle, pointAlong, points, steps, type Point } from '../core/curve';
import { line, oval, shape, type Sheet } from '../core/sheet';
import type { Random } from '../core/random';
import type { Palette } from '../palettes';
import { dropBead, gem, pearl, polki, polished, strung, use, wire } from './metal';

/** The line of a necklace: hangs from (±top, 0) down to `depth`. */
const hanging = (half: number, depth: number, top = half): Point[] => [
  [-top, 0],
  [-half * 0.93, depth * 0.42],
  [-half * 0.58, depth * 0.83],
  [0, depth],
  [half * 0.58, depth * 0.83],
  [half * 0.93, depth * 0.42],
  [top, 0],
];

/** Grows towards the middle of the line. */
const swelling = (small: number, large: number) => (t: number) =>
  small + (large - small) * Math.sin(Math.PI * t) ** 2;

function pendant(sheet: Sheet, stone: string, glass: string, drop: string, y: number): string {
  const ring = steps(8).map(onCircle(27, [0, y + 34]));
  return (
    use(drop, [0, y + 62], 62) +
    [-24, 24].map((x) => use(drop, [x, y + 54], 40)).join('') +
    ring.map((at) => use(glass, at, 21)).join('') +
    use(stone, [0, y + 34], 40) +
    oval(
      [0, y + 4],
      4,
      6,
      sheet.ball([
        [0, '#fff'],
        [1, '#c9a066'],
      ]),
    )
  );
}

/** A bridal set of uncut stones, around a neck that is 160 wide. */
export function kundan(sheet: Sheet, random: Random, { metal, accent }: Palette): string {
  const glass = polki(sheet, metal);
  const stone = gem(sheet, accent, metal);
  const bead = pearl(sheet);
  const drop = dropBead(sheet, random.pick([accent, '#0d6b4f', '#f2e6d6']));
  const gold = polished(sheet, metal);
  const collar = hanging(88, random.between(118, 136));
  const long = hanging(random.between(112, 122), random.between(245, 300), 92);
  const rows = random.pick([1, 2]);
  const fringe = steps(14).map((t) => {
    const [x, y] = pointAlong(collar, 0.08 + t * 0.84);
    return use(drop, [x * 1.06, y + 13], 20 + 16 * Math.sin(Math.PI * t));
  });
  const shade = (curve: Point[]) =>
    line(`M${curve.map(([x, y]) => `${x + 5} ${y + 9}`).join('L')}`, '#2b1414', 12, {
      'stroke-opacity': 0.32,
    });
  return [
    sheet.blurred(rows > 1 ? shade(collar) + shade(long) : shade(collar), 7),
    rows > 1
      ? strung(bead, long, 64, () => 11) +
        strung(glass, long, 22, swelling(10, 27)) +
        pendant(sheet, stone, glass, drop, long[3]![1])
      : '',
    ...fringe,
    wire(collar, 24, gold),
    strung(
      bead,
      collar.map(([x, y]): Point => [x * 0.93, y - 17]),
      34,
      () => 9,
    ),
    strung(glass, collar, 17, swelling(20, 33)),
    rows > 1 ? '' : pendant(sheet, stone, glass, drop, collar[3]![1] + 8),
  ].join('');
}

/** A necklace on a velvet stand. */
export function necklaceStand(sheet: Sheet, random: Random, colours: Palette): string {
  const velvet = colours.main.main;
  const bust =
    'M-78 -420C-84 -300 -88 -260 -110 -220C-150 -160 -300 -140 -318 -40C-330 60 -250 230 -150 330' +
    'C-100 372 100 372 150 330C250 230 330 60 318 -40C300 -140 150 -160 110 -220C88 -260 84 -300 78 -420' +
    'C50 -436 -50 -436 -78 -420Z';
  const { shade, light } = colours.main;
  const sheen = sheet.linear(
    [-320, -200],
    [330, 160],
    [
      [0, mix(velvet, light, 0.35)],
      [0.4, velvet],
      [1, shade],
    ],
  );
  const hollow = points([-110, -210, -60, -70, 0, 20, 60, -70, 110, -210, 0, -160]);
  return [
    sheet.soft([24, 348], 300, 48, tone(colours.wall, 0.4), 0.75),
    shape(bust, sheen),
    sheet.inside(bust, [
      sheet.blurred(
        [
          shape('M140 -420C110 -200 330 -100 200 360L400 360V-420Z', shade, {
            'fill-opacity': 0.75,
          }),
          shape('M-78 -420C-84 -300 -80 -250 -20 -230C0 -300 -20 -400 -78 -420Z', light, {
            'fill-opacity': 0.28,
          }),
          shape('M-280 -60C-200 -130 -120 -110 -60 0C-130 60 -240 40 -280 -60Z', light, {
            'fill-opacity': 0.3,
          }),
          shape(`M${hollow.map(([x, y]) => `${x} ${y}`).join('L')}Z`, shade, {
            'fill-opacity': 0.25,
          }),
        ],
        26,
      ),
    ]),
    `<g transform="translate(0 -262) scale(1.18)">${kundan(sheet, random, colours)}</g>`,
  ].join('');
}
