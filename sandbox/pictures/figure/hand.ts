/*
 * Builds the markup of one hand in the given gesture. The gesture picks five lines of three points
 * each, every line becomes a tapering ribbon with a nail near its end, and the palm is joined in
 * between so that it hides the roots of the fingers but not the thumb.
 */
import { points, ribbon, type Point } from '../core/curve';
import { group, oval, shape, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';
import type { Gesture } from './pose';

/** Each finger from its knuckle to its tip; the wrist is at 0, the hand points down. */
const fingers: Record<Gesture, Point[][]> = {
  rest: [
    points([7, 22, 9, 34, 7, 45]),
    points([3, 25, 5, 40, 3, 53]),
    points([-2, 25, -1, 42, -3, 56]),
    points([-6, 23, -7, 39, -9, 51]),
    points([-6, 7, -14, 20, -15, 34]),
  ],
  pinch: [
    points([7, 21, 13, 31, 13, 43]),
    points([3, 24, 7, 37, 5, 49]),
    points([-2, 25, 0, 39, -5, 49]),
    points([-6, 23, -8, 36, -15, 43]),
    points([-6, 7, -16, 20, -16, 40]),
  ],
  flat: [
    points([7, 22, 10, 33, 12, 44]),
    points([3, 25, 5, 39, 6, 53]),
    points([-2, 25, -1, 41, -1, 56]),
    points([-6, 23, -7, 38, -8, 52]),
    points([-6, 7, -15, 17, -20, 29]),
  ],
  curl: [
    points([7, 21, 12, 28, 9, 36]),
    points([3, 24, 8, 34, 5, 43]),
    points([-2, 25, 1, 38, -2, 46]),
    points([-6, 23, -6, 36, -8, 45]),
    points([-6, 7, -15, 15, -19, 26]),
  ],
};

export function hand(sheet: Sheet, skin: Skin, gesture: Gesture, nails: string): string {
  const edge = { stroke: skin.shade, 'stroke-width': 0.7, 'stroke-opacity': 0.55 };
  const fill = sheet.fitted([0, 0], [1.1, 0.3], [skin.light, skin.main, skin.shade]);
  const drawn = fingers[gesture].map((finger, index) => {
    // The thumb is known only by its place, so it must stay the fifth line of each gesture.
    const thumb = index === 4;
    const widths = thumb ? [4, 3.3, 1.7] : [3.5, 2.9, 1.5];
    const tip = finger[2]!;
    // The nail sits 1.5 short of the tip: for a tip at y 45 its middle is 43.5, and it reaches
    // from 41.3 to 45.7.
    return (
      shape(ribbon(finger, widths, 8), fill, edge) +
      oval([tip[0], tip[1] - 1.5], 1.3, 2.2, nails, { 'fill-opacity': 0.85 })
    );
  });
  const palm = shape('M-6 -3C-9 6 -11 16 -9 27C-4 31 6 30 10 25C12 15 8 6 6 -3Z', fill);
  // Later parts cover earlier ones: four fingers, then the palm over their roots, then the thumb
  // across the palm.
  return group([...drawn.slice(0, 4), palm, drawn[4]!]);
}
