/*
 * Supplies built-in values for remote config keys: listing indexes, link words, banners and texts.
 * The objects are exported as they are and also written as JSON into the map at the end, whose
 * values must be strings. That map is partial, so a key may have no default, as `cod_node_api` has
 * none.
 */
import { deployment } from '@/platform/deployment';
import type { RemoteConfigKey } from './remote_config_keys';

/**
 * The sale banner between the products of a listing: its position on the first page and on all
 * others.
 */
export const pplpSaleMapping = {
  '1': 6,
  other: 12,
  image: `${deployment.imageOrigin}/uploads/product/Web+-+Sale+Page-PLP+-+Warehouse+Sale.png`,
  url: '/clearance-sale',
  url_tag: 'collection',
  title: 'Clearance Sale',
};

/**
 * Serves three keys of the map below, so a change here reaches all three.
 */
export const productsIndexDefault = { india: 'Products', row: 'Products' };

/**
 * Leads from a sort order or a kind of listing to the name of an Algolia index. Several entries
 * share one: `offers` and `designers` both use the index of `new_arrivals`.
 */
export const algoliaIndexDefault = {
  price_desc: 'Products_filterPrice_desc',
  popularity: 'Products_popularity_desc',
  new_arrivals: 'Products_productID_desc',
  price_asc: 'Products_filterPrice_asc',
  discount_desc: 'Products_discount_descending',
  designers: 'Products_productID_desc',
  'vemra-curates': 'Products',
  'ready-to-ship': 'Products_randomize',
  offers: 'Products_productID_desc',
  new: 'Products_new',
  others: 'Products_randomize',
  collection: 'Products',
  search: 'Products',
  on_sale: 'Products_discount_descending',
};

/**
 * The values are the same attribute names that the link decoder below yields: `_mainCatKey` and
 * `main_category_id` both give `mainCat`. Change them together. The keys become part of the JSON,
 * so their spelling must match whatever reads it.
 */
export const algoliaKeysDefault = {
  _colorKey: 'color',
  _deliveryWeekKey: 'delivery',
  _occaseioKey: 'occasion',
  _mainCatKey: 'mainCat',
  _subCatKey: 'subCat',
  _subSubCatKey: 'subSubCat',
  _priceKey: 'price',
  _sizeKey: 'size',
  _sortKey: 'sort',
  _queeryKey: 'q',
  _celebrityKey: 'celebrity',
  _curatesKey: 'curatesID',
  _designerIDKey: 'parentDesignerID',
};

/**
 * Fixed filters carry their own value, unlike the plain attribute names in the decoder. Both `rts`
 * and `ready-to-ship` therefore mean `rts` is true.
 */
const readyToShip = { name: 'rts', value: true };
const discounted = { name: 'discountedProduct', value: true };

/** The attribute or the fixed filter for each word in a listing's link. */
export const urlAlgoliaDecoderDefault = {
  main_category_name: 'categoryTitle',
  collection: 'categoryTitle',
  'ready-to-ship': readyToShip,
  rts: readyToShip,
  'vemra-curates': 'curatesID',
  curates: 'curatesID',
  discount: discounted,
  offers: discounted,
  on_sale: discounted,
  'on-sale': discounted,
  onsale: discounted,
  new: { name: 'product_activated_in_last_60_days', value: true },
  color_id: 'color',
  delivery: 'delivery',
  celebrity: 'celebrity',
  designer_id: 'parentDesignerID',
  designerID: 'parentDesignerID',
  main_category_id: 'mainCat',
  category_id: 'subCat',
  categoryID: 'subSubCat',
  sub_category_id: 'subSubCat',
  subCategoryID: 'subSubCat',
  occasion_id: 'occasion',
  shopByOccassionID: 'occasion',
  price: 'price',
  size_id: 'size',
  sizeID: 'size',
  sort: 'sort',
  designers: 'parentDesignerID',
  q: 'q',
};

/**
 * Path, heading and image, in the order shown: the first row becomes display order 1 with the link
 * `/collection/women`.
 */
const collections = [
  ['women', 'Womens Collection', 'women.jpg'],
  ['men', 'Mens Collection', 'men.jpg'],
  ['kids', 'Kids Collection', 'kids.png'],
  ['jewellery', 'Jwellery Collection', 'jewellery.jpg'],
] as const;

/** The links on the page of a product that the shop no longer sells. */
export const softDeleteBottomDefault = {
  list: collections.map(([path, heading, image], index) => ({
    display_order: index + 1,
    url: `/collection/${path}`,
    section_heading: heading,
    image: `${deployment.imageOrigin}/uploads/banner_templates/${image}`,
    action_text: 'SHOP NOW',
    url_tag: 'collection',
    banner_title: 'PDP Soft Delete',
    banner_section: 'PDP Soft Delete',
  })),
};

export const registerOfferDefault = 'Register & get 15% off on your first order.';

/**
 * `store_image` and `register_offer` are plain text and the others JSON, so a reader must know
 * which to parse. The JSON is made once, when the module loads; changing an object later doesn't
 * alter it.
 */
export const remoteConfigDefaults: Partial<Record<RemoteConfigKey, string>> = {
  store_image: `${deployment.siteOrigin}/images/storeImages/mobile_storeBanner.jpeg`,
  products_algolia_map: JSON.stringify(productsIndexDefault),
  cls_sale_algolia_map: JSON.stringify(productsIndexDefault),
  ship_24_algolia_map: JSON.stringify(productsIndexDefault),
  plp_sale_banner: JSON.stringify(pplpSaleMapping),
  register_offer: registerOfferDefault,
  soft_delete_bottom: JSON.stringify(softDeleteBottomDefault),
  algolia_index: JSON.stringify(algoliaIndexDefault),
  algolia_keys: JSON.stringify(algoliaKeysDefault),
  url_algolia_decoder: JSON.stringify(urlAlgoliaDecoderDefault),
  plp_banner_check: JSON.stringify({ list: ['/ready-to-ship'] }),
  pdp_video_config: JSON.stringify({ video_index: 0, auto_play: true, mute: true }),
};
