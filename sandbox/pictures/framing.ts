/*
 * Works out where a subject is placed in a picture that is 1000 high and 1000 times the ratio
 * wide. A frame for the whole subject comes first, chosen by its kind, the shape of the picture
 * and the side kept free for words. Closer views then replace it with one centred on a fixed point
 * of the subject, except in scenes, which keep the whole frame.
 */
import type { Point } from './core/curve';
import type { Room } from './request';
import type { Subject } from './subjects';

/** Where the subject's own 0 comes to lie, and how large it is. */
interface Frame {
  x: number;
  y: number;
  scale: number;
  /** Where the floor meets the wall; 1000 when it is out of sight. */
  floor: number;
}

/**
 * Moves the subject away from the words: room on the left puts it at 0.7 of the width.
 */
const beside = (room: Room) => (room === 'left' ? 0.7 : room === 'right' ? 0.3 : 0.5);

/** As lookbooks do: now and then cut at the knee. */
export type Crop = 'whole' | 'knee';

function frameSingle(ratio: number, room: Room, lean: number, crop: Crop): Frame {
  // Wide pictures without words show several figures from head to foot.
  if (ratio >= 1.6 && room === 'none') {
    return { x: ratio * 500, y: 78, scale: 0.93, floor: 938 };
  }
  const whole = frameFigure(ratio, room, lean);
  if (crop === 'whole' || ratio >= 0.9 || room !== 'none') return whole;
  const scale = Math.min(1.4, ratio * 2.05);
  // The feet are at 925 and the top at 34, hence 959. At a ratio of 0.75 the scale is 1.4 and the
  // floor 1342.6, far below the lower edge, which is what cuts the figure.
  return { x: ratio * 500, y: 34 * scale, scale, floor: 959 * scale };
}

function frameFigure(ratio: number, room: Room, lean: number): Frame {
  const width = ratio * 1000;
  const put = (across: number, y: number, scale: number) => {
    return { x: width * across, y, scale, floor: y + 925 * scale };
  };
  // Only here does the lean count, and only without words: a lean of 1 moves the figure from 0.5
  // to 0.64.
  if (ratio >= 1.25) return put(room === 'none' ? 0.5 + lean * 0.14 : beside(room), 70, 1.5);
  if (ratio >= 0.9) return put(beside(room), 74, 1.84);
  // Narrow pictures have little space beside a figure, so the shift is cut to 0.6 of itself: 0.7
  // becomes 0.62.
  const across = 0.5 + (beside(room) - 0.5) * 0.6;
  if (room === 'top') return put(across, 290, 0.9);
  if (room === 'bottom') return put(across, 60, 1.2);
  // The floor stays at 968 whatever the scale. A ratio of 0.75 gives 0.99 and a top at 52.25; a
  // ratio of 0.5 gives about 0.89 and a top near 142.
  const scale = Math.min(0.99, width / 560);
  return put(across, 968 - 925 * scale, scale);
}

function frameBust(ratio: number, room: Room): Frame {
  const scale = Math.min(3.7, ratio * 5.1);
  // Without words above or below, the subject's 112 comes to the middle of the height.
  const y = room === 'top' ? 330 : room === 'bottom' ? 60 : 500 - 112 * scale;
  return { x: ratio * 1000 * beside(room), y, scale, floor: 1000 };
}

const middles: Record<Room, Point> = {
  none: [0.5, 0.5],
  bottom: [0.5, 0.38],
  top: [0.5, 0.64],
  left: [0.72, 0.5],
  right: [0.28, 0.5],
};

function frameStill(ratio: number, room: Room, standing: boolean): Frame {
  const [x, y] = middles[room];
  const space = Math.min(ratio * 1000, room === 'none' ? 1000 : 860) / 1000;
  const scale = space * (ratio > 0.9 ? 1.08 : 1.14);
  // A standing object has its floor 200 of its own units below its middle; a flat one has none in
  // sight.
  return {
    x: ratio * 1000 * x,
    y: 1000 * y,
    scale,
    floor: standing ? 1000 * y + 200 * scale : 1000,
  };
}

function frameWhole(
  kind: Subject['kind'],
  ratio: number,
  room: Room,
  lean: number,
  crop: Crop,
): Frame {
  switch (kind) {
    case 'figure':
      return frameSingle(ratio, room, lean, crop);
    case 'group':
    case 'half':
      return frameFigure(ratio, room, lean);
    case 'bust':
      return frameBust(ratio, room);
    case 'object':
    case 'flat':
      return frameStill(ratio, room, kind === 'object');
    case 'scene':
      return { x: ratio * 1000 * beside(room), y: 0, scale: 1, floor: 1000 };
  }
}

const isFigure = (kind: Subject['kind']) => ['figure', 'group', 'half'].includes(kind);

export type View = 'whole' | 'close' | 'detail';

/** Half a figure is what a close view shows of a whole one. */
const ofHalf: Record<View, View> = { whole: 'close', close: 'detail', detail: 'detail' };

/** What the closer views look at, and how large they show it. */
const closer = {
  figure: { close: { at: [0, 246], zoom: 1.78 }, detail: { at: [6, 292], zoom: 3.2 } },
  bust: { close: { at: [0, 150], zoom: 4.3 }, detail: { at: [0, 190], zoom: 5.6 } },
  still: { close: { at: [0, 0], zoom: 1.35 }, detail: { at: [-40, -40], zoom: 2.1 } },
} as const;

export function frame(
  kind: Subject['kind'],
  ratio: number,
  room: Room,
  lean: number,
  asked: View,
  crop: Crop = 'whole',
): Frame {
  // Half a figure starts one step closer, so it never comes out as 'whole'.
  const view = kind === 'half' ? ofHalf[asked] : asked;
  const whole = frameWhole(kind, ratio, room, lean, crop);
  if (view === 'whole' || kind === 'scene') return whole;
  const group = isFigure(kind) ? 'figure' : kind === 'bust' ? 'bust' : 'still';
  const { at, zoom } = closer[group][view];
  // The zooms hold for a ratio of 0.75 and grow with its square root: a ratio of 3 doubles them.
  const scale = zoom * (ratio / 0.75) ** 0.5;
  // Puts the chosen point in the very middle; room, lean and crop no longer count.
  return { x: ratio * 500 - at[0] * scale, y: 500 - at[1] * scale, scale, floor: 1000 };
}
