import { popularStyles } from '../data/popular_styles';
import {
  collection,
  designer,
  endOfDay,
  inHours,
  landing,
  saleWindow,
  seconds,
  viewAll,
  type LandingPage,
} from './card';
import { entries, onBanner, words } from './entries';
import { photo } from '../data/photo';
import { shapes } from './shapes';

const over = { room: 'bottom' } as const;

export const women = (): LandingPage => ({
  screen_title: 'Women',
  cards: [
    {
      layout: 'banner_carousel',
      list: entries(
        shapes.banner,
        [
          ['lehenga-blush-60', 'Soft power', 'Blush, cut sharp'],
          ['saree-teal-60', 'The deep end', 'Sarees the colour of lagoons'],
          ['gown-black-60', 'After eight', 'Gowns that don’t wait'],
        ],
        onBanner,
      ),
    },
    {
      layout: '2x_blocks_centre',
      title: 'What are you looking for?',
      view_all: viewAll(collection('/collection/women')),
      list: entries(1, [
        ['lehenga-rose-61', 'Lehengas', 'For turning in'],
        ['saree-gold-61', 'Sarees', 'For entrances'],
        ['gown-lilac-61', 'Gowns', 'For exits'],
        ['kurta-mustard-61', 'Kurta sets', 'For everything else'],
        ['sharara-coral-61', 'Shararas', 'For wide steps'],
        ['anarkali-sage-61', 'Anarkalis', 'For spinning, once'],
      ]),
    },
    {
      layout: 'latest_products_slider_bg',
      title: 'New for her',
      view_all: viewAll(collection('/new')),
      list: popularStyles(1),
    },
    {
      layout: 'trends_bg',
      title: 'Where to?',
      view_all: viewAll(collection('/collection/women')),
      list: entries(shapes.portrait, [
        ['sharara-saffron-62', 'Mehendi', '', collection('/occasion/mehendi-wear')],
        ['lehenga-midnight-63', 'Sangeet', '', collection('/occasion/sangeet-wear')],
        ['gown-wine-62', 'Cocktail', '', collection('/occasion/cocktail-party-wear')],
        ['saree-ivory-62', 'Lunch', '', collection('/occasion/day-wear')],
      ]),
    },
    {
      layout: 'entity_showcase',
      title: 'Made by',
      view_all: viewAll({ url: '/designers', url_tag: 'designers' }),
      list: entries(shapes.strip, [
        ['lehenga-crimson-63', 'Ilaira', 'Skirts that move first', designer(501)],
        ['saree-blush-63', 'Devika Arul', 'The Kanjivaram, lightened', designer(505)],
        ['kurta-ivory-63', 'Zohra Linde', 'Chikankari, no nostalgia', designer(508)],
        ['gown-emerald-63', 'Oorja Sen', 'Drapes you step into', designer(511)],
      ]),
    },
  ],
});

export const men = (): LandingPage => ({
  screen_title: 'Men',
  cards: [
    {
      layout: 'banner_cards',
      list: entries(
        shapes.banner,
        [
          [
            'sherwani-ivory-70',
            'Stand straight',
            'The jacket does the rest',
            collection('/collection/men/sherwanis'),
          ],
        ],
        onBanner,
      ),
    },
    {
      layout: '2x_blocks',
      title: 'Start here',
      list: entries(1, [
        [
          'banner/sherwani-midnight-71',
          'Sherwanis',
          'For saying yes',
          collection('/collection/men/sherwanis'),
        ],
        [
          'banner/bandhgala-wine-71',
          'Nehru jackets',
          'For saying little',
          collection('/collection/men/nehru-jackets'),
        ],
        [
          'banner/mens-kurta-sage-71',
          'Kurta sets',
          'For saying hello',
          collection('/collection/men/kurta-sets'),
        ],
        [
          'banner/tuxedo-black-71',
          'Tuxedos',
          'For saying goodnight',
          collection('/collection/men/tuxedos'),
        ],
      ]),
    },
    { layout: 'products_slider', title: 'New for him', list: popularStyles(2) },
    {
      layout: 'block_slider_bg',
      title: 'Dress for the hour',
      view_all: viewAll(collection('/collection/men')),
      list: entries(shapes.tall, [
        ['jacket-saffron-72', 'Haldi, 10 am', '', collection('/occasion/mens-haldi-wear')],
        ['sherwani-gold-72', 'Baraat, 6 pm', '', collection('/occasion/mens-wedding-wear')],
        ['tuxedo-midnight-72', 'Drinks, 9 pm', '', collection('/occasion/mens-cocktail-wear')],
      ]),
    },
    {
      layout: 'two_blocks',
      title: 'Two good tailors',
      list: entries(
        shapes.half,
        [
          ['sherwani-emerald-73', 'Kavish Thane', '', designer(507)],
          ['bandhgala-powder-73', 'Neel Quarter', '', designer(513)],
        ],
        over,
      ),
    },
  ],
});

