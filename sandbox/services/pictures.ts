import { posters } from '../data/posters';
import { shadeCards } from '../data/shade_cards';
import { file } from '../http/answer';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { openService } from '../http/service';
import { parsePicturePath, pictureWidth } from '../pictures/path';
import { renderPoster } from '../pictures/poster';
import { renderPicture } from '../pictures/render';
import { renderShadeCard } from '../pictures/shade_card';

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
  return file('image/webp', await drawn(pathname, width), 365);
}

function drawn(pathname: string, width: number): Promise<Buffer> {
  const path = pathname.replace(/^\/tr:[^/]*/, '');
  const poster = posters[path];
  if (poster) return renderPoster(poster, width);
  const shadeCard = shadeCards.indexOf(path);
  if (shadeCard >= 0) return renderShadeCard(shadeCard, width);
  return renderPicture(parsePicturePath(pathname), width);
}
