import { pleats, selvedge, strewn, type Fabric, type Surface } from '../core/cloth';
import { points, type Point } from '../core/curve';
import { motif } from '../core/motifs';
import type { Random } from '../core/random';
import { line, oval, shape, type Sheet } from '../core/sheet';
import type { Outfit } from '../figure/figure';
import { bend, type Pose } from '../figure/pose';
import { fabricOf, type Palette } from '../palettes';
import { stole } from './stole';
import { sleeve } from './sleeve';
import { garment, piece, seam, trousers, type Cut } from './tailoring';

const both = (points: readonly Point[]): Point[][] => [
  [...points],
  points.map(([x, y]): Point => [-x, y]),
];

function buttons(pose: Pose, from: number, to: number, count: number, colour: string): string {
  return Array.from({ length: count }, (_, i) => {
    const at = bend(pose)([3, from + ((to - from) * i) / (count - 1)]);
    return (
      oval(at, 3, 3, colour) +
      oval([at[0] - 0.8, at[1] - 0.8], 1, 1, '#fff', { 'fill-opacity': 0.6 })
    );
  }).join('');
}

/** The stand-up collar that closes a sherwani or a bandhgala. */
function standCollar(pose: Pose, fabric: Fabric, trim: string): string {
  const half = points([0, 160, 14, 157, 23, 148, 21, 124, 12, 133, 2, 138]);
  const edge = points([2, 160, 2, 138, 12, 133, 21, 124]);
  const cloth = { stroke: fabric.shade, 'stroke-width': 0.8, 'stroke-opacity': 0.5 };
  return (
    both(half)
      .map((side) => shape(piece(pose, side), fabric.main, cloth))
      .join('') +
    both(edge)
      .map((side) => shape(seam(pose, side), 'none', { stroke: trim, 'stroke-width': 1.8 }))
      .join('')
  );
}

/** A wound turban with a jewel, in head units. */
function turban(sheet: Sheet, fabric: Fabric, metal: string, accent: string): string {
  const whole =
    'M-37 -10C-46 -26 -50 -50 -38 -68C-24 -86 22 -90 38 -70C50 -52 46 -26 37 -10C30 -26 14 -35 2 -37C-14 -35 -30 -26 -37 -10Z';
  const folds = [0, 1, 2, 3, 4, 5].map((i) => {
    const rise = i * 10;
    return `M${-44 + i * 1.5} ${-20 - rise}C${-22 + i * 3} ${-48 - rise} ${8 + i * 3} ${-52 - rise * 0.8} ${42 - i} ${-66 - rise * 0.3}`;
  });
  const over = [0, 1, 2, 3].map(
    (i) =>
      `M${44 - i} ${-22 - i * 9}C${26 - i * 2} ${-44 - i * 8} 10 ${-44 - i * 6} ${-6 - i * 7} ${-38 - i * 9}`,
  );
  const plume = 'M14 -52C10 -76 16 -98 30 -112C30 -94 26 -72 18 -52Z';
  const light = sheet.fitted(
    [0, 0],
    [1, 0.4],
    [fabric.light, fabric.main, fabric.main, fabric.shade],
  );
  return [
    shape(plume, metal),
    sheet.inside(whole, [
      shape(whole, light),
      sheet.blurred(
        [...folds, ...over].map((fold) => line(fold, fabric.shade, 2.6)),
        0.9,
        { opacity: 0.75 },
      ),
      sheet.blurred(
        folds.map((fold) => line(fold, fabric.light, 1.4, { transform: 'translate(0 3)' })),
        0.8,
        { opacity: 0.6 },
      ),
      line(over[0]!, metal, 1.8),
    ]),
    oval([15, -50], 6, 7.4, metal),
    oval([15, -50], 3.4, 4.6, accent),
    oval([15, -40], 1.8, 2.4, '#fff4e2'),
  ].join('');
}

export function sherwani(sheet: Sheet, random: Random, pose: Pose, colours: Palette): Outfit {
  const { main, second, metal, accent } = colours;
  const cut: Cut = { neck: 'high', hem: random.between(650, 700), from: 390, flare: 96, ease: 7 };
  const buti = motif(
    sheet,
    random.pick(['paisley', 'sprig', 'flower', 'diamond'] as const),
    metal,
    accent,
  );
  const dense = random.chance(0.6);
  const pattern = (surface: Surface) =>
    [
      dense
        ? strewn(surface, buti, [0, 1], 17, 11, [0.05, 0.034])
        : strewn(surface, buti, [0, 0.3], 6, 12, [0.045, 0.03]),
      selvedge(surface, 0.475, 0.545, metal, dense ? 0.95 : 0.6),
      selvedge(surface, 0.505, 0.512, main.shade),
    ].join('');
  const trouser = fabricOf(random.pick(['#efe4d2', '#e9dcc6', second.main]));
  const scarf = random.chance(0.6)
    ? stole(sheet, random, pose, { fabric: second, metal, accent }, ['shoulder'])
    : {};
  return {
    on:
      trousers(sheet, pose, trouser, 15) +
      garment(sheet, pose, cut, main, pleats(random, 3, 0.1, 0.4, 0.4), pattern),
    jewels: standCollar(pose, main, metal) + buttons(pose, 174, 400, 8, metal),
    hood: random.chance(0.4) ? turban(sheet, second, metal, accent) : undefined,
    sleeve: (arm) =>
      sleeve(sheet, pose, arm, main, { length: 0.97, ease: 3, border: metal, wide: 9 }),
    ...scarf,
  };
}

