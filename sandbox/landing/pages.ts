import { allBlocks } from './all_blocks';
import type { LandingPage } from './card';
import { accessories, homeDecor, jewellery, kids, men, sale, wedding, women } from './departments';
import { everyPiece } from './every_piece';
import { home } from './home';
import { social } from './social';

/** By the last part of their path. Made afresh for each answer, since sales run against the clock. */
const pages: Record<string, () => LandingPage | ReturnType<typeof social>> = {
  home,
  women,
  men,
  kids,
  wedding,
  jewellery,
  accessories,
  sale,
  'on-sale': sale,
  'home-decor': homeDecor,
  social,
  'all-blocks': allBlocks,
  'every-piece': everyPiece,
};

/** A page that the shop refuses to open. */
export const CLOSED_PAGE = 'private-sale';

export const landingPages = Object.keys(pages);

export const hasLandingPage = (key: string): boolean =>
  Object.hasOwn(pages, key) || key === CLOSED_PAGE;

export const landingPageOf = (key: string) =>
  Object.hasOwn(pages, key) ? pages[key]!() : undefined;
