import { countries } from '../data/countries';
import type { GiftCard } from '../state/bag';
import { currencyOf, type Place } from '../state/place';

/** The currencies that a gift card can be bought in. */
export const cardCurrencies = [
  ...new Map(countries.map(({ currency }) => [currency.code, currency])).values(),
];

/** What a card costs in the shopper's currency. */
export function cardPrice(place: Place, { amount, currencyCode }: GiftCard): number {
  const own = currencyOf(place);
  if (own.code === currencyCode) return amount;
  const chosen = cardCurrencies.find(({ code }) => code === currencyCode);
  return Math.round((amount * (chosen?.rate ?? 1)) / own.rate);
}
