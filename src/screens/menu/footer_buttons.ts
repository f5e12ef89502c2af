import type { PageValue } from '@/core/navigation/page_value';
import { ContactUs, OrderPage, TrustPilotListPage } from '@/shop/navigation/pages';
import { sitePage } from '@/shop/navigation/site_pages';
import { deployment } from '@/platform/deployment';

export interface FooterButton {
  /** The label, also used in events. */
  name: string;
  widget?: PageValue;
  /** The page is for signed-in shoppers. */
  login?: boolean;
  /** A link of the shop; with `login`, the page that opens after signing in. */
  url?: string;
  urlTag?: string;
}

/** The buttons at the foot of the side menu. */
export const footerButtons: readonly FooterButton[] = [
  {
    name: 'Orders',
    widget: OrderPage(),
    login: true,
    url: `${deployment.siteOrigin}/user/my-orders`,
  },
  {
    name: 'Vemra Stores',
    widget: sitePage('Vemra Stores', '/store-locator'),
  },
  { name: 'Reviews', widget: TrustPilotListPage() },
  { name: 'Blog', urlTag: 'external_browser', url: deployment.blogUrl },
  { name: 'Contact Us', widget: ContactUs({ title: 'Contact Us' }) },
];