/** A jacket with lapels over a shirt; women wear it without a tie. */
function blazer(sheet: Sheet, pose: Pose, cloth: Fabric, shirt: string, tie?: string): Outfit {
  const cut: Cut = { neck: 'high', hem: 458, from: 400, flare: 72, ease: 8 };
  const chest: Point[] = points([
    0, 334, 22, 250, 32, 190, 30, 146, 0, 152, -30, 146, -32, 190, -22, 250,
  ]);
  const lapel: Point[] = points([
    2, 336, 19, 262, 28, 200, 22, 144, 35, 148, 50, 194, 41, 201, 48, 212,
  ]);
  const knot: Point[] = points([-6, 160, 6, 160, 4, 172, 9, 300, 0, 322, -9, 300, -4, 172]);
  const collar: Point[] = points([0, 162, 19, 134, 26, 148, 14, 178]);
  const edge = { stroke: cloth.shade, 'stroke-width': 1.2, 'stroke-opacity': 0.8 };
  const linen = { stroke: '#cfc6bc', 'stroke-width': 0.8 };
  const front = [
    shape(piece(pose, chest), shirt),
    tie ? shape(piece(pose, knot), tie) : '',
    ...both(collar).map((half) => (tie ? shape(piece(pose, half), '#fbf7f1', linen) : '')),
    ...both(lapel).map((half) => shape(piece(pose, half), cloth.main, edge)),
    line(seam(pose, points([2, 336, 5, 390, 18, 452])), cloth.shade, 1.6),
    buttons(pose, 346, 378, 2, cloth.shade),
    shape(piece(pose, points([31, 234, 47, 230, 47, 235, 31, 239])), tie ?? cloth.light),
  ];
  return {
    on: garment(sheet, pose, cut, cloth),
    jewels: front.join(''),
    sleeve: (arm) => sleeve(sheet, pose, arm, cloth, { length: 0.97, ease: 4 }),
  };
}

export function suit(sheet: Sheet, _random: Random, pose: Pose, colours: Palette): Outfit {
  const wool = fabricOf(colours.main.main, 0.25);
  const man = pose.build === 'man';
  const jacket = blazer(
    sheet,
    pose,
    wool,
    man ? '#f7f1e8' : colours.second.main,
    man ? colours.accent : undefined,
  );
  return { ...jacket, on: trousers(sheet, pose, wool, man ? 24 : 42) + jacket.on };
}

/** A sleeveless jacket with a stand-up collar over a plain kurta. */
export function waistcoat(sheet: Sheet, random: Random, pose: Pose, colours: Palette): Outfit {
  const { main, metal, accent } = colours;
  const cotton = fabricOf(random.pick(['#f3ebdf', '#ece0cd', '#e7e3dc']), 0.2);
  const buti = motif(
    sheet,
    random.pick(['paisley', 'flower', 'diamond', 'sprig'] as const),
    metal,
    accent,
  );
  const plain = random.chance(0.35);
  const kurta: Cut = { neck: 'high', hem: 668, from: 390, flare: 90, ease: 5 };
  const jacket: Cut = { neck: 'high', hem: 440, from: 400, flare: 68, ease: 8 };
  return {
    on:
      trousers(sheet, pose, cotton, 16) +
      garment(sheet, pose, kurta, cotton, pleats(random, 4, 0.1, 0.6, 0.4)) +
      garment(
        sheet,
        pose,
        jacket,
        main,
        undefined,
        (surface) =>
          (plain ? '' : strewn(surface, buti, [0, 1], 10, 11, [0.055, 0.055])) +
          selvedge(surface, 0.497, 0.505, main.shade),
      ),
    jewels:
      standCollar(pose, main, metal) +
      buttons(pose, 176, 410, 6, metal) +
      shape(piece(pose, points([27, 228, 46, 223, 48, 229, 41, 216, 35, 230, 31, 219])), accent),
    sleeve: (arm) => sleeve(sheet, pose, arm, cotton, { length: 0.95, ease: 4 }),
  };
}
