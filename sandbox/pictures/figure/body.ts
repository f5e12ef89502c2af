import { lerp, lookUp, points, smooth, steps, type Point } from '../core/curve';
import { mix } from '../core/colour';
import { shape, type Sheet } from '../core/sheet';
import type { Skin } from '../palettes';
import type { Build, Pose } from './pose';

/**
 * The trunk as a pile of ovals: at each height half the width, half the depth, and how far it
 * leans to the front. Turning the ovals gives the outline from any side.
 */
type Oval = readonly [height: number, half: number, depth: number, front: number];

const trunks: Record<'woman' | 'man', readonly Oval[]> = {
  woman: [
    [88, 11.5, 12, 5],
    [122, 11, 12, 1],
    [138, 13.5, 13, -2],
    [147, 24, 14, -3],
    [157, 41, 16, -3],
    [168, 54, 18, -2],
    [182, 56, 20, 0],
    [204, 47, 23, 4],
    [222, 46, 26, 7],
    [246, 41, 23, 4],
    [276, 34.5, 19, 1],
    [300, 32, 18, 0],
    [326, 36, 20, -1],
    [360, 46, 25, -4],
    [398, 53, 28, -7],
    [430, 52, 27, -6],
    [470, 47, 25, -2],
    [500, 42, 22, 0],
  ],
  man: [
    [88, 16, 16, 5],
    [120, 16, 16, 1],
    [136, 20, 17, -2],
    [146, 31, 18, -3],
    [156, 46, 20, -2],
    [168, 60, 22, 0],
    [184, 66, 25, 2],
    [214, 59, 28, 4],
    [250, 51, 26, 2],
    [306, 41.5, 22, 0],
    [340, 42, 23, -1],
    [398, 46, 25, -4],
    [430, 45, 25, -4],
    [500, 44, 23, 0],
  ],
};

const column = (ovals: readonly Oval[], index: 1 | 2 | 3) =>
  ovals.map((oval): Point => [oval[0], oval[index]]);
const columnsOf = (ovals: readonly Oval[]) =>
  [column(ovals, 1), column(ovals, 2), column(ovals, 3)] as const;
/** Computed only once, since every point of the clothes looks them up. */
const columns = { woman: columnsOf(trunks.woman), man: columnsOf(trunks.man) };

/** Where a child has the heights of a grown woman, and how wide it is there. */
const childHeights = points([
  0, 0, 104, 112, 150, 133, 182, 152, 222, 182, 300, 234, 398, 300, 430, 322, 625, 448, 872, 608,
  925, 644,
]);
const childBreadths = points([
  88, 0.95, 138, 0.9, 168, 0.74, 222, 0.82, 300, 1.04, 398, 0.76, 500, 0.78, 925, 0.72,
]);

export interface Body {
  pose: Pose;
  /** Where a point of the upright front lies. */
  place(point: Point): Point;
  /** The outline at a height; `ease` is how far the cloth stands off. */
  edge(side: 1 | -1, height: number, ease?: number): Point;
  /** Where a point beside the body lies. */
  air(point: Point): Point;
}

function ovalAt(build: Build, height: number): readonly [number, number, number] {
  const place = Math.min(500, Math.max(88, height));
  const [half, depth, front] = columns[build === 'man' ? 'man' : 'woman'];
  return [lookUp(half, place), lookUp(depth, place), lookUp(front, place)];
}

const gentle = (t: number) => {
  const inside = Math.min(1, Math.max(0, t));
  return inside * inside * (3 - 2 * inside);
};

/** How far the spine leaves the middle: the ribs go against the hips. */
function spine({ sway }: Pose, height: number): number {
  const hips = gentle((height - 200) / 200) * (1 - 0.9 * gentle((height - 430) / 440));
  const ribs = Math.sin(Math.PI * gentle((height - 130) / 180)) * 0.26;
  return sway * (hips - ribs);
}

export function bodyOf(pose: Pose): Body {
  const { build, facing, turn, tilt, away } = pose;
  const breadth = (height: number) => (build === 'child' ? lookUp(childBreadths, height) : 1);
  const settle = (x: number, height: number): Point => {
    const low = gentle((height - 190) / 190);
    const slope = lerp(tilt[0], tilt[1], low) * (1 - 0.8 * gentle((height - 420) / 300));
    const steady = height < 140 ? slope * gentle((height - 90) / 50) : slope;
    const wide = x * breadth(height);
    const tall = build === 'child' ? lookUp(childHeights, height) : height;
    return [facing * (wide + spine(pose, height)), tall + wide * steady];
  };
  const seen = (height: number) => {
    const [half, depth, front] = ovalAt(build, height);
    const angle = lerp(turn[0], turn[1], gentle((height - 200) / 200)) * gentle((height - 60) / 90);
    const [across, deep] = [half * Math.cos(angle), depth * Math.sin(angle)];
    return {
      half,
      width: Math.hypot(across, deep),
      middle: front * Math.sin(angle) * (away ? -1 : 1),
      start: Math.atan2(deep, across),
    };
  };
  return {
    pose,
    place([x, height]) {
      const { half, width, middle, start } = seen(height);
      const inside = Math.min(1, Math.max(-1, x / half));
      const round = Math.asin(inside) + start;
      const limit = Math.min(Math.PI / 2, Math.max(-Math.PI / 2, round));
      return settle(middle + width * Math.sin(limit) + (x - inside * half), height);
    },
    edge(side, height, ease = 0) {
      const { width, middle } = seen(height);
      return settle(middle + side * (width + ease), height);
    },
    air: ([x, height]) => settle(x, height),
  };
}

/** Neck, shoulders and trunk. */
export function trunk(sheet: Sheet, skin: Skin, body: Body): string {
  // Always under clothes, which it must not stick out of.
  const hidden = (y: number) => (y > 345 ? -6 : 0);
  const heights = steps(30).map((t) => lerp(88, 404, t));
  const outline = smooth([
    ...heights.map((y) => body.edge(-1, y, hidden(y))),
    ...heights.reverse().map((y) => body.edge(1, y, hidden(y))),
  ]);
  const tones = [skin.light, skin.main, mix(skin.main, skin.shade, 0.6)];
  const light = sheet.linear(body.place([-50, 200]), body.place([56, 214]), [...tones]);
  const flat = sheet.linear([-60, 0], [60, 10], tones);
  const bones = [-1, 1].map((side) => {
    const line = points([6, 153, 24, 150, 44, 158]).map(([x, y]) => body.place([x * side, y]));
    return shape(smooth(line), 'none', {
      stroke: skin.shade,
      'stroke-width': 1.5,
      'stroke-opacity': 0.5,
      'stroke-linecap': 'round',
    });
  });
  const jaw = body.place([4, 106]);
  return sheet.inside(`${outline}Z`, [
    shape(`${outline}Z`, body.pose.facing > 0 ? light : flat),
    sheet.soft([jaw[0] + 4, jaw[1]], 24, 26, skin.shade, 0.95),
    sheet.soft(body.edge(1, 310), 26, 90, skin.shade, 0.5),
    sheet.soft(body.place([0, 276]), 46, 16, skin.shade, 0.6),
    ...(body.pose.away ? [] : bones),
  ]);
}
