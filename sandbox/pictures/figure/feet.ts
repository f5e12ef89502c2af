/*
 * Draws bare legs and shoes, each once per side. The points are written for one side, as a
 * distance from the middle and a height that grows downwards. `stand` maps them to the pose before
 * `ribbon` gives them width. The foot starts at 880 and the leg ends at 890, so the two overlap.
 */
import { points, ribbon, type Point } from '../core/curve';
import { line, shape, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';
import { stand, type Pose } from './pose';

export type Shoe = 'heel' | 'jutti' | 'oxford';

/** Bare legs from the thigh to the ankle, for what ends above the floor. */
export function legs(sheet: Sheet, skin: Skin, pose: Pose): string {
  const leg = (side: number) => {
    const bones = points([31, 520, 32, 680, 31, 780, 25, 890]).map(stand(pose, side));
    // Ends at 1.1, past the edge of the leg, so the full shade is not quite reached.
    const fill = sheet.fitted([0, 0], [1.1, 0], [skin.light, skin.main, skin.shade]);
    return shape(ribbon(bones, [28, 17, 18, 8], 18), fill);
  };
  return leg(-1) + leg(1);
}

/** Shoes seen from the front, toes a little outwards. */
export function shoes(
  sheet: Sheet,
  skin: Skin,
  pose: Pose,
  kind: Shoe,
  colour: string,
  trim: string,
) {
  const shoe = (side: number) => {
    const to = (line: Point[]) => line.map(stand(pose, side));
    const foot = ribbon(to(points([25, 880, 28, 904, 33, 936])), [8, 9.5, 5], 12);
    // A new kind of shoe needs an entry here.
    const upper = {
      heel: ribbon(to(points([30, 915, 33, 930, 35, 942])), [9.5, 8.5, 3], 10),
      jutti: ribbon(to(points([28, 904, 32, 924, 37, 946])), [10.5, 10.5, 2.5], 10),
      oxford: ribbon(to(points([27, 892, 31, 918, 35, 942])), [12, 13, 9], 10),
    }[kind];
    // Four even stops: the trim fades into the colour within the first third.
    const fill = sheet.fitted([0, 0], [1, 0.4], [trim, colour, colour, colour]);
    const strap = line(
      ribbon(to(points([16, 892, 26, 896, 35, 891])), [0.2, 0.2, 0.2], 6),
      colour,
      2.4,
    );
    return shape(foot, skin.main) + shape(upper, fill) + (kind === 'heel' ? strap : '');
  };
  return shoe(-1) + shoe(1);
}
