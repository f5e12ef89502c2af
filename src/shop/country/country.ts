import { currentPlace } from '@/shop/shopper/current_place';

/** The shop's ids of the countries that it treats in ways of their own. */
export const INDIA_ID = 99;
export const USA_ID = 223;

const buckets: Partial<Record<string, string>> = {
  IN: 'India',
  US: 'United States of America',
  AU: 'Australia',
};

/** The group of countries to which analytics assigns a shopper. */
export const getCountryBucket = (countryCode: string): string => buckets[countryCode] ?? 'ROW';

/**
 * The name of an attribute for the shopper's country: the hosted search index has one for each
 * price region.
 */
export function priceChangeOnLocation(attribute: string): string {
  const country = currentPlace.globalIpCountryCode;
  if (country === 'IN') return attribute;
  return country === 'US' ? `${attribute}_usa` : `${attribute}_row`;
}

export const sizeChangeOnLocation = (): string => priceChangeOnLocation('size_act_token');

/**
 * The shopper's market in the search index. For markets America's code is "USA", but for prices it
 * is "US".
 */
export function market(): 'India' | 'USA' | 'OutsideIndia' {
  const country = currentPlace.globalIpCountryCode;
  if (country === 'IN') return 'India';
  return country === 'USA' ? 'USA' : 'OutsideIndia';
}

/** The attribute of the products that the shopper's market sells. */
export const getForCountry = (): string => `for${market()}`;

const clearanceAttributes = {
  India: 'isClearanceStock',
  USA: 'isClearanceStockUsa',
  OutsideIndia: 'isClearanceStockRow',
};

/** The filter for products in the clearance sale. */
export const getCleranceSaleForCountry = () => ({
  name: clearanceAttributes[market()],
  value: true,
});
