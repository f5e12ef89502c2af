import type { Brush } from './brush';
import { mix, tone } from './core/colour';
import type { Point } from './core/curve';
import { seededRandom } from './core/random';
import { box, placed, Sheet } from './core/sheet';
import { frame, type Crop, type View } from './framing';
import { paletteOf, palettes } from './palettes';
import type { PictureRequest, Room } from './request';
import { richGround, richSetting } from './settings/rich';
import { studio } from './settings/studio';
import { subjectOf, type Subject } from './subjects';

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
  room !== 'none' || ratio >= 1.2 || words.includes('banner') || isSeen(words);

/** The picture shows a person in a setting, not only the piece, as for celebrity looks. */
const isSeen = (words: readonly string[]) => words.includes('seen');

/** Wide pictures without words show three looks of one collection. */
function lineUp(brush: Brush, draw: Subject['draw']): string {
  const { main, second } = brush.colours;
  const swapped = { ...brush, colours: { ...brush.colours, main: second, second: main } };
  const apart = Math.min(470, brush.width * 0.27);
  return (
    placed(draw(swapped), [-apart, 46], 0.95) +
    placed(draw(swapped), [apart, 46], 0.95) +
    draw(brush)
  );
}

const views: readonly View[] = ['close', 'detail'];
const crops: readonly Crop[] = ['whole', 'whole', 'whole', 'whole', 'whole', 'whole', 'knee'];

/** A finished SVG document. The same request always gives the same picture. */
export function drawPicture({ name, ratio, room = 'none' }: PictureRequest): string {
  const words: readonly string[] = name.toLowerCase().match(/[a-z]+/g) ?? [];
  const view = views.find((word) => words.includes(word)) ?? 'whole';
  // Every view and every shape of a picture shows the same thing, so these must not seed it.
  const seed = name.replace(/[-_](close|detail|seen)\b/i, '');
  const random = seededRandom(seed);
  const colours = paletteOf(palettes.find((word) => words.includes(word)) ?? random.pick(palettes));
  const { kind, draw } = subjectOf(words);
  const sheet = new Sheet();
  const width = ratio * 1000;

  const around = seededRandom(`${seed} setting`);
  const lean = around.pick([-1, 1]);
  const usual = around.pick(crops);
  const crop = isSeen(words) ? 'whole' : usual;
  const { x, y, scale, floor } = frame(kind, ratio, room, lean, view, crop);
  const brush: Brush = { sheet, random, colours, width, centre: x };
  if (kind === 'scene') return sheet.finish(width, 1000, draw(brush) + veil(brush, room));

  const rich = kind === 'flat' ? richGround : richSetting;
  const setting = isBanner(words, ratio, room) ? rich : studio;
  const backdrop = setting({ ...brush, random: around, floor });
  const isWide = kind === 'figure' && room === 'none' && ratio >= 1.6;
  const drawn = isWide ? lineUp(brush, draw) : draw(brush);
  const subject = placed(drawn, [x, y], scale);
  return sheet.finish(width, 1000, backdrop + subject + veil(brush, room));
}
