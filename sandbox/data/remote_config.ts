import { departments, kindAt } from './catalogue/categories';

const readyToShip = 'Products_ready_to_ship';
const onSale = 'Products_discount_descending';

const idsOf = (...paths: string[]) => paths.map((path) => kindAt(path).id).join(', ');

/** What the app is given as remote configuration; its own defaults fill the rest. */
export const remoteConfig = () => ({
  // How far down the home page "continue browsing" stands.
  cont_brow_desg: 2,
  dynamic_country_prices: true,
  // Most shoppers are in one of the first four countries.
  top_country: 3,
  // A listing opened again shows at once what it showed before, for as many minutes.
  listing_cache: true,
  listing_cache_by: 15,
  rts_algolia_map: JSON.stringify({ india: readyToShip, usa: readyToShip, row: readyToShip }),
  on_sale_algolia_map: JSON.stringify({ india: onSale, row: onSale }),
  // For the first categories, the visual search gives all recommendations; for the second, only
  // similar products.
  visenze_subCat: idsOf('women/lehengas', 'women/sarees', 'women/gowns'),
  visenze_similar: idsOf('women/kurta-sets'),
  popular_styles_chips: JSON.stringify({
    list: [
      { id: 0, name: 'All', url: '/popular-styles', urlTag: 'collection' },
      ...departments.map(({ id, name, path }) => ({ id, name, url: path, urlTag: 'collection' })),
    ],
  }),
});
