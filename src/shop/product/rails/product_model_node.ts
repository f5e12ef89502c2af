/*
 * Turns one product from the newer services' JSON into a ModelList card. The raw object is read
 * twice: through the field table, which picks the prices for the region, and directly, for the
 * plain price keys that fill the rupee fields. The regional texts then pass through ownPrice and
 * displayPrice, while the discount goes to the card as it was read.
 */
import {
  asObject,
  bool,
  int,
  ints,
  list,
  num,
  orElse,
  orFail,
  readBy,
  record,
  text,
  textForm,
  texts,
  type JsonObject,
} from '@/core/utils/json_record';
import { priceChangeOnLocation } from '@/shop/country/country';
import { displayPrice, ownPrice } from '@/shop/country/prices';
import { deployment } from '@/platform/deployment';
import { ModelList } from '../model_list';

/** The price for the shopper's region, in rupees. */
const regional = (key: string) =>
  readBy(key, (_, product) => {
    // Looked up at each read, not once when the table is built, so a change of region counts from
    // the next product on. The value under the field's own key is ignored.
    const own = priceChangeOnLocation(key);
    return String(orFail(num(own)).read(product[own], product) ?? 0);
  });

/**
 * Uses the key as given, without a regional variant; a missing or null price counts as 0.
 */
const rupees = (product: JsonObject, key: string) => textForm(product[key] ?? 0);

const fields = record({
  id: int('product_id'),
  name: text('name'),
  url: text('url'),
  image: text('thumbnail'),
  designerId: int('designer_id'),
  parentDesignerId: int('parent_designer_id'),
  designerName: text('designer_name'),
  rootCategoryId: int('root_category_id'),
  rootCategoryName: text('root_category_name'),
  categoryId: int('category_id'),
  categoryName: text('category_name'),
  subCategoryIds: list('sub_category_ids', ints),
  subCategoryNames: list('sub_category_names', texts),
  priceOnRequest: orElse(bool('price_on_request'), false),
  customizable: orElse(bool('customizable'), false),
  rts: orElse(bool('is_rts'), false),
  productPrice: regional('product_price'),
  filterPrice: regional('filter_price'),
  discountPercentage: regional('discount_percent'),
});

/** A product as the newer services list it. */
export const ProductModelNode = {
  toModelList(json: unknown): ModelList {
    const source = asObject(json);
    // These five are taken out of the spread because each is renamed, prefixed or converted below.
    // Of the sub-category ids [4, 9], for example, the card gets just 4.
    const { image, subCategoryIds, subCategoryNames, productPrice, filterPrice, ...product } =
      fields.fromJson(source);
    return new ModelList({
      ...product,
      image: image && deployment.imageOrigin + image,
      subCategoryId: subCategoryIds?.[0],
      subCategoryTitle: subCategoryNames?.[0],
      mrp: ownPrice(productPrice),
      youPay: ownPrice(filterPrice),
      inrMrp: rupees(source, 'product_price'),
      inrYouPay: rupees(source, 'filter_price'),
      displayMrp: displayPrice(productPrice),
      displayYouPay: displayPrice(filterPrice),
    });
  },
};
