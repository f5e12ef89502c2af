/*
 * Builds SVG markup for jewellery and a bag. The necklace, bangles and purse take their positions
 * from the body or its arm, so they follow the pose, while the earrings and tikka are fixed shapes
 * in head units that the caller has to set in place. In each returned string, later shapes are
 * painted over earlier ones.
 */
import { mix, tone } from '../core/colour';
import { pointAlong, points, steps } from '../core/curve';
import { line, oval, placed, shape, type Sheet } from '../core/sheet';
import type { Body } from '../figure/body';
import type { Face } from '../figure/face';
import { armLine, armWidths, bulkOf } from '../figure/limbs';
import type { Arm } from '../figure/pose';
import type { Palette } from '../palettes';

/**
 * The point (x, y) is the tip; the stone swells below it to a round foot 1.4 times `size` down, so
 * size 4 gives a drop 5.6 high.
 */
const drop = (x: number, y: number, size: number, fill: string) =>
  shape(
    `M${x.toFixed(1)} ${y.toFixed(1)}c${-size * 0.5} ${size * 0.7} ${-size * 0.5} ${size * 1.4} 0 ${size * 1.4}s${size * 0.5} ${-size * 0.7} 0 ${-size * 1.4}Z`,
    fill,
  );

/** A collar of stones with drops, worn close to the neck. */
export function necklace(
  sheet: Sheet,
  body: Body,
  { metal, accent }: Palette,
  length: number,
): string {
  // `length` is how far the middle hangs below 142: at 50 the points lie at 142, 178, 192 and back
  // up again.
  const curve = points([
    -22,
    142,
    -15,
    142 + length * 0.72,
    0,
    142 + length,
    15,
    142 + length * 0.72,
    22,
    142,
  ]);
  const stone = sheet.ball([
    [0, '#fffaf0'],
    [1, mix(metal, '#fff6e6', 0.45)],
  ]);
  const gold = tone(metal, 0.82, 1.2);
  const places = steps(18).map((t) => body.place(pointAlong(curve, t)));
  const beads = places.map(
    ([x, y]) => oval([x, y], 2.4, 2.4, gold) + oval([x, y], 1.6, 1.6, stone),
  );
  // Three places at each end stay without a drop. The others alternate between sizes 3 and 4,
  // except the seventh, which takes the accent at size 6.4.
  const drops = places
    .slice(3, -3)
    .map(([x, y], i) => drop(x, y + 2, 3 + (i === 6 ? 3.4 : i % 2), i === 6 ? accent : gold));
  // A tip starts 2 below its bead's centre, within the bead's radius of 2.4, so the beads come
  // last to cover it.
  return drops.join('') + beads.join('');
}

/** Where a face that is drawn in full shows its ears. */
export const ears = ({ turn, aside }: Face): number[] =>
  aside ? [10] : [-33 + turn * 3, 33 + turn * 3];

/** A bell below the ear that is seen, in head units. */
export function earrings({ metal, accent }: Palette, look: Face): string {
  const gold = tone(metal, 0.88, 1.15);
  const x = look.aside ? 10 : -22;
  const bell = `M${x - 5} 31C${x - 4.6} 22 ${x + 4.6} 22 ${x + 5} 31Z`;
  const pearls = [-3.6, 0, 3.6].map((at) => oval([x + at, 33], 1.3, 1.6, '#fff4e2')).join('');
  return (
    oval([x, 17], 2.8, 2.8, gold) + oval([x, 17], 1.4, 1.4, accent) + shape(bell, gold) + pearls
  );
}

/** A chain along the parting with a pendant on the forehead, in head units. */
export function tikka({ metal, accent }: Palette): string {
  return (
    line('M4 -60C9 -54 12 -46 12.6 -35', metal, 1.3) +
    oval([12.8, -30], 3.8, 4.2, metal) +
    oval([12.8, -30], 2, 2.2, accent) +
    drop(12.8, -26, 2.6, '#fff4e2')
  );
}

export function bangles(body: Body, arm: Arm, { metal, accent }: Palette): string {
  const middle = armLine(body, arm);
  const width = armWidths[4]! * bulkOf(body) + 1.6;
  return Array.from({ length: 5 }, (_, i) => {
    const t = 0.975 - i * 0.016;
    const [x, y] = pointAlong(middle, t);
    const [bx, by] = pointAlong(middle, t - 0.05);
    // If both points coincide, dividing by 1 instead of 0 keeps NaN out of the path.
    const length = Math.hypot(x - bx, y - by) || 1;
    const half = width + i * 0.22;
    const [nx, ny] = [(-(y - by) / length) * half, ((x - bx) / length) * half];
    // The control point lies 2.4 further towards the hand, which makes the bangle bulge by half of
    // that, 1.2, and look round.
    const [fx, fy] = [x + ((x - bx) / length) * 2.4, y + ((y - by) / length) * 2.4];
    const bow = [x - nx, y - ny, fx, fy, x + nx, y + ny].map((value) => value.toFixed(1));
    return line(
      `M${bow[0]} ${bow[1]}Q${bow[2]} ${bow[3]} ${bow[4]} ${bow[5]}`,
      i === 2 ? accent : metal,
      1.7,
    );
  }).join('');
}

/** A small evening bag in the near hand. */
export function purse(sheet: Sheet, body: Body, arm: Arm, { accent, metal }: Palette): string {
  const [x, y] = body.air(arm.wrist);
  const turn = arm.turn * body.pose.facing;
  const angle = (turn * Math.PI) / 180;
  const at = [x - Math.sin(angle) * 36, y + Math.cos(angle) * 36] as const;
  const leather = sheet.fitted([0, 0], [1, 1], [tone(accent, 1.2), accent, tone(accent, 0.6)]);
  const bag = shape('M-30 -14C-10 -17 10 -17 30 -14L31 15C10 18 -10 18 -31 15Z', leather);
  const clasp = line('M-30 -14C-10 -17 10 -17 30 -14', metal, 2.4) + oval([0, -17], 3, 2.6, metal);
  // Past 40 degrees the bag stops tilting with the hand and hangs: a turn of 50 tilts it by only
  // 5.
  return placed(bag + clasp, at, 1, Math.abs(turn) > 40 ? turn * 0.1 : turn);
}
