import { points, ribbon, type Point } from '../core/curve';
import { group, oval, shape, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';

/** Faces are 100 units tall around 0. */
export interface Face {
  /** From -1 to 1: looks to the left or to the right. */
  turn: number;
  eyes: 'lowered' | 'open';
  brow: string;
  bindi?: string;
  beard?: string;
}

const faceLine = (turn: number) => {
  const t = turn * 3;
  return (
    `M${-33 + t} -12C${-34 + t} 6 ${-32 + t} 20 ${-23 + t * 1.6} 34C${-15 + t * 2} 45 ${-8 + t * 2.2} 50 ${t * 2.4} 50` +
    `C${8 + t * 2.2} 50 ${15 + t * 2} 45 ${23 + t * 1.6} 34C${32 + t} 20 ${34 + t} 6 ${33 + t} -12` +
    `C${34 + t} -38 18 -50 0 -50C-18 -50 ${-34 + t} -38 ${-33 + t} -12Z`
  );
};

function lid(side: number, brow: string, skin: Skin): string {
  const to = (points: Point[]): Point[] => points.map(([x, y]) => [x * side, y]);
  return (
    shape(ribbon(to(points([7, 1, 16, -3.4, 27, 0])), [0.6, 4, 0.6], 10), skin.shade, {
      'fill-opacity': 0.4,
    }) +
    shape(ribbon(to(points([7.5, 2.4, 13, 5.6, 20, 5.6, 28.5, 0.4])), [0.3, 1, 1.5, 0.2], 12), brow)
  );
}

function openEye(side: number, brow: string, skin: Skin, look: number): string {
  const to = (points: Point[]): Point[] => points.map(([x, y]) => [x * side, y]);
  const iris: Point = [17 * side + look * 2.4, 0.6];
  return (
    shape(ribbon(to(points([7, -3, 16, -7, 28, -3])), [0.4, 2.4, 0.4], 10), skin.shade, {
      'fill-opacity': 0.45,
    }) +
    shape(ribbon(to(points([7.5, 2.2, 16, 0.4, 26, -0.4])), [0.2, 3.5, 0.3], 12), '#f3e9df') +
    oval(iris, 3.5, 3.6, '#2c1a14') +
    oval([iris[0] - 1.1, -0.8], 0.9, 0.9, '#fff', { 'fill-opacity': 0.85 }) +
    shape(
      ribbon(to(points([6.5, 2.8, 12, -2.2, 20, -3.4, 30, -2.8])), [0.3, 1.1, 1.6, 0.2], 14),
      brow,
    )
  );
}

function eyebrow(side: number, colour: string): string {
  const points: Point[] = [
    [7 * side, -13],
    [17 * side, -16.4],
    [24 * side, -15],
    [31 * side, -10],
  ];
  return shape(ribbon(points, [1.5, 1.6, 1.1, 0.2], 14), colour, { 'fill-opacity': 0.82 });
}

function lips(skin: Skin): string {
  return (
    shape(
      'M-11 30.4C-6.5 28 -3.4 26 -1.6 26.2C-.7 26.3 -.3 27 0 27.1C.3 27 .7 26.3 1.6 26.2C3.4 26 6.5 28 11 30.4C5 31.6 -5 31.6 -11 30.4Z',
      skin.lip,
    ) +
    shape(
      'M-11 30.4C-5 31.4 5 31.4 11 30.4C7.6 35.8 4 37.8 0 37.8C-4 37.8 -7.6 35.8 -11 30.4Z',
      skin.lip,
      {
        'fill-opacity': 0.84,
      },
    ) +
    oval([-1.6, 34], 4, 1.2, '#fff', { 'fill-opacity': 0.26 }) +
    shape('M-11 30.4C-5 32.2 5 32.2 11 30.4C5 31.2 -5 31.2 -11 30.4Z', skin.shade)
  );
}

const nose = (skin: Skin) =>
  shape('M2 -9C3 4 4.6 12 6.6 17C6.4 20.4 3 21.4 0 21.4C2.4 14 1.4 2 2 -9Z', skin.shade, {
    'fill-opacity': 0.36,
  }) +
  shape('M-5.4 19.4C-3 22 3 22.2 6 19.2C4 20.9 -2 20.9 -5.4 19.4Z', skin.shade, {
    'fill-opacity': 0.8,
  });

const beardLine = 'M-37 -4C-29 8 -27 20 -13 23.4C-6 21.6 6 21.6 13 23.4C27 20 29 8 37 -4V54H-37Z';

export function face(sheet: Sheet, skin: Skin, look: Face): string {
  const { turn, bindi, brow, beard } = look;
  const outline = faceLine(turn);
  const shift = turn * 7;
  const eyes = [-1, 1].map((side) =>
    look.eyes === 'open' ? openEye(side, brow, skin, turn) : lid(side, brow, skin),
  );
  const features = [
    ...eyes,
    eyebrow(-1, brow),
    eyebrow(1, brow),
    nose(skin),
    lips(skin),
    bindi ? oval([0, -14], 2.3, 2.3, bindi) : '',
  ];
  return sheet.inside(outline, [
    shape(
      outline,
      sheet.linear(
        [-34, -24],
        [38, 16],
        [
          [0, skin.light],
          [0.5, skin.main],
          [1, skin.shade],
        ],
      ),
    ),
    sheet.blurred(
      [
        oval([-19 + shift, 17], 9, 6, skin.blush, { 'fill-opacity': 0.45 }),
        oval([20 + shift, 17], 9, 6, skin.blush, { 'fill-opacity': 0.45 }),
        shape('M36 -30C25 -8 27 22 4 52L44 52V-30Z', skin.shade, { 'fill-opacity': 0.42 }),
        oval([-9 + shift, -27], 12, 8, skin.light, { 'fill-opacity': 0.7 }),
        oval([-16 + shift, 9], 6, 3, skin.light, { 'fill-opacity': 0.6 }),
      ],
      4.5,
    ),
    beard ? sheet.blurred(shape(beardLine, beard, { 'fill-opacity': 0.88 }), 1.3) : '',
    group(features, { transform: `translate(${shift.toFixed(1)} 0)` }),
  ]);
}
