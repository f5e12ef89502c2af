import type { Triple } from '../pictures/core/colour';
import type { Sight } from './sight';

export type Box = [left: number, top: number, right: number, bottom: number];

/** The points that a thing covers, as indexes into the colours of the sight. */
type Thing = number[];

export interface Detected {
  type: 'dress' | 'top' | 'skirt' | 'bag';
  /** From 0 to 1. */
  score: number;
  /** In the picture's own pixels. */
  box: Box;
  thing: Thing;
}

const SMALLEST = 0.02;
const MOST = 4;

/** The things before the backdrop. A figure in two colours counts as a top and a skirt. */
export function detect(sight: Sight): Detected[] {
  const things = thingsOn(sight);
  const found = things.length > 0 ? things : fillingThing(sight);
  return found.flatMap((thing) => describe(sight, thing)).slice(0, MOST);
}

function describe(sight: Sight, thing: Thing): Detected[] {
  const score = Math.round((0.7 + 0.3 * (thing.length / sight.colours.length)) * 100) / 100;
  const detected = (type: Detected['type'], part: Thing) => ({
    type,
    score,
    box: boxOf(sight, part),
    thing: part,
  });
  const parts = inTwoColours(sight, thing);
  if (parts) return [detected('top', parts[0]), detected('skirt', parts[1])];
  const whole = detected('dress', thing);
  const [left, top, right, bottom] = whole.box;
  const isTall = bottom - top > 1.15 * (right - left);
  return [isTall ? whole : { ...whole, type: 'bag' }];
}

/** How far apart two colours look; light and shade count for less than the colour. */
export const distance = (one: Triple, other: Triple): number =>
  Math.hypot(0.6 * (one[0] - other[0]), one[1] - other[1], one[2] - other[2]);

function meanOf(colours: Triple[]): Triple {
  const sum = (channel: 0 | 1 | 2) =>
    colours.reduce((total, colour) => total + colour[channel], 0) / colours.length;
  return [sum(0), sum(1), sum(2)];
}

const DISTINCT = 0.055;

/** Groups of neighbouring points that the backdrop doesn't explain, the largest first. */
function thingsOn({ colours, columns }: Sight): Thing[] {
  const rows = colours.length / columns;
  const edge = (row: number, from: number) =>
    meanOf(colours.slice(row * columns + from, row * columns + from + 2));
  const left = new Set<number>();
  for (let row = 0; row < rows; row += 1) {
    // A wall is seldom lit evenly, so the backdrop's colour is taken from both edges of the row.
    const [start, end] = [edge(row, 0), edge(row, columns - 2)];
    for (let column = 0; column < columns; column += 1) {
      const at = row * columns + column;
      const share = column / (columns - 1);
      const wall = start.map((value, i) => value + (end[i]! - value) * share) as unknown as Triple;
      if (distance(colours[at]!, wall) > DISTINCT) left.add(at);
    }
  }
  const things: Thing[] = [];
  for (const first of left) {
    left.delete(first);
    const thing = [first];
    for (const at of thing) {
      const beside = [
        ...(at % columns > 0 ? [at - 1] : []),
        ...((at + 1) % columns > 0 ? [at + 1] : []),
        at - columns,
        at + columns,
      ];
      for (const next of beside) if (left.delete(next)) thing.push(next);
    }
    things.push(thing);
  }
  return things
    .filter((thing) => thing.length > SMALLEST * colours.length)
    .toSorted((one, other) => other.length - one.length);
}

const COLOURFUL = 0.05;

/** Where no backdrop is left, one thing fills the picture; a bare wall shows nothing. */
function fillingThing({ colours }: Sight): Thing[] {
  const [, red, yellow] = meanOf(colours);
  return Math.hypot(red, yellow) > COLOURFUL ? [colours.map((_, at) => at)] : [];
}

const TWO_COLOURS = 0.11;

/** Parts a tall thing where its colour changes most from above to below, if it does. */
function inTwoColours(sight: Sight, thing: Thing): [Thing, Thing] | undefined {
  const { columns, colours } = sight;
  const rowOf = (at: number) => Math.floor(at / columns);
  const points = thing.toSorted((one, other) => one - other);
  const [first, last] = [rowOf(points[0]!), rowOf(points.at(-1)!)];
  const tall = last - first + 1;
  let best: [Thing, Thing] | undefined;
  let most = TWO_COLOURS;
  for (let row = first + Math.ceil(tall * 0.25); row < last - tall * 0.25; row += 1) {
    const below = points.findIndex((at) => rowOf(at) >= row);
    const parts: [Thing, Thing] = [points.slice(0, below), points.slice(below)];
    const [upper, lower] = parts.map((part) => meanOf(part.map((at) => colours[at]!)));
    const apart = distance(upper!, lower!);
    if (apart > most) [best, most] = [parts, apart];
  }
  return best;
}

function boxOf({ width, height, columns, colours }: Sight, thing: Thing): Box {
  const rows = colours.length / columns;
  const across = thing.map((at) => at % columns);
  const down = thing.map((at) => Math.floor(at / columns));
  return [
    Math.round((Math.min(...across) / columns) * width),
    Math.round((Math.min(...down) / rows) * height),
    Math.round(((Math.max(...across) + 1) / columns) * width),
    Math.round(((Math.max(...down) + 1) / rows) * height),
  ];
}
