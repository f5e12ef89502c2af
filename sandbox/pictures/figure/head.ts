/*
 * Draws a small head as two strings of markup: the hair that belongs behind the figure, and the
 * face with the hair that frames it. The age chooses the outline and the set of features, while
 * the hair style chooses the back hair and, together with the age, the mass on top. Shapes are
 * joined in painting order throughout, so moving one changes what it covers. The paths share one
 * set of coordinates, and a changed outline has to be matched by the features and the hair.
 */
import { points } from '../core/curve';
import { mix, tone } from '../core/colour';
import { oval, shape, stroke, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';
import { gajra, lock, shine, type Hair, type HairStyle } from './hair';

/**
 * A head for figures that are seen whole: three quarters to the right, the eyes lowered, and no
 * more of the face than a painter would leave. 100 units from brow to chin around 0.
 */
interface Sketch {
  style: HairStyle;
  colour: string;
  flowers?: string;
  beard?: string;
  bindi?: string;
  age: 'woman' | 'man' | 'child';
  /** The light comes from the right, as when the head is shown mirrored. */
  mirrored: boolean;
}

const outline =
  'M-4 -50C16 -51 28 -40 29 -22C29.6 -16 27.6 -13 28 -9C29.2 -4 30.6 1 29.4 7C28.2 15 26.6 21 24.4 27' +
  'C21.6 36 16 45 10 49C5 51.4 -1 49 -7 44C-16 37 -24 27 -27 12C-30 -4 -33 -20 -28 -32C-24 -43 -16 -50 -4 -50Z';
/**
 * Wider at the temple than the grown outline, 32 against 29, and shorter at the chin, about 47
 * against 49.
 */
const childOutline =
  'M-4 -50C18 -51 31 -40 32 -20C32 -14 30 -9 30 -4C32 4 32 12 30 20C27 34 18 45 8 47.4C2 48.6 -5 46 -12 41' +
  'C-22 34 -28 24 -29 10C-32 -4 -34 -20 -29 -32C-24 -43 -16 -50 -4 -50Z';

/** A child's face only hints at the eyes and the mouth. */
function childFeatures(skin: Skin, colour: string): string {
  return [
    stroke([-8, 5, -2, 6.6, 5, 6], [0.2, 1.7, 0.4], colour, 0.8),
    stroke([17, 6, 22, 6.4, 27, 4], [0.4, 1.6, 0.2], colour, 0.8),
    stroke([-9, -6, -2, -9, 5, -7.6], [0.2, 1, 0.4], colour, 0.4),
    stroke([18, -7.6, 23, -9, 28, -6], [0.4, 0.9, 0.2], colour, 0.4),
    stroke([12, 17.4, 16, 18.6, 18, 16], [0.3, 1.2, 0.3], skin.shade, 0.7),
    stroke([7, 29, 12, 29.4, 17, 28.6], [0.4, 1.9, 0.4], skin.lip, 0.9),
  ].join('');
}

/** A man's eyes lie in the shadow of straight brows. */
function manFeatures(skin: Skin, colour: string): string {
  const nose = 'M13.6 -8C14.4 0 17 7 20.4 12.6C20 16.8 15 17.4 10 16C14 13 12.4 2 13.6 -8Z';
  return [
    stroke([-12, -8.4, -2, -11.6, 8, -8], [0.6, 2, 1.3], colour, 0.85),
    stroke([17, -8, 23, -11, 28.6, -7.6], [1.3, 1.8, 0.5], colour, 0.85),
    stroke([-8.6, 0.4, -2, 1.8, 6, 1.4], [0.3, 1.5, 0.4], colour, 0.6),
    stroke([17, 1.4, 22, 1.8, 27, 0], [0.4, 1.4, 0.2], colour, 0.6),
    shape(nose, skin.shade, { 'fill-opacity': 0.7 }),
    stroke([4, 29, 12, 28.4, 20, 28.8], [0.4, 1.5, 0.4], skin.shade, 0.9),
    stroke([6, 31.6, 12, 32.2, 18, 31.4], [0.4, 1.7, 0.4], skin.lip, 0.6),
  ].join('');
}

/**
 * The full set, with lids, brows, nose, two lips and the bindi. Of the three sets only this one
 * reads the bindi, and without one it adds an empty string.
 */
function features(skin: Skin, { colour, bindi }: Sketch): string {
  const lids = [
    stroke([-10.6, 0, -3, 2.2, 6.4, 1.4], [0.2, 1.6, 0.4], colour, 0.85),
    stroke([16.6, 1.4, 21.6, 2.2, 27.6, -0.4], [0.4, 1.5, 0.2], colour, 0.85),
  ];
  // The brows leave a gap from 7 to 17, and the bindi is centred in it at 12.
  const brows = [
    stroke([-12, -10, -2, -15, 7, -12], [0.3, 1.3, 0.9], colour, 0.6),
    stroke([17, -12, 23, -14.6, 28, -10], [0.9, 1.2, 0.3], colour, 0.6),
  ];
  const nose = 'M14 -8C14.6 0 17 7 19.6 12.4C19 16.2 15 16.8 11 15.6C14.4 12.6 12.6 2 14 -8Z';
  // Both lips run between the same corners, 3.6 28.6 and 20.4 28.4, so a moved corner has to be
  // moved in both paths or the mouth opens.
  const upper = 'M3.6 28.6C8 25.8 11 25 12.8 26C14.4 25 17 26.4 20.4 28.4C15 30 9 30 3.6 28.6Z';
  const lower = 'M3.6 28.6C9 29.8 15 29.8 20.4 28.4C18 33.2 15 35 12 35C8.4 34.6 6 32.4 3.6 28.6Z';
  return [
    ...lids,
    ...brows,
    shape(nose, skin.shade, { 'fill-opacity': 0.6 }),
    shape(upper, skin.lip),
    shape(lower, skin.lip, { 'fill-opacity': 0.8 }),
    bindi ? oval([12, -14], 1.9, 2.1, bindi) : '',
  ].join('');
}

const cap =
  'M12 -44C4 -38 -12 -32 -17 -13C-18.6 -5 -20 3 -23 9C-28 18 -37 12 -39.6 -5C-43 -34 -28 -61 -2 -61.6C21 -62 34 -45 30.4 -15C27 -26 21 -37 12 -44Z';
const cropped =
  'M27 -34C18 -33 0 -30 -14 -34C-18 -28 -19 -18 -20 -10C-20 -4 -21 2 -23 8C-28 12 -34 8 -36 -4C-41 -30 -32 -56 -8 -62C10 -67 32 -60 34 -44C35 -36 32 -28 29 -20C29 -26 29 -30 27 -34Z';
/**
 * Runs down to 54, past the chin, because sketchedHead places it inside the outline of the face;
 * its upper edge dips around the mouth.
 */
const beardArea =
  'M-30 8C-22 14 -18 26 -8 29C-2 29 1 23 7 22.4C12 23.4 17 22 22 23C25 24 27 20 30 16V54H-30Z';
/** A child's hair lies low on the forehead. */
const fringe =
  'M32 -15C27 -22 20 -26 12 -27C6 -21 -6 -17 -18 -17C-20 -8 -19 -2 -22 5C-28 10 -34 6 -35.6 -6C-39 -34 -27 -56 -3 -57C20 -58 35 -42 33.6 -18C33 -14 33 -13 32 -15Z';

/**
 * Each row is one streak of three points, x and y in turn. The streaks are laid out for the cap
 * and have to follow it if it changes.
 */
const capShine = [
  [8, -50, -14, -44, -28, -18],
  [2, -56, -22, -50, -35, -20],
  [14, -51, 25, -42, 29, -26],
];
/**
 * For both short masses, the cropped one and the fringe.
 */
const cropShine = [
  [-20, -46, 0, -55, 28, -48],
  [-24, -38, -2, -44, 26, -40],
];

/**
 * The child is tested first; whoever is neither child nor man gets the full features, the only
 * ones that need the whole look.
 */
function drawn(skin: Skin, look: Sketch): string {
  if (look.age === 'child') return childFeatures(skin, look.colour);
  return look.age === 'man' ? manFeatures(skin, look.colour) : features(skin, look);
}

/**
 * What lies behind the face, ending in the shoulders or down the back. Flowers show only on a bun.
 * A new style needs its own case, since nothing is returned after the switch.
 */
function behind(sheet: Sheet, { style, colour, flowers }: Sketch): string {
  const fill = sheet.fitted([0, 0], [1, 1], [tone(colour, 1.7), colour, colour]);
  const skull = oval([-6, -12], 33, 46, colour);
  switch (style) {
    case 'bun':
      return skull + oval([-35, 20], 17, 15.5, fill) + (flowers ? gajra(flowers, [-36, 14]) : '');
    case 'waves': {
      // The near lock is joined after the skull and covers it, while the far one goes before it
      // and shows only where it comes out beyond. The widths run from root to end: the near lock
      // swells from 10 to 22 and thins to 2.
      const near = points([-20, -20, -36, 30, -34, 74, -48, 120, -40, 176]);
      const far = points([14, -20, 27, 30, 24, 66, 34, 104]);
      return (
        lock(sheet, colour, far, [6, 12, 12, 2]) +
        skull +
        lock(sheet, colour, near, [10, 20, 22, 18, 2])
      );
    }
    case 'braid':
      return (
        skull +
        lock(
          sheet,
          colour,
          points([-24, 0, -38, 44, -44, 100, -38, 170, -42, 236]),
          [14, 11, 9, 8, 2],
        )
      );
    case 'short':
      // Smaller than the skull of the other styles, ending at y 24 instead of 34, so that no hair
      // hangs below the nape.
      return oval([-6, -16], 30, 40, colour);
  }
}

/**
 * Gives the back and the front apart, so that the caller can put other parts of the figure between
 * them.
 */
export function sketchedHead(sheet: Sheet, skin: Skin, look: Sketch): Hair {
  const { colour, age, beard, style, mirrored } = look;
  const child = age === 'child';
  const line = child ? childOutline : outline;
  const tones = [skin.light, skin.main, skin.shade];
  // The first tone lies at the left end. Reversed, the light skin is on the right, and flipping
  // the whole head brings it back to the left. The array is made anew in each call, so reversing
  // it in place touches nothing else.
  const light = sheet.linear([-30, -16], [34, 10], mirrored ? tones.reverse() : tones);
  const short = style === 'short';
  // The age matters only for short hair: a child with a braid gets the cap like a woman, a child
  // with short hair the fringe, and a grown head with short hair the cropped mass.
  const mass = !short ? cap : child ? fringe : cropped;
  const fill = sheet.fitted([0, 0], [1, 1], [tone(colour, 1.8), colour, colour]);
  // Within the outline the order is skin, soft shadows and blush, beard, features, so the mouth
  // stays readable over a beard. The hair then covers the edge of the forehead, and the ear comes
  // last because it lies on top of the hair.
  return {
    back: behind(sheet, look),
    front: [
      sheet.inside(line, [
        shape(line, light),
        sheet.soft([0, -4], 13, 9, skin.shade, child ? 0.16 : 0.55),
        sheet.soft([22, -4], 9, 9, skin.shade, child ? 0.16 : 0.55),
        sheet.soft([-4, 16], 12, 9, skin.blush, child ? 0.2 : 0.4),
        sheet.soft([-22, 36], 22, 26, skin.shade, 0.6),
        beard
          ? sheet.blurred(shape(beardArea, mix(skin.shade, beard, 0.7)), 2, {
              reach: 0.05,
              opacity: 0.78,
            })
          : '',
        drawn(skin, look),
      ]),
      shape(mass, fill),
      shine(sheet, tone(colour, 2.3, 1.1), mass, short ? cropShine : capShine),
      oval([-22, 8], 3.8, 7.4, skin.main),
    ].join(''),
  };
}
