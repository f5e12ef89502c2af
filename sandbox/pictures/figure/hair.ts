import { points, ribbon, type Point } from '../core/curve';
import { line, oval, shape, type Sheet } from '../core/sheet';
import { tone } from '../core/colour';

export type HairStyle = 'bun' | 'waves' | 'braid' | 'short';

/** What of the hair lies behind the head, and what frames the face. */
export interface Hair {
  back: string;
  front: string;
}

const cap =
  'M0 -47C-13 -45 -27 -30 -31 -6C-33 4 -35 8 -37 12C-44 -14 -40 -62 0 -62C40 -62 44 -14 37 12C35 8 33 4 31 -6C27 -30 13 -45 0 -47Z';

function shine(sheet: Sheet, colour: string): string {
  const strand = (points: Point[]) => line(ribbon(points, [0.1, 0.5, 0.1], 8), colour, 1.2);
  return sheet.blurred(
    [
      strand(points([-6, -54, -26, -42, -35, -14])),
      strand(points([-8, -58, -32, -46, -39, -12])),
      strand(points([8, -54, 26, -42, 34, -16])),
    ],
    0.8,
    { opacity: 0.55 },
  );
}

function lock(sheet: Sheet, colour: string, light: string, points: Point[], widths: number[]) {
  const outline = ribbon(points, widths, 20);
  const strands = [-0.5, 0, 0.45].map((offset) => {
    const moved = points.map(([x, y], i): Point => [x + offset * widths[i]!, y]);
    return line(ribbon(moved, [0.1, 0.3, 0.1], 16), light, 1.4);
  });
  return sheet.inside(outline, [
    shape(outline, colour),
    sheet.blurred(strands, 1.2, { opacity: 0.5 }),
  ]);
}

const flowers = (colour: string) =>
  Array.from({ length: 9 }, (_, i): Point => {
    const angle = (i / 8) * Math.PI - 0.2;
    return [Math.cos(angle) * 24 + 24, Math.sin(angle) * -18 + 10];
  })
    .map((at) => oval(at, 5.4, 5, colour) + oval([at[0] + 1, at[1] + 1], 1.6, 1.6, '#d9c28f'))
    .join('');

export function hair(sheet: Sheet, style: HairStyle, colour: string, gajra?: string): Hair {
  const light = tone(colour, 1.9, 1.1);
  const fill = sheet.fitted(
    [0, 0],
    [1, 1],
    [
      [0, tone(colour, 1.35)],
      [0.5, colour],
    ],
  );
  const skull = oval([0, -12], 39, 48, colour);
  const front = shape(cap, fill) + shine(sheet, light);
  switch (style) {
    case 'bun':
      return {
        back: oval([24, 24], 25, 22, fill) + skull + (gajra ? flowers(gajra) : ''),
        front,
      };
    case 'waves':
      return {
        back:
          skull +
          lock(
            sheet,
            colour,
            light,
            points([-14, -30, -34, 30, -33, 80, -50, 130, -44, 190]),
            [8, 22, 25, 20, 2],
          ) +
          lock(
            sheet,
            colour,
            light,
            points([14, -30, 34, 30, 34, 80, 48, 126, 46, 172]),
            [8, 22, 25, 19, 2],
          ),
        front,
      };
    case 'braid':
      return {
        back:
          skull +
          lock(
            sheet,
            colour,
            light,
            points([20, 10, 40, 50, 52, 90, 48, 150, 52, 220]),
            [20, 15, 12, 11, 3],
          ),
        front,
      };
    case 'short':
      return {
        back: oval([0, -14], 37, 42, colour),
        front: shape(
          'M-30 -2C-34 -8 -37 -18 -36 -30C-36 -54 -14 -64 8 -62C32 -62 40 -40 36 -22C35 -12 33 -6 31 -2C30 -14 28 -24 22 -31C6 -27 -14 -28 -25 -34C-29 -24 -29 -12 -30 -2Z',
          fill,
        ),
      };
  }
}
