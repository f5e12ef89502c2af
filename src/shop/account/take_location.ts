import { currentPlace } from '@/shop/shopper/current_place';
import { INDIA_ID } from '@/shop/country/country';
import type { IntroModelList } from './intro_model_list';

const INDIA = { id: INDIA_ID, code: 'IN', name: 'India' };
const RUPEES = { code: 'INR', title: '₹', rate: 1 };

/** Codes are sent in the headers of every request, which allow no other letters. */
const isCode = (text: string | undefined): text is string => /^[A-Z]{2,3}$/.test(text ?? '');

/**
 * Sets where the shopper is and where she shops. The country and the currency change together with
 * its sign and rate, so that no price is shown in a mix of two currencies.
 */
export function takeLocation({ geoLocation, countryCode, countryName, currency }: IntroModelList) {
  const place = geoLocation ?? {};
  const known = isCode(countryCode);
  const money = isCode(currency?.code) ? currency : RUPEES;
  Object.assign(currentPlace, {
    globalIpCountryId: place.countryId ?? INDIA.id,
    globalIpCountryCode: isCode(place.countryCode) ? place.countryCode : INDIA.code,
    globalIpCountryName: place.countryName ?? INDIA.name,
    globalCountryCode: known ? countryCode : INDIA.code,
    globalCountryName: known ? (countryName ?? INDIA.name) : INDIA.name,
    globalCurrencyCode: money.code,
    globalCurrencySign: money.title ?? '',
    globalCurrencyRate: money.rate ?? 0,
  } satisfies Partial<typeof currentPlace>);
  currentPlace.notifyListeners();
}
