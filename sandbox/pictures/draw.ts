import { mix, tone } from './core/colour';
import { seededRandom } from './core/random';
import { box, placed, Sheet } from './core/sheet';
import { ground } from './figure/figure';
import { paletteOf, palettes, type ColourWord, type Palette } from './palettes';
import type { PictureRequest, Room } from './request';
import { richSetting } from './settings/rich';
import { studio } from './settings/studio';
import { subjectOf, type Subject } from './subjects';

interface Frame {
  x: number;
  y: number;
  scale: number;
}

function frameFigure(ratio: number, room: Room, lean: number): Frame {
  const width = ratio * 1000;
  const aside = room === 'left' ? 0.7 : room === 'right' ? 0.3 : 0.5;
  if (ratio >= 1.25) {
    const third = room === 'none' ? 0.5 + lean * 0.14 : aside;
    return { x: width * third, y: 70, scale: 1.5 };
  }
  if (ratio >= 0.9) return { x: width * aside, y: 90, scale: 1.75 };
  const side = width * (0.5 + (aside - 0.5) * 0.6);
  if (room === 'top') return { x: side, y: 290, scale: 0.9 };
  if (room === 'bottom') return { x: side, y: 60, scale: 1.2 };
  return { x: side, y: 42, scale: 0.96 };
}

function frameStill(ratio: number, room: Room): Frame {
  const width = ratio * 1000;
  const [x, y] = {
    none: [0.5, 0.5],
    bottom: [0.5, 0.38],
    top: [0.5, 0.64],
    left: [0.7, 0.5],
    right: [0.3, 0.5],
  }[room] as [number, number];
  const space = Math.min(width, room === 'none' ? 1000 : 860) / 1000;
  return { x: width * x, y: 1000 * y, scale: space * (ratio > 0.9 ? 1.08 : 1.14) };
}

/** A veil of the picture's own deep tone, so that white words can be read. */
function veil(sheet: Sheet, room: Room, width: number, colours: Palette): string {
  if (room === 'none') return '';
  const deep = mix(tone(colours.main.shade, 0.7), '#1c1216', 0.5);
  const ends = {
    bottom: [
      [0, 560],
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
  } as const;
  const [from, to] = ends[room];
  const strength = room === 'bottom' ? 0.72 : 0.4;
  const fill = sheet.linear(from, to, [
    [0, deep, 0],
    [0.6, deep, strength * 0.7],
    [1, deep, strength],
  ]);
  return box(0, 0, width, 1000, fill);
}

function colourOf(words: readonly string[], pick: (all: readonly ColourWord[]) => ColourWord) {
  return palettes.find((name) => words.includes(name)) ?? pick(palettes);
}

/** Products stand on plain paper, so that a grid of them is calm. */
const isBanner = (words: readonly string[], ratio: number, room: Room) =>
  room !== 'none' || ratio >= 1.2 || words.includes('banner');

/** A finished SVG document. The same request always gives the same picture. */
export function drawPicture({ name, ratio, room = 'none' }: PictureRequest): string {
  const words = name
    .toLowerCase()
    .split(/[^a-z]+/)
    .filter(Boolean);
  const random = seededRandom(name);
  const colours = paletteOf(colourOf(words, random.pick));
  const subject: Subject = subjectOf(name.toLowerCase());
  const sheet = new Sheet();
  const width = ratio * 1000;
  const standing = subject.kind === 'figure' || subject.kind === 'bust';
  const frame = standing ? frameFigure(ratio, room, random.pick([-1, 1])) : frameStill(ratio, room);
  const floor = {
    figure: frame.y + 925 * frame.scale,
    bust: 1000,
    object: frame.y + 200 * frame.scale,
    flat: 1000,
  }[subject.kind];
  const stage = { sheet, random, colours, width, floor, centre: frame.x };
  const backdrop = isBanner(words, ratio, room) ? richSetting(stage) : studio(stage);
  const shadow = standing ? ground(sheet, 210, mix(colours.wall, '#4a2f2a', 0.75)) : '';
  const drawn = shadow + subject.draw({ sheet, random, colours });
  return sheet.finish(
    width,
    1000,
    [
      backdrop,
      placed(drawn, [frame.x, frame.y], frame.scale),
      veil(sheet, room, width, colours),
    ].join(''),
  );
}
