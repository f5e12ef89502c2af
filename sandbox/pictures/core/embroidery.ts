import { outline, type Surface } from './cloth';
import { lerp, num, polygon, smooth, steps, type Point } from './curve';
import { shape, stamp } from './sheet';

/** The part of the cloth between two heights, such as a border. */
export function band(surface: Surface, from: number, to: number, fill: string, opacity = 1) {
  return shape(outline(surface, from, to, 3), fill, { 'fill-opacity': opacity });
}

/** A border along the cloth's length, such as the two edges of a saree. */
export function selvedge(
  surface: Surface,
  from: number,
  to: number,
  fill: string,
  opacity = 1,
  length = 1,
) {
  const down = steps(24).map((t) => t * length);
  const points = [
    ...down.map((v) => surface(from, v)),
    ...down.reverse().map((v) => surface(to, v)),
  ];
  return shape(polygon(points), fill, { 'fill-opacity': opacity });
}

export function thread(surface: Surface, v: number, colour: string, width: number): string {
  const data = smooth(steps(48).map((u) => surface(u, v)));
  return shape(data, 'none', { stroke: colour, 'stroke-width': num(width) });
}

/** A row of small beads, as one dotted line. */
export function beads(surface: Surface, v: number, colour: string, size: number): string {
  return shape(smooth(steps(48).map((u) => surface(u, v))), 'none', {
    stroke: colour,
    'stroke-width': num(size),
    'stroke-linecap': 'round',
    'stroke-dasharray': `0 ${num(size * 1.7)}`,
  });
}

/** Motifs are drawn in a square of 100 around 0; this prints one onto the cloth. */
function printed(
  surface: Surface,
  symbol: string,
  u: number,
  v: number,
  width: number,
  height: number,
): string {
  const near = 0.01;
  const slope = ([ax, ay]: Point, [bx, by]: Point, size: number): Point => {
    const scale = size / 100 / (2 * near);
    return [(bx - ax) * scale, (by - ay) * scale];
  };
  const right = slope(surface(u - near, v), surface(u + near, v), width);
  const down = slope(surface(u, v - near), surface(u, v + near), height);
  return stamp(symbol, surface(u, v), right, down);
}

export function row(surface: Surface, symbol: string, v: number, height: number, count: number) {
  return Array.from({ length: count }, (_, i) =>
    printed(surface, symbol, (i + 0.5) / count, v, 1 / count, height),
  ).join('');
}

/** Motifs strewn in offset rows, as butis are; they fade where `shade` is deep. */
export function strewn(
  surface: Surface,
  symbol: string,
  [from, to]: readonly [number, number],
  rows: number,
  count: number,
  size: readonly [number, number],
  shade: (u: number, v: number) => number = () => 0,
): string {
  let result = '';
  for (let j = 0; j < rows; j++) {
    const v = lerp(from, to, (j + 0.5) / rows);
    for (let i = 0; i < count; i++) {
      const u = (i + (j % 2 ? 0.25 : 0.75)) / count;
      const lit = 1 - shade(u, v);
      if (lit > 0.45) result += printed(surface, symbol, u, v, size[0] * lit, size[1]);
    }
  }
  return result;
}
