import type { Env } from '../http/request';
import { designersPage, giftCard, landing, linkTo, sitePage, type Destination } from './links';
import { photo } from './photo';

const entry = (title: string, to: Destination, image = '') => ({
  title,
  ...linkTo(to),
  box_image: image,
  icon: image,
});

const page = (title: string, path: string) => entry(title, sitePage(path));

/** The tree of the side menu. */
export const sideNavigation = (env: Env) => ({
  main: {
    title: 'SHOP',
    list: [
      entry('Sale', landing('sale'), photo('lehenga-crimson')),
      entry('Designers', designersPage, photo('saree-black')),
      entry('Women', landing('women'), photo('lehenga-rose')),
      entry('Men', landing('men'), photo('sherwani-midnight')),
      entry('Wedding', landing('wedding'), photo('couple-gold')),
      entry('Jewellery', landing('jewellery'), photo('jewellery-emerald')),
      entry('Kids', '/collection/kids', photo('kids-saffron')),
      entry('Accessories', '/collection/accessories', photo('bag-wine')),
      entry('Home & Decor', landing('home-decor'), photo('decor-sage')),
      entry('Ready to Ship', '/ready-to-ship', photo('kurta-teal')),
      entry('Gift Card', giftCard, photo('gift-blush')),
      entry(
        'Magazine',
        { url: `https://${env.VITE_MAGAZINE_HOST}`, url_tag: 'external_browser' },
        photo('saree-lilac'),
      ),
    ],
  },
  vemra: {
    title: 'VEMRA',
    list: [
      page('About Vemra', 'about-us'),
      page('Vemra Stores', 'store-locator'),
      entry('Rate Vemra App', { url: env.VITE_STORE_LINK ?? '', url_tag: 'app_store' }),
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
