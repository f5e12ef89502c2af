import { mix, tone } from '../core/colour';
import { num, pointAlong, ribbon, smooth, steps, type Point } from '../core/curve';
import { copy, line, oval, placed, shape, type Sheet } from '../core/sheet';

/** How polished metal mirrors a studio: dark rims, one bright and one soft light. */
export function polished(sheet: Sheet, metal: string): string {
  return sheet.fitted(
    [0, 0],
    [1, 0],
    [
      [0, tone(metal, 0.56, 1.15)],
      [0.16, metal],
      [0.3, mix(metal, '#fffaf0', 0.82)],
      [0.42, metal],
      [0.68, tone(metal, 0.64, 1.2)],
      [0.86, mix(metal, '#fff3dc', 0.3)],
      [1, tone(metal, 0.48, 1.1)],
    ],
  );
}

/** Something turned on a lathe: half its width at each height. */
export function turned(profile: readonly Point[], fill: string, angular = false): string {
  const right = profile.map(([half, y]): Point => [half, y]);
  const left = profile.map(([half, y]): Point => [-half, y]).reverse();
  const [top, bottom] = [profile[0]!, profile.at(-1)!];
  const join = `A${num(bottom[0])} ${num(bottom[0] * 0.16)} 0 0 1 ${num(-bottom[0])} ${num(bottom[1])}`;
  const side = (points: Point[]) =>
    angular
      ? points.map(([x, y]) => `L${num(x)} ${num(y)}`).join('')
      : smooth(points)
          .slice(1)
          .replace(/^[^C]*/, '');
  return (
    shape(`M${num(top[0])} ${num(top[1])}${side(right)}${join}${side(left)}Z`, fill) +
    (top[0] > 4 ? oval([0, top[1]], top[0], top[0] * 0.16, fill) : '')
  );
}

/** An uncut stone in its gold setting, 100 across. */
export function polki(sheet: Sheet, metal: string): string {
  const glass = sheet.ball(
    [
      [0, '#ffffff'],
      [0.5, '#efe7dc'],
      [1, '#b9a58e'],
    ],
    [0.3, 0.25],
  );
  return sheet.symbol(
    oval([0, 0], 50, 50, tone(metal, 0.7, 1.2)) +
      oval([-2, -2], 46, 46, metal) +
      shape('M-30 -16L-8 -35L22 -30L36 -2L24 27L-6 35L-33 17Z', glass) +
      line('M-30 -16L-4 -6L22 -30M-4 -6L24 27M-4 -6L-33 17', '#fff', 2.4, {
        'stroke-opacity': 0.75,
      }),
  );
}

/** A cut stone of colour in gold, 100 across. */
export function gem(sheet: Sheet, colour: string, metal: string): string {
  const deep = sheet.ball([
    [0, mix(colour, '#ffffff', 0.55)],
    [0.4, colour],
    [1, tone(colour, 0.45)],
  ]);
  return sheet.symbol(
    oval([0, 0], 50, 50, tone(metal, 0.72, 1.2)) +
      oval([-2, -2], 46, 46, metal) +
      oval([0, 0], 37, 37, deep) +
      shape('M-18 -20L14 -22L24 4L2 22L-24 8Z', '#fff', { 'fill-opacity': 0.16 }) +
      oval([-13, -15], 8, 5, '#fff', { 'fill-opacity': 0.8 }),
  );
}

export function pearl(sheet: Sheet): string {
  return sheet.symbol(
    oval(
      [0, 0],
      50,
      50,
      sheet.ball(
        [
          [0, '#ffffff'],
          [0.45, '#f6ebdd'],
          [1, '#b89f8a'],
        ],
        [0.32, 0.28],
      ),
    ),
  );
}

/** A long bead that hangs from its top, 100 high. */
export function dropBead(sheet: Sheet, colour: string): string {
  const fill = sheet.ball(
    [
      [0, mix(colour, '#ffffff', 0.6)],
      [0.4, colour],
      [1, tone(colour, 0.5)],
    ],
    [0.35, 0.35],
  );
  return sheet.symbol(
    shape(
      'M0 0C-12 24 -30 42 -30 66C-30 88 -16 100 0 100C16 100 30 88 30 66C30 42 12 24 0 0Z',
      fill,
    ) + oval([-10, 58], 5, 13, '#fff', { 'fill-opacity': 0.6 }),
  );
}

export const use = (id: string, [x, y]: Point, size: number, turn = 0) =>
  placed(copy(id), [x, y], size / 100, turn);

/** Sets stones along a line; each turns with it. */
export function strung(
  id: string,
  curve: readonly Point[],
  count: number,
  size: (t: number) => number,
) {
  return steps(count - 1)
    .map((t) => {
      const [ax, ay] = pointAlong(curve, t - 0.02);
      const [bx, by] = pointAlong(curve, t + 0.02);
      const turn = (Math.atan2(by - ay, bx - ax) * 180) / Math.PI;
      return use(id, pointAlong(curve, t), size(t), turn);
    })
    .join('');
}

export function wire(curve: readonly Point[], width: number, fill: string): string {
  return shape(ribbon(curve, [width / 2, width / 2, width / 2], 40), fill);
}

export function shadowBelow(sheet: Sheet, width: number, y: number, colour: string, height = 18) {
  return (
    sheet.soft([width * 0.16, y], width * 1.2, height * 2.1, colour, 0.5) +
    sheet.soft([0, y], width * 0.94, height * 1.2, colour, 0.6)
  );
}
