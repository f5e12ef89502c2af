/*
 * Paints full backdrops behind a figure, choosing one of four designs for a stage. Each design
 * derives its tones from one wall or cloth colour, covers the whole picture, adds light and
 * shadow, and ends with the floor. That last step matters, because the floor hides the feet of
 * arches, palms and cloth. Random draws are taken while the parts are being built, so their order
 * decides which part gets which draw.
 */
import { drape, pleats, sheetBetween, type Surface } from '../core/cloth';
import { lightnessOf, mix, tone } from '../core/colour';
import { motif } from '../core/motifs';
import { lerp } from '../core/curve';
import { copy, box, group, line, oval, placed, shape } from '../core/sheet';
import { fabricOf } from '../palettes';
import { cusped, frond, leafShadow, windowLight } from './light';
import type { Stage } from './setting';
import { pool } from './studio';

/** The wall's colour, deep enough to carry white words and to let the clothes shine. */
const plaster = ({ colours, random }: Stage) =>
  mix(
    tone(colours.wall, random.between(0.8, 0.92), 1.5),
    colours.second.main,
    random.between(0.12, 0.3),
  );

/**
 * Gives nothing at 1000 or more. For a floor at 850 the fill starts at 804 and runs to 1010, past
 * the lower edge, with a lighter strip 12 high resting on top of it.
 */
function floorOf({ sheet, width, floor }: Stage, colour: string): string {
  if (floor >= 1000) return '';
  const top = floor - 46;
  const fill = sheet.linear(
    [0, top],
    [0, 1000],
    [
      [0, tone(colour, 0.78)],
      [1, tone(colour, 1.04)],
    ],
  );
  return box(0, top, width, 1010 - top, fill) + box(0, top - 12, width, 12, tone(colour, 1.1));
}

/** A niche with a cusped arch behind the figure, pillars to either side. */
function palace(stage: Stage): string {
  const { sheet, random, width, floor, centre, colours } = stage;
  const wall = plaster(stage);
  const [light, dark] = [tone(wall, 1.12, 0.85), tone(wall, 0.7, 1.1)];
  // The share of the width counts below about 786; wider pictures keep an arch of 330 to each
  // side.
  const half = Math.min(330, width * 0.42);
  // With a floor at 850 the arches end at 806, just under the floor's upper edge at 804, so no gap
  // shows.
  const base = Math.min(1010, floor - 44);
  const arch = cusped(centre, half, 70, base);
  const frame = cusped(centre, half * 1.1, 34, base);
  const sky = sheet.linear(
    [0, 60],
    [0, 900],
    [
      [0, mix(light, colours.wall, 0.5)],
      [1, tone(wall, 1.16, 0.8)],
    ],
  );
  // A row of blind arches that fades towards the edge, where words may stand.
  const blind = [0, 1, 2, 3, 4, 5, 6];
  const buti = motif(sheet, 'sprig', dark, dark);
  const carving = [-1, 1].map((side) =>
    placed(copy(buti), [centre + side * half * 0.86, 110], 1.1, side * 24),
  );
  // The wide dark stroke is a copy of the arch moved 26 to the right and blurred; clipped to the
  // opening, it reads as the depth of the niche. The leaf shadow is clipped with it and stays off
  // the frame.
  return [
    box(0, 0, width, 1000, wall),
    box(0, 0, width, 1000, pool(sheet, centre - half, 260, Math.max(900, width), light, dark)),
    ...blind.flatMap((i) =>
      [-1, 1].map((side) => {
        const x = centre + side * (half * 1.28 + i * 104);
        // Falls from 0.42 for the nearest arch to 0.06 for the seventh, without reaching zero.
        const fade = 0.42 * (1 - i / blind.length);
        return line(cusped(x, 36, 180, base - 60), dark, 3, { 'stroke-opacity': fade });
      }),
    ),
    group(carving, { opacity: 0.55 }),
    shape(frame, tone(wall, 1.08)),
    line(frame, dark, 3, { 'stroke-opacity': 0.5 }),
    shape(arch, sky),
    sheet.inside(arch, [
      sheet.blurred(
        line(cusped(centre + 26, half, 92, base), dark, 46, { 'stroke-opacity': 0.55 }),
        18,
        { reach: 0.05 },
      ),
      leafShadow(sheet, random, width, dark, 0.26),
    ]),
    floorOf(stage, wall),
  ].join('');
}

