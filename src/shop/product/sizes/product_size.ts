/*
 * Defines how one size is read from JSON and how it is described in a tracking event. Display
 * prices are computed from the rupee texts during reading, not taken from the answer, so a size
 * keeps the display text of the moment it was read. The cart and selection flags start as false,
 * and it is up to other code to set them afterwards.
 */
import {
  bool,
  int,
  orElse,
  orFail,
  readBy,
  readOnly,
  record,
  text,
  unlessEmpty,
  type Field,
  type Of,
} from '@/core/utils/json_record';
import { segmentAllCommonDataNoSessionChange } from '@/shop/tracking/common_properties';
import { displayPrice, whole } from '@/shop/country/prices';
import { productDataToSegment, type DescribedProduct } from '../product_events';

/** Computed from the price in rupees, so that it follows the session's currency. */
const display = (rupeeKey: string) =>
  readBy('', (_, source) =>
    displayPrice(unlessEmpty(orFail(text(rupeeKey))).read(source[rupeeKey], source)),
  );

/** False at first, whatever the answer says. */
const flag = (key = ''): Field<boolean> => ({ key, read: () => false, write: (value) => value });

/** One size of a product, with its own prices. */
const sizeFields = record({
  id: int('id'),
  name: orElse(text('name'), ''),
  mrp: text('mrp'),
  youPay: text('you_pay'),
  inrMrp: text('inr_mrp'),
  inrYouPay: text('inr_you_pay'),
  displayMrp: display('inr_mrp'),
  displayYouPay: display('inr_you_pay'),
  discountPercentage: orElse(whole('discount_percentage'), 0),
  payableGstPercentage: int('payable_gst_percentage'),
  payableTax: text('payable_tax'),
  displayPayableTax: text('display_payable_tax'),
  availableQuantity: int('available_quantity'),
  rts: orElse(bool('rts'), false),
  inCart: flag('in_cart'),
  estimatedDelivery: text('estimated_delivery'),
  estimatedDeliveryWeeks: int('estimated_delivery_weeks'),
  needFasterDeliveryStylesFlag: readOnly(orElse(bool('need_faster_delivery_styles_flag'), false)),
  fasterDeliveryStylesUrl: text('faster_delivery_styles_url'),
  loyaltyPoints: int('loyalty_points'),
  displayBasePrice: text('display_base_price'),
  /** True if the shopper chose this size on the wishlist's size sheet. */
  isSelectedSize: flag(),
});
/**
 * Derived from sizeFields and not from the ProductSize value below, which has the same name but
 * also carries toSegment.
 */
export type ProductSize = Of<typeof sizeFields>;

/**
 * The spread keeps the record's own reading and writing available beside toSegment.
 */
export const ProductSize = {
  ...sizeFields,

  toSegment(size: ProductSize, eventType: string, label: string, product?: DescribedProduct) {
    // Later entries win: product data replaces common data of the same name, and the fixed values
    // below replace both. The product may be left out, in which case productDataToSegment gets
    // undefined.
    return {
      ...segmentAllCommonDataNoSessionChange(),
      ...productDataToSegment(product, size),
      eventType,
      event_category: 'Product Page',
      event_label: label,
      position: 1,
      queryID: '',
      request: '',
      response: '',
      search_term: '',
      trail_id: null,
      customer_id: null,
    };
  },
};
