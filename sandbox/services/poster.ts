/*
 * Draws a poster as one SVG that embeds a rendered picture and, when there are words, two fonts as
 * data URLs. The drawing is always 1000 units wide; the width asked for only sets the size of the
 * embedded picture. A poster without words gets a pale veil instead of the text and its dark
 * shade.
 */
import type { Poster } from '../data/posters';
import type { Answer } from '../http/answer';
import { renderPicture } from '../pictures';
import { escaped } from '../site/layout';
import { sansFont, serifFont } from './fonts';

const WIDTH = 1000;

const dataUrl = (type: string, body: Uint8Array) =>
  `data:${type};base64,${Buffer.from(body).toString('base64')}`;

/** An SVG that carries its picture and its fonts, since a picture may load nothing from elsewhere. */
export async function drawPoster({ name, ratio, words }: Poster, width: number): Promise<Answer> {
  // The ratio is width over height, so 2.5 gives a height of 400.
  const height = Math.round(WIDTH / ratio);
  const picture = await renderPicture({ name, ratio, room: words ? 'left' : 'none' }, width);
  const size = `width="${WIDTH}" height="${height}"`;
  const body = `<svg xmlns="http://www.w3.org/2000/svg" ${size} viewBox="0 0 ${WIDTH} ${height}">
<image href="${dataUrl(picture.type, picture.body)}" ${size}/>
${words ? await written(words, size, height / 2) : `<rect ${size} fill="#fbf7f1" opacity=".64"/>`}
</svg>`;
  return { status: 200, headers: { 'Content-Type': 'image/svg+xml' }, body };
}

/**
 * Places the three lines around the middle: at a height of 400 their baselines lie at 120, 214 and
 * 280. The words pass through escaped, since they land inside markup.
 */
async function written(
  { overline, title, action }: NonNullable<Poster['words']>,
  size: string,
  middle: number,
): Promise<string> {
  const serif = dataUrl('font/woff2', await serifFont());
  const sans = dataUrl('font/woff2', await sansFont());
  return `<style>
@font-face { font-family: Playfair; src: url(${serif}) }
@font-face { font-family: Roboto; font-weight: 100 900; src: url(${sans}) }
text { fill: #fff; font: 27px Roboto, sans-serif }
.title { font: 500 84px Playfair, serif }
.action { font-weight: 500; letter-spacing: 3px }
</style>
<linearGradient id="shade">
<stop stop-color="#1d1a18" stop-opacity=".62"/><stop offset=".68" stop-color="#1d1a18" stop-opacity="0"/>
</linearGradient>
<rect ${size} fill="url(#shade)"/>
<text x="64" y="${middle - 80}">${escaped(overline)}</text>
<text class="title" x="60" y="${middle + 14}">${escaped(title)}</text>
<text class="action" x="64" y="${middle + 80}">${escaped(action)}</text>`;
}
