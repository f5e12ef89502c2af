/*
 * Turns the list of special products into one block, each entry showing its product's first
 * picture, with one hand-written entry at the end.
 */
import { productOf } from '../data/catalogue/all_products';
import { pictureFiles } from '../data/catalogue/product';
import { specialLabels } from '../data/catalogue/special_products';
import { product } from '../data/links';
import type { LandingPage } from './card';
import { block, type Entry } from './entries';

/**
 * Gives a finished link instead of a product id, so no product is looked up for it.
 */
const gone: Entry = [
  'saree-black-99',
  'Gone',
  'Sold long ago',
  { url: '/ilaira/black-silk-saree/100799', url_tag: 'pdp' },
];

/** Leads to one product of every kind that its page treats in a way of its own. */
export const everyPiece = (): LandingPage => ({
  screen_title: 'Every kind of piece',
  cards: [
    block({ layout: '2x_blocks', title: 'Every kind of piece' }, [
      ...specialLabels.map(([id, label]): Entry => {
        // An id without a product, or a product without a picture, makes the whole page throw.
        const piece = productOf(id)!;
        return [
          `product/${pictureFiles(piece)[0]!.replace('.jpg', '')}`,
          label,
          piece.name,
          product(id),
        ];
      }),
      gone,
    ]),
  ],
});
