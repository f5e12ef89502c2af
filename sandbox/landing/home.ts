import { photo } from '../data/photo';
import { popularStyles } from '../data/popular_styles';
import {
  button,
  collection,
  designer,
  endOfDay,
  inHours,
  landing,
  product,
  saleWindow,
  seconds,
  viewAll,
  type LandingPage,
} from './card';
import { shapes } from './shapes';

export const home = (): LandingPage => ({
  screen_title: 'Home',
  bullet_menu: [
    { ...button('Women', landing('women')), image: photo('lehenga-rose', 1) },
    { ...button('Men', landing('men')), image: photo('sherwani-midnight', 1) },
    { ...button('Wedding', landing('wedding')), image: photo('lehenga-crimson', 1) },
    { ...button('Jewellery', landing('jewellery')), image: photo('necklace-emerald', 1) },
    { ...button('New', collection('/new')), image: photo('gown-lilac', 1) },
    { ...button('Sale', landing('sale')), image: photo('saree-saffron', 1) },
    { ...button('Home', landing('home-decor')), image: photo('lamp-sage', 1) },
    { ...button('Kids', collection('/collection/kids')), image: photo('kurta-coral', 1) },
  ],
  cards: [
    {
      layout: 'banner_carousel',
      list: [
        {
          image: photo('lehenga-crimson-2', shapes.banner, 'bottom'),
          section_heading: 'The Wedding Season',
          section_sub_heading: 'Velvet, zardozi, candlelight',
          action_text: 'SHOP NOW',
          ...landing('wedding'),
        },
        {
          image: photo('saree-emerald-2', shapes.banner, 'bottom'),
          section_heading: 'The New Saree',
          section_sub_heading: 'Six yards. No rules.',
          action_text: 'SEE THE EDIT',
          ...collection('/collection/women/sarees'),
        },
        {
          image: photo('sherwani-ivory-2', shapes.banner, 'bottom'),
          section_heading: 'He Dresses Too',
          section_sub_heading: 'Tailoring with a pulse',
          action_text: 'SHOP MEN',
          ...landing('men'),
        },
        {
          image: photo('gown-midnight-2', shapes.banner, 'bottom'),
          section_heading: 'After Eight',
          section_sub_heading: 'Gowns for the second half of the evening',
          action_text: 'SHOP NOW',
          ...collection('/occasion/cocktail-party-wear'),
        },
      ],
    },
    {
      layout: 'entity_showcase',
      title: 'Names to know',
      view_all: viewAll({ url: '/designers', url_tag: 'designers' }),
      list: [
        {
          image: photo('lehenga-rose-3', shapes.strip),
          section_heading: 'Ilaira',
          section_sub_heading: 'Skirts that move before you do',
          ...designer(501),
        },
        {
          image: photo('gown-wine-3', shapes.strip),
          section_heading: 'Tamasin Roy',
          section_sub_heading: 'One sleeve. Enough said.',
          ...designer(512),
        },
        {
          image: photo('anarkali-ivory-3', shapes.strip),
          section_heading: 'Rann Studio',
          section_sub_heading: 'Salt white. Mirror. Sun.',
          ...designer(504),
        },
        {
          image: photo('saree-blush-3', shapes.strip),
          section_heading: 'Devika Arul',
          section_sub_heading: 'The Kanjivaram, lightened',
          ...designer(505),
        },
        {
          image: photo('bandhgala-midnight-3', shapes.strip),
          section_heading: 'Neel Quarter',
          section_sub_heading: 'Indigo, in every weight',
          ...designer(513),
        },
      ],
    },
    {
      layout: 'vanilla_banner',
      screen_title: 'The Season Sale',
      image: photo('saree-saffron-4', shapes.wide, 'right'),
      banner_timer: saleWindow(inHours(-30), endOfDay(2), { position: 'RIGHT', color: 'WHITE' }),
      ...landing('sale'),
    },
    {
      layout: '2x_blocks',
      title: 'Where are you going?',
      list: [
        {
          image: photo('sharara-mustard', 1, 'bottom'),
          section_heading: 'Mehendi',
          section_sub_heading: 'Sit down. Stand out.',
          ...collection('/occasion/mehendi-wear'),
        },
        {
          image: photo('lehenga-lilac', 1, 'bottom'),
          section_heading: 'Sangeet',
          section_sub_heading: 'Made to be danced in',
          ...collection('/occasion/sangeet-wear'),
        },
        {
          image: photo('gown-black', 1, 'bottom'),
          section_heading: 'Cocktail',
          section_sub_heading: 'Less lace, more nerve',
          ...collection('/occasion/cocktail-party-wear'),
        },
        {
          image: photo('saree-gold', 1, 'bottom'),
          section_heading: 'Reception',
          section_sub_heading: 'The last word',
          ...collection('/occasion/reception-wear'),
        },
      ],
    },
    {
      layout: 'latest_products_slider_bg',
      title: 'Just landed',
      view_all: viewAll(collection('/new')),
      list: popularStyles(1),
    },
    {
      layout: 'five_blocks',
      title: 'The bride, five ways',
      view_all: viewAll(landing('wedding')),
      list: [
        {
          image: photo('lehenga-crimson-5', shapes.tallBanner, 'bottom'),
          section_heading: 'Red, rewritten',
          section_sub_heading: 'Four months of handwork. One entrance.',
          action_text: 'MEET THE LEHENGA',
          ...collection('/collection/women/bridal-lehengas'),
        },
        {
          image: photo('lehenga-ivory-5', shapes.card),
          section_heading: 'Ivory at noon',
          ...collection('/color/ivory-lehengas'),
        },
        {
          image: photo('lehenga-blush-5', shapes.card),
          section_heading: 'Blush by the sea',
          ...collection('/color/pink-lehengas'),
        },
        {
          image: photo('saree-gold-5', shapes.card),
          section_heading: 'Gold, unpolished',
          ...collection('/color/gold-sarees'),
        },
        {
          image: photo('lehenga-emerald-5', shapes.card),
          section_heading: 'Emerald after dark',
          ...collection('/color/green-lehengas'),
        },
      ],
    },
    {
      layout: 'trends_bg',
      title: 'Right now',
      view_all: viewAll(collection('/popular-styles')),
      list: [
        {
          image: photo('gown-coral-6', shapes.portrait),
          section_heading: 'The pre-draped saree',
          ...collection('/collection/women/pre-draped-sarees'),
        },
        {
          image: photo('kurta-powder-6', shapes.portrait),
          section_heading: 'Powder blue',
          ...collection('/color/blue-kurta-sets'),
        },
        {
          image: photo('sharara-saffron-6', shapes.portrait),
          section_heading: 'Sharara, wide open',
          ...collection('/collection/women/shararas'),
        },
        {
          image: photo('lehenga-sage-6', shapes.portrait),
          section_heading: 'The light lehenga',
          ...collection('/price/lehengas-under-50000'),
        },
      ],
    },
    {
      layout: 'timer_v2',
      section_heading: 'ENDS SOON',
      section_sub_heading: 'Up to 40% off, this week only',
      end_timestamp: seconds(endOfDay(2)),
    },
    {
      layout: 'two_blocks',
      title: 'Two of you',
      list: [
        {
          image: photo('lehenga-wine-7', shapes.half, 'bottom'),
          section_heading: 'For her',
          ...landing('women'),
        },
        {
          image: photo('sherwani-wine-7', shapes.half, 'bottom'),
          section_heading: 'For him',
          ...landing('men'),
        },
      ],
    },
    {
      layout: 'celebrity_block',
      title: 'Celebrity Styles',
      view_all: viewAll({ url: '/celebrity-styles', url_tag: 'celebrity_collection' }),
      list: [
        {
          image: photo('gown-midnight-8', shapes.portrait),
          section_heading: 'Leena Prakash',
          section_sub_heading: 'in Farah Holm',
          banner_title: 'Leena Prakash in Farah Holm',
          ...product('/farah-holm/midnight-velvet-lehenga/100307'),
        },
        {
          image: photo('saree-rose-8', shapes.portrait),
          section_heading: 'Mira Dastan',
          section_sub_heading: 'in Ilaira',
          banner_title: 'Mira Dastan in Ilaira',
          ...product('/ilaira/rose-zardozi-lehenga-set/100214'),
        },
        {
          image: photo('anarkali-ivory-8', shapes.portrait),
          section_heading: 'Tanya Verghis',
          section_sub_heading: 'in Rann Studio',
          banner_title: 'Tanya Verghis in Rann Studio',
          ...product('/rann-studio/ivory-mirror-anarkali/100122'),
        },
      ],
    },
    {
      layout: 'popular_products_slider_bg',
      title: 'Popular styles',
      view_all: viewAll(collection('/popular-styles')),
      list: popularStyles(),
    },
    {
      layout: '1fix_slider',
      title: 'Finish with stones',
      view_all: viewAll(landing('jewellery')),
      list: [
        {
          image: photo('necklace-emerald-9', shapes.banner, 'bottom'),
          section_heading: 'Uncut, unhurried',
          section_sub_heading: 'Polki from Chandni Vale',
          action_text: 'SHOP JEWELLERY',
          ...designer(515),
        },
        {
          image: photo('earrings-ivory-9', shapes.tile),
          section_heading: 'Moon pearls',
          section_sub_heading: 'Jhumkas that answer back',
          ...collection('/collection/jewellery/earrings'),
        },
        {
          image: photo('bangles-gold-9', shapes.tile),
          section_heading: 'A full wrist',
          section_sub_heading: 'Bangles, by the dozen',
          ...collection('/collection/jewellery/bangles'),
        },
        {
          image: photo('necklace-crimson-9', shapes.tile),
          section_heading: 'The red line',
          section_sub_heading: 'Chokers with rubies',
          ...collection('/collection/jewellery/necklaces'),
        },
      ],
    },
    {
      layout: '3x2_bullet_blocks',
      title: 'Begin with a colour',
      list: [
        ['Rose', 'rose', 'pink'],
        ['Saffron', 'saffron', 'yellow'],
        ['Emerald', 'emerald', 'green'],
        ['Midnight', 'midnight', 'blue'],
        ['Ivory', 'ivory', 'white'],
        ['Wine', 'wine', 'red'],
      ].map(([name, palette, colour]) => ({
        image: photo(`lehenga-${palette}-10`, 1),
        section_heading: name,
        ...collection(`/color/${colour}-lehengas`),
      })),
    },
    {
      layout: 'decor_block',
      title: 'The house gets dressed, too',
      list: [
        {
          image: photo('lamp-sage-11', shapes.landscape),
          section_heading: 'Brass that ages well',
          ...designer(514),
        },
        {
          image: photo('cushions-mustard-11', shapes.landscape),
          section_heading: 'Cushions with opinions',
          ...collection('/collection/home-decor/cushions'),
        },
        {
          image: photo('table-ivory-11', shapes.landscape),
          section_heading: 'A table for twelve',
          ...collection('/collection/home-decor/tableware'),
        },
      ],
    },
    {
      layout: 'banner_cards',
      list: [
        {
          image: photo('kurta-teal-12', shapes.banner, 'bottom'),
          section_heading: 'Leaves today',
          section_sub_heading: 'Ready to ship, anywhere',
          action_text: 'SHOP READY TO SHIP',
          ...collection('/ready-to-ship'),
        },
      ],
    },
    {
      layout: 'magazine_slider',
      list: [
        {
          image: photo('saree-lilac-13', shapes.page),
          title: 'Nine ways to pleat',
          description: 'A master draper on the fold that changes everything.',
          url: '/magazine/nine-ways-to-pleat',
          url_tag: 'web_view',
        },
        {
          image: photo('lehenga-gold-13', shapes.page),
          title: 'Inside the karkhana',
          description: 'Eleven people, one border, two hundred hours.',
          url: '/magazine/inside-the-karkhana',
          url_tag: 'web_view',
        },
        {
          image: photo('sherwani-sage-13', shapes.page),
          title: 'The groom, unbuttoned',
          description: 'What to wear when the ceremony is over.',
          url: '/magazine/the-groom-unbuttoned',
          url_tag: 'web_view',
        },
      ],
    },
    { layout: 'trustpilot_review_slider', banner_title: 'WHAT YOU SAY' },
    {
      layout: 'feed_scroll_no',
      list: [
        {
          banner_title: 'Notes from the atelier',
          section_heading: 'Silk remembers.',
          section_sub_heading: 'Hang it, never fold it. It will forgive the odd wedding.',
          ...collection('/collection/women/sarees'),
        },
        {
          section_heading: 'Order in April what you wear in July.',
          section_sub_heading: 'Good hands take eight weeks. Great ones take twelve.',
          ...landing('wedding'),
        },
        {
          section_heading: 'Buy the blouse first.',
          section_sub_heading: 'It outlives the saree, and goes with everything.',
          ...collection('/collection/women/blouses'),
        },
      ],
    },
  ],
});
