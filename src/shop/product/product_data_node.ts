import {
  int,
  list,
  num,
  own,
  readBy,
  record,
  text,
  texts,
  type JsonObject,
  type Of,
} from '@/core/utils/json_record';
import { readEach } from '@/core/utils/read_each';
import { priceChangeOnLocation, sizeChangeOnLocation } from '@/shop/country/country';
import { retriveImageMediaGalley } from './media';
import { displayPrice, ownPrice, whole } from '@/shop/country/prices';
import { sizeReadhandler } from './sizes/sizes';
import { productFields } from './product_fields';

/** A field that is computed from the product's other keys. */
const made = <T>(of: (product: JsonObject) => T) => readBy('', (_, product) => of(product));

/** 0, which no page shows, if the price can't be read: the latest prices come by themselves. */
const rupees = (product: JsonObject, key: string) =>
  String(num(key).read(product[key], product) ?? 0);

/** A price for the shopper's region, in rupees. */
export const regional = (product: JsonObject, key: string): string =>
  rupees(product, priceChangeOnLocation(key));

const textsUnder = (product: JsonObject, key: string) =>
  list(key, texts).read(product[key], product) ?? [];

const absent = own<never>();

/**
 * A product from the newer services, which send prices and sizes for each region, and pack sizes
 * and pictures into texts.
 */
const productInNode = record({
  ...productFields,
  id: int('product_id'),
  sku: absent,
  thumbnailImage: absent,
  sizeGuideContent: absent,
  isVirtualTryon: absent,
  seo: absent,
  colorId: text('color_id'),
  mediaGallery: made((product) =>
    readEach(textsUnder(product, 'gallery'), retriveImageMediaGalley),
  ),
  sizes: made((product) => readEach(textsUnder(product, sizeChangeOnLocation()), sizeReadhandler)),
  mrp: made((product) => ownPrice(regional(product, 'product_price'))),
  youPay: made((product) => ownPrice(regional(product, 'filter_price'))),
  inrMrp: made((product) => rupees(product, 'product_price')),
  inrYouPay: made((product) => rupees(product, 'filter_price')),
  displayMrp: made((product) => displayPrice(regional(product, 'product_price'))),
  displayYouPay: made((product) => displayPrice(regional(product, 'filter_price'))),
  discountPercentage: made((product) => {
    const key = priceChangeOnLocation('discount_percentage');
    return whole(key).read(product[key], product) ?? 0;
  }),
});

export const ProductDataNode = {
  toProductData: (json: unknown): Of<typeof productInNode> => productInNode.fromJson(json),
};
