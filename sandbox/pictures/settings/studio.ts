/*
 * Paints a plain paper backdrop with an off-centre pool of light and, when there is a floor, a
 * soft band of shade instead of an edge. The pool is also used by other settings for their walls.
 */
import { mix, tone } from '../core/colour';
import { box, type Sheet } from '../core/sheet';
import { leafShadow } from './light';
import type { Stage } from './setting';

/** Seamless paper: the wall turns into the floor without a line. */
export function studio({ sheet, random, colours, width, floor, centre }: Stage): string {
  const paper = mix(colours.wall, '#e9e2da', 0.45);
  const light = tone(paper, 1.06, 0.8);
  const dark = tone(paper, 0.86, 1.1);
  // The light sits left of the centre: between 300 and 420 for a width of 1000 centred at 500.
  const x = centre - width * random.between(0.08, 0.2);
  return [
    box(0, 0, width, 1000, paper),
    box(0, 0, width, 1000, pool(sheet, x, 330, Math.max(760, width), light, dark)),
    width < 900 && random.chance(0.22) ? leafShadow(sheet, random, width, dark, 0.26) : '',
    floor < 1000
      ? box(
          0,
          floor - 90,
          width,
          1090 - floor,
          sheet.linear(
            [0, floor - 90],
            [0, 1000],
            [
              [0, dark, 0],
              [0.45, dark, 0.5],
              [1, light, 0.7],
            ],
          ),
        )
      : '',
  ].join('');
}

/**
 * Every stop is partly transparent, so a solid wall must be painted beneath it first.
 */
export function pool(sheet: Sheet, x: number, y: number, r: number, light: string, dark: string) {
  return sheet.radial([x, y], r, [
    [0, light, 0.95],
    [0.5, light, 0.25],
    [1, dark, 0.55],
  ]);
}
