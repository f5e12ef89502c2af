/*
 * Draws a head in profile as a back string of hair and a front string of face, hair mass and ear.
 * The face is built inside its outline, from the skin through soft patches of colour to the
 * features, and the hair is laid over it afterwards. The parts share one set of coordinates in
 * which smaller x is nearer the nose.
 */
import { points, type Point } from '../core/curve';
import { tone } from '../core/colour';
import { line, oval, shape, stroke, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';
import type { Face } from './face';
import { gajra, lock, shine, type Hair, type HairStyle } from './hair';

/** The same head seen from the side, looking to the left. */
const outline =
  'M-20 -48C-29 -42 -33 -30 -33.5 -19C-33.8 -14 -32.6 -10 -33.6 -6C-36 1 -41 8 -43.4 12.6C-44 15.6 -40.4 17.4 -36.2 18' +
  'C-36 20 -38.6 21.8 -39.4 24.4C-39.6 26.6 -36.4 27.6 -35 28.4C-37 29.6 -38.4 31.8 -37.4 34.4C-36.2 36.8 -33.6 37.6 -33.8 40' +
  'C-34.8 43.6 -34.6 47.6 -30 50C-21 53.4 -7 48 5 37C14 28 18 16 18 2L18 -48Z';
const hairLine =
  'M-24 -41C-22 -58 0 -67 18 -63C43 -57 52 -30 46 -4C43 14 36 27 22 33C20 24 19 16 15 10C9 2 5 -3 3 -11C-2 -25 -12 -34 -24 -41Z';

function features(skin: Skin, { brow, bindi }: Face): string {
  return [
    stroke([-31, -4, -24, -7, -14, -2], [0.4, 3, 0.6], skin.shade, 0.4),
    stroke([-37, 5, -31, 4.4, -24, 4.6, -14, 0], [0.2, 1.4, 1.2, 0.2], brow),
    stroke([-33, -13, -26, -17.4, -10, -12], [0.4, 1.4, 0.3], brow, 0.68),
    stroke([-37.6, 13.4, -34, 11.4, -32.4, 15.4], [0.4, 1.1, 0.4], skin.shade, 0.7),
    shape(
      'M-39.6 24.6C-37 24 -32 25.6 -26.4 29.4C-30 29.6 -33 28.8 -35 28.4C-36.4 27.6 -39.6 26.6 -39.6 24.6Z',
      skin.lip,
    ),
    shape(
      'M-35 28.4C-32 29 -29 29.6 -26.4 29.4C-28 33.6 -33 36.6 -36.8 35.6C-38.8 33 -37.4 30 -35 28.4Z',
      skin.lip,
      { 'fill-opacity': 0.86 },
    ),
    stroke([-35.4, 28.4, -30, 29.4, -25.4, 29.4], [0.3, 0.7, 0.3], skin.shade),
    bindi ? oval([-32.4, -19], 1.2, 2.2, bindi) : '',
  ].join('');
}

/**
 * The bun returns early and is the only style that wears the flowers, laid over its coil. The
 * others become one lock hanging from the back of the head.
 */
function behind(sheet: Sheet, style: HairStyle, colour: string, flowers?: string): string {
  const fill = sheet.fitted([0, 0], [1, 1], [tone(colour, 1.5), colour, colour]);
  if (style === 'bun') {
    const coil = line('M34 12C44 2 60 10 58 24C56 36 42 38 36 30', tone(colour, 1.9), 1.4, {
      'stroke-opacity': 0.5,
    });
    return oval([43, 20], 22, 21, fill) + coil + (flowers ? gajra(flowers, [40, 4]) : '');
  }
  const fall: Point[] =
    style === 'waves'
      ? points([18, -10, 34, 40, 26, 90, 40, 140, 30, 196])
      : points([30, 0, 52, 40, 54, 90, 48, 150, 52, 210]);
  // The same test chose the course above, so points and widths have to change together: waves
  // swell to 27 before they thin out, the other lock never exceeds 14.
  return lock(sheet, colour, fall, style === 'waves' ? [18, 27, 27, 22, 3] : [14, 14, 12, 10, 3]);
}

export function profile(
  sheet: Sheet,
  skin: Skin,
  look: Face,
  { style, colour, flowers }: { style: HairStyle; colour: string; flowers?: string },
): Hair {
  // Light skin at the face, shade towards the nape.
  const light = sheet.linear([-44, -10], [30, 24], [skin.light, skin.main, skin.shade]);
  // Painted after the skin and before the features, so that they tint the one without dulling the
  // other.
  const glow = [
    sheet.soft([-16, 17], 16, 12, skin.blush, 0.5),
    sheet.soft([4, 42], 34, 30, skin.shade, 0.55),
    sheet.soft([-24, -28], 15, 15, skin.light, 0.75),
  ];
  const fill = sheet.fitted([0, 0], [1, 1], [tone(colour, 1.5), colour, colour]);
  const strands = [
    [-18, -44, 8, -50, 38, -22],
    [-14, -48, 14, -57, 44, -26],
    [-10, -36, 12, -34, 34, 2],
  ];
  // The ear spans x 5 to 15, across the edge of the hair, which would cut into it if it were
  // painted later.
  return {
    back: behind(sheet, style, colour, flowers),
    front: [
      sheet.inside(outline, [shape(outline, light), ...glow, features(skin, look)]),
      shape(hairLine, fill),
      shine(sheet, tone(colour, 1.9, 1.1), hairLine, strands),
      oval([10, 7], 5, 8.6, skin.main),
      stroke([8, 1, 12, 4, 10, 12], [0.4, 1.3, 0.4], skin.shade, 0.7),
    ].join(''),
  };
}
