/*
 * Picks the search index and the product attributes that fit the shopper's country. Index names
 * come from a map in remote configuration with one entry for each region, and attributes are
 * exchanged for those of the country only while a remote switch is on. Both answers are worked out
 * anew at each call from the current place and configuration.
 */
import { currentPlace } from '@/shop/shopper/current_place';
import { productsIndexDefault } from '@/shop/config/remote_config_defaults';
import type { RemoteConfigKey } from '@/shop/config/remote_config_keys';
import { remoteConfigGlobal, remoteObject } from '@/shop/config/remote_config_vemra';
import { INDIA_ID, market, priceChangeOnLocation } from '@/shop/country/country';

/** Listings whose products or order differ between the shop's regions. */
export enum IndexNameRegion {
  Products = 'IndexNameRegion.Products',
  ClearanceSale = 'IndexNameRegion.ClearanceSale',
  Ships24 = 'IndexNameRegion.Ships24',
  RTS = 'IndexNameRegion.RTS',
  OnSale = 'IndexNameRegion.OnSale',
}

/**
 * The Record type makes the compiler demand a key for each new listing of the enum.
 */
const remoteKeys: Record<IndexNameRegion, RemoteConfigKey> = {
  [IndexNameRegion.Products]: 'products_algolia_map',
  [IndexNameRegion.ClearanceSale]: 'cls_sale_algolia_map',
  [IndexNameRegion.Ships24]: 'ship_24_algolia_map',
  [IndexNameRegion.RTS]: 'rts_algolia_map',
  [IndexNameRegion.OnSale]: 'on_sale_algolia_map',
};

export function getIndexNameOnRegion(listing: IndexNameRegion): string {
  // The default map stands in only for a map that is absent. If the remote map exists but has no
  // usable name for the region, the result is 'Products', not the default's entry.
  const names = remoteObject(remoteKeys[listing]) ?? productsIndexDefault;
  const name = (names as Record<string, unknown>)[regionOf(listing)];
  return typeof name === 'string' && name ? name : 'Products';
}

/**
 * Only RTS has a region of its own for the USA. For the other listings an American shopper gets
 * 'row', like everyone outside India.
 */
function regionOf(listing: IndexNameRegion): 'india' | 'usa' | 'row' {
  if (currentPlace.globalIpCountryId === INDIA_ID) return 'india';
  return listing === IndexNameRegion.RTS && market() === 'USA' ? 'usa' : 'row';
}

/**
 * Product cards request the _usa and _row forms of these same seven attributes in
 * index_request.ts, so keep the two lists in step.
 */
const pricedByCountry = [
  'productPrice',
  'discountPercent',
  'filterPrice',
  'size_act_token',
  'offerDiscountPercent',
  'offerFilterPrice',
  'discountedProduct',
];

/** The attribute that holds a product's price, discount or sizes for the shopper's country. */
export function countryKeyCheck(attribute: string): string {
  if (!remoteConfigGlobal.getBool('dynamic_country_prices')) return attribute;
  return pricedByCountry.includes(attribute) ? priceChangeOnLocation(attribute) : attribute;
}
