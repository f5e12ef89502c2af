/*
 * Draws hair in head units, as one part behind the head and one that frames the face. `hair` picks
 * the shapes by style: all but `short` share the parted front and a full skull, and differ in what
 * hangs behind. Strands of light are blurred and clipped to the hair they lie on, by `shine` for
 * the front and by `lock` for loose lengths.
 */
import { points, ribbon, type Point } from '../core/curve';
import { line, oval, shape, type Sheet } from '../core/sheet';
import { tone } from '../core/colour';

/**
 * The switch in `hair` has no default, so a new style needs its own case there.
 */
export type HairStyle = 'bun' | 'waves' | 'braid' | 'short';

/** What of the hair lies behind the head, and what frames the face. */
export interface Hair {
  /**
   * `figure` draws this before the trunk, or over the clothes when the pose is turned away.
   */
  back: string;
  front: string;
}

/**
 * A band open in the middle. Its inner edge starts at -47, below the top of the face at -50, so no
 * gap shows at the parting.
 */
const parted =
  'M0 -47C-13 -45 -27 -30 -31 -6C-33 4 -35 8 -37 12C-44 -14 -40 -62 0 -62C40 -62 44 -14 37 12C35 8 33 4 31 -6C27 -30 13 -45 0 -47Z';
const swept =
  'M-34 6C-35 -2 -35 -11 -32 -18C-31 -26 -28 -32 -23 -36C-8 -31 12 -33 25 -39C30 -32 31 -24 32 -17C35 -9 35 -2 34 6C39 -4 43 -30 36 -47C27 -67 -5 -73 -25 -63C-43 -53 -42 -24 -38 -8C-37 0 -36 3 -34 6Z';

/**
 * `within` is the outline of the hair. Without that clip the blurred strands would spill onto the
 * forehead.
 */
export function shine(
  sheet: Sheet,
  colour: string,
  within: string,
  strands: readonly (readonly number[])[],
): string {
  const drawn = strands.map((strand) => shape(ribbon(points(strand), [0.3, 1.1, 0.2], 8), colour));
  return sheet.inside(within, sheet.blurred(drawn, 0.8, { opacity: 0.6, reach: 0.05 }));
}

const partedShine = [
  [-6, -54, -26, -42, -35, -14],
  [-10, -58, -33, -46, -39, -12],
  [-3, -51, -20, -42, -31, -20],
  [8, -54, 26, -42, 34, -16],
];
const sweptShine = [
  [-26, -44, -8, -54, 22, -50],
  [-28, -50, -6, -61, 24, -56],
  [-24, -39, -4, -44, 20, -43],
];

/** A length of hair with strands that catch the light. */
export function lock(sheet: Sheet, colour: string, middle: Point[], widths: number[]): string {
  const outline = ribbon(middle, widths, 20);
  const strands = [-0.6, -0.15, 0.4].map((offset) => {
    // Shifts each point by a share of the width there, so strands draw together where the lock
    // tapers: at width 22 an offset of -0.6 moves it 13.2 to the left, at width 2 only 1.2.
    // `widths` needs an entry for each point.
    const moved = middle.map(([x, y], i): Point => [x + offset * widths[i]!, y]);
    return shape(ribbon(moved, [0.2, 1.3, 0.9, 0.2], 16), tone(colour, 2, 1.1));
  });
  return sheet.inside(outline, [
    shape(outline, colour),
    sheet.blurred(strands, 1.2, { opacity: 0.42, reach: 0.05 }),
  ]);
}

/** Jasmine round the bun. */
export const gajra = (colour: string, [x, y]: Point = [24, 10]) =>
  Array.from({ length: 9 }, (_, i): Point => {
    // Dividing by 8 puts the nine flowers on both ends of a half circle, tilted by 0.2. The minus
    // before 18 bends the arc upwards, since y grows downwards: the first flower lies near (47.5,
    // 13.6), the fifth near (28.8, -7.6).
    const angle = (i / 8) * Math.PI - 0.2;
    return [Math.cos(angle) * 24 + x, Math.sin(angle) * -18 + y];
  })
    .map((at) => oval(at, 5.4, 5, colour) + oval([at[0] + 1, at[1] + 1], 1.6, 1.6, '#d9c28f'))
    .join('');

export function hair(sheet: Sheet, style: HairStyle, colour: string, flowers?: string): Hair {
  const light = tone(colour, 1.9, 1.1);
  const fill = sheet.fitted([0, 0], [1, 1], [tone(colour, 1.4), colour, colour]);
  const skull = oval([0, -12], 39, 48, colour);
  const front = shape(parted, fill) + shine(sheet, light, parted, partedShine);
  switch (style) {
    // The skull is drawn over the bun and its coil, so only the lower right of the bun shows. The
    // flowers come last and lie on both.
    case 'bun': {
      const coil = line('M8 18C18 6 40 10 42 26C42 38 26 42 18 34', light, 1.4, {
        'stroke-opacity': 0.4,
      });
      return {
        back: oval([24, 24], 25, 22, fill) + coil + skull + (flowers ? gajra(flowers) : ''),
        front,
      };
    }
    case 'waves': {
      // The sides end at different heights, 190 and 172, so the hair is not a mirror image.
      const left = points([-14, -30, -34, 30, -33, 80, -50, 130, -44, 190]);
      const right = points([14, -30, 34, 30, 34, 80, 48, 126, 46, 172]);
      return {
        back:
          skull +
          lock(sheet, colour, left, [8, 22, 25, 20, 2]) +
          lock(sheet, colour, right, [8, 22, 25, 19, 2]),
        front,
      };
    }
    case 'braid': {
      const tail = points([4, 0, 38, 44, 52, 90, 48, 150, 52, 220]);
      return { back: skull + lock(sheet, colour, tail, [20, 15, 12, 11, 3]), front };
    }
    // Uses a smaller skull, which ends at 26 instead of 36, so less hair shows below the ears.
    case 'short':
      return {
        back: oval([0, -16], 36, 42, colour),
        front: shape(swept, fill) + shine(sheet, light, swept, sweptShine),
      };
  }
}
