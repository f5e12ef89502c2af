import { countriesApi, countrySelectApi } from '@/shop/backend/api_urls';
import { CountryCurrencyList } from './country_currency_list';
import { backendCall, requiredDataMessage } from '@/shop/backend/backend_call';
import { FAILURE_TEXT } from '@/core/state/failure_texts';

const common = {
  answerText: requiredDataMessage,
  failureText: 'Something went wrong',
  timeoutText: FAILURE_TEXT,
} as const;

/** The calls behind the choice of the country to shop in. */
export const SelectCountryProvider = {
  getCountryCurrency(): Promise<CountryCurrencyList | undefined> {
    return backendCall<CountryCurrencyList | undefined>({
      ...common,
      label: 'Getting List of Country & Currencies ',
      url: countriesApi(),
      read: (envelope) => CountryCurrencyList.fromJson(envelope),
      fail: ({ kind, text }) => (kind === 'answered' ? { message: text } : undefined),
    });
  },

  selCountryChnage(countryId: number): Promise<boolean> {
    return backendCall({
      ...common,
      label: 'Selecting the county & Currency ',
      method: 'POST',
      url: countrySelectApi(),
      body: { country_id: countryId },
      changes: {
        whether: 'the country has changed',
        // Counts as changed either way: the app starts again, and then the shop says in which
        // country the shopper is.
        find: async () => ({ result: true }),
      },
      read: () => true,
      fail: () => false,
    });
  },
};
