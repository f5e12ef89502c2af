import { photo } from '../data/photo';
import { posterPath } from '../data/posters';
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
  sitePage,
  viewAll,
  type Card,
  type LandingPage,
} from './card';
import { entries, onBanner, plainWords, words, type Entry } from './entries';
import { shapes } from './shapes';

const everyButton = {
  view_all: viewAll(collection('/collection/women')),
  go_to_blog: button('GO TO BLOG', sitePage('magazine')),
  shop_new_arrivals: button('SHOP NEW', collection('/new')),
  shop_sale: button('SHOP SALE', landing('sale')),
};

const banners = (): Card[] => [
  {
    layout: 'banner_carousel',
    title: 'How to make an entrance',
    list: entries(
      shapes.banner,
      [
        ['lehenga-rose', 'First, the skirt', 'Eleven metres of it'],
        ['lehenga-emerald', 'Then, the colour', 'Green is the new red'],
        ['lehenga-midnight', 'At last, the night', 'Wear stars'],
      ],
      onBanner,
    ),
  },
  {
    layout: 'banner_cards',
    title: 'While it lasts',
    ...everyButton,
    list: [
      {
        image: photo('lehenga-saffron-31', shapes.banner, 'bottom'),
        section_heading: 'Ends tonight',
        section_sub_heading: 'A third off the festive edit',
        action_text: 'SHOP SALE',
        banner_timer: saleWindow(inHours(-20), endOfDay(0)),
        ...landing('sale'),
      },
      {
        image: photo('lehenga-wine-32', shapes.banner, 'bottom'),
        section_heading: 'You missed a good one',
        action_text: 'SEE WHAT IS LEFT',
        banner_timer: saleWindow(inHours(-72), inHours(-1)),
        ...landing('sale'),
      },
      {
        image: photo('lehenga-powder-33', shapes.banner),
        banner_title: 'Blue lehengas',
        ...collection('/color/blue-lehengas'),
        banner_timer: saleWindow(inHours(24), inHours(72)),
      },
    ],
  },
  {
    layout: 'vanilla_banner',
    screen_title: 'Sale countdown',
    image: posterPath('season-sale'),
    banner_timer: saleWindow(inHours(-5), endOfDay(1), { position: 'RIGHT', color: 'WHITE' }),
    ...landing('sale'),
  },
  {
    layout: 'multi_vanilla_banner',
    list: [
      {
        screen_title: 'Ready to ship',
        image: posterPath('ready-to-ship'),
        ...collection('/ready-to-ship'),
      },
      {
        screen_title: 'Sale over',
        image: photo('kurta-coral-36', shapes.wide),
        banner_timer: saleWindow(inHours(-48), inHours(-2), { position: 'RIGHT', color: 'BLACK' }),
        ...landing('sale'),
      },
    ],
  },
  {
    layout: 'designer_banner',
    image: photo('saree-ivory-37', shapes.banner, 'right'),
    description:
      'Devika Arul learned to weave before she learned to write. Her Kanjivarams weigh half as much and last twice as long.',
  },
];

const looks: Entry[] = [
  ['lehenga-rose', 'Lehengas', 'For turning in'],
  ['saree-teal', 'Sarees', 'For entrances'],
  ['gown-lilac', 'Gowns', 'For exits'],
  ['kurta-mustard', 'Kurta sets', 'For everything else'],
  ['lehenga-crimson', 'Red carpet', 'Long skirts, longer looks'],
  ['saree-gold', 'Gold standard', 'Tissue silk by the yard'],
  ['sharara-saffron', 'Wide awake', 'For the morning after'],
  ['gown-teal', 'Deep end', 'The colour of lagoons'],
  ['anarkali-ivory', 'Clean slate', 'White, with mirrors'],
  ['lehenga-emerald', 'Green room', 'Worn before the show'],
  ['saree-coral', 'Slow sunset', 'Six yards of evening'],
  ['gown-midnight', 'Last train', 'Velvet, and no hurry'],
  ['anarkali-rose-4', 'Full circle', 'Eight metres at the hem'],
];

/** Some of them; each block begins with another, so that no two look the same. */
const some = (count: number, first: number): Entry[] =>
  [...looks, ...looks].slice(first, first + count);

