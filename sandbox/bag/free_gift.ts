import { lineOf } from '../state/bag';
import type { Place } from '../state/place';
import { pieceOf, type Piece } from './pieces';

/** Bags from this price in rupees on come with a gift. */
const DEAR = 200_000;
const gift = lineOf(100_703, 94);

/** The free piece that comes with an expensive bag. */
export function freeGiftFor(place: Place, rupees: number): Piece | undefined {
  const piece = rupees >= DEAR ? pieceOf(place, gift) : undefined;
  return piece && { ...piece, price: 0, isFree: true };
}
