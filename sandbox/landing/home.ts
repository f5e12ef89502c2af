/*
 * Builds the home page as data: a menu of round shortcuts, then the cards in the order they are
 * written. Blocks with pictures of one shape go through block; those that mix a large first
 * picture with smaller ones join entry and entries; the others are written out as cards, with
 * words or plainWords filling some of their lists. Links, pictures and products come from the data
 * modules while the page is built, and nothing is kept between calls. A failing lookup in one row
 * therefore stops the whole page, and the sale timer is fresh each time.
 */
import {
  celebrityStyles,
  designer,
  designersPage,
  landing,
  linkTo,
  product,
  sitePage,
} from '../data/links';
import { photo } from '../data/photo';
import { newestStyles, popularStyles } from '../data/popular_styles';
import { posterPath } from '../data/posters';
import { endOfDay, inHours, saleWindow, viewAll, type LandingPage } from './card';
import { block, entries, entry, onBanner, plainWords, shopNow, shortcut, words } from './entries';
import { shapes } from './shapes';

/**
 * Gives the link fields of a story, to be spread into its card. The argument is only the last part
 * of the path, with no slash before it: 'nine-ways-to-pleat' becomes
 * 'magazine/nine-ways-to-pleat'. The stories are written out instead of going through entry
 * because they use title and description, where entry would fill section_heading,
 * section_sub_heading and banner_title. Spread last, these fields win over any of the same name
 * written above them in the card.
 */
const magazine = (story: string) => sitePage(`magazine/${story}`);

/**
 * Rows with two or three items, such as 'saree-emerald-2' and 'saree-coral-6', lead to the listing
 * that fits the picture name; an empty third item only makes room for a destination. The look
 * given to the sale banner is laid over the usual one, so 'SHOP SALE' replaces 'SHOP NOW'. Its
 * timer ends at endOfDay(2), as on the sale page, and both must change together for the countdowns
 * to agree. In five_blocks and 1fix_slider the large picture has to stay first. The vanilla_banner
 * has no list: its picture and link sit on the block itself.
 */
