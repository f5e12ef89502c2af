/*
 * Draws a face from the front, in head units, with lowered eyes and closed lips. `face` lays the
 * ears down first, then clips the skin, the soft lights, the beard and the features to one
 * outline, in that order. The head seems to turn because its layers slide by different amounts:
 * ears least, features most. `figure` uses it for people marked `close` who are not seen from the
 * side.
 */
import { group, oval, shape, stroke, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';

/** Faces are 100 units tall around 0. */
export interface Face {
  /**
   * Changes only the eyes and brows here: a man gets flatter brows, a woman a heavier lash line,
   * and a child a woman's brows with the thinner lashes.
   */
  age: 'woman' | 'man' | 'child';
  /** From -1 to 1: looks to the left or to the right. */
  turn: number;
  /** Seen from the side, where nothing is worn over the head. */
  aside?: boolean;
  /**
   * Colours the lash line as well as the eyebrow.
   */
  brow: string;
  bindi?: string;
  beard?: string;
}

/**
 * The crown stays at 0 while lower parts move further. At turn 1, `t` is 3: the temples shift by 3
 * and the chin by 7.2, close to the 7 by which `face` shifts the features.
 */
const faceLine = (turn: number) => {
  const t = turn * 3;
  return (
    `M${-33 + t} -12C${-34 + t} 6 ${-32 + t} 20 ${-23 + t * 1.6} 34C${-15 + t * 2} 45 ${-8 + t * 2.2} 50 ${t * 2.4} 50` +
    `C${8 + t * 2.2} 50 ${15 + t * 2} 45 ${23 + t * 1.6} 34C${32 + t} 20 ${34 + t} 6 ${33 + t} -12` +
    `C${34 + t} -38 18 -50 0 -50C-18 -50 ${-34 + t} -38 ${-33 + t} -12Z`
  );
};

/** A stroke on one side of the face. */
const beside = (
  side: number,
  line: readonly number[],
  ...look: [widths: number[], fill: string, opacity?: number]
) =>
  stroke(
    line.map((value, i) => (i % 2 ? value : value * side)),
    ...look,
  );

/**
 * A faint shadow above for the lid, then the lash line, which sags to 5.6 in the middle so that
 * the eye looks down. There is no eyeball to draw.
 */
function loweredEye(side: number, { brow, age }: Face, skin: Skin): string {
  const wing = age === 'woman' ? 1.5 : 0.9;
  return (
    beside(side, [7, 1, 16, -3.4, 27, 0], [0.6, 4, 0.6], skin.shade, 0.4) +
    beside(side, [7.5, 2.4, 13, 5.6, 20, 5.6, 28.5, 0.4], [0.3, 1, wing, 0.2], brow)
  );
}

function eyebrow(side: number, { brow, age }: Face): string {
  if (age === 'man')
    return beside(side, [6.5, -12, 18, -14.6, 30, -10], [1.1, 2.3, 0.5], brow, 0.9);
  return beside(side, [7, -13, 17, -16.4, 24, -15, 31, -10], [0.7, 1.8, 1.2, 0.2], brow, 0.8);
}

function nose(skin: Skin): string {
  const side = 'M2 -9C3 4 4.6 12 6.6 17C6.4 20.4 3 21.4 0 21.4C2.4 14 1.4 2 2 -9Z';
  const below = 'M-5.4 19.4C-3 22 3 22.2 6 19.2C4 20.9 -2 20.9 -5.4 19.4Z';
  return (
    shape(side, skin.shade, { 'fill-opacity': 0.34 }) +
    shape(below, skin.shade, { 'fill-opacity': 0.8 })
  );
}

/**
 * The dark line between the lips is drawn last, to cover the seam where both shapes meet.
 */
function lips(skin: Skin): string {
  const upper =
    'M-11 30.4C-6.5 28 -3.4 26 -1.6 26.2C-.7 26.3 -.3 27 0 27.1C.3 27 .7 26.3 1.6 26.2C3.4 26 6.5 28 11 30.4C5 31.6 -5 31.6 -11 30.4Z';
  const lower =
    'M-11 30.4C-5 31.4 5 31.4 11 30.4C7.6 35.8 4 37.8 0 37.8C-4 37.8 -7.6 35.8 -11 30.4Z';
  const between = 'M-11.6 30C-5 32.2 5 32.2 11.6 30C5 31.2 -5 31.2 -11.6 30Z';
  return (
    shape(upper, skin.lip) +
    shape(lower, skin.lip, { 'fill-opacity': 0.84 }) +
    oval([-1.6, 34], 4, 1.2, '#fff', { 'fill-opacity': 0.26 }) +
    shape(between, skin.shade)
  );
}

function features(skin: Skin, look: Face): string {
  const eyes = [-1, 1].map((side) => loweredEye(side, look, skin) + eyebrow(side, look));
  const bindi = look.bindi ? oval([0, -14], 2.3, 2.3, look.bindi) : '';
  return eyes.join('') + nose(skin) + lips(skin) + bindi;
}

/**
 * The upper edge passes just under the nose. The sides at 37 and the bottom at 54 lie beyond the
 * face even at a full turn, so the clip in `face` gives the beard its outer edge and the blur
 * softens only the upper one.
 */
const beardLine = 'M-37 -6C-31 6 -28 18 -15 23.6C-7 21.4 7 21.4 15 23.6C28 18 31 6 37 -6V54H-37Z';

const ear = (skin: Skin, x: number) =>
  oval([x, 7], 4.6, 8.6, skin.main) + oval([x, 7], 2, 5, skin.shade, { 'fill-opacity': 0.5 });

export function face(sheet: Sheet, skin: Skin, look: Face): string {
  const outline = faceLine(look.turn);
  const shift = look.turn * 7;
  const light = sheet.linear([-36, -26], [46, 18], [skin.light, skin.main, skin.shade]);
  const glow = [
    sheet.soft([-19 + shift, 17], 14, 11, skin.blush, 0.5),
    sheet.soft([20 + shift, 17], 14, 11, skin.blush, 0.5),
    sheet.soft([30, 22], 26, 50, skin.shade, 0.5),
    sheet.soft([-9 + shift, -27], 19, 15, skin.light, 0.75),
    sheet.soft([-16 + shift, 9], 12, 8, skin.light, 0.6),
  ];
  // The blur needs little reach, since the clip cuts off what spreads past the face. The features
  // come after it, so the lips stay visible.
  const beard = look.beard
    ? sheet.blurred(shape(beardLine, look.beard, { 'fill-opacity': 0.88 }), 1.3, { reach: 0.05 })
    : '';
  // The ears stay outside the clip and under the face, which hides their inner halves. They move
  // by 2 where the temples move by 3, so the ear on the side the face turns to is covered a little
  // more.
  return (
    ear(skin, -34 + look.turn * 2) +
    ear(skin, 34 + look.turn * 2) +
    sheet.inside(outline, [
      shape(outline, light),
      ...glow,
      beard,
      group(features(skin, look), { transform: `translate(${shift.toFixed(1)} 0)` }),
    ])
  );
}
