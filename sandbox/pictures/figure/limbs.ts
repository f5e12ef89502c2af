import { between, lerp, num, pointAlong, ribbon, steps, type Point } from '../core/curve';
import { group, line, oval, placed, shape, type Sheet } from '../core/sheet';
import { mix } from '../core/colour';
import type { Skin } from '../palettes';
import type { Body } from './body';
import type { Arm, Leg } from './pose';

const bulks = { woman: 1, man: 1.18, child: 0.72 };
export const bulkOf = ({ pose }: Body) => bulks[pose.build];

/** The middle of an arm from the shoulder to the wrist; the elbow is at 0.5. */
export function armLine(body: Body, { elbow, wrist }: Arm): Point[] {
  const side = elbow[0] < 0 ? -1 : 1;
  const inset = body.pose.build === 'man' ? -11 : -8.5;
  const top = body.edge(side, 178, inset);
  const [bend, end] = [body.air(elbow), body.air(wrist)];
  return [top, between(top, bend, 0.5), bend, between(bend, end, 0.5), end];
}

/** Half as wide as the arm at even distances from the shoulder to the wrist. */
export const armWidths = [10.6, 10.2, 7.8, 7.6, 4.5];

const hands = {
  rest: {
    palm: 'M-4.4 -2C-6.4 6 -8 12 -7.6 21C-7.2 30 -6.6 40 -3.4 53C-2 57.6 .8 57.4 1 53C1.2 50 1.6 47.6 2.4 46.4C4.4 49.6 6 47.4 6 43.4C7.8 40 8 33 7.6 25C7.2 16 5.4 6 4.4 -2Z',
    thumb: 'M5 6C9 11 12 17 12 25C12 31 9.6 32 8.4 28C7.4 22 5.6 18 3.4 15Z',
    lines: ['M-2.6 28C-2.4 36 -1.6 43 .4 50', 'M2.2 27C2.6 34 2.8 40 2.6 46'],
  },
  hold: {
    palm: 'M-4.2 -2C-6.4 6 -7.6 13 -7.4 21C-7.2 28 -7 33 -5.6 38C-4.8 40.6 -2.6 40.4 -2.4 37.6C-1.8 41.4 1 41.6 1.2 38C2 40.6 4.4 40 4.4 36.6C6.6 31 6.8 14 4.2 -2Z',
    thumb: 'M4 5C8 9 10 15 9.6 21C9 28 6.4 34 3.4 37C1.8 35.4 5 28 4.6 22C4.2 17 3.4 14 2 12Z',
    lines: ['M-4 22C-4 29 -3.4 34 -2.4 38', 'M-.2 22C0 29 .6 34 1.2 38'],
  },
  flat: {
    palm: 'M-4.4 -2C-6.6 6 -8.4 13 -7.8 22C-7 31 -5.6 40 -4 47C-2.6 51 -.4 51 0 47.6C.8 50 3.2 49.6 3.6 46C5.4 47 7 44 7 40C8.6 34 7.6 14 4.4 -2Z',
    thumb: 'M-5 5C-10 9 -14 15 -16 23C-16.6 27 -13.4 28 -11.6 25C-9.6 21 -7 18 -4 17Z',
    lines: ['M-3 26C-2.6 34 -1.6 41 -.4 47', 'M1.6 26C2 33 2.8 40 3.4 45'],
  },
} as const;

function hand(sheet: Sheet, skin: Skin, kind: keyof typeof hands): string {
  const { palm, thumb, lines } = hands[kind];
  const fill = sheet.fitted([0, 0], [1, 0.3], [skin.light, skin.main, skin.shade]);
  const fine = { 'stroke-opacity': 0.6 };
  return group([
    shape(thumb, skin.main),
    shape(palm, fill),
    ...lines.map((data) => line(data, skin.shade, 0.8, fine)),
  ]);
}