export const wedding = (): LandingPage => ({
  screen_title: 'Wedding',
  cards: [
    {
      layout: 'five_blocks',
      title: 'Here comes everybody',
      list: [
        ...entries(
          shapes.tallBanner,
          [
            [
              'lehenga-crimson-80',
              'The bride',
              'Four months of handwork. One entrance.',
              collection('/collection/women/bridal-lehengas'),
            ],
          ],
          onBanner,
        ),
        ...entries(shapes.card, [
          ['sherwani-ivory-80', 'The groom', '', collection('/collection/men/sherwanis')],
          ['saree-gold-80', 'Her mother', '', collection('/collection/women/sarees')],
          ['lehenga-powder-80', 'The best friend', '', collection('/occasion/bridesmaid-wear')],
          ['bandhgala-wine-80', 'His brother', '', collection('/collection/men/nehru-jackets')],
        ]),
      ],
    },
    {
      layout: '2x_blocks',
      title: 'Five days, four outfits',
      list: entries(1, [
        [
          'banner/sharara-mustard-81',
          'Mehendi',
          'Sit down. Stand out.',
          collection('/occasion/mehendi-wear'),
        ],
        [
          'banner/anarkali-saffron-81',
          'Haldi',
          'It will get messy',
          collection('/occasion/haldi-wear'),
        ],
        [
          'banner/lehenga-lilac-81',
          'Sangeet',
          'Made to be danced in',
          collection('/occasion/sangeet-wear'),
        ],
        [
          'banner/saree-emerald-81',
          'Reception',
          'The last word',
          collection('/occasion/reception-wear'),
        ],
      ]),
    },
    {
      layout: 'html_api',
      heading: 'An outfit in mind?',
      sub_heading: '<p>Tell us about the day. A stylist writes back <b>within 24 hours</b>.</p>',
      image: photo('lehenga-rose-82', 3 / 4, 'bottom'),
    },
    {
      layout: '1fix_slider',
      title: 'Something old, something gold',
      view_all: viewAll(landing('jewellery')),
      list: [
        ...entries(
          shapes.banner,
          [
            [
              'necklace-gold-83',
              'The good box',
              'Pieces that will be fought over',
              landing('jewellery'),
            ],
          ],
          onBanner,
        ),
        ...entries(
          shapes.tile,
          [
            [
              'earrings-emerald-83',
              'Jhumkas',
              'They hear everything first',
              collection('/collection/jewellery/earrings'),
            ],
            [
              'bangles-crimson-83',
              'Bangles',
              'The sound of her arriving',
              collection('/collection/jewellery/bangles'),
            ],
          ],
          { action_text: 'SHOP NOW' },
        ),
      ],
    },
    { layout: 'trustpilot_review_slider', banner_title: 'BRIDES TALK' },
  ],
});

