import { bool, int, orElse, record, text, type Field, type Of } from '@/core/models/json_record';
import { segmentAllCommonDataNoSessionChange } from '@/core/tracking/common_properties';
import { commaStringToDouble, displayPrice } from '@/core/utils/prices';
import type { MediaGallery } from './media_gallery';

/** Computed from the price in rupees, so that it follows the session's currency. */
const display = (rupeeKey: string): Field<string> => ({
  key: '',
  read: (_, source) => displayPrice((source[rupeeKey] as string | null) ?? undefined),
  write: () => undefined,
});

/** Starts unset, whatever the answer holds. */
const flag = (key = ''): Field<boolean> => ({ key, read: () => false, write: (value) => value });

const readOnly = <T>(field: Field<T>): Field<T> => ({ ...field, write: () => undefined });

/** One size in which a product is offered, with its own prices. */
const sizeFields = record({
  id: int('id'),
  name: orElse(text('name'), ''),
  mrp: text('mrp'),
  youPay: text('you_pay'),
  inrMrp: text('inr_mrp'),
  inrYouPay: text('inr_you_pay'),
  displayMrp: display('inr_mrp'),
  displayYouPay: display('inr_you_pay'),
  discountPercentage: orElse(int('discount_percentage'), 0),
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
  /** Chosen on the wishlist's size sheet. */
  isSelectedSize: flag(),
});
export type ProductSize = Of<typeof sizeFields>;

/** What the event of a tap on a size tells of its product. */
interface SizedProduct {
  id?: number;
  name?: string;
  url?: string;
  designerName?: string;
  colorName?: string;
  rootCategoryName?: string;
  categoryName?: string;
  mediaGallery?: MediaGallery[];
}

type Repriced = Pick<
  ProductSize,
  'discountPercentage' | 'displayMrp' | 'displayYouPay' | 'inrMrp' | 'inrYouPay' | 'loyaltyPoints'
>;

export const ProductSize = {
  ...sizeFields,

  /** The same size at other prices; whether it was chosen is not carried over. */
  copyWith(size: ProductSize, prices: Partial<Repriced>): ProductSize {
    const known = Object.entries(prices).filter(([, price]) => price !== undefined);
    return {
      ...size,
      ...Object.fromEntries(known),
      inCart: false,
      isSelectedSize: false,
      needFasterDeliveryStylesFlag: false,
      fasterDeliveryStylesUrl: undefined,
    };
  },

  toSegment(size: ProductSize, eventType: string, label: string, product: SizedProduct = {}) {
    const mrp = commaStringToDouble(size.mrp);
    const price = commaStringToDouble(size.youPay);
    return {
      ...segmentAllCommonDataNoSessionChange(),
      eventType,
      event_category: 'Product Page',
      event_label: label,
      filter_name: '',
      filter_value: '',
      filters: '',
      index: 'Products',
      category: product.rootCategoryName,
      item_celebrity: '',
      item_color: product.colorName,
      designer: product.designerName,
      item_discount: mrp - price,
      item_discount_percentage: size.discountPercentage,
      product_id: product.id,
      item_image_url: product.mediaGallery?.[0]?.url ?? '',
      item_mrp: mrp,
      name: [product.designerName, product.name].filter(Boolean).join(' - '),
      item_page_type: 'products',
      item_page_url: product.url,
      position: 1,
      price,
      quantity: 1,
      size: size.name,
      item_category_name: product.rootCategoryName,
      item_sub_category_name: product.categoryName,
      item_sub_sub_category_name: '',
      objectID: String(product.id ?? ''),
      queryID: '',
      request: '',
      response: '',
      search_term: '',
      trail_id: null,
      customer_id: null,
    };
  },
};
