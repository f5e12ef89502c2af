import sharp from 'sharp';
import { drawPicture } from './draw';
import type { PictureRequest } from './request';

export interface RenderedPicture {
  type: string;
  body: Uint8Array;
}

const GRAIN = 256;
const widest = 1600;
const cacheLimit = 600;
const rendered = new Map<string, Promise<RenderedPicture>>();
let grain: Promise<Buffer> | undefined;

/** Film grain: takes the plastic look off smooth gradients. Drawn once, then tiled. */
function grainTile(): Promise<Buffer> {
  grain ??= sharp({
    create: {
      width: GRAIN,
      height: GRAIN,
      channels: 3,
      background: '#808080',
      noise: { type: 'gaussian', mean: 128, sigma: 8 },
    },
  })
    .greyscale()
    .png()
    .toBuffer();
  return grain;
}

async function rasterise(request: PictureRequest, width: number): Promise<RenderedPicture> {
  const svg = Buffer.from(drawPicture(request));
  const natural = 1000 * request.ratio;
  const height = Math.round(width / request.ratio);
  // A tile may not be larger than what it is laid on.
  const tile = await sharp(await grainTile())
    .extract({ left: 0, top: 0, width: Math.min(GRAIN, width), height: Math.min(GRAIN, height) })
    .toBuffer();
  const body = await sharp(svg, { density: (72 * width) / natural })
    .resize(width, height, { fit: 'fill' })
    .composite([{ input: tile, tile: true, blend: 'soft-light' }])
    .removeAlpha()
    .webp({ quality: 82, effort: 2 })
    .toBuffer();
  return { type: 'image/webp', body };
}

/** A webp picture of the asked width. The latest few hundred are kept. */
export function renderPicture(request: PictureRequest, width: number): Promise<RenderedPicture> {
  const pixels = Math.round(Math.min(widest, Math.max(16, width)));
  const key = JSON.stringify([request.name, request.ratio, request.room ?? 'none', pixels]);
  const known = rendered.get(key);
  if (known) return known;
  const picture = rasterise(request, pixels);
  rendered.set(key, picture);
  picture.catch(() => rendered.delete(key));
  if (rendered.size > cacheLimit) rendered.delete(rendered.keys().next().value!);
  return picture;
}
