/*
 * Builds the landing page of each department, plus those for weddings and the sale, as plain data:
 * a screen title and a list of cards in the order they are written. Rows of picture, heading, line
 * and destination go through block, which gives them the picture shape and look of its layout.
 * Cards that mix shapes, or have no pictures in their rows, are put together by hand from entry,
 * entries and words. The compiler checks a layout name given to block against its table, but takes
 * any string in a hand-written card. The pages are functions, so products, links and dates are
 * worked out anew at each call.
 */
import { departments } from '../data/catalogue/categories';
import { designer, designersPage, landing } from '../data/links';
import { photo } from '../data/photo';
import { newestStyles, popularStyles } from '../data/popular_styles';
import { endOfDay, inHours, saleWindow, seconds, viewAll, type LandingPage } from './card';
import { block, entries, entry, onBanner, shopNow, words } from './entries';
import { shapes } from './shapes';

/**
 * Rows in the first two blocks have no fourth item, so each leads to a listing found from the
 * first part of its picture name: 'lehenga-blush-60' looks for the first kind whose path contains
 * '/lehenga'. 'lehenga-rose-61' therefore leads to the same place, as colour and number play no
 * part. A new row of this sort needs a picture name that matches some kind, or building the page
 * throws. The later rows name an occasion or a designer instead; where they have no line, '' keeps
 * the destination in fourth place.
 */
export const women = (): LandingPage => ({
  screen_title: 'Women',
  cards: [
    block({ layout: 'banner_carousel' }, [
      ['lehenga-blush-60', 'Soft power', 'Blush, cut sharp'],
      ['saree-teal-60', 'The deep end', 'Sarees the colour of lagoons'],
      ['gown-black-60', 'After eight', 'Gowns that don’t wait'],
    ]),
    block(
      {
        layout: '2x_blocks_centre',
        title: 'What are you looking for?',
        view_all: viewAll('/collection/women'),
      },
      [
        ['lehenga-rose-61', 'Lehengas', 'For turning in'],
        ['saree-gold-61', 'Sarees', 'For entrances'],
        ['gown-lilac-61', 'Gowns', 'For exits'],
        ['kurta-mustard-61', 'Kurta sets', 'For everything else'],
        ['sharara-coral-61', 'Shararas', 'For wide steps'],
        ['anarkali-sage-61', 'Anarkalis', 'For spinning, once'],
      ],
    ),
    {
      layout: 'latest_products_slider_bg',
      title: 'New for her',
      view_all: viewAll('/new'),
      products: newestStyles(1),
    },
    block({ layout: 'trends_bg', title: 'Where to?', view_all: viewAll('/collection/women') }, [
      ['sharara-saffron-62', 'Mehendi', '', '/occasion/mehendi-wear'],
      ['lehenga-midnight-63', 'Sangeet', '', '/occasion/sangeet-wear'],
      ['gown-wine-62', 'Cocktail', '', '/occasion/cocktail-party-wear'],
      ['saree-ivory-62', 'Lunch', '', '/occasion/day-wear'],
    ]),
    block({ layout: 'entity_showcase', title: 'Made by', view_all: viewAll(designersPage) }, [
      ['lehenga-crimson-63', 'Ilaira', 'Skirts that move first', designer(501)],
      ['saree-blush-63', 'Devika Arul', 'The Kanjivaram, lightened', designer(505)],
      ['kurta-ivory-63', 'Zohra Linde', 'Chikankari, no nostalgia', designer(508)],
      ['gown-emerald-63', 'Oorja Sen', 'Drapes you step into', designer(511)],
    ]),
  ],
});

/**
 * Every row here names its destination. The pictures under 'banner/' could not do without: the
 * lookup cuts the name at the first hyphen, so 'banner/sherwani-midnight-71' would be searched for
 * as '/banner/sherwani' and not as '/sherwani'. The rows by the hour would otherwise lead to a
 * kind of garment rather than to an occasion. The two tailors get words at the foot of the picture
 * from the usual look of two_blocks, which brings no action text.
 */