export const jewellery = (): LandingPage => ({
  screen_title: 'Jewellery',
  cards: [
    {
      layout: 'banner_carousel',
      list: entries(
        shapes.banner,
        [
          ['necklace-emerald-90', 'Uncut, unhurried', 'Polki from Chandni Vale', designer(515)],
          ['earrings-ivory-90', 'Moon pearls', 'Mirai & Moti', designer(506)],
        ],
        onBanner,
      ),
    },
    {
      layout: '3x2_bullet_blocks',
      title: 'Where will you wear it?',
      list: entries(1, [
        ['earrings-gold-91', 'Ears', '', collection('/collection/jewellery/earrings')],
        ['necklace-crimson-91', 'Neck', '', collection('/collection/jewellery/necklaces')],
        ['bangles-gold-91', 'Wrists', '', collection('/collection/jewellery/bangles')],
      ]),
    },
    { layout: 'products_slider', title: 'Fresh from the bench', list: popularStyles(5) },
    {
      layout: '2x_slider_arrow',
      title: 'Worn with',
      list: entries(182 / 230, [
        [
          'lehenga-emerald-92',
          'Emeralds and velvet',
          'Green on green, for those who like to say it twice',
          collection('/color/green-lehengas'),
        ],
        [
          'saree-ivory-92',
          'Pearls and tissue silk',
          'Two kinds of white, and neither of them shy',
          collection('/color/white-sarees'),
        ],
        [
          'gown-black-92',
          'Gold and nothing else',
          'One good chain, one black gown, no explanation',
          collection('/color/black-gowns'),
        ],
      ]),
    },
    {
      layout: 'feed_scroll_no',
      list: words('From the bench', [
        [
          'Pearls want to be worn.',
          'Skin keeps them bright. A drawer does not.',
          collection('/collection/jewellery/earrings'),
        ],
        [
          'Perfume first, stones second.',
          'Give it a minute in between.',
          collection('/collection/jewellery/necklaces'),
        ],
        [
          'Bangles travel upright.',
          'On a rolled dupatta, never in a pile.',
          collection('/collection/jewellery/bangles'),
        ],
      ]),
    },
  ],
});

export const sale = (): LandingPage => ({
  screen_title: 'Sale',
  cards: [
    {
      layout: 'timer_v1',
      section_heading: 'The Season Sale',
      section_sub_heading: 'Ends in',
      end_timestamp: seconds(endOfDay(2)),
    },
    {
      layout: 'banner_cards',
      list: entries(
        shapes.banner,
        [
          [
            'lehenga-saffron-100',
            'Up to 40% off lehengas',
            'Same hands. Kinder price.',
            collection('/on-sale'),
          ],
          [
            'saree-rose-100',
            'Sarees from ₹9,900',
            'Six yards, one bargain',
            collection('/price/sarees-under-25000'),
          ],
        ],
        { ...onBanner, banner_timer: saleWindow(inHours(-30), endOfDay(2)) },
      ),
    },
    {
      layout: '4x_squares',
      title: 'By budget',
      list: words('By budget', [
        ['UNDER ₹10,000', '', collection('/price/under-10000')],
        ['UNDER ₹25,000', '', collection('/price/under-25000')],
        ['UNDER ₹50,000', '', collection('/price/under-50000')],
      ]),
    },
    { layout: 'products_slider_bg', title: 'Going fast', list: popularStyles(1) },
    {
      layout: '2x_blocks_bg',
      title: 'By department',
      list: entries(
        1,
        [
          ['gown-coral-101', 'Women', '', collection('/on-sale?main_category_id=1')],
          ['jacket-teal-101', 'Men', '', collection('/on-sale?main_category_id=2')],
          ['earrings-rose-101', 'Jewellery', '', collection('/on-sale?main_category_id=3')],
          ['cushions-coral-101', 'Home', '', collection('/on-sale?main_category_id=4')],
        ],
        over,
      ),
    },
  ],
});

