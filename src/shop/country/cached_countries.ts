import { currentPlace } from '@/shop/shopper/current_place';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { prefs } from '@/core/state/preferences';
import { INDIA_ID } from './country';
import { CountryCurrencyList, type CCList } from './country_currency_list';

export function cacheCountryPage(list: CountryCurrencyList): void {
  prefs().set(storedKeys.countries, JSON.stringify(CountryCurrencyList.toJson(list)));
}

export function getCacheCountryPage(): string | false {
  return prefs().getString(storedKeys.countries) ?? false;
}

/** The countries that the shop ships to; an empty list until they have been loaded once. */
export function getCountries(): CCList[] {
  const cached = getCacheCountryPage();
  if (!cached) return [];
  return CountryCurrencyList.fromJson(JSON.parse(cached)).data?.list ?? [];
}

export const INDIA: CCList = { id: INDIA_ID, mobileCode: '+91' };

/**
 * The country that the shopper shops in. Any country but India is empty until the shop's countries
 * have been loaded.
 */
export function countryOfShopper(): CCList {
  const { globalCurrencyCode = 'INR', globalCountryName } = currentPlace;
  if (globalCurrencyCode === 'INR') return INDIA;
  return getCountries().find(({ name }) => name === globalCountryName) ?? {};
}