export const men = (): LandingPage => ({
  screen_title: 'Men',
  cards: [
    block({ layout: 'banner_cards' }, [
      [
        'sherwani-ivory-70',
        'Stand straight',
        'The jacket does the rest',
        '/collection/men/sherwanis',
      ],
    ]),
    block({ layout: '2x_blocks', title: 'Start here' }, [
      ['banner/sherwani-midnight-71', 'Sherwanis', 'For saying yes', '/collection/men/sherwanis'],
      [
        'banner/bandhgala-wine-71',
        'Nehru jackets',
        'For saying little',
        '/collection/men/nehru-jackets',
      ],
      ['banner/mens-kurta-sage-71', 'Kurta sets', 'For saying hello', '/collection/men/kurta-sets'],
      ['banner/tuxedo-black-71', 'Tuxedos', 'For saying goodnight', '/collection/men/tuxedos'],
    ]),
    { layout: 'products_slider', title: 'New for him', products: newestStyles(2) },
    block(
      {
        layout: 'block_slider_bg',
        title: 'Dress for the hour',
        view_all: viewAll('/collection/men'),
      },
      [
        ['jacket-saffron-72', 'Haldi, 10 am', '', '/occasion/mens-haldi-wear'],
        ['sherwani-gold-72', 'Baraat, 6 pm', '', '/occasion/mens-wedding-wear'],
        ['tuxedo-midnight-72', 'Drinks, 9 pm', '', '/occasion/mens-cocktail-wear'],
      ],
    ),
    block({ layout: 'two_blocks', title: 'Two good tailors' }, [
      ['sherwani-emerald-73', 'Kavish Thane', '', designer(507)],
      ['bandhgala-powder-73', 'Neel Quarter', '', designer(513)],
    ]),
  ],
});

/**
 * Two blocks here are built by hand because their first picture has another shape than the rest,
 * while block gives one shape to all its rows. In five_blocks a tall banner comes first and four
 * cards follow, and the order of the list is what tells them apart. In 1fix_slider only the banner
 * takes onBanner, with its words at the foot; the tiles take shopNow, which has the same action
 * text but no place for words. The sub_heading of html_api holds markup, so a '<' or '&' in its
 * text has to be escaped.
 */
export const wedding = (): LandingPage => ({
  screen_title: 'Wedding',
  cards: [
    {
      layout: 'five_blocks',
      title: 'Here comes everybody',
      list: [
        entry(
          shapes.tallBanner,
          [
            'lehenga-crimson-80',
            'The bride',
            'Four months of handwork. One entrance.',
            '/collection/women/lehengas/bridal-lehengas',
          ],
          onBanner,
        ),
        ...entries(shapes.card, [
          ['sherwani-ivory-80', 'The groom', '', '/collection/men/sherwanis'],
          ['saree-gold-80', 'Her mother', '', '/collection/women/sarees'],
          ['lehenga-powder-80', 'The best friend', '', '/occasion/bridesmaid-wear'],
          ['bandhgala-wine-80', 'His brother', '', '/collection/men/nehru-jackets'],
        ]),
      ],
    },
    block({ layout: '2x_blocks', title: 'Five days, four outfits' }, [
      ['banner/sharara-mustard-81', 'Mehendi', 'Sit down. Stand out.', '/occasion/mehendi-wear'],
      ['banner/anarkali-saffron-81', 'Haldi', 'It will get messy', '/occasion/haldi-wear'],
      ['banner/lehenga-lilac-81', 'Sangeet', 'Made to be danced in', '/occasion/sangeet-wear'],
      ['banner/saree-emerald-81', 'Reception', 'The last word', '/occasion/reception-wear'],
    ]),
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
        entry(
          shapes.banner,
          [
            'necklace-gold-83',
            'The good box',
            'Pieces that will be fought over',
            landing('jewellery'),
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
              '/collection/jewellery/earrings',
            ],
            [
              'bangles-crimson-83',
              'Bangles',
              'The sound of her arriving',
              '/collection/jewellery/bangles',
            ],
          ],
          shopNow,
        ),
      ],
    },
    { layout: 'trustpilot_review_slider', banner_title: 'BRIDES TALK' },
  ],
});

/**
 * The carousel leads to two designers and the round of three to listings, so each picture can be
 * changed without moving its link. In the 'Worn with' rows the destination matters most: without
 * it 'lehenga-emerald-92' would open the listing for '/lehenga' and lose the green. The closing
 * notes come from words, which takes heading, line and destination but no picture, and repeats
 * 'From the bench' as the banner_title of every note. All three parts are required there, since
 * words has no picture name to find a listing from.
 */
