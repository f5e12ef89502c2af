import { any, bool, int, one, record, text, type Of } from '@/core/models/json_record';

/** A line of an order that was paid online. */
export const ExtraItemPayModel = record({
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
export type ExtraItemPayModel = Of<typeof ExtraItemPayModel>;
