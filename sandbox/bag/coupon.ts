import { written } from '../data/catalogue/prices';
import { offers, type Offer } from '../data/offers';
import type { Piece } from './pieces';

export interface Coupon {
  offer: Offer;
  discount: number;
  /** What each piece gets of the discount. */
  shares: Map<Piece, number>;
}

const priceOf = (pieces: readonly Piece[]): number =>
  pieces.reduce((sum, { price }) => sum + price, 0);

/** Whether the pieces are enough for the offer, at what one unit of their currency costs in rupees. */
export function fits({ from }: Offer, pieces: readonly Piece[], rate: number): boolean {
  const price = priceOf(pieces.filter(({ takesOffers }) => takesOffers));
  return price > 0 && price * rate >= from;
}

/** What a code takes off; nothing while the pieces are not enough for it. */
export function couponOn(code: string, pieces: readonly Piece[], rate: number): Coupon | undefined {
  const offer = offers.find((one) => one.code === code);
  if (!offer || !fits(offer, pieces, rate)) return undefined;

  const reducible = pieces.filter(({ takesOffers }) => takesOffers);
  const price = priceOf(reducible);
  const { percent = 0, rupees = 0 } = offer;
  const discount = Math.min(Math.round((price * percent) / 100 + rupees / rate), price);
  return { offer, discount, shares: sharesOf(discount, reducible) };
}

/** In whole units that add up to the discount. */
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