const grids = (): Card[] => [
  {
    layout: '2_2x2_blocks',
    title: 'The short list',
    screen_title: 'The short list',
    ...everyButton,
    list: [
      ...entries(shapes.banner, [['lehenga-gold', 'Top of the list']], onBanner),
      ...entries(1, some(4, 0)),
      ...entries(shapes.banner, [['saree-crimson', 'The last word']], onBanner),
    ],
  },
  {
    layout: 'blocks_with_banner_enclosure',
    title: 'Emerald, all day',
    list: enclosed('emerald'),
  },
  { layout: '1xbanner_x2blocks', title: 'Blush, all night', list: enclosed('blush') },
  {
    layout: '2x_blocks_bar',
    title: 'Where to begin',
    ...everyButton,
    list: entries(1, some(4, 4)),
  },
  { layout: '2x_blocks_bg', title: 'In a word', list: entries(1, some(4, 8)) },
  {
    layout: '2x_blocks_rect',
    title: 'Room to turn',
    list: entries(666 / 439, some(4, 2), { action_text: 'SHOP NOW' }),
  },
  { layout: '2x_blocks', title: 'Two by two', list: entries(1, some(4, 6)) },
  {
    layout: '2x_blocks_centre',
    title: 'Centre stage',
    list: entries(1, some(4, 10), { action_text: 'SHOP NOW' }),
  },
  {
    layout: '4x_squares',
    title: 'By price',
    list: words('By price', [
      ['Under ₹10,000', '', collection('/price/under-10000')],
      ['Under ₹25,000', '', collection('/price/under-25000')],
      ['Under ₹50,000', '', collection('/price/under-50000')],
      ['Under ₹75,000', '', collection('/price/under-75000')],
      ['Under ₹1,00,000', '', collection('/price/under-100000')],
      ['The sky', '', collection('/price/above-100000')],
    ]),
  },
  {
    layout: '3x2_bullet_blocks',
    title: 'By colour',
    list: entries(1, [
      ['lehenga-coral', 'Coral'],
      ['lehenga-teal', 'Teal'],
      ['lehenga-lilac', 'Lilac'],
      ['lehenga-black', 'Black'],
      ['lehenga-gold', 'Gold'],
      ['lehenga-sage', 'Sage'],
    ]),
  },
  {
    layout: 'five_blocks',
    title: 'The bride and her friends',
    ...everyButton,
    list: [
      ...entries(shapes.tallBanner, [['lehenga-wine', 'Wine hour']], onBanner),
      ...entries(shapes.card, some(4, 5)),
    ],
  },
  {
    layout: 'two_blocks',
    title: 'A pair',
    list: entries(
      shapes.half,
      [
        ['gown-midnight', 'Hers'],
        ['sherwani-midnight', 'His'],
      ],
      { room: 'bottom' },
    ),
  },
];

const enclosed = (palette: string): Card[] => [
  ...entries(374 / 465, [[`lehenga-${palette}`, 'The opening']]),
  ...entries(
    152 / 194,
    [
      [`saree-${palette}`, 'The saree'],
      [`gown-${palette}`, 'The gown'],
    ],
    { section_description: 'Made to order in six weeks' },
  ),
  ...entries(4 / 3, [[`necklace-${palette}`, 'The stones']]),
];

const sliders = (): Card[] => [
  { layout: 'block_slider_bg', title: 'Peach season', list: entries(shapes.tall, some(5, 4)) },
  {
    layout: 'block_slider',
    title: 'Worth the wait',
    ...everyButton,
    list: entries(shapes.tall, some(5, 9)),
  },
  {
    layout: 'decor_block',
    title: 'For the house',
    ...everyButton,
    list: entries(shapes.landscape, [
      ['lamp-sage', 'Brass'],
      ['cushions-rose', 'Cushions'],
      ['table-ivory', 'Table'],
    ]),
  },
  { layout: 'trends', title: 'In the air', list: entries(shapes.portrait, some(5, 1)) },
  {
    layout: 'trends_bg',
    title: 'Right now',
    ...everyButton,
    list: entries(shapes.portrait, some(5, 6)),
  },
  {
    layout: 'social_data',
    title: 'Seen on you',
    view_all: viewAll(landing('social')),
    list: entries(shapes.portrait, some(5, 11), { action_text: 'SHOP THE LOOK' }),
  },
  { layout: 'celebrity_block', list: celebrities() },
  {
    layout: 'celebrity_block_bg',
    view_all: viewAll({ url: '/celebrity-styles', url_tag: 'celebrity_collection' }),
    list: celebrities(),
  },
  {
    layout: '1fix_slider_autoData',
    title: 'Chosen this morning',
    list: entries(shapes.banner, some(5, 7), {
      action_text: 'SHOP NOW',
      section_description: 'Fresh from the atelier',
    }),
  },
  {
    layout: '1fix_slider',
    title: 'The sangeet edit',
    ...everyButton,
    list: entries(shapes.banner, some(5, 2), { action_text: 'SHOP NOW' }),
  },
  {
    layout: 'entity_showcase',
    title: 'Designers',
    list: entries(shapes.strip, [
      ['saree-rose', 'Ilaira', 'New this week', designer(501)],
      ['saree-blush', 'Devika Arul', 'New this week', designer(505)],
      ['saree-gold', 'House of Parijat', 'New this week', designer(509)],
      ['gown-wine', 'Tamasin Roy', 'New this week', designer(512)],
    ]),
  },
  {
    layout: '2x_slider_arrow',
    title: 'Side by side',
    ...everyButton,
    list: entries(182 / 230, some(5, 12)),
  },
  { layout: '2x_slider_dot', title: 'Two for the road', list: entries(182 / 259, some(5, 5)) },
  {
    layout: 'plain_image_centre',
    title: 'Good to know',
    list: plainWords(),
  },
];

