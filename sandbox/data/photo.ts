import { picturePath } from '../pictures';

type Room = Parameters<typeof picturePath>[0]['room'];

/**
 * The path of a picture. The words of its name say what it shows and in which colours, its number
 * tells it from others of the kind; `room` is where words will stand on it.
 */
export const photo = (name: string, ratio = 3 / 4, room?: Room): string =>
  picturePath({ name, ratio, room });
