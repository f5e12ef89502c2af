/*
 * Builds a complete side menu from constants, for when no stored one can be read. The two helpers
 * turn a title and an address into a list item, deriving the picture addresses from the title. The
 * tag given to each entry travels with its address to the layout router, so the two have to fit
 * each other. The addresses depend on the deployment and are put together once, when the module
 * loads.
 */
import type { ListItem, SideNavigationModel } from '@/shop/shopper/side_navigation_model';
import { deployment } from '@/platform/deployment';

/**
 * The title also names the pictures: 'Home & Decor' becomes 'home-decor', giving 'home-decor.png'
 * and 'home-decor-box.jpg'. Renaming an entry therefore asks for other picture files. Each run of
 * characters other than a to z, digits included, turns into one hyphen.
 */
function entry(title: string, url: string, urlTag: string): ListItem {
  const name = title.toLowerCase().replace(/[^a-z]+/g, '-');
  const picture = `${deployment.imageOrigin}/images/app_icons/${name}`;
  return { title, url, urlTag, icon: `${picture}.png`, boxImage: `${picture}-box.jpg` };
}

/**
 * The slug is written out because it can differ from the title: 'Vemra Stores' leads to
 * 'store-locator'.
 */
const staticPage = (title: string, slug: string) =>
  entry(title, `${deployment.siteOrigin}/v1/static-pages/${slug}`, 'web_view');

/** The built-in menu, used until the shop has sent one. */
export const defaultNavigation: SideNavigationModel = {
  main: {
    title: '',
    list: [
      entry('Sale', '/on-sale', 'landing'),
      entry('Designers', '/designers', 'designers'),
      entry('Women', '/collection/women', 'collection'),
      entry('Men', '/men', 'landing'),
      entry('Kids', '/kids', 'landing'),
      entry('Jewellery', '/jewellery', 'landing'),
      entry('Accessories', '/accessories', 'landing'),
      entry('Home & Decor', '/collection/home-decor', 'collection'),
      entry('Ready to Ship', '/ready-to-ship', 'collection'),
      entry('Wedding', '/wedding', 'landing'),
      entry('Magazine', `https://${deployment.magazineHost}`, 'external_browser'),
    ],
  },
  vemra: {
    title: 'VEMRA',
    list: [
      staticPage('About Vemra', 'about-us'),
      staticPage('Vemra Stores', 'store-locator'),
      entry('Rate Vemra App', deployment.storeLink, 'app_store'),
    ],
  },
  buyingGuide: {
    title: 'BUYING GUIDE',
    list: [
      staticPage('Gift Card T&C', 'gift-card-tc'),
      staticPage('Loyalty and Referral T&C', 'loyalty-referral-tc'),
      staticPage('Coupon Code & Offers T&C', 'coupon-code-offers-tc'),
      staticPage('FAQs', 'faqs'),
      staticPage('Returns & Exchanges', 'returns-exchanges'),
      staticPage('Shipping & Delivery', 'shipping-delivery'),
      staticPage('Payment Options', 'payment-options'),
      staticPage('Order Customization', 'order-customization'),
    ],
  },
  policies: {
    title: 'POLICIES',
    list: [
      staticPage('Terms & Conditions', 'terms-and-conditions'),
      staticPage('Security & Privacy', 'security-privacy'),
      staticPage('Purchase Order Policy', 'purchase-order-policy'),
    ],
  },
};
