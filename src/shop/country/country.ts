import { currentPlace } from '@/shop/shopper/current_place';

const buckets: Partial<Record<string, string>> = {
  IN: 'India',
  US: 'United States of America',
  AU: 'Australia',
};

/** The group of countries that analytics counts a shopper in. */
export const getCountryBucket = (countryCode: string): string => buckets[countryCode] ?? 'ROW';

/** The hosted search index keeps one attribute for each price region. */
export function priceChangeOnLocation(attribute: string): string {
  const country = currentPlace.globalIpCountryCode;
  if (country === 'IN') return attribute;
  return country === 'US' ? `${attribute}_usa` : `${attribute}_row`;
}

export const sizeChangeOnLocation = (): string => priceChangeOnLocation('size_act_token');

/** Where the index sells a product. Here America goes by "USA", where its prices say "US". */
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

/** What the clearance sale lists. */
export const getCleranceSaleForCountry = () => ({
  name: clearanceAttributes[market()],
  value: true,
});