export const homeDecor = (): LandingPage => ({
  screen_title: 'Home & Decor',
  cards: [
    {
      layout: 'banner_cards',
      list: entries(
        shapes.banner,
        [
          [
            'table-ivory-110',
            'Set for twelve',
            'Brass, linen and one good argument',
            collection('/collection/home-decor/tableware'),
          ],
        ],
        onBanner,
      ),
    },
    {
      layout: '2x_blocks_rect',
      title: 'Room by room',
      list: entries(666 / 439, [
        [
          'cushions-mustard-111',
          'The sofa',
          'Cushions with opinions',
          collection('/collection/home-decor/cushions'),
        ],
        ['lamp-sage-111', 'The shelf', 'Brass that ages well', designer(514)],
        [
          'table-blush-111',
          'The table',
          'Linen, ironed or not',
          collection('/collection/home-decor/tableware'),
        ],
        [
          'candle-ivory-111',
          'The hall',
          'First things first',
          collection('/collection/home-decor/candles'),
        ],
      ]),
    },
    {
      layout: '2x_slider_dot',
      title: 'Bring something',
      list: entries(182 / 259, [
        [
          'lamp-gold-112',
          'For the new flat',
          'A light for the first night',
          collection('/collection/home-decor/lamps'),
        ],
        [
          'table-teal-112',
          'For the hosts',
          'They will set it at once',
          collection('/collection/home-decor/tableware'),
        ],
        [
          'candle-rose-112',
          'For no reason',
          'The best one there is',
          collection('/collection/home-decor/candles'),
        ],
      ]),
    },
  ],
});

export const kids = (): LandingPage => ({
  screen_title: 'Kids',
  cards: [
    {
      layout: 'banner_cards',
      list: entries(
        shapes.banner,
        [
          [
            'kids-coral-120',
            'Small clothes, big days',
            'Soft inside. Sequins outside.',
            collection('/collection/kids'),
          ],
        ],
        onBanner,
      ),
    },
    {
      layout: '2x_blocks_centre',
      title: 'Who is it for?',
      list: entries(1, [
        [
          'kids-rose-123',
          'Girls',
          'Skirts built for running',
          collection('/collection/kids/girls'),
        ],
        ['kids-powder-121', 'Boys', 'Pockets, at last', collection('/collection/kids/boys')],
      ]),
    },
    {
      layout: 'block_slider_bg',
      title: 'Dressed for the cousins',
      view_all: viewAll(collection('/collection/kids')),
      list: entries(shapes.tall, [
        ['kids-teal-1', 'Brother and sister', '', collection('/collection/kids/sets')],
        ['kids-mustard-1', 'The ring bearer', '', collection('/collection/kids/boys')],
        ['kids-lilac-1', 'Photographs at six', '', collection('/collection/kids/sets')],
      ]),
    },
  ],
});

export const accessories = (): LandingPage => ({
  screen_title: 'Accessories',
  cards: [
    {
      layout: 'banner_cards',
      list: entries(
        shapes.banner,
        [
          [
            'bag-wine-130',
            'Room for a lipstick',
            'And a secret',
            collection('/collection/accessories/clutches'),
          ],
        ],
        onBanner,
      ),
    },
    {
      layout: '2x_blocks_centre',
      title: 'The last five per cent',
      list: entries(1, [
        ['bag-gold-131', 'Clutches', 'Hold that', collection('/collection/accessories/clutches')],
        ['shoes-rose-131', 'Juttis', 'Stand there', collection('/collection/accessories/juttis')],
      ]),
    },
    {
      layout: 'trends_bg',
      title: 'Pick a colour, carry it',
      view_all: viewAll(collection('/collection/accessories')),
      list: entries(shapes.portrait, [
        ['bag-emerald-132', 'Emerald', '', collection('/color/green-clutches')],
        ['shoes-gold-132', 'Gold', '', collection('/color/gold-juttis')],
        ['bag-midnight-132', 'Midnight', '', collection('/color/blue-clutches')],
        ['shoes-teal-132', 'Teal', '', collection('/color/green-juttis')],
      ]),
    },
  ],
});
