import { lerp, lookUp, points, type Point } from '../core/curve';

export type Gesture = 'rest' | 'pinch' | 'flat' | 'curl';
export type Build = 'woman' | 'man' | 'child';

/** Elbow and wrist in figure units; `turn` is where the hand points, 0 being down. */
export interface Arm {
  elbow: Point;
  wrist: Point;
  turn: number;
  gesture: Gesture;
  /** In front of the clothes, as a hand on a hip is. */
  front: boolean;
}

/**
 * A figure is a little over eight heads tall: the crown is near 0, the chin at 120, the
 * floor at 930, and x is 0 along the middle.
 */
export interface Pose {
  build: Build;
  /** How far the hip leaves the middle. */
  sway: number;
  /** How much the right shoulder drops. */
  tilt: number;
  left: Arm;
  right: Arm;
  headTilt: number;
}

const arms = {
  rest: { elbow: [86, 316], wrist: [95, 424], turn: -4, gesture: 'rest', front: false },
  skirt: { elbow: [100, 306], wrist: [118, 408], turn: 4, gesture: 'pinch', front: true },
  hip: { elbow: [131, 292], wrist: [70, 366], turn: 66, gesture: 'curl', front: true },
  waist: { elbow: [98, 306], wrist: [26, 362], turn: 74, gesture: 'flat', front: true },
  ear: { elbow: [124, 284], wrist: [70, 178], turn: 160, gesture: 'pinch', front: true },
  chest: { elbow: [104, 300], wrist: [34, 240], turn: 128, gesture: 'pinch', front: true },
  pocket: { elbow: [104, 308], wrist: [74, 412], turn: 16, gesture: 'curl', front: false },
  hold: { elbow: [88, 318], wrist: [44, 400], turn: 50, gesture: 'curl', front: true },
  lapel: { elbow: [100, 312], wrist: [26, 286], turn: 104, gesture: 'curl', front: true },
} as const satisfies Record<string, Arm>;

export type ArmName = keyof typeof arms;

/** Widths at some heights, as shares of a woman's. */
const breadths: Record<Build, readonly Point[]> = {
  woman: [[0, 1]],
  man: points([100, 1.2, 150, 1.24, 184, 1.2, 240, 1.16, 316, 1.36, 410, 1.04, 1000, 1]),
  child: points([100, 1, 240, 1, 316, 1.3, 410, 0.98, 1000, 1]),
};

function onSide(arm: Arm, side: 1 | -1, build: Build): Arm {
  const out = build === 'man' ? 13 : 0;
  return {
    ...arm,
    elbow: [side * (arm.elbow[0] + out), arm.elbow[1]],
    wrist: [side * (arm.wrist[0] + out * 0.6), arm.wrist[1]],
    turn: side * arm.turn,
  };
}

export function pose(
  left: ArmName,
  right: ArmName,
  { sway = 10, tilt = 0.05, headTilt = -5, build = 'woman' as Build } = {},
): Pose {
  return {
    build,
    sway,
    tilt,
    headTilt,
    left: onSide(arms[left], -1, build),
    right: onSide(arms[right], 1, build),
  };
}

/** Puts a point of the upright figure where the pose has it. */
export function bend({ sway, tilt, build }: Pose): (point: Point) => Point {
  return ([across, y]) => {
    const x = across * lookUp(breadths[build], y);
    const down = Math.min(1, Math.max(0, (y - 150) / 260));
    const below = Math.min(1, Math.max(0, (y - 410) / 480));
    const hip = sway * Math.sin((down * Math.PI) / 2) * (1 - below * 1.3);
    const slope = lerp(tilt, -tilt * 0.9, down) * (1 - below);
    return [x + hip, y + x * slope];
  };
}

/** The same for a leg, `x` being its distance from the middle: the one at ease steps aside. */
export function stand(pose: Pose, side: number): (point: Point) => Point {
  const place = bend(pose);
  const out = side * pose.sway < 0 ? 1 : 0;
  return ([x, y]) => {
    const down = Math.min(1, Math.max(0, (y - 420) / 480));
    return place([side * (x + out * (17 * down + 7 * Math.sin(Math.PI * down))), y]);
  };
}
