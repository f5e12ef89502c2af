import { globalData } from '@/core/global/global_data';

const buckets: Partial<Record<string, string>> = {
  IN: 'India',
  US: 'United States of America',
  AU: 'Australia',
};

/** The group of countries that analytics counts a shopper in. */
export const getCountryBucket = (countryCode: string): string => buckets[countryCode] ?? 'ROW';

/** The hosted search index keeps one attribute for each price region. */
export function priceChangeOnLocation(attribute: string): string {
  const country = globalData.globalIpCountryCode ?? 'IN';
  if (country === 'IN') return attribute;
  return country === 'US' ? `${attribute}_usa` : `${attribute}_row`;
}

export const sizeChangeOnLocation = (): string => priceChangeOnLocation('size_act_token');
