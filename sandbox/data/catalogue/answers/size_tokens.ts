import { priceIn, type Market } from '../prices';
import type { Product } from '../product';

/** The sizes as the newer services and the index pack them, with the prices of one market. */
export const sizeTokens = ({ sizes, price, off, stock }: Product, market: Market): string[] =>
  sizes.map(({ id, name, dearer = 0 }) => {
    const { list, toPay } = priceIn(market, { price: price + dearer, off });
    // The price to pay stands twice: two parts of the app read it from neighbouring positions.
    return [id, name, '', list, off, toPay, toPay, Number(stock !== undefined)].join('|');
  });
