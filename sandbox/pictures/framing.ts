import type { Point } from './core/curve';
import type { Room } from './request';
import type { Subject } from './subjects';

/** Where the subject's own 0 comes to lie, and how large it is. */
export interface Frame {
  x: number;
  y: number;
  scale: number;
  /** Where the floor meets the wall; 1000 when it is out of sight. */
  floor: number;
}

const beside = (room: Room) => (room === 'left' ? 0.7 : room === 'right' ? 0.3 : 0.5);

function frameFigure(ratio: number, room: Room, lean: number): Frame {
  const width = ratio * 1000;
  const put = (across: number, y: number, scale: number) => {
    return { x: width * across, y, scale, floor: y + 925 * scale };
  };
  if (ratio >= 1.25) return put(room === 'none' ? 0.5 + lean * 0.14 : beside(room), 70, 1.5);
  if (ratio >= 0.9) return put(beside(room), 90, 1.75);
  const across = 0.5 + (beside(room) - 0.5) * 0.6;
  if (room === 'top') return put(across, 290, 0.9);
  if (room === 'bottom') return put(across, 60, 1.2);
  const scale = Math.min(0.96, width / 560);
  return put(across, 965 - 925 * scale, scale);
}

function frameBust(ratio: number, room: Room): Frame {
  const scale = Math.min(3.1, ratio * 4.3);
  const y = room === 'top' ? 330 : room === 'bottom' ? 60 : 500 - 118 * scale;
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
  return {
    x: ratio * 1000 * x,
    y: 1000 * y,
    scale,
    floor: standing ? 1000 * y + 200 * scale : 1000,
  };
}

export function frame(kind: Subject['kind'], ratio: number, room: Room, lean: number): Frame {
  switch (kind) {
    case 'figure':
      return frameFigure(ratio, room, lean);
    case 'bust':
      return frameBust(ratio, room);
    case 'object':
    case 'flat':
      return frameStill(ratio, room, kind === 'object');
    case 'scene':
      return { x: 0, y: 0, scale: 1, floor: 1000 };
  }
}
