/*
 * Draws a turban as one string of SVG, in head units, with the cloth painted inside a single
 * closed outline. The folds only suggest winding: curves are laid over that outline and softened
 * by blurring. The fabric gives the cloth its tones, the palette gives the plume and jewel theirs.
 */
import type { Fabric } from '../core/cloth';
import { line, oval, shape, type Sheet } from '../core/sheet';
import type { Palette } from '../palettes';

/** A wound turban with a jewel, in head units. */
export function turban(sheet: Sheet, fabric: Fabric, { metal, accent }: Palette): string {
  const whole =
    'M-37 -10C-46 -26 -50 -50 -38 -68C-24 -86 22 -90 38 -70C50 -52 46 -26 37 -10C30 -26 14 -35 2 -37C-14 -35 -30 -26 -37 -10Z';
  // The left ends climb faster than the right ones, so the folds fan out from the right: from i =
  // 0 to 5 the start goes from y -20 to -70, the end only from -66 to -81.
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
  // Later shapes cover earlier ones: the plume comes first so that the cloth hides its foot, and
  // the jewel last so that it sits on the folds.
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
