import { drape, sheetBetween, thread, type Fabric, type Folds } from '../core/cloth';
import { lerp, steps, type Point } from '../core/curve';
import { oval, type Sheet } from '../core/sheet';
import { armParts, forearmArea, onArm, type Halves } from '../figure/body';
import type { Arm, Pose } from '../figure/pose';

export interface SleeveCut {
  /** 0.5 reaches the elbow, 1 the wrist. */
  length: number;
  ease?: number;
  flare?: number;
  border?: string;
  /** Of the border. */
  wide?: number;
}

/** Whether an elbow is so sharp that cloth breaks there. */
function isBent({ elbow, wrist }: Arm, [[top]]: readonly [Point[], Point[]]): boolean {
  const upper = Math.atan2(elbow[1] - top![1], elbow[0] - top![0]);
  const lower = Math.atan2(wrist[1] - elbow[1], wrist[0] - elbow[0]);
  return Math.cos(upper - lower) < 0.6;
}

export function sleeve(
  sheet: Sheet,
  pose: Pose,
  arm: Arm,
  fabric: Fabric,
  { length, ease = 3, flare = 0, border, wide = 4 }: SleeveCut,
): Halves {
  const parts = armParts(pose, arm);
  const bulk = pose.build === 'man' ? 1.25 : 1;
  const edge = (side: number, from: number, to: number) =>
    steps(12).map((step): Point => {
      const t = lerp(from, to, step);
      const near = (at: number) => onArm(parts, Math.min(to, Math.max(from + 0.0001, at)));
      const [[x, y], [ax, ay], [bx, by]] = [near(t), near(t - 0.04), near(t + 0.04)];
      const size = (Math.hypot(bx - ax, by - ay) || 1) * side;
      const limb = (15.5 - 8 * t + ease) * bulk * (t < 0.03 ? 0.75 : 1);
      const width = limb + flare * (t / length) ** 2;
      return [x + ((by - ay) / size) * width, y - ((bx - ax) / size) * width];
    });
  const section = (from: number, to: number) => {
    const surface = sheetBetween(edge(1, from, to), edge(-1, from, to));
    const folds: Folds = (u, v) => 0.45 + 0.2 * Math.sin(v * 11 + u * 4) * (0.3 + v * 0.7);
    const hem = border && to === length ? thread(surface, 0.97, border, wide) : '';
    return drape(sheet, surface, folds, fabric, { pattern: hem, across: 14, down: 12, soft: 2 });
  };
  if (length <= 0.5) return { upper: section(0, length), lower: '' };
  if (!isBent(arm, parts)) {
    const whole = section(0, length);
    if (!arm.front) return { upper: '', lower: whole };
    return { upper: whole, lower: sheet.inside(forearmArea(arm), whole) };
  }
  const joint = (11.5 + ease) * bulk;
  const round = sheet.fitted([0, 0], [1, 0.2], [fabric.main, fabric.main, fabric.shade]);
  return {
    upper: section(0, 0.5),
    lower: oval(arm.elbow, joint, joint, round) + section(0.5, length),
  };
}
