import { photo } from '../data/photo';
import { posterPath } from '../data/posters';
import { collection, sitePage, type Button, type Card } from './card';

type Target = Pick<Button, 'url' | 'url_tag'>;

export type Entry = [
  subject: string,
  heading: string,
  line?: string,
  /** Without one, the listing of what the picture shows. */
  target?: Target,
];

/** What all entries of a block have in common, and where their words stand on the picture. */
interface Look extends Card {
  room?: 'bottom';
}

/** The entries of a block, their pictures in the block's shape. */
export function entries(shape: number, rows: Entry[], { room, ...common }: Look = {}): Card[] {
  return rows.map(([subject, heading, line, target]) =>
    Object.assign(
      { image: photo(subject, shape, room), section_heading: heading, section_sub_heading: line },
      target ?? collection(`/collection/women/${subject.split('-')[0]}s`),
      { banner_title: heading },
      common,
    ),
  );
}

/** Entries that are nothing but words, all under one heading. */
export const words = (
  banner_title: string,
  rows: [heading: string, line: string, target: Target][],
): Card[] =>
  rows.map(([section_heading, section_sub_heading, { url, url_tag }]) => ({
    banner_title,
    section_heading,
    section_sub_heading,
    url,
    url_tag,
  }));

/** Words on the picture, and what to do about them. */
export const onBanner = { room: 'bottom', action_text: 'SHOP NOW' } as const;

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
    url: '/gift-card',
    url_tag: 'gift_card',
  },
];
