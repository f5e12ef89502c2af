import { pplpSaleMapping } from '@/shop/config/remote_config_defaults';
import { remoteConfigGlobal, remoteObject } from '@/shop/config/remote_config_vemra';

type SaleBannerMap = typeof pplpSaleMapping;

/** The banner between the products: where it stands, what it shows and where it leads. */
export const readSaleBannerMap = (): SaleBannerMap => ({
  ...pplpSaleMapping,
  ...remoteObject('plp_sale_banner'),
});

const PER_PAGE = 40;
/** After a shorter first page the banner stands at its end. */
const SHORT = 6;

/**
 * How many products stand before each banner: there is one on the first page, later one for each
 * page. The places of the map count whatever stands in the grid, and so the banners before.
 */
export function saleBannerPlaces(map: SaleBannerMap, pages: number, products: number): number[] {
  if (products === 0) return [];
  if (pages === 1) return [products > SHORT ? map['1'] : products];
  const perPage = remoteConfigGlobal.getInt('hitsperpage') || PER_PAGE;
  return Array.from({ length: pages }, (_, page) => map.other + page * perPage).filter(
    (place) => place <= products,
  );
}