export const home = (): LandingPage => ({
  screen_title: 'Home',
  bullet_menu: [
    shortcut('Women', landing('women'), 'lehenga-rose'),
    shortcut('Men', landing('men'), 'sherwani-midnight'),
    shortcut('Wedding', landing('wedding'), 'couple-crimson'),
    shortcut('Jewellery', landing('jewellery'), 'necklace-emerald'),
    shortcut('New', '/new', 'gown-lilac'),
    shortcut('Sale', landing('sale'), 'saree-saffron'),
    shortcut('Home', landing('home-decor'), 'lamp-sage'),
    shortcut('Kids', landing('kids'), 'kids-coral'),
  ],
  cards: [
    block({ layout: 'banner_carousel' }, [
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
        '/occasion/cocktail-party-wear',
      ],
    ]),
    block({ layout: 'entity_showcase', title: 'Names to know', view_all: viewAll(designersPage) }, [
      ['lehenga-rose-12', 'Ilaira', 'Skirts that move first', designer(501)],
      ['gown-wine-3', 'Tamasin Roy', 'One sleeve. Enough said.', designer(512)],
      ['anarkali-ivory-3', 'Rann Studio', 'Salt white. Mirror. Sun.', designer(504)],
      ['saree-blush-3', 'Devika Arul', 'Kanjivaram, lightened', designer(505)],
      ['jacket-midnight-12', 'Neel Quarter', 'Indigo, in every weight', designer(513)],
    ]),
    block(
      { layout: 'banner_cards' },
      [['saree-saffron-4', 'The Season Sale', 'Same hands. Up to 40% off.', landing('sale')]],
      {
        room: 'bottom',
        action_text: 'SHOP SALE',
        banner_timer: saleWindow(inHours(-30), endOfDay(2)),
      },
    ),
    block({ layout: '2x_blocks', title: 'Where are you going?' }, [
      ['banner/kurta-mustard', 'Mehendi', 'Sit down. Stand out.', '/occasion/mehendi-wear'],
      ['banner/lehenga-lilac', 'Sangeet', 'Made to be danced in', '/occasion/sangeet-wear'],
      ['banner/gown-black', 'Cocktail', 'Less lace, more nerve', '/occasion/cocktail-party-wear'],
      ['banner/saree-gold', 'Reception', 'The last word', '/occasion/reception-wear'],
    ]),
    {
      layout: 'latest_products_slider_bg',
      title: 'Just landed',
      view_all: viewAll('/new'),
      products: newestStyles(1),
    },
    {
      layout: 'five_blocks',
      title: 'The bride, five ways',
      view_all: viewAll(landing('wedding')),
      list: [
        entry(
          shapes.tallBanner,
          [
            'lehenga-crimson-5',
            'Red, rewritten',
            'Four months of handwork. One entrance.',
            '/collection/women/lehengas/bridal-lehengas',
          ],
          { room: 'bottom', action_text: 'MEET THE LEHENGA' },
        ),
        ...entries(shapes.card, [
          ['lehenga-ivory-5', 'Ivory at noon', '', '/color/ivory-lehengas'],
          ['lehenga-blush-5', 'Blush by the sea', '', '/color/pink-lehengas'],
          ['saree-gold-5', 'Gold, unpolished', '', '/color/gold-sarees'],
          ['lehenga-emerald-5', 'Emerald after dark', '', '/color/green-lehengas'],
        ]),
      ],
    },
    block({ layout: 'trends_bg', title: 'Right now', view_all: viewAll('/popular-styles') }, [
      ['saree-coral-6', 'The pre-draped saree'],
      ['kurta-powder-12', 'Powder blue', '', '/color/blue-kurta-sets'],
      ['anarkali-saffron-6', 'The big anarkali'],
      ['lehenga-sage-6', 'The light lehenga', '', '/price/lehengas-under-50000'],
    ]),
    {
      layout: 'plain_image_centre',
      list: plainWords(),
    },
    block({ layout: 'two_blocks', title: 'Two of you' }, [
      ['lehenga-wine-7', 'For her', '', landing('women')],
      ['sherwani-wine-7', 'For him', '', landing('men')],
    ]),
    {
      layout: 'popular_products_slider_bg',
      title: 'Popular styles',
      view_all: viewAll('/popular-styles'),
      products: popularStyles(),
    },
    {
      layout: '1fix_slider',
      title: 'Finish with stones',
      view_all: viewAll(landing('jewellery')),
      list: [
        entry(
          shapes.banner,
          ['necklace-emerald-9', 'Uncut, unhurried', 'Polki from Chandni Vale', designer(515)],
          onBanner,
        ),
        ...entries(
          shapes.tile,
          [
            [
              'earrings-ivory-9',
              'Moon pearls',
              'Jhumkas that answer back',
              '/collection/jewellery/earrings',
            ],
            [
              'bangles-gold-9',
              'A full wrist',
              'Bangles, by the dozen',
              '/collection/jewellery/bangles',
            ],
            [
              'necklace-crimson-9',
              'The red line',
              'Chokers with rubies',
              '/collection/jewellery/necklaces',
            ],
          ],
          shopNow,
        ),
      ],
    },
    block(
      {
        layout: 'celebrity_block_bg',
        title: 'Celebrity Styles',
        view_all: viewAll(celebrityStyles),
      },
      [
        ['portrait-midnight-8', 'Leena Prakash', 'in Farah Holm', product(100_307)],
        ['portrait-rose-9', 'Mira Dastan', 'in Ilaira', product(100_214)],
        ['portrait-ivory-8', 'Tanya Verghis', 'in Rann Studio', product(100_122)],
      ],
    ),
    block({ layout: '3x2_bullet_blocks', title: 'Begin with a colour' }, [
      ['lehenga-rose-10', 'Rose', '', '/color/pink-lehengas'],
      ['lehenga-saffron-10', 'Saffron', '', '/color/yellow-lehengas'],
      ['lehenga-emerald-10', 'Emerald', '', '/color/green-lehengas'],
      ['lehenga-midnight-10', 'Midnight', '', '/color/blue-lehengas'],
      ['lehenga-ivory-10', 'Ivory', '', '/color/white-lehengas'],
      ['lehenga-wine-10', 'Wine', '', '/color/red-lehengas'],
    ]),
    block(
      {
        layout: '2x_blocks_rect',
        title: 'The house gets dressed, too',
        view_all: viewAll(landing('home-decor')),
      },
      [
        ['lamp-sage-11', 'The Brass Lotus', 'Brass that ages well', designer(514)],
        ['cushions-mustard-11', 'Cushions', 'With opinions', '/collection/home-decor/cushions'],
      ],
    ),
    {
      layout: 'vanilla_banner',
      screen_title: 'Ready to ship',
      image: posterPath('ready-to-ship'),
      ...linkTo('/ready-to-ship'),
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
          '/collection/women/sarees',
        ],
        [
          'Order in April what you wear in July.',
          'Good hands take eight weeks. Great ones take twelve.',
          landing('wedding'),
        ],
        [
          'Buy the blouse first.',
          'It outlives the saree, and goes with everything.',
          '/collection/women/blouses',
        ],
      ]),
    },
  ],
});
