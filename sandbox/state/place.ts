import { countryOf, type Country } from '../data/countries';
import type { ShopRequest } from '../http/request';

/** Who shops, and from where. */
export type Place = Pick<ShopRequest, 'session' | 'world'>;

/** Where the shopper is said to be. */
export const locationOf = ({ world }: Pick<Place, 'world'>): Country =>
  countryOf(world.switches.location)!;

/** What she pays in. */
export function currencyOf({ session, world }: Place): Country['currency'] {
  const { currency } = countryOf(session.countryId)!;
  return { ...currency, rate: world.switches.rate || currency.rate };
}
