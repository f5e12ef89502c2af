export type Point = readonly [number, number];

/** Reads a drawn line: x and y of each of its points in turn. */
export function points(numbers: readonly number[]): Point[] {
  return Array.from({ length: numbers.length / 2 }, (_, i) => [
    numbers[2 * i]!,
    numbers[2 * i + 1]!,
  ]);
}

/** Rounded: a tenth of a unit is below anything that can be seen. */
export const num = (value: number) => String(Math.round(value * 10) / 10);
export const xy = ([x, y]: Point) => `${num(x)} ${num(y)}`;
export const lerp = (a: number, b: number, t: number) => a + (b - a) * t;
export const between = (a: Point, b: Point, t: number): Point => [
  lerp(a[0], b[0], t),
  lerp(a[1], b[1], t),
];
export const steps = (count: number) => Array.from({ length: count + 1 }, (_, i) => i / count);

const clampIndex = (index: number, length: number) => Math.min(length - 1, Math.max(0, index));

/** Between b and c on the smooth curve through four values. */
const blend = (a: number, b: number, c: number, d: number, f: number) =>
  b + 0.5 * f * (c - a + f * (2 * a - 5 * b + 4 * c - d + f * (3 * (b - c) + d - a)));

/** The four neighbours of a place from 0 to 1, and how far it lies between the middle two. */
function around<T>(items: readonly T[], t: number): readonly [T, T, T, T, number] {
  const position = Math.min(1, Math.max(0, t)) * (items.length - 1);
  const index = Math.min(items.length - 2, Math.floor(position));
  const get = (at: number) => items[clampIndex(at, items.length)]!;
  return [get(index - 1), get(index), get(index + 1), get(index + 2), position - index];
}

/** The value of a smooth curve through `values` at t from 0 to 1. */
export const along = (values: readonly number[], t: number) => blend(...around(values, t));

export function pointAlong(line: readonly Point[], t: number): Point {
  const [a, b, c, d, f] = around(line, t);
  return [blend(a[0], b[0], c[0], d[0], f), blend(a[1], b[1], c[1], d[1], f)];
}

/** Reads a table of [place, value] in order of place, with straight lines in between. */
export function lookUp(table: readonly Point[], place: number): number {
  const next = table.findIndex((entry) => entry[0] >= place);
  if (next <= 0) return table.at(next)![1];
  const [a, b] = [table[next - 1]!, table[next]!];
  return lerp(a[1], b[1], (place - a[0]) / (b[0] - a[0]));
}

/** Path data of a smooth line through the points. */
export function smooth(points: readonly Point[], closed = false): string {
  const count = points.length;
  const get = (index: number) =>
    closed ? points[(index + count) % count]! : points[clampIndex(index, count)]!;
  let data = `M${xy(points[0]!)}`;
  for (let i = 0; i < (closed ? count : count - 1); i++) {
    const [a, b, c, d] = [get(i - 1), get(i), get(i + 1), get(i + 2)];
    const first: Point = [b[0] + (c[0] - a[0]) / 6, b[1] + (c[1] - a[1]) / 6];
    const second: Point = [c[0] - (d[0] - b[0]) / 6, c[1] - (d[1] - b[1]) / 6];
    data += `C${xy(first)} ${xy(second)} ${xy(c)}`;
  }
  return closed ? `${data}Z` : data;
}

export function polygon(points: readonly Point[]): string {
  return `M${points.map(xy).join('L')}Z`;
}

/** The outline of a line that is `widths` to either side of its middle. */
export function ribbon(middle: readonly Point[], widths: readonly number[], detail = 14): string {
  const left: Point[] = [];
  const right: Point[] = [];
  for (const t of steps(detail)) {
    const [x, y] = pointAlong(middle, t);
    const before = pointAlong(middle, t - 0.02);
    const after = pointAlong(middle, t + 0.02);
    const length = Math.hypot(after[0] - before[0], after[1] - before[1]) || 1;
    const width = along(widths, t);
    const nx = (-(after[1] - before[1]) / length) * width;
    const ny = ((after[0] - before[0]) / length) * width;
    left.push([x - nx, y - ny]);
    right.unshift([x + nx, y + ny]);
  }
  return `${smooth(left)}L${smooth(right).slice(1)}Z`;
}

/** Goes round a circle once, from its right, as t goes from 0 to 1. */
export const onCircle =
  (radius: number, [x, y]: Point) =>
  (t: number): Point => [
    x + Math.cos(t * 2 * Math.PI) * radius,
    y + Math.sin(t * 2 * Math.PI) * radius,
  ];

export const mirror = (points: readonly Point[]): Point[] => points.map(([x, y]) => [-x, y]);

/** Both halves of something symmetric that is drawn for one. */
export const bothSides = (half: readonly Point[]): Point[][] => [[...half], mirror(half)];
