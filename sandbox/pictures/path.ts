import { decodeSegment } from '../http/router';
import type { PictureRequest, Room } from './request';

const rooms: readonly Room[] = ['none', 'bottom', 'top', 'left', 'right'];
/** Of pictures whose path says no shape: those of products, and of the collections. */
const shapeOf = (path: string): number => (path.includes('/banner_templates/') ? 1 : 2 / 3);

/** Ratios are written as small whole numbers, as "3x4"; odd ones as thousandths. */
function ratioName(ratio: number): string {
  for (let height = 1; height <= 32; height++) {
    const width = Math.round(ratio * height);
    if (width > 0 && Math.abs(width / height - ratio) < 1e-9) return `${width}x${height}`;
  }
  return `${Math.round(ratio * 1000)}x1000`;
}

/** For example "/uploads/sandbox/3x4-bottom/banner/lehenga-rose-01.jpg". */
export function picturePath({ name, ratio, room = 'none' }: PictureRequest): string {
  const shape = room === 'none' ? ratioName(ratio) : `${ratioName(ratio)}-${room}`;
  return `/uploads/sandbox/${shape}/${name.split('/').map(encodeURIComponent).join('/')}.jpg`;
}

/** Any path gives a request. */
export function parsePicturePath(path: string): PictureRequest {
  const plain = path.replace(/[?#].*$/, '').replace(/\.[a-z]{3,4}$/i, '');
  const match = /\/(\d{1,4})x(\d{1,4})(?:-([a-z]+))?\/(.+)$/.exec(plain);
  const ratio = match ? Number(match[1]) / Number(match[2]) : 0;
  if (!match || !(ratio >= 0.2 && ratio <= 5)) {
    return {
      name: decodeSegment(plain.replace(/^.*\/uploads\//, '')),
      ratio: shapeOf(plain),
      room: 'none',
    };
  }
  const room = rooms.find((known) => known === match[3]) ?? 'none';
  return { name: decodeSegment(match[4]!), ratio, room };
}

/** The width in pixels that a "tr:w-317" or "tr:w-575.0,dpr-2" segment asks for. */
export function pictureWidth(path: string): number | undefined {
  const width = Number(/\/tr:[^/]*\bw-([\d.]+)/.exec(path)?.[1]);
  if (!width) return undefined;
  const density = Number(/\/tr:[^/]*\bdpr-([\d.]+)/.exec(path)?.[1]) || 1;
  return Math.round(width * density);
}
