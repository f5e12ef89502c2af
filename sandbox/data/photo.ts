import { picturePath } from '../pictures/path';
import type { Room } from '../pictures/request';

/**
 * The path of a picture. The words of its name say what it shows and in which colours, its number
 * tells it from others of the kind; `room` is where words will stand on it.
 */
export const photo = (name: string, ratio = 3 / 4, room?: Room): string =>
  picturePath({ name, ratio, room });
