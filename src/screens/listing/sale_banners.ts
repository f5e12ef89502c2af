import { pplpSaleMapping } from '@/shop/config/remote_config_defaults';
import { remoteConfigGlobal, remoteObject } from '@/shop/config/remote_config_vemra';

type SaleBannerMap = typeof pplpSaleMapping;

/**
 * The place, picture and link of the sale banners, from the remote configuration. A value of the
 * wrong type gives way to the default.
 */
function readSaleBannerMap(): SaleBannerMap {
  const usual = new Map<string, unknown>(Object.entries(pplpSaleMapping));
  const readable = Object.entries(remoteObject('plp_sale_banner') ?? {}).filter(
    ([key, value]) => typeof value === typeof usual.get(key),
  );
  return { ...pplpSaleMapping, ...Object.fromEntries(readable) };
}

const PER_PAGE = 40;
/** A first page with no more products than this has its banner at the end. */
const SHORT = 6;

/**
 * How many products stand before each banner. There is one banner on the first page alone, and
 * later one for each page. The configured places count every tile of the grid, including earlier
 * banners.
 */
function placesOf(map: SaleBannerMap, perPage: number, pages: number, products: number): number[] {
  if (products === 0) return [];
  if (pages === 1) return [products > SHORT ? map['1'] : products];
  return Array.from({ length: pages }, (_, page) => map.other + page * perPage).filter(
    (place) => place <= products,
  );
}

/** Where the sale banners of a listing stand, as more pages load. */
export class SaleBanners {
  readonly map = readSaleBannerMap();
  private readonly perPage = remoteConfigGlobal.getInt('hitsperpage') || PER_PAGE;
  /** How many products stand before each banner. */
  places: readonly number[] = [];
  private due: readonly number[] = [];
  private products = 0;

  /**
   * Adds banners for the new products. Those among products that already show stay where they are,
   * so that nothing moves before `settle` is called.
   */
  follow(pages: number, products: number): void {
    const [stood, kept] = pages === 1 ? [0, []] : [this.products, this.places];
    this.due = placesOf(this.map, this.perPage, pages, products);
    const isNew = (place: number) => place >= stood && !kept.includes(place);
    this.places = [...kept, ...this.due.filter(isNew)];
    this.products = products;
  }

  /** The products that would move if all banners went to their proper places, if any. */
  get unsettled(): [first: number, last: number] | undefined {
    const stays = (place: number) => this.places.includes(place) && this.due.includes(place);
    const moved = [...this.places, ...this.due].filter((place) => !stays(place));
    return moved.length > 0 ? [Math.min(...moved), Math.max(...moved)] : undefined;
  }

  settle(): void {
    this.places = this.due;
  }
}