/** A bare wall with late sun through a window and the shadow of leaves. */
function sunlit(stage: Stage): string {
  const { sheet, random, width, centre } = stage;
  const wall = plaster(stage);
  // The same dark tone serves the edge of the light pool and the leaves, so both shadows belong to
  // one wall.
  const dark = tone(wall, 0.62, 1.1);
  return [
    box(0, 0, width, 1000, wall),
    box(
      0,
      0,
      width,
      1000,
      pool(sheet, centre - 160, 300, Math.max(900, width), tone(wall, 1.1), dark),
    ),
    windowLight(sheet, centre - 300, random.between(1.6, 2.1), '#fff0cf'),
    leafShadow(sheet, random, width, dark, 0.32),
    floorOf(stage, tone(wall, 0.94)),
  ].join('');
}

/** Heavy cloth hung behind the figure. */
function draped(stage: Stage): string {
  const { sheet, random, colours, width, floor, centre } = stage;
  const { main, second } = colours;
  const depth = lightnessOf(main.main);
  // Tone on tone, unless the clothes are too light or too dark for it.
  const dye = depth > 0.36 && depth < 0.84 ? main.main : second.main;
  const wall = mix(tone(dye, 0.74, 0.85), colours.wall, 0.22);
  const cloth = fabricOf(wall, 0.5);
  // The cloth reaches 60 past both sides and 30 above the picture, which keeps its side and top
  // edges out of view. Its lower edge ends at the floor.
  const surface: Surface = sheetBetween(
    [
      [-60, -30],
      [-60, 500],
      [-60, floor],
    ],
    [
      [width + 60, -30],
      [width + 60, 500],
      [width + 60, floor],
    ],
  );
  // The number grows with the width, 15 at 1000 and 9 at 600, so folds keep about the same
  // breadth.
  const folds = pleats(random, (width / 1000) * 15, 1, 0.8);
  // A faint warm light fades out halfway, then the cloth's own shade darkens the edges. Both are
  // partly transparent, so the folds remain visible.
  const vignette = sheet.radial([centre, 420], Math.max(760, width * 0.6), [
    [0, '#fff3dd', 0.22],
    [0.5, '#fff3dd', 0],
    [1, cloth.shade, 0.6],
  ]);
  return [
    drape(sheet, surface, folds, cloth, { across: 110, down: 8, soft: 6, round: 0 }),
    box(0, 0, width, 1000, vignette),
    floorOf(stage, tone(wall, 0.92)),
  ].join('');
}

/** Palms close to the lens and behind the figure. */
function garden(stage: Stage): string {
  const { sheet, random, width, centre } = stage;
  const wall = plaster(stage);
  const green = mix('#4f6f55', wall, 0.35);
  const palms = (count: number, colour: string, size: number, y: number) =>
    Array.from({ length: count }, (_, i) => {
      // The row runs from 40 outside one edge to 40 outside the other. A single palm goes to the
      // middle, since dividing by count - 1 would give 0 / 0.
      const x = lerp(-40, width + 40, count > 1 ? i / (count - 1) : 0.5);
      // Positive left of the centre and negative right of it: at width 1000 and centre 500, the
      // outermost palms get about 38 and -38 before the random part.
      const lean = ((centre - x) / width) * -70 + random.between(-12, 12);
      const palm = frond(random, colour);
      const tall = size * random.between(0.85, 1.2);
      // Palms too far from the centre are dropped only after their random draws, so leaving one
      // out does not shift the draws of those that follow.
      return Math.abs(x - centre) > 760 ? '' : placed(palm, [x, y], tall, lean, x > centre);
    }).join('');
  // Width 1000 gives 6 palms behind and 5 in front; the differing counts keep the rows from lining
  // up between their ends.
  const count = Math.round(3 + width / 300);
  return [
    box(
      0,
      0,
      width,
      1000,
      sheet.linear(
        [0, 0],
        [0, 1000],
        [
          [0, tone(wall, 1.14, 0.8)],
          [1, tone(wall, 0.84)],
        ],
      ),
    ),
    oval([centre - 30, 330], 250, 250, tone(wall, 1.2, 0.7), { 'fill-opacity': 0.6 }),
    sheet.blurred(palms(count, mix(green, wall, 0.45), 1.7, 900), 6, { reach: 0.02 }),
    palms(count - 1, green, 1.15, 960),
    floorOf(stage, tone(wall, 0.9)),
  ].join('');
}

export function richSetting(stage: Stage): string {
  // The first design is listed twice to make it come up more often than the others.
  return stage.random.pick([palace, palace, sunlit, draped, garden])(stage);
}

/** For what lies flat and is seen from above. */
export const richGround = sunlit;
