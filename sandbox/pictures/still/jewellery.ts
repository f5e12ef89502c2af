import { mix, tone } from '../core/colour';
import { lerp, onCircle, points, steps, type Point } from '../core/curve';
import type { Random } from '../core/random';
import { group, line, oval, shape, type Sheet } from '../core/sheet';
import type { Palette } from '../palettes';
import { dropBead, gem, pearl, polished, polki, shadowBelow, strung, turned, use } from './metal';

/** A bell under a flower of stones. */
export function jhumka(sheet: Sheet, { metal, accent }: Palette): string {
  const [glass, stone, bead] = [polki(sheet, metal), gem(sheet, accent, metal), pearl(sheet)];
  const gold = polished(sheet, metal);
  const bell = points([16, -60, 34, -48, 74, -12, 98, 44, 104, 86]);
  const petals = steps(9)
    .slice(1)
    .map(onCircle(54, [0, -170]));
  const arc = (half: number, y: number): Point[] => [
    [-half, y],
    [0, y + half * 0.2],
    [half, y],
  ];
  return [
    line('M0 -250C-4 -262 10 -276 14 -262', tone(metal, 0.8), 5),
    strung(bead, arc(96, 108), 13, () => 21),
    ...[-72, -36, 0, 36, 72].map((x) =>
      use(dropBead(sheet, accent), [x, 122 - Math.abs(x) * 0.12], 46),
    ),
    turned(bell, gold),
    strung(glass, arc(96, 70), 9, (t) => 15 + 14 * Math.sin(Math.PI * t)),
    strung(stone, arc(76, 26), 7, (t) => 11 + 11 * Math.sin(Math.PI * t)),
    strung(bead, arc(52, -12), 9, () => 9),
    shape('M-9 -120H9V-56H-9Z', gold),
    ...petals.map((at) => use(glass, at, 40)),
    use(stone, [0, -170], 78),
    strung(bead, steps(20).map(onCircle(82, [0, -170])), 25, () => 11),
  ].join('');
}

/** What a bride wears on her forehead and, sometimes, in her nose; in head units. */
export function headpiece(sheet: Sheet, random: Random, colours: Palette, turn: number): string {
  const { metal, accent } = colours;
  const [glass, stone, bead] = [polki(sheet, metal), gem(sheet, accent, metal), pearl(sheet)];
  const x = turn * 4;
  const ring = steps(7)
    .slice(1)
    .map(onCircle(5.4, [x, -30]));
  const nose = `M${(x * 1.75 - 5).toFixed(1)} 18a5.6 5.6 0 1 0 3 .5`;
  return [
    strung(
      bead,
      [
        [0, -60],
        [x * 0.8, -48],
        [x, -38],
      ],
      11,
      () => 2.5,
    ),
    use(dropBead(sheet, accent), [x, -24], 7),
    ...ring.map((at) => use(glass, at, 4.6)),
    use(stone, [x, -30], 7.4),
    random.chance(0.4) ? line(nose, metal, 0.9) : '',
  ].join('');
}

/** A crescent of stones with drops. */
function chandbali(sheet: Sheet, { metal, accent }: Palette): string {
  const [glass, stone, bead] = [polki(sheet, metal), gem(sheet, accent, metal), pearl(sheet)];
  const gold = polished(sheet, metal);
  const arc = (radius: number, from = 0.2, to = 0.8): Point[] =>
    steps(12).map((t) => {
      const angle = Math.PI * (1.5 + 2 * lerp(from, to, t));
      return [Math.cos(angle) * radius, 20 + Math.sin(angle) * radius];
    });
  const drops = arc(124, 0.27, 0.73);
  return [
    line('M0 -250C-4 -262 10 -276 14 -262', tone(metal, 0.8), 5),
    ...drops.map((at, i) =>
      use(dropBead(sheet, i % 2 ? '#f4e9da' : accent), at, 52 - Math.abs(i - 6) * 2),
    ),
    shape(
      'M-112 -22C-128 80 -60 142 0 142C60 142 128 80 112 -22C96 44 50 66 0 66C-50 66 -96 44 -112 -22Z',
      gold,
    ),
    strung(glass, arc(92, 0.22, 0.78), 13, (t) => 17 + 20 * Math.sin(Math.PI * t)),
    strung(bead, arc(121, 0.2, 0.8), 27, () => 11),
    shape('M-8 -110H8V40H-8Z', gold),
    use(stone, [0, 4], 62),
    use(glass, [0, -58], 34),
    ...steps(8)
      .slice(1)
      .map((t) => use(glass, onCircle(42, [0, -170])(t), 34)),
    use(stone, [0, -170], 58),
  ].join('');
}

