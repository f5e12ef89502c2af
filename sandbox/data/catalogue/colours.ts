/*
 * Ties each palette that pictures are drawn in to one of ten plain colours, and exports the pairs
 * as shades. Several palettes may share a colour: emerald, sage and teal are all Green.
 */
import { palettes } from '../../pictures/palettes';

interface Colour {
  id: number;
  name: string;
  code: string;
}

/**
 * The order sets the ids, counted from 1: Black is 1 and Yellow 10. A colour added in between
 * would renumber those after it, and with them the color_id in links to listings.
 */
const codes = {
  Black: '#1F1D22',
  Blue: '#2F4A8A',
  Gold: '#C8963E',
  Green: '#1E6B4F',
  Orange: '#E56A3A',
  Pink: '#D9648A',
  Purple: '#8A66A8',
  Red: '#A51C30',
  White: '#F6F1E7',
  Yellow: '#E0A81E',
} as const;

type ColourName = keyof typeof codes;
type Palette = (typeof palettes)[number];

const colours: Colour[] = Object.entries(codes).map(([name, code], index) => ({
  id: index + 1,
  name,
  code,
}));

/** A designer's name for a colour, and the plain one that shoppers look for. */
const plain: Record<Palette, ColourName> = {
  rose: 'Pink',
  ivory: 'White',
  emerald: 'Green',
  midnight: 'Blue',
  gold: 'Gold',
  crimson: 'Red',
  lilac: 'Purple',
  sage: 'Green',
  saffron: 'Yellow',
  blush: 'Pink',
  black: 'Black',
  teal: 'Green',
  coral: 'Orange',
  mustard: 'Yellow',
  wine: 'Red',
  powder: 'Blue',
};

export interface Shade {
  name: string;
  /** The colours that a picture is drawn in. */
  palette: Palette;
  colour: Colour;
}

export const shades: Shade[] = palettes.map((palette) => ({
  name: palette === 'powder' ? 'Powder Blue' : palette[0]!.toUpperCase() + palette.slice(1),
  palette,
  colour: colours.find(({ name }) => name === plain[palette])!,
}));

export const shadeOf = (palette: Palette): Shade =>
  shades.find((shade) => shade.palette === palette)!;
