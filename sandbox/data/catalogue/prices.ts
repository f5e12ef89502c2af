/** Prices abroad, compared with those in India. All prices are in rupees. */
const markets = {
  india: 1,
  usa: 1.15,
  row: 1.08,
} as const;

export type Market = keyof typeof markets;

export interface Price {
  list: number;
  toPay: number;
  /** Whole per cent. */
  off: number;
}

/** The market that a country belongs to. */
export const marketOf = (countryCode: string): Market =>
  countryCode === 'IN' ? 'india' : countryCode === 'US' ? 'usa' : 'row';

const suffixes: Record<Market, string> = { india: '', usa: '_usa', row: '_row' };

/** The newer services and the index write the same keys once for each market. */
export const inEveryMarket = (valuesIn: (market: Market) => object): Record<string, unknown> =>
  Object.fromEntries(
    (Object.keys(markets) as Market[]).flatMap((market) =>
      Object.entries(valuesIn(market)).map(([key, value]) => [key + suffixes[market], value]),
    ),
  );

export function priceIn(market: Market, { price, off }: { price: number; off: number }): Price {
  const list = market === 'india' ? price : roundPrice(price * markets[market]);
  return { list, toPay: Math.round((list * (100 - off)) / 100), off };
}

/** Rounds a price as on price tags: the higher, the more roughly. */
export function roundPrice(price: number): number {
  const step = price < 10_000 ? 100 : price < 100_000 ? 500 : 1000;
  return Math.round(price / step) * step;
}

const amount = new Intl.NumberFormat('en-US', { maximumFractionDigits: 0 });

/** An amount as a shopper reads it, such as 12,500. */
export const written = (value: number): string => amount.format(value);
