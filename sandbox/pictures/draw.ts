import type { Brush } from './brush';
import { mix, tone } from './core/colour';
import type { Point } from './core/curve';
import { seededRandom } from './core/random';
import { box, placed, Sheet } from './core/sheet';
import { ground } from './figure/figure';
import { frame } from './framing';
import { paletteOf, palettes } from './palettes';
import type { PictureRequest, Room } from './request';
import { richSetting } from './settings/rich';
import { studio } from './settings/studio';
import { subjectOf } from './subjects';

/** A veil of the picture's own deep tone, so that white words can be read. */
function veil({ sheet, colours, width }: Brush, room: Room): string {
  if (room === 'none') return '';
  const deep = mix(tone(colours.main.shade, 0.75), '#1c1216', 0.35);
  const ends: Record<typeof room, [Point, Point]> = {
    bottom: [
      [0, 600],
      [0, 1000],
    ],
    top: [
      [0, 330],
      [0, 0],
    ],
    left: [
      [width * 0.5, 0],
      [0, 0],
    ],
    right: [
      [width * 0.5, 0],
      [width, 0],
    ],
  };
  const strength = room === 'bottom' ? 0.6 : 0.36;
  const fill = sheet.linear(...ends[room], [
    [0, deep, 0],
    [0.6, deep, strength * 0.7],
    [1, deep, strength],
  ]);
  return box(0, 0, width, 1000, fill);
}

/** Products stand on plain paper, so that a grid of them is calm. */
const isBanner = (words: readonly string[], ratio: number, room: Room) =>
  room !== 'none' || ratio >= 1.2 || words.includes('banner');

/** A finished SVG document. The same request always gives the same picture. */
export function drawPicture({ name, ratio, room = 'none' }: PictureRequest): string {
  const words: readonly string[] = name.toLowerCase().match(/[a-z]+/g) ?? [];
  const random = seededRandom(name);
  const colours = paletteOf(palettes.find((word) => words.includes(word)) ?? random.pick(palettes));
  const { kind, draw } = subjectOf(words);
  const brush: Brush = { sheet: new Sheet(), random, colours, width: ratio * 1000 };
  const { sheet, width } = brush;

  const { x, y, scale, floor } = frame(kind, ratio, room, random.pick([-1, 1]));
  const stage = { ...brush, floor, centre: x };
  const setting = isBanner(words, ratio, room) ? richSetting : studio;
  const backdrop = kind === 'scene' ? '' : setting(stage);
  const shadow = kind === 'figure' ? ground(sheet, 210, mix(colours.wall, '#4a2f2a', 0.75)) : '';
  const subject = placed(shadow + draw(brush), [x, y], scale);
  return sheet.finish(width, 1000, backdrop + subject + veil(brush, room));
}
