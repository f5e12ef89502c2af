import { countriesApi, stateCountryApi } from '@/core/api/api_urls';
import { CountryCurrencyList } from '@/core/models/country_currency_list';
import { backendCall, dataMessage } from '@/core/networking/backend_call';
import { cachePagesGlobal } from '@/core/services/cache_pages';

/** The calls behind the account area and the address form. */
export class ProfileProvider {
  /** The countries that the shop ships to or, with a country's id, its states. */
  autoCompleteCountryState({
    countryID,
  }: { countryID?: number } = {}): Promise<CountryCurrencyList> {
    const states = countryID !== undefined;
    return backendCall<CountryCurrencyList>({
      label: `Getting List of ${states ? 'state' : 'Country'} `,
      url: states ? stateCountryApi(countryID) : countriesApi(),
      answerText: dataMessage,
      recordTimeout: false,
      read(envelope) {
        const countries = CountryCurrencyList.fromJson(envelope);
        if (!states) cachePagesGlobal.cacheCountryPage(countries);
        return countries;
      },
      fail: ({ text }) => ({ message: text }),
    });
  }
}
