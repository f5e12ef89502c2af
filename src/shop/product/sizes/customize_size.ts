import {
  anything,
  bool,
  int,
  list,
  object,
  orElse,
  own,
  readBy,
  record,
  required,
  text,
  texts,
  type Of,
} from '@/core/utils/json_record';
import { readEach } from '@/core/utils/read_each';
import { sizeChangeOnLocation } from '@/shop/country/country';
import { whole } from '@/shop/country/prices';
import { sizeReadhandler } from './sizes';
import { SizeGuideData } from './size_guide';

/** A question of the designer about the shopper's body or about details of the product. */
export const MeasurementAttribute = record({
  name: text('name'),
  label: text('label'),
  /** True if the answer is a number with a unit, false if it is a text. */
  numeric: bool('numeric'),
});
export type MeasurementAttribute = Of<typeof MeasurementAttribute>;

/** The sizes for the shopper's region, which the shop packs into texts. */
const sizes = readBy('', (_, form) => {
  const key = sizeChangeOnLocation();
  return readEach(list(key, texts).read(form[key], form) ?? [], sizeReadhandler);
});

/** The form for a product that is made to measure. */
export const CustomizeSizeData = record({
  id: text('id'),
  name: text('name'),
  url: text('url'),
  thumbnail: text('thumbnail'),
  tag: text('tag'),
  parentDesignerId: int('parent_designer_id'),
  designerId: int('designer_id'),
  designerName: text('designer_name'),
  rootCategoryId: int('root_category_id'),
  rootCategoryName: text('root_category_name'),
  categoryId: int('category_id'),
  categoryName: text('category_name'),
  subCategoryIds: list('sub_category_ids', anything),
  subCategoryNames: list('sub_category_names', anything),
  customizableSize: orElse(bool('customizable_size'), true),
  customizableColor: orElse(bool('customizable_color'), true),
  gallery: list('gallery', texts),
  forIndia: bool('for_india'),
  forRow: bool('for_row'),
  forUsa: bool('for_usa'),
  isPriceUsa: bool('is_price_usa'),
  isPriceRow: bool('is_price_row'),
  priceOnRequest: bool('price_on_request'),
  customizable: bool('customizable'),
  isRts: bool('is_rts'),
  inStock: bool('in_stock'),
  sizes,
  inWarehouse: bool('in_warehouse'),
  inMtoRts: bool('in_mto_rts'),
  estimatedDeliveryWeeks: list('estimated_delivery_weeks', anything),
  productPrice: whole('product_price'),
  filterPrice: whole('filter_price'),
  discountPercent: whole('discount_percent'),
  productPriceUsa: whole('product_price_usa'),
  filterPriceUsa: whole('filter_price_usa'),
  discountPercentUsa: whole('discount_percent_usa'),
  productPriceRow: whole('product_price_row'),
  filterPriceRow: whole('filter_price_row'),
  discountPercentRow: whole('discount_percent_row'),
  colorNames: list('color_names', anything),
  productId: int('product_id'),
  measurementAttributes: orElse(list('measurement_attributes', MeasurementAttribute), []),
  sizeChart: object('size_chart', SizeGuideData),
  /** The additional working days until the delivery. */
  extraDeliveryDays: orElse(int('extra_delivery_days'), 7),
  /** Pictures of the colours in which the product can be dyed, each with its number. */
  neelamShadeCards: orElse(list('neelam_shade_cards', texts), []),
});
export type CustomizeSizeData = Of<typeof CustomizeSizeData>;

export const CustomizeSizeForm = record({
  data: required(object('data', CustomizeSizeData)),
  /** Why there is no form. */
  error: own<string>(),
});
export type CustomizeSizeForm = Partial<Of<typeof CustomizeSizeForm>>;
