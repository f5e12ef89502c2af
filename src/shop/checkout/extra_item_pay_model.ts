/*
 * Reads an order's lines in the form used for orders paid online and turns a line into the
 * properties of two kinds of analytics events. Both conversions are plain functions of the line,
 * except that the GA4 item takes its currency from the shopper's current place, with INR if none
 * is known. Both report a quantity of 1 and identify the line by `itemId`.
 */
import { currentPlace } from '@/shop/shopper/current_place';
import { any, bool, int, one, record, text, type Of } from '@/core/utils/json_record';
import { commaStringToDouble, roundHalfAwayFromZero } from '@/shop/country/prices';

/**
 * Kept apart from the exported object, which spreads it and adds the conversions, so the type
 * covers just the data of a line and not the functions.
 */
const fields = record({
  itemId: int('item_id'),
  itemStatus: text('item_status'),
  itemStatusDate: text('item_status_date'),
  id: int('id'),
  customerRated: bool('customer_rated'),
  customerRating: int('customer_rating'),
  canCancel: bool('can_cancel'),
  canTrack: bool('can_track'),
  productId: int('product_id'),
  productName: text('product_name'),
  productImage: text('product_image'),
  productUrl: text('product_url'),
  rootCategoryId: int('root_category_id'),
  rootCategoryName: text('root_category_name'),
  quantity: int('quantity'),
  designerName: text('designer_name'),
  sizeName: text('size_name'),
  colourName: text('colour_name'),
  mrp: any('mrp'),
  youPaid: text('you_paid'),
  displayMrp: text('display_mrp'),
  displayYouPaid: text('display_you_paid'),
  discountPercentage: int('discount_percentage'),
  estimatedDelivery: text('estimated_delivery'),
  isFreeGift: one('is_free_gift'),
});

/** A line of an order that was paid online. */
export type ExtraItemPayModel = Of<typeof fields>;
/**
 * Shares its name with the type. The spread keeps the record's own reading functions, so this
 * object can be used as a field type in a list, as the order's `extraItems` does.
 */
export const ExtraItemPayModel = {
  ...fields,

  // The name joins designer and product and leaves out whichever is missing: 'Asha' and 'Silk
  // Kurta' give 'Asha - Silk Kurta', and without a designer it is 'Silk Kurta', with no dash.
  toSegment: (line: ExtraItemPayModel) => ({
    category: 'NP',
    item_celebrity: 'NP',
    item_color: line.colourName,
    designer: line.designerName,
    brand: line.designerName,
    item_discount_percentage: line.discountPercentage ?? 0,
    product_id: line.itemId,
    item_image_url: line.productImage,
    name: [line.designerName, line.productName].filter(Boolean).join(' - '),
    item_page_type: 'products',
    item_page_url: line.productUrl,
    position: null,
    quantity: 1,
    item_category_name: line.rootCategoryName,
    item_sub_category_name: null,
    item_sub_sub_category_name: 'NP',
    objectID: 'NP',
    size: line.sizeName,
  }),

  /** The line as an item of a GA4 event. */
  toFirebase: (line: ExtraItemPayModel) => ({
    currency: currentPlace.globalCurrencyCode ?? 'INR',
    discount: line.discountPercentage ?? 0,
    item_brand: line.designerName ?? '',
    item_category: line.rootCategoryName ?? '',
    item_category2: '',
    item_category3: '',
    item_id: String(line.itemId ?? 0),
    item_name: line.productName ?? '',
    item_variant: line.sizeName ?? '',
    price: roundHalfAwayFromZero(commaStringToDouble(line.youPaid)),
    quantity: 1,
  }),
};
