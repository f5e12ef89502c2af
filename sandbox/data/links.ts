import { productOf } from './catalogue/all_products';
import { designerOf, designerPath } from './catalogue/designers';
import { productPath } from './catalogue/product';

/** An address of the shop, and which page of the app shows it. */
export interface Link {
  url: string;
  url_tag: string;
}

/** Most links lead to a listing, whose path says enough. */
export type Destination = string | Link;

export const linkTo = (to: Destination): Link =>
  typeof to === 'string' ? { url: to, url_tag: 'collection' } : to;

export const landing = (page: string): Link => ({ url: `/${page}`, url_tag: 'landing' });
export const sitePage = (path: string): Link => ({ url: `/${path}?view=app`, url_tag: 'web_view' });
export const product = (id: number): Link => ({ url: productPath(productOf(id)!), url_tag: 'pdp' });
export const designer = (id: number): Link => linkTo(designerPath(designerOf(id)));

export const designersPage: Link = { url: '/designers', url_tag: 'designers' };
export const celebrityStyles: Link = { url: '/celebrity-styles', url_tag: 'celebrity_collection' };
export const giftCard: Link = { url: '/gift-card', url_tag: 'gift_card' };
