import type { Card } from '../landing/card';
import { designers, type Designer } from './catalogue/designers';
import { linkTo } from './links';
import { photo } from './photo';
import { posterPath } from './posters';

const readyToShip = (): Card => ({
  layout: 'vanilla_banner',
  screen_title: 'Ships in 24 hours',
  image: posterPath('ready-to-ship'),
  ...linkTo('/ships-in-24-hours'),
});

const portrait = ({ id, line, makes }: Designer): Card => ({
  layout: 'designer_banner',
  image: photo(`${makes[0]!.picture}-${id}`, 16 / 9, 'right'),
  description: line,
});

/** The blocks above a listing. Most have none, as only some designers have sent a picture. */
export function listingBanners(path: string): Card[] {
  if (path === '/ready-to-ship') return [readyToShip()];
  const designer = designers.find(({ id }) => path === `/designers/${id}`);
  return designer && designer.id % 3 !== 0 ? [portrait(designer)] : [];
}
