/*
 * Builds one landing page that shows the block layouts one after another. `allBlocks` joins the
 * cards of several group functions, and these run anew on each call, so the times in their
 * countdowns are worked out when the page is asked for and not when the module loads. Most picture
 * blocks draw on one shared list of looks, from which each takes a stretch. The order of the
 * groups, and of the cards within them, is the order of the page's cards.
 */
import { celebrityStyles, designer, landing, linkTo, product, sitePage } from '../data/links';
import { photo } from '../data/photo';
import { newestStyles, popularStyles } from '../data/popular_styles';
import { posterPath } from '../data/posters';
import {
  button,
  endOfDay,
  inHours,
  saleWindow,
  seconds,
  viewAll,
  type Card,
  type LandingPage,
} from './card';
import {
  block,
  entries,
  entry,
  onBanner,
  plainWords,
  shopNow,
  shortcut,
  words,
  type Entry,
} from './entries';
import { shapes } from './shapes';

/**
 * Spread into a card, this gives it all four buttons at once, whichever its layout may use. The
 * button objects are made once and shared by all those cards, so changing one in place would
 * change it everywhere. A key written after the spread replaces the shared one.
 */
const everyButton = {
  view_all: viewAll('/collection/women'),
  go_to_blog: button('GO TO BLOG', sitePage('magazine')),
  shop_new_arrivals: button('SHOP NEW', '/new'),
  shop_sale: button('SHOP SALE', landing('sale')),
};

/**
 * The three cards of `banner_cards` cover the three phases of a sale: one under way (from -20
 * hours to the end of the day), one that is over (-72 to -1 hours) and one yet to begin (24 to 72
 * hours). Keep one of each when changing the numbers. The later banners repeat the running and the
 * finished phase, with a position and a colour for the timer.
 */
