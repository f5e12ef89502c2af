import { prefs } from '@/core/state/preferences';
import { CountryCurrencyList, type CCList } from './country_currency_list';

const COUNTRIES = 'countries';

export function cacheCountryPage(list: CountryCurrencyList): void {
  prefs().set(COUNTRIES, JSON.stringify(CountryCurrencyList.toJson(list)));
}

export function getCacheCountryPage(): string | false {
  return prefs().getString(COUNTRIES) ?? false;
}

/** The countries that the shop ships to; none before they have been loaded once. */
export function getCountries(): CCList[] {
  const cached = getCacheCountryPage();
  if (!cached) return [];
  return CountryCurrencyList.fromJson(JSON.parse(cached)).data?.list ?? [];
}
