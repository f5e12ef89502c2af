import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import type { Font } from 'opentype.js';
import sharp from 'sharp';
import { renderPicture } from './render';

/** A banner as the shop's designers deliver it: finished, with its words painted in. */
export interface Poster {
  /** What the picture shows, and in which colours. */
  name: string;
  ratio: number;
  /** Without words, the picture is made pale for those that the app puts on it. */
  words?: { overline: string; title: string; action: string };
}

const require = createRequire(import.meta.url);

/** Posters are laid out for this width, then drawn as wide as they are asked for. */
const WIDTH = 1000;

export async function renderPoster({ name, ratio, words }: Poster, width: number): Promise<Buffer> {
  const photo = sharp(await renderPicture({ name, ratio, room: words ? 'left' : 'none' }, width));
  const { width: wide, height: high } = await photo.metadata();
  const layout = WIDTH / ratio;
  const paint = words ? await written(words, layout / 2) : pale;
  const layer = `<svg xmlns="http://www.w3.org/2000/svg" width="${wide}" height="${high}" viewBox="0 0 ${WIDTH} ${layout}" preserveAspectRatio="none">${paint}</svg>`;
  return photo
    .composite([{ input: Buffer.from(layer) }])
    .webp({ quality: 84 })
    .toBuffer();
}

const pale = '<rect width="100%" height="100%" fill="#fbf7f1" opacity=".64"/>';

const shade = `<linearGradient id="shade">
<stop stop-color="#1d1a18" stop-opacity=".62"/><stop offset=".68" stop-color="#1d1a18" stop-opacity="0"/>
</linearGradient>
<rect width="100%" height="100%" fill="url(#shade)"/>`;

async function written(
  { overline, title, action }: NonNullable<Poster['words']>,
  middle: number,
): Promise<string> {
  const [serif, sans, strong] = await Promise.all([
    font('playfair-display', 500),
    font('roboto', 400),
    font('roboto', 500),
  ]);
  const lines = [
    sans.getPath(overline, 64, middle - 80, 27),
    serif.getPath(title, 60, middle + 14, 84),
    strong.getPath(action, 64, middle + 80, 27, { letterSpacing: 0.11 }),
  ];
  return `${shade}<path fill="#fff" d="${lines.map((line) => line.toPathData(1)).join('')}"/>`;
}

// Node takes the package's older form, whose exports have no names.
const { parse } = require('opentype.js') as typeof import('opentype.js');

const fonts = new Map<string, Promise<Font>>();

function font(family: string, weight: number): Promise<Font> {
  const file = `@fontsource/${family}/files/${family}-latin-${weight}-normal.woff`;
  const known = fonts.get(file) ?? read(file);
  fonts.set(file, known);
  return known;
}

async function read(file: string): Promise<Font> {
  const bytes = await readFile(require.resolve(file));
  return parse(new Uint8Array(bytes).buffer);
}
