import { posters } from '../data/posters';
import type { Answer } from '../http/answer';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { openService } from '../http/service';
import { parsePicturePath, pictureWidth, renderPicture } from '../pictures';
import { drawPoster } from './poster';

/** What an address without a width is given: "tr:w-317.0,dpr-2" in front asks for 634 pixels. */
const FULL_WIDTH = 1200;

/** The image host. Pictures are drawn when they are first asked for. */
export const pictures = openService('', [
  get('/uploads/*', show),
  get('/images/*', show),
  get('/tr::size/uploads/*', show),
  get('/tr::size/images/*', show),
  get('/tr:/uploads/*', show),
  get('/tr:/images/*', show),
]);

async function show({ url: { pathname } }: ShopRequest): Promise<Answer> {
  const { status, headers, body } = await draw(pathname, pictureWidth(pathname) ?? FULL_WIDTH);
  return {
    status,
    headers: { ...headers, 'Cache-Control': 'public, max-age=31536000, immutable' },
    body,
  };
}

async function draw(path: string, width: number): Promise<Answer> {
  const poster = posters[path.replace(/^\/tr:[^/]*/, '')];
  if (poster) return drawPoster(poster, width);
  const { type, body } = await renderPicture(parsePicturePath(path), width);
  return { status: 200, headers: { 'Content-Type': type }, body };
}
