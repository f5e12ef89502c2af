import { maskedLink } from '@/core/utils/masked_link';
import type { Properties } from './visitor';
import { currentPlace } from '@/shop/shopper/current_place';
import { getCountryBucket } from '@/shop/country/country';
import { diagnostic } from '@/core/utils/writer';

/** Where the shopper is and shops; most events carry it. */
export function segmentAllCommonDataNoSessionChange(): Properties {
  return {
    ipcountry: currentPlace.globalIpCountryName,
    ipcountry_bucket: getCountryBucket(currentPlace.globalIpCountryCode),
    country: currentPlace.globalCountryName,
    country_bucket: getCountryBucket(currentPlace.globalCountryCode ?? 'IN'),
    currency: currentPlace.globalCurrencyCode,
  };
}

/** GA4 counts every tap on a product under one name. */
export const SELECT_ITEM = 'select_item';

export const ga4Name = (event: string): string =>
  event === 'Product Clicked' ? SELECT_ITEM : event;

export function reportFired(
  name: string,
  category: string,
  label: string,
  data?: Properties,
): void {
  diagnostic(`FIRED_EVENTS ${category} -> ${name} -> ${maskedLink(label)}`);
  diagnostic(`FIRED_EVENTS ${maskedLink(JSON.stringify(data ?? null))}`);
}
