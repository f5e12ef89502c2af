import { points, type Point } from '../core/curve';

export type Build = 'woman' | 'man' | 'child';
type Gesture = 'rest' | 'hold' | 'flat' | 'hidden';

/** Elbow and wrist of an arm; `turn` is where the hand points, 0 being down. */
export interface Arm {
  elbow: Point;
  wrist: Point;
  turn: number;
  hand: Gesture;
  /** Behind the body, and so behind the clothes. */
  behind?: boolean;
}

/** Knee, ankle and the tip of the toes. */
export type Leg = readonly [Point, Point, Point];

/**
 * How somebody stands, drawn as if turned to the right: the near arm and leg are then on the
 * left. A grown figure is nine heads tall: the crown is near 0, the chin at 104, the waist at
 * 300, the floor at 925, and x is 0 below the pit of the neck.
 */
export interface Pose {
  build: Build;
  /** -1 mirrors it all, so that it turns to the left. */
  facing: 1 | -1;
  /** Seen from behind. */
  away?: boolean;
  /** How far the chest and the hips are turned, in radians. */
  turn: readonly [number, number];
  /** How the shoulders and the hips slope. */
  tilt: readonly [number, number];
  /** How far the hips leave the middle. */
  sway: number;
  near: Arm;
  far: Arm;
  legs: readonly [near: Leg, far: Leg];
  /** How far a long hem swings to a side. */
  swing: number;
  headTilt: number;
}

type Stance = Omit<Pose, 'build' | 'facing'>;

const arm = (numbers: readonly number[], turn: number, hand: Gesture, behind = false): Arm => {
  const [elbow, wrist] = points(numbers);
  return { elbow: elbow!, wrist: wrist!, turn, hand, behind };
};
const leg = (numbers: readonly number[]) => points(numbers) as unknown as Leg;

const standing: Stance['legs'] = [
  leg([-24, 622, -8, 866, -12, 930]),
  leg([38, 630, 48, 866, 74, 918]),
];
/** Wider, as men stand. */
const leaning: Stance['legs'] = [
  leg([-24, 622, -14, 866, -22, 926]),
  leg([44, 626, 56, 864, 84, 914]),
];
const walking: Stance['legs'] = [
  leg([-28, 640, -52, 838, -40, 896]),
  leg([16, 616, 18, 872, 32, 934]),
];

export const stances = {
  /** The weight on the near leg, one hand in the folds. */
  poise: {
    turn: [0.42, 0.2],
    tilt: [-0.075, 0.1],
    sway: -15,
    near: arm([-78, 296, -84, 398], -4, 'hold'),
    far: arm([70, 292, 76, 394], -8, 'rest'),
    legs: standing,
    swing: 10,
    headTilt: 5,
  },
  /** A hand on the near hip. */
  hip: {
    turn: [0.34, 0.12],
    tilt: [-0.08, 0.11],
    sway: -17,
    near: arm([-114, 272, -58, 352], -58, 'flat'),
    far: arm([72, 294, 72, 398], -4, 'rest'),
    legs: standing,
    swing: 16,
    headTilt: -5,
  },
  stride: {
    turn: [0.5, 0.3],
    tilt: [0.06, -0.08],
    sway: 13,
    near: arm([-76, 290, -98, 386], 14, 'rest'),
    far: arm([62, 294, 88, 384], -24, 'rest', true),
    legs: walking,
    swing: -34,
    headTilt: 3,
  },
  /** Both hands gather something at the waist. */
  gather: {
    turn: [0.55, 0.34],
    tilt: [-0.05, 0.08],
    sway: -12,
    near: arm([-72, 298, 4, 348], -72, 'hold'),
    far: arm([64, 292, 40, 360], 40, 'hidden', true),
    legs: standing,
    swing: 8,
    headTilt: 7,
  },
  /** From behind, looking back over the shoulder. */
  glance: {
    away: true,
    turn: [0.4, 0.2],
    tilt: [-0.06, 0.1],
    sway: -15,
    near: arm([-76, 294, -80, 396], -2, 'hold'),
    far: arm([74, 290, 66, 386], 6, 'rest', true),
    legs: standing,
    swing: -22,
    headTilt: 4,
  },
  /** A man's: a hand in the pocket. */
  pocket: {
    turn: [0.44, 0.16],
    tilt: [-0.085, 0.11],
    sway: -19,
    near: arm([-100, 286, -40, 384], -20, 'hidden', true),
    far: arm([76, 300, 84, 404], -12, 'rest'),
    legs: leaning,
    swing: 0,
    headTilt: 4,
  },
  /** The hands behind the back. */
  behind: {
    turn: [0.56, 0.34],
    tilt: [-0.06, 0.09],
    sway: -17,
    near: arm([-84, 296, -44, 386], -40, 'hidden', true),
    far: arm([70, 294, 30, 380], 40, 'hidden', true),
    legs: leaning,
    swing: 0,
    headTilt: -4,
  },
  amble: {
    turn: [0.6, 0.4],
    tilt: [0.06, -0.08],
    sway: 13,
    near: arm([-84, 296, -108, 394], 16, 'rest'),
    far: arm([66, 298, 100, 384], -30, 'rest', true),
    legs: walking,
    swing: -14,
    headTilt: 0,
  },
  /** Straight to the front, for portraits. */
  front: {
    turn: [0, 0],
    tilt: [-0.05, 0.05],
    sway: -6,
    near: arm([-80, 296, -88, 398], 0, 'rest', true),
    far: arm([78, 294, 84, 396], 0, 'rest', true),
    legs: standing,
    swing: 0,
    headTilt: -4,
  },
  /** A child's, with the arms at its sides. */
  idle: {
    turn: [0.4, 0.24],
    tilt: [-0.05, 0.08],
    sway: -12,
    near: arm([-72, 290, -76, 384], -2, 'rest'),
    far: arm([66, 290, 52, 380], 8, 'hidden', true),
    legs: standing,
    swing: 8,
    headTilt: 6,
  },
  /** One hand at the button of the jacket. */
  button: {
    turn: [0.46, 0.2],
    tilt: [-0.08, 0.1],
    sway: -18,
    near: arm([-92, 286, -20, 316], -66, 'hold'),
    far: arm([78, 298, 82, 402], -8, 'rest'),
    legs: leaning,
    swing: 0,
    headTilt: 4,
  },
} satisfies Record<string, Stance>;

export type StanceName = keyof typeof stances;