const banners = (): Card[] => [
  block({ layout: 'banner_carousel', title: 'How to make an entrance' }, [
    ['lehenga-rose', 'First, the skirt', 'Eleven metres of it'],
    ['lehenga-emerald', 'Then, the colour', 'Green is the new red'],
    ['lehenga-midnight', 'At last, the night', 'Wear stars'],
  ]),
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
        ...linkTo('/color/blue-lehengas'),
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
        ...linkTo('/ready-to-ship'),
      },
      {
        screen_title: 'Sale over',
        // Flatter than the banners around it.
        image: photo('kurta-coral-36', 5 / 2, 'right'),
        banner_timer: saleWindow(inHours(-48), inHours(-2), { position: 'RIGHT', color: 'WHITE' }),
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

/**
 * Positions matter here, since `some` picks by index: an entry added in the middle changes the
 * pictures of many blocks. The list is doubled there so that a stretch can run past the end. With
 * these 13 looks, some(5, 12) takes the last one and then the first four. A stretch that reached
 * beyond index 25 would come out shorter, without an error.
 */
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

/** Some of the looks. Each block begins with another one, so that no two blocks look the same. */
const some = (count: number, first: number): Entry[] =>
  [...looks, ...looks].slice(first, first + count);

/**
 * `enclosed` is declared further down, which works only because this function is first called
 * after the whole module has loaded; calling it at the top level above that line would throw. Some
 * lists are put together from parts of different shapes: `2_2x2_blocks` is a banner, four square
 * entries and another banner, and `five_blocks` is one tall banner with four cards. The number of
 * entries need not follow the layout's name, as `4x_squares` is given six.
 */
const grids = (): Card[] => [
  {
    layout: '2_2x2_blocks',
    title: 'The short list',
    screen_title: 'The short list',
    ...everyButton,
    list: [
      entry(shapes.banner, ['lehenga-gold', 'Top of the list'], onBanner),
      ...entries(1, some(4, 0)),
      entry(shapes.banner, ['saree-crimson', 'The last word'], onBanner),
    ],
  },
  {
    layout: 'blocks_with_banner_enclosure',
    title: 'Emerald, all day',
    list: enclosed('emerald'),
  },
  { layout: '1xbanner_x2blocks', title: 'Blush, all night', list: enclosed('blush') },
  block({ layout: '2x_blocks_bar', title: 'Where to begin', ...everyButton }, some(4, 4)),
  block({ layout: '2x_blocks_bg', title: 'In a word' }, some(4, 8)),
  block({ layout: '2x_blocks_rect', title: 'Room to turn' }, some(4, 2), shopNow),
  block({ layout: '2x_blocks', title: 'Two by two' }, some(4, 6)),
  block({ layout: '2x_blocks_centre', title: 'Centre stage' }, some(4, 10), shopNow),
  {
    layout: '4x_squares',
    title: 'By price',
    list: words('By price', [
      ['Under ₹10,000', '', '/price/under-10000'],
      ['Under ₹25,000', '', '/price/under-25000'],
      ['Under ₹50,000', '', '/price/under-50000'],
      ['Under ₹75,000', '', '/price/under-75000'],
      ['Under ₹1,00,000', '', '/price/under-100000'],
      ['The sky', '', '/price/under-500000'],
    ]),
  },
  block({ layout: '3x2_bullet_blocks', title: 'By colour' }, [
    ['lehenga-coral', 'Coral'],
    ['lehenga-teal', 'Teal'],
    ['lehenga-lilac', 'Lilac'],
    ['lehenga-black', 'Black'],
    ['lehenga-gold', 'Gold'],
    ['lehenga-sage', 'Sage'],
  ]),
  {
    layout: 'five_blocks',
    title: 'The bride and her friends',
    ...everyButton,
    list: [
      entry(shapes.tallBanner, ['lehenga-wine', 'Wine hour'], onBanner),
      ...entries(shapes.card, some(4, 5)),
    ],
  },
  block({ layout: 'two_blocks', title: 'A pair' }, [
    ['gown-midnight', 'Hers'],
    ['sherwani-midnight', 'His'],
  ]),
];

/**
 * Gives four entries in one palette: a single opening picture, a pair, and a closing one that is
 * wider than high (4 / 3). The palette ends up in four subjects, so 'blush' asks for
 * lehenga-blush, saree-blush, gown-blush and necklace-blush. Only the pair carries a description.
 */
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

/**
 * Stretches that start at 9, 11 or 12 run over the end of the looks: some(5, 9) takes the last
 * four and then the first again. The last argument of `block`, where there is one, holds extra
 * fields such as `action_text`. In the designers' block each row has a fourth item, the link to
 * that designer.
 */
const sliders = (): Card[] => [
  block({ layout: 'block_slider_bg', title: 'Peach season' }, some(5, 4)),
  block({ layout: 'block_slider', title: 'Worth the wait', ...everyButton }, some(5, 9)),
  block({ layout: 'decor_block', title: 'For the house', ...everyButton }, [
    ['lamp-sage', 'Brass'],
    ['cushions-rose', 'Cushions'],
    ['table-ivory', 'Table'],
  ]),
  block({ layout: 'trends', title: 'In the air' }, some(5, 1)),
  block({ layout: 'trends_bg', title: 'Right now', ...everyButton }, some(5, 6)),
  block(
    { layout: 'social_data', title: 'Seen on you', view_all: viewAll(landing('social')) },
    some(5, 11),
    { action_text: 'SHOP THE LOOK' },
  ),
  { layout: 'celebrity_block', list: celebrities() },
  {
    layout: 'celebrity_block_bg',
    view_all: viewAll(celebrityStyles),
    list: celebrities(),
  },
  block({ layout: '1fix_slider_autoData', title: 'Chosen this morning' }, some(5, 7), {
    action_text: 'SHOP NOW',
    section_description: 'Fresh from the atelier',
  }),
  block({ layout: '1fix_slider', title: 'The sangeet edit', ...everyButton }, some(5, 2)),
  block({ layout: 'entity_showcase', title: 'Designers' }, [
    ['saree-rose', 'Ilaira', 'New this week', designer(501)],
    ['saree-blush', 'Devika Arul', 'New this week', designer(505)],
    ['saree-gold', 'House of Parijat', 'New this week', designer(509)],
    ['gown-wine', 'Tamasin Roy', 'New this week', designer(512)],
  ]),
  block({ layout: '2x_slider_arrow', title: 'Side by side', ...everyButton }, some(5, 12)),
  block({ layout: '2x_slider_dot', title: 'Two for the road' }, some(5, 5)),
  {
    layout: 'plain_image_centre',
    title: 'Good to know',
    list: plainWords(),
  },
];

/**
 * Called once for each of the two celebrity blocks, so they have equal entries but share no array.
 * The fourth item of a row is its product link; 100_307 is simply the number 100307.
 */
const celebrities = (): Card[] =>
  entries(shapes.tall, [
    ['gown-midnight', 'Leena Prakash', 'in Farah Holm', product(100_307)],
    ['lehenga-rose', 'Mira Dastan', 'in Ilaira', product(100_214)],
    ['saree-emerald', 'Tanya Verghis', 'in Devika Arul', product(100_118)],
  ]);

/**
 * These cards carry their styles under `products`, where the picture blocks use `list`. The last
 * one takes its `view_all` from the shared buttons and so leads to the women's collection, while
 * 'Going fast' has no button at all.
 */
const products = (): Card[] => [
  {
    layout: 'latest_products_slider_bg',
    title: 'Latest',
    view_all: viewAll('/new'),
    products: newestStyles(1),
  },
  {
    layout: 'popular_products_slider_bg',
    title: 'Popular',
    view_all: viewAll('/popular-styles'),
    products: popularStyles(),
  },
  { layout: 'products_slider_bg', title: 'Going fast', products: popularStyles(2) },
  { layout: 'products_slider', title: 'Jewellery', ...everyButton, products: popularStyles(5) },
];

/**
 * Rows are turned into entries by position, and the names in the destructuring become the field
 * names of the card, so renaming `section_heading` there would rename it in the data too. The
 * subject gets a number appended before it goes to `photo`: 'saree-lilac' is asked for as
 * 'saree-lilac-44'. The magazine and blog entries all lead to the same magazine page.
 */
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
      ['Silk remembers.', 'Hang it, never fold it.', '/collection/women/sarees'],
      ['Buy the blouse first.', 'It outlives the saree.', '/collection/women/blouses'],
      ['Wear the good one.', 'Today counts as an occasion.', '/collection/women'],
    ]),
  },
  { layout: 'trustpilot_review_slider', banner_title: 'REVIEWS AND RATINGS' },
];

/**
 * Unlike the banners, the two timer blocks have no start, only an end that goes through `seconds`.
 * The second one ends three hours after the page is built, so a fresh page always has time left on
 * it. The `sub_heading` of `html_api` holds markup, that of `wedding_inquiry` plain text.
 */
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
    shortcut('Home', landing('home'), 'lehenga-rose-48'),
    shortcut('Social', landing('social'), 'gown-coral-48'),
    shortcut('Decor', landing('home-decor'), 'lamp-sage-48'),
    shortcut('Private', landing('private-sale'), 'saree-black-48'),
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
