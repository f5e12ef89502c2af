import type { Answer } from '../http/answer';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { openService } from '../http/service';
import { parsePicturePath, pictureWidth, renderPicture } from '../pictures';

/** What an address without a width is given: "tr:w-317.0,dpr-2" in front asks for 634 pixels. */
const FULL_WIDTH = 1200;

/** The image host. Pictures are drawn when they are first asked for. */
export const pictures = openService('', [
  get('/uploads/*', draw),
  get('/images/*', draw),
  get('/tr::sizes/uploads/*', draw),
  get('/tr::sizes/images/*', draw),
]);

async function draw({ url: { pathname } }: ShopRequest): Promise<Answer> {
  const picture = parsePicturePath(pathname);
  const { type, body } = await renderPicture(picture, pictureWidth(pathname) ?? FULL_WIDTH);
  return {
    status: 200,
    headers: { 'Content-Type': type, 'Cache-Control': 'public, max-age=31536000, immutable' },
    body,
  };
}
