import sharp from 'sharp';
import { oklabOf, type Triple } from '../pictures/core/colour';

/** A picture, seen as coarsely as is enough to tell its colours and what stands where. */
export interface Sight {
  /** The picture's own. */
  width: number;
  height: number;
  columns: number;
  /** Row by row. */
  colours: Triple[];
}

const COARSE = 72;

/** Fails on what is no picture. Ignores the note in a photo that says how the camera was held. */
export async function look(picture: Uint8Array): Promise<Sight> {
  const image = sharp(picture);
  const { width, height } = await image.metadata();
  const { data, info } = await image
    .flatten({ background: '#ffffff' })
    .toColourspace('srgb')
    .resize(COARSE, COARSE, { fit: 'inside' })
    .raw()
    .toBuffer({ resolveWithObject: true });
  const colours: Triple[] = [];
  for (let at = 0; at < data.length; at += info.channels) {
    colours.push(oklabOf(data[at]!, data[at + 1]!, data[at + 2]!));
  }
  return { width, height, columns: info.width, colours };
}