export const jewellery = (): LandingPage => ({
  screen_title: 'Jewellery',
  cards: [
    block({ layout: 'banner_carousel' }, [
      ['necklace-emerald-90', 'Uncut, unhurried', 'Polki from Chandni Vale', designer(515)],
      ['earrings-ivory-90', 'Moon pearls', 'Mirai & Moti', designer(506)],
    ]),
    block({ layout: '3x2_bullet_blocks', title: 'Where will you wear it?' }, [
      ['earrings-gold-91', 'Ears', '', '/collection/jewellery/earrings'],
      ['necklace-crimson-91', 'Neck', '', '/collection/jewellery/necklaces'],
      ['bangles-gold-91', 'Wrists', '', '/collection/jewellery/bangles'],
    ]),
    { layout: 'products_slider', title: 'Fresh from the bench', products: newestStyles(5) },
    block({ layout: '2x_slider_arrow', title: 'Worn with' }, [
      [
        'lehenga-emerald-92',
        'Emeralds and velvet',
        'Green on green, for those who like to say it twice',
        '/color/green-lehengas',
      ],
      [
        'saree-ivory-92',
        'Pearls and tissue silk',
        'Two kinds of white, and neither of them shy',
        '/color/white-sarees',
      ],
      [
        'gown-black-92',
        'Gold and nothing else',
        'One good chain, one black gown, no explanation',
        '/color/black-gowns',
      ],
    ]),
    {
      layout: 'feed_scroll_no',
      list: words('From the bench', [
        [
          'Pearls want to be worn.',
          'Skin keeps them bright. A drawer does not.',
          '/collection/jewellery/earrings',
        ],
        [
          'Perfume first, stones second.',
          'Give it a minute in between.',
          '/collection/jewellery/necklaces',
        ],
        [
          'Bangles travel upright.',
          'On a rolled dupatta, never in a pile.',
          '/collection/jewellery/bangles',
        ],
      ]),
    },
  ],
});

/**
 * The name must equal one in departments to the letter, capitals and spaces included. No match
 * leaves find with undefined, and reading its id throws, which stops the whole sale page and not
 * just one tile. Looking the id up by name keeps the link right if the ids in the catalogue
 * change.
 */
const onSaleIn = (department: string): string =>
  `/on-sale?main_category_id=${departments.find(({ name }) => name === department)!.id}`;

/**
 * The clock at the top and the timer on the banners both end at endOfDay(2), so change them
 * together. Called on a Monday at 10:00 UTC, that is Thursday 00:00 UTC, 62 hours ahead, and it
 * stays so until Monday is over. The start, 30 hours back, is Sunday 04:00 and moves with every
 * call, so the window is already open. The clock takes whole seconds, the banners ISO strings. The
 * timer is passed as a look, which puts it on both banner entries and not on the block. The tile
 * 'Home' asks for 'Home Decor', as the lookup goes by the catalogue's name.
 */
export const sale = (): LandingPage => ({
  screen_title: 'Sale',
  cards: [
    {
      layout: 'timer_v1',
      section_heading: 'The Season Sale',
      section_sub_heading: 'Ends in',
      end_timestamp: seconds(endOfDay(2)),
    },
    block(
      { layout: 'banner_cards' },
      [
        ['lehenga-saffron-100', 'Up to 40% off lehengas', 'Same hands. Kinder price.', '/on-sale'],
        [
          'saree-rose-100',
          'Sarees from ₹9,900',
          'Six yards, one bargain',
          '/price/sarees-under-25000',
        ],
      ],
      { ...onBanner, banner_timer: saleWindow(inHours(-30), endOfDay(2)) },
    ),
    {
      layout: '4x_squares',
      title: 'By budget',
      list: words('By budget', [
        ['UNDER ₹10,000', '', '/price/under-10000'],
        ['UNDER ₹25,000', '', '/price/under-25000'],
        ['UNDER ₹50,000', '', '/price/under-50000'],
      ]),
    },
    { layout: 'products_slider_bg', title: 'Going fast', products: popularStyles(1) },
    block(
      { layout: '2x_blocks_bg', title: 'By department' },
      [
        ['gown-coral-101', 'Women', '', onSaleIn('Women')],
        ['jacket-teal-101', 'Men', '', onSaleIn('Men')],
        ['earrings-rose-101', 'Jewellery', '', onSaleIn('Jewellery')],
        ['cushions-coral-101', 'Home', '', onSaleIn('Home Decor')],
      ],
      { room: 'bottom' },
    ),
  ],
});

