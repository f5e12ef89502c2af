import type { Env } from '../http/request';
import { photo } from './photo';

const entry = (title: string, url: string, url_tag: string, image = '') => ({
  title,
  url,
  url_tag,
  box_image: image,
  icon: image,
});

const page = (title: string, slug: string) => entry(title, `/${slug}?view=app`, 'web_view');

/** The tree of the side menu. */
export const sideNavigation = (env: Env) => ({
  main: {
    title: 'SHOP',
    list: [
      entry('Sale', '/sale', 'landing', photo('lehenga-crimson')),
      entry('Designers', '/designers', 'designers', photo('saree-black')),
      entry('Women', '/women', 'landing', photo('lehenga-rose')),
      entry('Men', '/men', 'landing', photo('sherwani-midnight')),
      entry('Wedding', '/wedding', 'landing', photo('couple-gold')),
      entry('Jewellery', '/jewellery', 'landing', photo('jewellery-emerald')),
      entry('Kids', '/collection/kids', 'collection', photo('kids-saffron')),
      entry('Accessories', '/collection/accessories', 'collection', photo('bag-wine')),
      entry('Home & Decor', '/home-decor', 'landing', photo('decor-sage')),
      entry('Ready to Ship', '/ready-to-ship', 'collection', photo('kurta-teal')),
      entry('Gift Card', '/gift-card', 'gift_card', photo('gift-blush')),
      entry(
        'Magazine',
        `https://${env.VITE_MAGAZINE_HOST}`,
        'external_browser',
        photo('saree-lilac'),
      ),
    ],
  },
  vemra: {
    title: 'VEMRA',
    list: [
      page('About Vemra', 'about-us'),
      page('Vemra Stores', 'store-locator'),
      entry('Rate Vemra App', env.VITE_STORE_LINK ?? '', 'app_store'),
    ],
  },
  buying_guide: {
    title: 'BUYING GUIDE',
    list: [
      page('Gift Card T&C', 'gift-card-tc'),
      page('Loyalty and Referral T&C', 'loyalty-referral-tc'),
      page('Coupon Code & Offers T&C', 'coupon-code-offers-tc'),
      page('FAQs', 'faqs'),
      page('Returns & Exchanges', 'returns-exchanges'),
      page('Shipping & Delivery', 'shipping-delivery'),
      page('Payment Options', 'payment-options'),
      page('Order Customization', 'order-customization'),
    ],
  },
  policies: {
    title: 'POLICIES',
    list: [
      page('Terms & Conditions', 'terms-and-conditions'),
      page('Security & Privacy', 'security-privacy'),
      page('Purchase Order Policy', 'purchase-order-policy'),
    ],
  },
});
