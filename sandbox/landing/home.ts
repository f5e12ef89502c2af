import { photo } from '../data/photo';
import { popularStyles } from '../data/popular_styles';
import { posterPath } from '../data/posters';
import {
  button,
  collection,
  designer,
  endOfDay,
  inHours,
  landing,
  product,
  saleWindow,
  sitePage,
  viewAll,
  type LandingPage,
} from './card';
import { entries, onBanner, plainWords, words } from './entries';
import { shapes } from './shapes';

const magazine = (story: string) => sitePage(`magazine/${story}`);

export const home = (): LandingPage => ({
  screen_title: 'Home',
  bullet_menu: [
    { ...button('Women', landing('women')), image: photo('lehenga-rose', 1) },
    { ...button('Men', landing('men')), image: photo('sherwani-midnight', 1) },
    { ...button('Wedding', landing('wedding')), image: photo('couple-crimson', 1) },
    { ...button('Jewellery', landing('jewellery')), image: photo('necklace-emerald', 1) },
    { ...button('New', collection('/new')), image: photo('gown-lilac', 1) },
    { ...button('Sale', landing('sale')), image: photo('saree-saffron', 1) },
    { ...button('Home', landing('home-decor')), image: photo('lamp-sage', 1) },
    { ...button('Kids', landing('kids')), image: photo('kids-coral', 1) },
  ],
  cards: [
    {
      layout: 'banner_carousel',
      list: entries(
        shapes.banner,
        [
          [
            'lehenga-crimson-2',
            'The Wedding Season',
            'Velvet, zardozi, candlelight',
            landing('wedding'),
          ],
          ['saree-emerald-2', 'The New Saree', 'Six yards. No rules.'],
          ['sherwani-ivory-2', 'He Dresses Too', 'Tailoring with a pulse', landing('men')],
          [
            'gown-midnight-2',
            'After Eight',
            'Gowns for the second half of the evening',
            collection('/occasion/cocktail-party-wear'),
          ],
        ],
        onBanner,
      ),
    },
    {
      layout: 'entity_showcase',
      title: 'Names to know',
      view_all: viewAll({ url: '/designers', url_tag: 'designers' }),
      list: entries(shapes.strip, [
        ['lehenga-rose-12', 'Ilaira', 'Skirts that move first', designer(501)],
        ['gown-wine-3', 'Tamasin Roy', 'One sleeve. Enough said.', designer(512)],
        ['anarkali-ivory-3', 'Rann Studio', 'Salt white. Mirror. Sun.', designer(504)],
        ['saree-blush-3', 'Devika Arul', 'Kanjivaram, lightened', designer(505)],
        ['jacket-midnight-12', 'Neel Quarter', 'Indigo, in every weight', designer(513)],
      ]),
    },
    {
      layout: 'banner_cards',
      list: entries(
        shapes.banner,
        [['saree-saffron-4', 'The Season Sale', 'Same hands. Up to 40% off.', landing('sale')]],
        {
          room: 'bottom',
          action_text: 'SHOP SALE',
          banner_timer: saleWindow(inHours(-30), endOfDay(2)),
        },
      ),
    },
    {
      layout: '2x_blocks',
      title: 'Where are you going?',
      list: entries(1, [
        [
          'banner/kurta-mustard',
          'Mehendi',
          'Sit down. Stand out.',
          collection('/occasion/mehendi-wear'),
        ],
        [
          'banner/lehenga-lilac',
          'Sangeet',
          'Made to be danced in',
          collection('/occasion/sangeet-wear'),
        ],
        [
          'banner/gown-black',
          'Cocktail',
          'Less lace, more nerve',
          collection('/occasion/cocktail-party-wear'),
        ],
        ['banner/saree-gold', 'Reception', 'The last word', collection('/occasion/reception-wear')],
      ]),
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
        ...entries(
          shapes.tallBanner,
          [
            [
              'lehenga-crimson-5',
              'Red, rewritten',
              'Four months of handwork. One entrance.',
              collection('/collection/women/bridal-lehengas'),
            ],
          ],
          { room: 'bottom', action_text: 'MEET THE LEHENGA' },
        ),
        ...entries(shapes.card, [
          ['lehenga-ivory-5', 'Ivory at noon', '', collection('/color/ivory-lehengas')],
          ['lehenga-blush-5', 'Blush by the sea', '', collection('/color/pink-lehengas')],
          ['saree-gold-5', 'Gold, unpolished', '', collection('/color/gold-sarees')],
          ['lehenga-emerald-5', 'Emerald after dark', '', collection('/color/green-lehengas')],
        ]),
      ],
    },
    {
      layout: 'trends_bg',
      title: 'Right now',
      view_all: viewAll(collection('/popular-styles')),
      list: entries(shapes.portrait, [
        ['saree-coral-6', 'The pre-draped saree'],
        ['kurta-powder-12', 'Powder blue', '', collection('/color/blue-kurta-sets')],
        ['anarkali-saffron-6', 'The big anarkali'],
        ['lehenga-sage-6', 'The light lehenga', '', collection('/price/lehengas-under-50000')],
      ]),
    },
    {
      layout: 'plain_image_centre',
      list: plainWords(),
    },
    {
      layout: 'two_blocks',
      title: 'Two of you',
      list: entries(
        shapes.half,
        [
          ['lehenga-wine-7', 'For her', '', landing('women')],
          ['sherwani-wine-7', 'For him', '', landing('men')],
        ],
        { room: 'bottom' },
      ),
    },
    {
      layout: 'celebrity_block',
      title: 'Celebrity Styles',
      view_all: viewAll({ url: '/celebrity-styles', url_tag: 'celebrity_collection' }),
      list: entries(shapes.tall, [
        [
          'portrait-midnight-8',
          'Leena Prakash',
          'in Farah Holm',
          product('/farah-holm/midnight-velvet-lehenga/100307'),
        ],
        [
          'portrait-rose-9',
          'Mira Dastan',
          'in Ilaira',
          product('/ilaira/rose-zardozi-lehenga-set/100214'),
        ],
        [
          'portrait-ivory-8',
          'Tanya Verghis',
          'in Rann Studio',
          product('/rann-studio/ivory-mirror-anarkali/100122'),
        ],
      ]),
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
        ...entries(
          shapes.banner,
          [['necklace-emerald-9', 'Uncut, unhurried', 'Polki from Chandni Vale', designer(515)]],
          onBanner,
        ),
        ...entries(
          shapes.tile,
          [
            [
              'earrings-ivory-9',
              'Moon pearls',
              'Jhumkas that answer back',
              collection('/collection/jewellery/earrings'),
            ],
            [
              'bangles-gold-9',
              'A full wrist',
              'Bangles, by the dozen',
              collection('/collection/jewellery/bangles'),
            ],
            [
              'necklace-crimson-9',
              'The red line',
              'Chokers with rubies',
              collection('/collection/jewellery/necklaces'),
            ],
          ],
          { action_text: 'SHOP NOW' },
        ),
      ],
    },
    {
      layout: '3x2_bullet_blocks',
      title: 'Begin with a colour',
      list: entries(1, [
        ['lehenga-rose-10', 'Rose', '', collection('/color/pink-lehengas')],
        ['lehenga-saffron-10', 'Saffron', '', collection('/color/yellow-lehengas')],
        ['lehenga-emerald-10', 'Emerald', '', collection('/color/green-lehengas')],
        ['lehenga-midnight-10', 'Midnight', '', collection('/color/blue-lehengas')],
        ['lehenga-ivory-10', 'Ivory', '', collection('/color/white-lehengas')],
        ['lehenga-wine-10', 'Wine', '', collection('/color/red-lehengas')],
      ]),
    },
    {
      layout: '2x_blocks_rect',
      title: 'The house gets dressed, too',
      view_all: viewAll(landing('home-decor')),
      list: entries(666 / 439, [
        ['lamp-sage-11', 'The Brass Lotus', 'Brass that ages well', designer(514)],
        [
          'cushions-mustard-11',
          'Cushions',
          'With opinions',
          collection('/collection/home-decor/cushions'),
        ],
      ]),
    },
    {
      layout: 'vanilla_banner',
      screen_title: 'Ready to ship',
      image: posterPath('ready-to-ship'),
      ...collection('/ready-to-ship'),
    },
    {
      layout: 'magazine_slider',
      list: [
        {
          image: photo('saree-lilac-13', shapes.page),
          title: 'Nine ways to pleat',
          description: 'A master draper on the fold that changes everything.',
          ...magazine('nine-ways-to-pleat'),
        },
        {
          image: photo('fabric-gold-13', shapes.page),
          title: 'Inside the karkhana',
          description: 'Eleven people, one border, two hundred hours.',
          ...magazine('inside-the-karkhana'),
        },
        {
          image: photo('sherwani-sage-13', shapes.page),
          title: 'The groom, unbuttoned',
          description: 'What to wear when the ceremony is over.',
          ...magazine('the-groom-unbuttoned'),
        },
      ],
    },
    { layout: 'trustpilot_review_slider', banner_title: 'WHAT YOU SAY' },
    {
      layout: 'feed_scroll_no',
      list: words('Notes from the atelier', [
        [
          'Silk remembers.',
          'Hang it, never fold it. It will forgive the odd wedding.',
          collection('/collection/women/sarees'),
        ],
        [
          'Order in April what you wear in July.',
          'Good hands take eight weeks. Great ones take twelve.',
          landing('wedding'),
        ],
        [
          'Buy the blouse first.',
          'It outlives the saree, and goes with everything.',
          collection('/collection/women/blouses'),
        ],
      ]),
    },
  ],
});
