import type { Country } from '../data/countries';

/** Parcels abroad ship for free from this price on. Both amounts are in rupees. */
const FREE_ABROAD_FROM = 16_600;
const SHIPPING_ABROAD = 2_100;

/** Taxes in per cent, by country. Everywhere else the prices include them. */
const taxes: Record<string, number> = { AE: 5, BH: 10, OM: 5, SA: 15 };

/** What an order costs beside its pieces, by where it goes; in the currency of the given price. */
export function chargesTo({ code }: Country, price: number, rate: number) {
  const isFree = code === 'IN' || price === 0 || price * rate >= FREE_ABROAD_FROM;
  return {
    shipping: isFree ? 0 : Math.round(SHIPPING_ABROAD / rate),
    taxes: Math.round((price * (taxes[code] ?? 0)) / 100),
  };
}
