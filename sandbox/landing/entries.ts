import { photo } from '../data/photo';
import { collection, type Button, type Card } from './card';

export type Entry = [
  subject: string,
  heading: string,
  line?: string,
  /** Without one, the listing of what the picture shows. */
  target?: Pick<Button, 'url' | 'url_tag'>,
];

interface Look {
  room?: 'bottom';
  action?: string;
}

/** The entries of a block, their pictures in the block's shape. */
export const entries = (shape: number, rows: Entry[], { room, action }: Look = {}): Card[] =>
  rows.map(([subject, section_heading, section_sub_heading, target]) => ({
    image: photo(subject, shape, room),
    section_heading,
    section_sub_heading,
    action_text: action,
    ...(target ?? collection(`/collection/women/${subject.split('-')[0]}s`)),
  }));