const celebrities = (): Card[] =>
  entries(shapes.tall, [
    [
      'gown-midnight',
      'Leena Prakash',
      'in Farah Holm',
      product('/farah-holm/midnight-velvet-lehenga/100307'),
    ],
    [
      'lehenga-rose',
      'Mira Dastan',
      'in Ilaira',
      product('/ilaira/rose-zardozi-lehenga-set/100214'),
    ],
    [
      'saree-emerald',
      'Tanya Verghis',
      'in Devika Arul',
      product('/devika-arul/emerald-silk-saree/100118'),
    ],
  ]);

const products = (): Card[] => [
  {
    layout: 'latest_products_slider_bg',
    title: 'Latest',
    view_all: viewAll(collection('/new')),
    list: popularStyles(1),
  },
  {
    layout: 'popular_products_slider_bg',
    title: 'Popular',
    view_all: viewAll(collection('/popular-styles')),
    list: popularStyles(),
  },
  { layout: 'products_slider_bg', title: 'Going fast', list: popularStyles(2) },
  { layout: 'products_slider', title: 'Jewellery', ...everyButton, list: popularStyles(5) },
];

const stories = (): Card[] => [
  {
    layout: 'magazine_slider',
    list: [
      ['saree-lilac', 'Nine ways to pleat', 'A master draper on the fold that changes everything.'],
      ['lehenga-gold', 'Inside the karkhana', 'Eleven people, one border, two hundred hours.'],
    ].map(([subject, title, description]) => ({
      image: photo(`${subject}-44`, shapes.page),
      title,
      description,
      ...sitePage('magazine'),
    })),
  },
  {
    layout: 'blog_slider',
    title: 'Our Blog',
    go_to_blog: everyButton.go_to_blog,
    list: [
      [
        'kurta-teal',
        'What “festive casual” means when your aunt writes the invitation',
        'A good kurta, better shoes and no apologies. Bring a shawl: somebody will be cold, and it will be you.',
      ],
      [
        'saree-coral',
        'Travelling with silk, or how to arrive without a crease',
        'Roll it, never fold it. Pack it last, unpack it first, and hang it near a hot shower.',
      ],
      [
        'necklace-gold',
        'Stones by daylight: three tests that anyone can do at a window',
        'Breathe on it, tilt it, hold it over a line of print. A good stone passes all three.',
      ],
    ].map(([subject, section_heading, section_sub_heading]) => ({
      image: photo(`${subject}-45`, 213 / 119),
      section_heading,
      section_sub_heading,
      action_text: 'READ MORE',
      ...sitePage('magazine'),
    })),
  },
  {
    layout: 'feed_scroll_no',
    list: words('Notes from the atelier', [
      ['Silk remembers.', 'Hang it, never fold it.', collection('/collection/women/sarees')],
      ['Buy the blouse first.', 'It outlives the saree.', collection('/collection/women/blouses')],
      ['Wear the good one.', 'Today counts as an occasion.', collection('/collection/women')],
    ]),
  },
  { layout: 'trustpilot_review_slider', banner_title: 'REVIEWS AND RATINGS' },
];

const formsAndTimers = (): Card[] => [
  {
    layout: 'html_api',
    heading: 'An outfit in mind?',
    sub_heading: '<p>Tell us about the day. A stylist answers <b>within 24 hours</b>.</p>',
    image: photo('lehenga-ivory-46', 3 / 4, 'bottom'),
  },
  {
    layout: 'wedding_inquiry',
    heading: 'Planning a wedding?',
    sub_heading: 'Three questions. We do the rest.',
    image: photo('lehenga-crimson-47', 5 / 4, 'bottom'),
  },
  { layout: 'plp_social_block' },
  {
    layout: 'timer_v1',
    section_heading: 'The Private Sale',
    section_sub_heading: 'Doors close in',
    end_timestamp: seconds(endOfDay(1)),
  },
  {
    layout: 'timer_v2',
    section_heading: 'FESTIVE SALE',
    section_sub_heading: 'Ends in',
    end_timestamp: seconds(inHours(3)),
  },
];

/** Every block that a page can hold, for looking at them side by side. */
export const allBlocks = (): LandingPage => ({
  screen_title: 'All blocks',
  bullet_menu: [
    { ...button('Home', landing('home')), image: photo('lehenga-rose-48', 1) },
    { ...button('Social', landing('social')), image: photo('gown-coral-48', 1) },
    { ...button('Decor', landing('home-decor')), image: photo('lamp-sage-48', 1) },
    { ...button('Private', landing('private-sale')), image: photo('saree-black-48', 1) },
  ],
  cards: [
    ...banners(),
    ...grids(),
    { layout: 'hologram_wall', title: 'A block from the future' },
    ...sliders(),
    ...products(),
    ...stories(),
    ...formsAndTimers(),
  ],
});
