import { linkTo, type Destination, type Link } from '../data/links';
import type { Product } from '../data/catalogue/product';

export interface Button extends Link {
  title: string;
}

export interface SaleWindow {
  start_date: string;
  end_date: string;
  position?: 'LEFT' | 'RIGHT' | 'CENTER';
  color?: 'WHITE' | 'BLACK';
}

/** One block of a landing page, or one entry of a block. */
export interface Card extends Partial<Link> {
  layout?: string;
  screen_title?: string;
  title?: string;
  heading?: string;
  sub_heading?: string;
  section_heading?: string;
  section_sub_heading?: string;
  section_description?: string;
  action_text?: string;
  banner_title?: string;
  description?: string;
  image?: string;
  banner_timer?: SaleWindow;
  /** Seconds since 1970. */
  end_timestamp?: number;
  list?: Card[];
  /** Sent as the list, with what they cost where the shopper is. */
  products?: Product[];
  view_all?: Button;
  go_to_blog?: Button;
  shop_new_arrivals?: Button;
  shop_sale?: Button;
}

export interface Shortcut extends Button {
  image: string;
}

export interface LandingPage {
  screen_title: string;
  bullet_menu?: Shortcut[];
  cards: Card[];
}

export const button = (title: string, to: Destination): Button => ({ title, ...linkTo(to) });
export const viewAll = (to: Destination): Button => button('VIEW ALL', to);

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

export const inHours = (hours: number): Date => new Date(Date.now() + hours * HOUR);

/** The end of a day, so that a countdown goes on where it stood when a page is opened again. */
export const endOfDay = (daysFromToday: number): Date =>
  new Date((Math.floor(Date.now() / DAY) + 1 + daysFromToday) * DAY);

export const saleWindow = (start: Date, end: Date, look: Partial<SaleWindow> = {}): SaleWindow => ({
  start_date: start.toISOString(),
  end_date: end.toISOString(),
  ...look,
});

export const seconds = (date: Date): number => Math.round(date.getTime() / 1000);
