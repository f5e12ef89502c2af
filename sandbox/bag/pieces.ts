import { productOf } from '../data/catalogue/all_products';
import { sizeOffer } from '../data/catalogue/answers/quick_price';
import type { Product } from '../data/catalogue/product';
import { takesOffers } from '../data/offers';
import type { BagLine } from '../state/bag';
import { currencyOf, locationOf, type Place } from '../state/place';

/** A line of the bag with what the shop knows of it right now. */
export interface Piece {
  line: BagLine;
  product: Product;
  size: ReturnType<typeof sizeOffer>;
  /** In the shopper's currency. */
  listPrice: number;
  price: number;
  takesOffers: boolean;
  isFree: boolean;
  /** Somebody else has bought the last one. */
  isSold: boolean;
}

/** What lies in the shopper's bag, at today's prices. */
export const piecesOf = (place: Place): Piece[] =>
  place.session.shopper.bag.lines.flatMap((line) => pieceOf(place, line) ?? []);

export function pieceOf(place: Place, line: BagLine): Piece | undefined {
  const product = productOf(line.productId);
  const offered = product?.sizes.find(({ id }) => id === line.sizeId);
  if (!product || !offered) return undefined;
  const size = sizeOffer(product, offered, locationOf(place).code, currencyOf(place));
  return {
    line,
    product,
    size,
    listPrice: Number(size.mrp),
    price: Number(size.you_pay),
    takesOffers: takesOffers(product),
    isFree: false,
    isSold: offered.pieces === 0,
  };
}
