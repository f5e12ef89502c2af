import { kinds } from '../data/catalogue/categories';
import { photo } from '../data/photo';
import { posterPath } from '../data/posters';
import { giftCard, linkTo, sitePage, type Destination } from '../data/links';
import { button, type Card, type Shortcut } from './card';
import { shapes } from './shapes';

export type Entry = [
  subject: string,
  heading: string,
  line?: string,
  /** Where the entry leads; without it, to the listing of what the picture shows. */
  to?: Destination,
];

/** What all entries of a block have in common, and where their words stand on the picture. */
interface Look extends Card {
  room?: 'bottom';
}

export const shopNow: Look = { action_text: 'SHOP NOW' };
/** Words at the foot of the picture, with "SHOP NOW". */
export const onBanner: Look = { room: 'bottom', ...shopNow };

/** "kurta-mustard-61" leads to the kurta sets. */
const listingOf = (subject: string): string =>
  kinds.find(({ path }) => path.includes(`/${subject.split('-')[0]}`))!.path;

export function entry(
  shape: number,
  [subject, heading, line, to]: Entry,
  { room, ...common }: Look = {},
): Card {
  return {
    image: photo(subject, shape, room),
    section_heading: heading,
    section_sub_heading: line,
    ...linkTo(to ?? listingOf(subject)),
    banner_title: heading,
    ...common,
  };
}

export const entries = (shape: number, rows: Entry[], look?: Look): Card[] =>
  rows.map((row) => entry(shape, row, look));

/** The shape of the pictures in each block, and how its entries look unless told otherwise. */
const blocks = {
  banner_carousel: [shapes.banner, onBanner],
  banner_cards: [shapes.banner, onBanner],
  '2x_blocks': [1],
  '2x_blocks_bar': [1],
  '2x_blocks_bg': [1],
  '2x_blocks_centre': [1],
  '2x_blocks_rect': [shapes.low],
  '3x2_bullet_blocks': [1],
  two_blocks: [185 / 260, { room: 'bottom' }],
  block_slider: [shapes.tall],
  block_slider_bg: [shapes.tall],
  celebrity_block: [shapes.tall],
  celebrity_block_bg: [shapes.tall],
  trends: [shapes.portrait],
  trends_bg: [shapes.portrait],
  social_data: [shapes.portrait],
  decor_block: [210 / 160],
  entity_showcase: [192 / 230],
  '1fix_slider': [shapes.banner, shopNow],
  '1fix_slider_autoData': [shapes.banner, shopNow],
  '2x_slider_arrow': [182 / 230],
  '2x_slider_dot': [182 / 259],
} satisfies Record<string, [shape: number, look?: Look]>;

interface Head extends Card {
  layout: keyof typeof blocks;
}

/** A block whose entries are all alike. */
export function block(head: Head, rows: Entry[], look?: Look): Card {
  const [shape, usual]: [number, Look?] = blocks[head.layout];
  return { ...head, list: entries(shape, rows, { ...usual, ...look }) };
}

/** A round picture above the blocks of a page. */
export const shortcut = (title: string, to: Destination, subject: string): Shortcut => ({
  ...button(title, to),
  image: photo(subject, 1),
});

/** Entries that are nothing but words, all under one heading. */
export const words = (
  banner_title: string,
  rows: [heading: string, line: string, to: Destination][],
): Card[] =>
  rows.map(([section_heading, section_sub_heading, to]) => ({
    banner_title,
    section_heading,
    section_sub_heading,
    ...linkTo(to),
  }));

/** Two calm pictures with a few words in their middle. */
export const plainWords = (): Card[] => [
  {
    image: posterPath('made-to-measure'),
    action_text: 'HOW IT WORKS',
    banner_title: 'Made to measure',
    section_heading: 'Made to measure',
    ...sitePage('order-customization'),
  },
  {
    image: posterPath('gift-cards'),
    action_text: 'GIFT CARDS',
    banner_title: 'Gift cards',
    section_heading: 'Let them choose',
    ...giftCard,
  },
];
