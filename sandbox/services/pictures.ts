import { posters } from '../data/posters';
import { file } from '../http/answer';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { openService } from '../http/service';
import { parsePicturePath, pictureWidth, renderPicture, renderPoster } from '../pictures';

/** What an address without a width is given: "tr:w-317.0,dpr-2" in front asks for 634 pixels. */
const FULL_WIDTH = 1200;

/** The image host. Pictures are drawn when they are first asked for. */
export const pictures = openService([
  get('/uploads/*', show),
  get('/images/*', show),
  get('/tr::size/*', show),
  get('/tr:/*', show),
]);

async function show({ url: { pathname } }: ShopRequest) {
  const width = pictureWidth(pathname) ?? FULL_WIDTH;
  const poster = posters[pathname.replace(/^\/tr:[^/]*/, '')];
  const picture = await (poster
    ? renderPoster(poster, width)
    : renderPicture(parsePicturePath(pathname), width));
  return file('image/webp', picture, 365);
}
