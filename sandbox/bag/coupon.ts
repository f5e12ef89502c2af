import { written } from '../data/catalogue/prices';
import type { Offer } from '../data/offers';
import type { Piece } from './pieces';

export interface Coupon {
  offer: Offer;
  discount: number;
  /** What each piece gets of the discount. */
  shares: Map<Piece, number>;
}

const priceOf = (pieces: readonly Piece[]): number =>
  pieces.reduce((sum, { price }) => sum + price, 0);

/** What an offer takes off; nothing unless the pieces that take offers are dear enough for it. */
export function couponOf(
  offer: Offer,
  pieces: readonly Piece[],
  rupeesForOne: number,
): Coupon | undefined {
  const reducible = pieces.filter(({ takesOffers }) => takesOffers);
  const price = priceOf(reducible);
  const { from, percent = 0, rupees = 0 } = offer;
  if (price === 0 || price * rupeesForOne < from) return undefined;
  const discount = Math.min(Math.round((price * percent) / 100 + rupees / rupeesForOne), price);
  return { offer, discount, shares: sharesOf(discount, reducible) };
}

/** Splits a discount over the pieces, in whole units that add up to it. */
function sharesOf(discount: number, pieces: readonly Piece[]): Map<Piece, number> {
  let [left, leftPrice] = [discount, priceOf(pieces)];
  return new Map(
    pieces.map((piece) => {
      const share = Math.round((left * piece.price) / leftPrice);
      left -= share;
      leftPrice -= piece.price;
      return [piece, share];
    }),
  );
}

/** The applied coupon as the app reads it, with the lines that it counts for. */
export const couponDetails = ({ offer, discount, shares }: Coupon) => ({
  code: offer.code,
  discount: written(discount),
  message: offer.message,
  discounted_items: Object.fromEntries(
    [...shares].map(([{ line }, share]) => [`${line.productId}_${line.sizeId}`, share]),
  ),
});
