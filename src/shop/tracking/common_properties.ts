import { maskedLink } from '@/core/utils/masked_link';
import type { Properties } from './visitor';
import { globalData } from '@/shop/shopper/global_data';
import { getCountryBucket } from '@/shop/country/country';
import { diagnostic } from '@/core/utils/writer';

/** Where the shopper is and shops; most events carry it. */
export function segmentAllCommonDataNoSessionChange(): Properties {
  return {
    ipcountry: globalData.globalIpCountryName,
    ipcountry_bucket: getCountryBucket(globalData.globalIpCountryCode ?? 'IN'),
    country: globalData.globalCountryName,
    country_bucket: getCountryBucket(globalData.globalCountryCode ?? 'IN'),
    currency: globalData.globalCurrencyCode,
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