/**
 * Nothing here depends on the clock or on a choice of products. Every row names its destination,
 * and several share one: three tables lead to tableware and two candles to candles. The name of a
 * picture would not do for 'lamp-sage-111', which leads to designer 514, while 'lamp-gold-112'
 * leads to the lamps. The blocks differ in shape through their layout alone, so changing
 * 2x_slider_dot to another name also changes the proportions asked of photo, here 182 / 259.
 */
export const homeDecor = (): LandingPage => ({
  screen_title: 'Home & Decor',
  cards: [
    block({ layout: 'banner_cards' }, [
      [
        'table-ivory-110',
        'Set for twelve',
        'Brass, linen and one good argument',
        '/collection/home-decor/tableware',
      ],
    ]),
    block({ layout: '2x_blocks_rect', title: 'Room by room' }, [
      [
        'cushions-mustard-111',
        'The sofa',
        'Cushions with opinions',
        '/collection/home-decor/cushions',
      ],
      ['lamp-sage-111', 'The shelf', 'Brass that ages well', designer(514)],
      ['table-blush-111', 'The table', 'Linen, ironed or not', '/collection/home-decor/tableware'],
      ['candle-ivory-111', 'The hall', 'First things first', '/collection/home-decor/candles'],
    ]),
    block({ layout: '2x_slider_dot', title: 'Bring something' }, [
      [
        'lamp-gold-112',
        'For the new flat',
        'A light for the first night',
        '/collection/home-decor/lamps',
      ],
      [
        'table-teal-112',
        'For the hosts',
        'They will set it at once',
        '/collection/home-decor/tableware',
      ],
      [
        'candle-rose-112',
        'For no reason',
        'The best one there is',
        '/collection/home-decor/candles',
      ],
    ]),
  ],
});

/**
 * The picture names all begin with 'kids', so the lookup by name would send every row to the same
 * first match for '/kids'. The fourth item is what parts girls, boys and sets, and a new row
 * without it would lose that difference. The view_all link belongs to the block's head and stays
 * on the block; block does not copy it to the three entries.
 */
export const kids = (): LandingPage => ({
  screen_title: 'Kids',
  cards: [
    block({ layout: 'banner_cards' }, [
      [
        'kids-coral-120',
        'Small clothes, big days',
        'Soft inside. Sequins outside.',
        '/collection/kids',
      ],
    ]),
    block({ layout: '2x_blocks_centre', title: 'Who is it for?' }, [
      ['kids-rose-123', 'Girls', 'Skirts built for running', '/collection/kids/girls'],
      ['kids-powder-121', 'Boys', 'Pockets, at last', '/collection/kids/boys'],
    ]),
    block(
      {
        layout: 'block_slider_bg',
        title: 'Dressed for the cousins',
        view_all: viewAll('/collection/kids'),
      },
      [
        ['kids-teal-1', 'Brother and sister', '', '/collection/kids/sets'],
        ['kids-mustard-1', 'The ring bearer', '', '/collection/kids/boys'],
        ['kids-lilac-1', 'Photographs at six', '', '/collection/kids/sets'],
      ],
    ),
  ],
});

/**
 * The pictures are named 'bag' and 'shoes' but the listings 'clutches' and 'juttis', so a path
 * cannot be found from the name: '/bag' is no part of '/collection/accessories/clutches'. Each row
 * must therefore say where it leads. In the colour block the title is free and the path uses a
 * broader colour: Emerald and Teal both open green listings, one of clutches and one of juttis,
 * and Midnight opens blue. Renaming a title leaves its link as it is.
 */
export const accessories = (): LandingPage => ({
  screen_title: 'Accessories',
  cards: [
    block({ layout: 'banner_cards' }, [
      ['bag-wine-130', 'Room for a lipstick', 'And a secret', '/collection/accessories/clutches'],
    ]),
    block({ layout: '2x_blocks_centre', title: 'The last five per cent' }, [
      ['bag-gold-131', 'Clutches', 'Hold that', '/collection/accessories/clutches'],
      ['shoes-rose-131', 'Juttis', 'Stand there', '/collection/accessories/juttis'],
    ]),
    block(
      {
        layout: 'trends_bg',
        title: 'Pick a colour, carry it',
        view_all: viewAll('/collection/accessories'),
      },
      [
        ['bag-emerald-132', 'Emerald', '', '/color/green-clutches'],
        ['shoes-gold-132', 'Gold', '', '/color/gold-juttis'],
        ['bag-midnight-132', 'Midnight', '', '/color/blue-clutches'],
        ['shoes-teal-132', 'Teal', '', '/color/green-juttis'],
      ],
    ),
  ],
});