export function earringPair(sheet: Sheet, random: Random, colours: Palette): string {
  const one = sheet.symbol(random.pick([jhumka, chandbali])(sheet, colours));
  const places: Point[] = [
    [-150, 34],
    [158, -16],
  ];
  const shadows = places.map(([x, y]) =>
    sheet.soft([x + 46, y + 80], 160, 250, tone(colours.wall, 0.5), 0.45),
  );
  return [...shadows, ...places.map((at) => use(one, at, 118))].join('');
}

function bangle(sheet: Sheet, y: number, colour: string, thick: number, stones: string) {
  const [rx, ry] = [226, 62];
  const fill = polished(sheet, colour);
  const arc = (sweep: 0 | 1, at: number) => `M${-rx} ${at}A${rx} ${ry} 0 0 ${sweep} ${rx} ${at}`;
  const front = steps(40).map((t): Point => [
    -Math.cos(t * Math.PI) * rx,
    y + Math.sin(t * Math.PI) * ry,
  ]);
  return {
    back: line(arc(1, y), tone(colour, 0.62), thick * 0.8),
    front:
      line(arc(0, y), tone(colour, 0.6), thick) +
      line(arc(0, y - thick * 0.12), fill, thick * 0.72) +
      (stones
        ? strung(stones, front.slice(3, -3), 17, (t) => thick * (0.5 + 0.5 * Math.sin(Math.PI * t)))
        : ''),
  };
}

export function bangleStack(sheet: Sheet, random: Random, colours: Palette): string {
  const { metal, accent, main } = colours;
  const kinds = [polki(sheet, metal), gem(sheet, accent, metal), '', pearl(sheet), ''];
  const glazed = [main.main, accent, metal, metal];
  const count = random.pick([6, 7, 8]);
  const rings = Array.from({ length: count }, (_, i) => {
    const stones = i % 2 ? '' : random.pick(kinds);
    const colour = stones ? metal : random.pick(glazed);
    return bangle(sheet, 210 - i * 44, colour, stones ? 42 : random.pick([24, 32]), stones);
  });
  return (
    shadowBelow(sheet, 300, 268, tone(colours.wall, 0.4), 26) +
    group(rings.map((ring) => ring.back)) +
    group(rings.map((ring) => ring.front))
  );
}

export function ring(sheet: Sheet, random: Random, colours: Palette): string {
  const { metal, accent } = colours;
  const [glass, stone] = [polki(sheet, metal), gem(sheet, accent, metal)];
  const gold = polished(sheet, metal);
  const petals = random.pick([8, 10, 12]);
  const circle = (radius: number, count: number, size: number, id: string) =>
    Array.from({ length: count }, (_, i) => {
      const angle = (i / count) * 2 * Math.PI;
      return use(id, [Math.cos(angle) * radius, -150 + Math.sin(angle) * radius * 0.86], size);
    }).join('');
  const band = (rx: number, ry: number, width: number, fill: string) =>
    oval([0, 90], rx, ry, 'none', { stroke: fill, 'stroke-width': width });
  return [
    shadowBelow(sheet, 190, 292, tone(colours.wall, 0.4), 20),
    band(172, 196, 34, tone(metal, 0.55, 1.2)),
    band(175, 198, 24, gold),
    band(182, 205, 3, mix(metal, '#fffaf0', 0.8)),
    oval([0, -140], 142, 122, tone(metal, 0.6, 1.2)),
    oval([0, -150], 140, 120, gold),
    circle(104, petals, 58, glass),
    circle(62, 14, 16, pearl(sheet)),
    use(stone, [0, -150], 112),
  ].join('');
}

/** A string of pearls that ends in a jewel, as it lies before it is worn in the parting. */
export function tikka(sheet: Sheet, random: Random, colours: Palette): string {
  const { metal, accent } = colours;
  const [glass, stone, bead] = [polki(sheet, metal), gem(sheet, accent, metal), pearl(sheet)];
  const petals = random.pick([8, 10, 12]);
  const chain = points([64, -400, -46, -300, 40, -190, 0, -60]);
  const around = steps(petals).slice(1);
  return [
    sheet.soft([50, 150], 210, 230, tone(colours.wall, 0.5), 0.45),
    strung(bead, chain, 22, () => 24),
    use(dropBead(sheet, accent), [0, 292], 92),
    ...around.map(onCircle(116, [0, 90])).map((at) => use(glass, at, 74)),
    strung(bead, steps(30).map(onCircle(170, [0, 90])), 34, () => 20),
    use(stone, [0, 90], 150),
  ].join('');
}
