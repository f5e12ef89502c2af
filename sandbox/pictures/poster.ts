import sharp from 'sharp';
import { font } from './font';
import { renderPicture } from './render';

/** A banner as the shop's designers deliver it: finished, with its words painted in. */
export interface Poster {
  /** What the picture shows, and in which colours. */
  name: string;
  ratio: number;
  /** Without words, the picture is made pale for those that the app puts on it. */
  words?: { overline: string; title: string; action: string };
  /** The app will write at the right, below the middle: the painted words stand around that. */
  hasCountdown?: boolean;
}

/** Posters are laid out for this width, then drawn as wide as they are asked for. */
const WIDTH = 1000;

export async function renderPoster(poster: Poster, width: number): Promise<Buffer> {
  const { name, ratio, words, hasCountdown = false } = poster;
  const side = hasCountdown ? 'right' : 'left';
  const photo = sharp(await renderPicture({ name, ratio, room: words ? side : 'none' }, width));
  const { width: wide, height: high } = await photo.metadata();
  const layout = WIDTH / ratio;
  const paint = words ? await written(words, layout / 2, hasCountdown) : pale;
  const layer = `<svg xmlns="http://www.w3.org/2000/svg" width="${wide}" height="${high}" viewBox="0 0 ${WIDTH} ${layout}" preserveAspectRatio="none">${paint}</svg>`;
  return photo
    .composite([{ input: Buffer.from(layer) }])
    .webp({ quality: 84 })
    .toBuffer();
}

const pale = '<rect width="100%" height="100%" fill="#fbf7f1" opacity=".64"/>';

const shade = (
  mirrored: boolean,
) => `<linearGradient id="shade" x1="${mirrored ? 1 : 0}" x2="${mirrored ? 0 : 1}">
<stop stop-color="#1d1a18" stop-opacity=".62"/><stop offset=".68" stop-color="#1d1a18" stop-opacity="0"/>
</linearGradient>
<rect width="100%" height="100%" fill="url(#shade)"/>`;

async function written(
  { overline, title, action }: NonNullable<Poster['words']>,
  middle: number,
  aroundCountdown: boolean,
): Promise<string> {
  const [serif, sans, strong] = await Promise.all([
    font('playfair-display', 500),
    font('roboto', 400),
    font('roboto', 500),
  ]);
  const left = aroundCountdown ? 500 : 64;
  const [first, second, third] = aroundCountdown ? [-126, -36, 146] : [-80, 14, 80];
  const lines = [
    sans.getPath(overline, left, middle + first, 27),
    serif.getPath(title, left - 4, middle + second, 84),
    strong.getPath(action, left, middle + third, 27, { letterSpacing: 0.11 }),
  ];
  return `${shade(aroundCountdown)}<path fill="#fff" d="${lines.map((line) => line.toPathData(1)).join('')}"/>`;
}
