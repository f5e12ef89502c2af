import { pplpSaleMapping } from '@/shop/config/remote_config_defaults';
import { remoteConfigGlobal, remoteObject } from '@/shop/config/remote_config_vemra';

type SaleBannerMap = typeof pplpSaleMapping;

/** The banner between the products: where it stands, what it shows and where it leads. */
const readSaleBannerMap = (): SaleBannerMap => ({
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
function placesOf(map: SaleBannerMap, pages: number, products: number): number[] {
  if (products === 0) return [];
  if (pages === 1) return [products > SHORT ? map['1'] : products];
  const perPage = remoteConfigGlobal.getInt('hitsperpage') || PER_PAGE;
  return Array.from({ length: pages }, (_, page) => map.other + page * perPage).filter(
    (place) => place <= products,
  );
}

/** The banners of one listing, as its pages come. */
export class SaleBanners {
  readonly map = readSaleBannerMap();
  /** How many products stand before each of them. */
  places: readonly number[] = [];
  private due: readonly number[] = [];
  private products = 0;

  /** Among products that stood before, a banner stays where it is for now. */
  follow(pages: number, products: number): void {
    const [stood, kept] = pages === 1 ? [0, []] : [this.products, this.places];
    this.due = placesOf(this.map, pages, products);
    const isNew = (place: number) => place >= stood && !kept.includes(place);
    this.places = [...kept, ...this.due.filter(isNew)];
    this.products = products;
  }

  /** The first and the last product that are pushed about when all of them go where they are due. */
  get unsettled(): [first: number, last: number] | undefined {
    const stays = (place: number) => this.places.includes(place) && this.due.includes(place);
    const moved = [...this.places, ...this.due].filter((place) => !stays(place));
    return moved.length > 0 ? [Math.min(...moved), Math.max(...moved)] : undefined;
  }

  settle(): void {
    this.places = this.due;
  }
}