/** A whole arm as one tapering line, with its hand unless that is out of sight. */
export function arm(sheet: Sheet, skin: Skin, body: Body, limb: Arm): string {
  const bulk = bulkOf(body);
  const middle = armLine(body, limb);
  const [top, end] = [middle[0]!, middle[4]!];
  const across = middle.map(([x]) => x);
  const [left, right] = [Math.min(...across) - 12, Math.max(...across) + 12];
  // The arm away from the light is darker, but never another skin.
  const away = (share: number) => mix(skin.main, skin.shade, share);
  const stops =
    top[0] < 0 ? [skin.light, skin.main, away(0.5)] : [away(0.38), away(0.3), away(0.7)];
  const fill = sheet.linear([left, top[1]], [right, top[1] + 12], stops);
  const { facing } = body.pose;
  const flip = limb.elbow[0] * facing > 0;
  const palm =
    limb.hand === 'hidden'
      ? ''
      : placed(hand(sheet, skin, limb.hand), end, bulk * 0.98, limb.turn * facing, flip);
  const widths = armWidths.map((width) => width * bulk);
  return [
    palm,
    oval(top, widths[0]!, widths[0]!, fill),
    shape(ribbon(middle, widths, 24), fill),
  ].join('');
}

export type Shoe = 'heel' | 'jutti' | 'oxford';

/** A flat foot points to the onlooker, and so is short. */
const ankleOf = ([, ankle, toe]: Leg, shoe?: Shoe) =>
  shoe === 'heel' ? ankle : between(ankle, toe, 0.4);

/** Bare legs from the thigh to the ankle, for what ends above the floor. */
export function legs(sheet: Sheet, skin: Skin, body: Body, hem: number, shoe?: Shoe): string {
  const bulk = bulkOf(body);
  return [1, 0]
    .map((index) => {
      const limb = body.pose.legs[index]!;
      const [knee, ankle] = [limb[0], ankleOf(limb, shoe)];
      const hip: Point = [index ? 26 : -26, 440];
      const bones = [hip, between(hip, knee, 0.6), knee, between(knee, ankle, 0.36), ankle];
      const fill = sheet.fitted([0, 0], [1, 0], [skin.light, skin.main, skin.shade]);
      const widths = [26, 19, 12.5, 14, 5.6].map((width) => width * bulk);
      const outline = ribbon(bones.map(body.air), widths, 26);
      const [, low] = body.air([0, hem]);
      const shadow = sheet.linear(
        [0, low - 10],
        [0, low + 44],
        [
          [0, skin.shade, 0.9],
          [1, skin.shade, 0],
        ],
      );
      return shape(outline, fill) + shape(outline, shadow);
    })
    .join('');
}

/** Half widths from the ankle to the toes: of the foot, and of the shoe from where it begins. */
const soles: Record<Shoe, { foot: number[]; upper: number[]; from: number }> = {
  heel: { foot: [5.2, 6.6, 8.4, 6.6, 1.2], upper: [8.2, 8.2, 5, 1], from: 0.52 },
  jutti: { foot: [5.6, 7, 6.6, 1], upper: [7.4, 9.2, 7.6, 1.6], from: 0.14 },
  oxford: { foot: [6, 7, 7, 2], upper: [7.2, 9, 9, 4], from: 0 },
};

/** The thin heel that carries the back of the foot. */
function stiletto([x, y]: Point, floor: number, colour: string): string {
  return shape(`M${num(x - 3.4)} ${num(y)}h6.8L${num(x + 0.8)} ${num(floor)}h-1.8Z`, colour);
}

/** Feet that point the way the figure looks, with their shoes. */
export function shoes(
  sheet: Sheet,
  skin: Skin,
  body: Body,
  kind: Shoe,
  colour: string,
  trim: string,
): string {
  const bulk = bulkOf(body) ** 0.7;
  const { foot, upper, from } = soles[kind];
  const shoe = (limb: Leg) => {
    const toe = limb[2];
    const ankle = ankleOf(limb, kind);
    const middle = [ankle, between(ankle, toe, 0.5), toe].map(body.air);
    const front = steps(3).map((t) => pointAlong(middle, lerp(from, 1.04, t)));
    const size = (widths: readonly number[]) => widths.map((width) => width * bulk);
    const fill = sheet.fitted([0, 0], [1, 0.4], [trim, colour, colour, colour]);
    const back = body.air([ankle[0] - Math.sign(toe[0] - ankle[0]) * 4, ankle[1] + 10]);
    return [
      kind === 'heel' ? stiletto(back, body.air(toe)[1] - 7, colour) : '',
      shape(ribbon(middle, size(foot), 14), skin.main),
      shape(ribbon(front, size(upper), 14), fill),
    ].join('');
  };
  return shoe(body.pose.legs[1]) + shoe(body.pose.legs[0]);
}
