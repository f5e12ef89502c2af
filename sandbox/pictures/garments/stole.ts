import { band, drape, pleats, scarf, selvedge, strewn, thread, tube } from '../core/cloth';
import { mix, tone } from '../core/colour';
import { motif } from '../core/motifs';
import { pointAlong, points, type Point } from '../core/curve';
import type { Random } from '../core/random';
import { line, shape, type Sheet } from '../core/sheet';
import type { Outfit } from '../figure/figure';
import { bend, type Pose } from '../figure/pose';
import { beforeShoulders } from './tailoring';
import type { Fabric } from '../core/cloth';

export interface Stole {
  fabric: Fabric;
  metal: string;
  accent: string;
}

function length(
  sheet: Sheet,
  random: Random,
  pose: Pose,
  { fabric, metal, accent }: Stole,
  middle: Point[],
  widths: number[],
): string {
  const surface = scarf(middle.map(bend(pose)), widths);
  const buti = motif(sheet, 'flower', metal, accent);
  const pattern = [
    strewn(surface, buti, [0.02, 0.86], 12, 3, [0.13, 0.016]),
    selvedge(surface, 0, 0.07, metal),
    selvedge(surface, 0.93, 1, metal),
    band(surface, 0.9, 1, metal),
    thread(surface, 0.88, metal, 2),
  ].join('');
  const folds = pleats(random, 4.5, 0.9, 0.9);
  return drape(sheet, surface, folds, fabric, { across: 24, down: 12, pattern, round: 0.5 });
}

/** Over one shoulder, in front and behind. */
function overShoulder(sheet: Sheet, random: Random, pose: Pose, stole: Stole): Partial<Outfit> {
  const side = random.pick([-1, 1]);
  const hang = (line: Point[], widths: number[]) =>
    length(
      sheet,
      random,
      pose,
      stole,
      line.map(([x, y]): Point => [x * side, y]),
      widths,
    );
  const back = points([50, 158, 82, 300, 110, 470, 132, 620, 140, 760]);
  const front = points([46, 138, 52, 230, 49, 330, 62, 470, 74, 640]);
  return {
    behind: hang(back, [17, 26, 35, 42, 46]),
    over: sheet.inside(beforeShoulders(pose), hang(front, [14, 18, 19, 25, 31])),
  };
}

/** Round the back and over both arms. */
function overArms(sheet: Sheet, random: Random, pose: Pose, stole: Stole): Partial<Outfit> {
  const tail = (side: number) =>
    length(
      sheet,
      random,
      pose,
      stole,
      points([74, 300, 98, 330, 116, 440, 128, 600, 134, 740]).map(([x, y]): Point => [
        x * side,
        y,
      ]),
      [3, 15, 24, 32, 38],
    );
  const round = points([-96, 302, -60, 330, 0, 344, 60, 330, 96, 302]);
  const back = length(sheet, random, pose, stole, round, [10, 17, 20, 17, 10]);
  return { behind: back + tail(-1) + tail(1) };
}

/** Over the head, as brides wear it. */
function veil(sheet: Sheet, random: Random, _pose: Pose, stole: Stole): Partial<Outfit> {
  const { fabric, metal, accent } = stole;
  const fall = points([8, -16, 58, 18, 76, 120, 104, 230, 142, 420, 168, 620, 176, 780]);
  const edge = (side: number, v: number): Point => {
    const [x, y] = pointAlong(fall, v);
    return [x * side, y];
  };
  const surface = tube(edge, [-4, 20]);
  const buti = motif(sheet, 'flower', metal, accent);
  const pattern =
    strewn(surface, buti, [0.1, 0.95], 14, 16, [0.024, 0.02]) +
    selvedge(surface, -0.01, 0.045, metal) +
    selvedge(surface, 0.955, 1.01, metal) +
    band(surface, 0.96, 1, metal);
  const inner =
    'M-44 82C-50 60 -46 34 -41 14C-46 -30 -34 -59 0 -60C34 -59 46 -30 41 14C46 34 50 60 44 82';
  const hood = `${inner}L62 98C66 50 62 4 54 -24C44 -58 18 -71 0 -71C-18 -71 -44 -58 -54 -24C-62 4 -66 50 -62 98Z`;
  const cloth = sheet.fitted(
    [0, 0],
    [1, 0.3],
    [fabric.light, fabric.main, mix(fabric.main, fabric.shade, 0.45)],
  );
  return {
    behind: drape(sheet, surface, pleats(random, 12, 0.6, 0.9), fabric, { pattern }),
    hood: shape(hood, cloth) + line(inner, tone(metal, 0.75), 3.4) + line(inner, metal, 2.2),
  };
}

const styles = { shoulder: overShoulder, arms: overArms, veil };

export function stole(
  sheet: Sheet,
  random: Random,
  pose: Pose,
  cloth: Stole,
  choices: readonly (keyof typeof styles)[] = ['shoulder', 'arms'],
): Partial<Outfit> {
  return styles[random.pick(choices)](sheet, random, pose, cloth);
}
