import { maskedLink } from '@/core/utils/masked_link';
import type { Properties } from './visitor';
import { currentPlace } from '@/shop/shopper/current_place';
import { getCountryBucket } from '@/shop/country/country';
import { diagnostic } from '@/core/utils/log';

/** The countries that the shopper is in and shops in, for most events. */
export function segmentAllCommonDataNoSessionChange(): Properties {
  return {
    ipcountry: currentPlace.globalIpCountryName,
    ipcountry_bucket: getCountryBucket(currentPlace.globalIpCountryCode),
    country: currentPlace.globalCountryName,
    country_bucket: getCountryBucket(currentPlace.globalCountryCode ?? 'IN'),
    currency: currentPlace.globalCurrencyCode,
  };
}

/** The GA4 name of every tap on a product. */
export const SELECT_ITEM = 'select_item';

export function reportFired(
  name: string,
  category: string,
  label: string,
  data?: Properties,
): void {
  diagnostic(`FIRED_EVENTS ${category} -> ${name} -> ${maskedLink(label)}`);
  diagnostic(`FIRED_EVENTS ${maskedLink(JSON.stringify(data ?? null))}`);
}
