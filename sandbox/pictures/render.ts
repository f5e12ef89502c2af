import { createHash } from 'node:crypto';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import sharp from 'sharp';
import { drawPicture } from './draw';
import type { PictureRequest } from './request';

const GRAIN = 256;
const WIDEST = 1600;
/** Wider pictures are enlarged: the blurs cost four times as much at twice the width. */
const WIDEST_DRAWN = 960;
const KEPT = 600;

const folder = join(process.cwd(), 'node_modules/.cache/pictures');
const rendered = new Map<string, Promise<Buffer>>();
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

async function rasterise(svg: string, ratio: number, width: number): Promise<Buffer> {
  const density = (72 * Math.min(width, WIDEST_DRAWN)) / (1000 * ratio);
  const height = Math.round(width / ratio);
  const picture = sharp(Buffer.from(svg), { density }).resize(width, height, { fit: 'fill' });
  if (Math.min(width, height) >= GRAIN) {
    picture.composite([{ input: await grainTile(), tile: true, blend: 'soft-light' }]);
  }
  return picture.removeAlpha().webp({ quality: 82, effort: 2 }).toBuffer();
}

/** Kept on disk under a digest of the drawing, so that a changed drawing is rendered anew. */
async function render(request: PictureRequest, width: number): Promise<Buffer> {
  const svg = drawPicture(request);
  const digest = createHash('sha256').update(svg).digest('hex').slice(0, 24);
  const file = join(folder, `${digest}-${width}.webp`);
  const kept = await readFile(file).catch(() => undefined);
  if (kept?.length) return kept;
  const body = await rasterise(svg, request.ratio, width);
  await mkdir(folder, { recursive: true })
    .then(() => writeFile(file, body))
    .catch(() => undefined);
  return body;
}

/** A webp picture of the asked width. The latest few hundred stay in memory. */
export function renderPicture(request: PictureRequest, width: number): Promise<Buffer> {
  const pixels = Math.round(Math.min(WIDEST, Math.max(16, width)));
  const key = JSON.stringify([request.name, request.ratio, request.room ?? 'none', pixels]);
  const known = rendered.get(key);
  if (known) return known;
  const picture = render(request, pixels);
  rendered.set(key, picture);
  picture.catch(() => rendered.delete(key));
  if (rendered.size > KEPT) rendered.delete(rendered.keys().next().value!);
  return picture;
}
