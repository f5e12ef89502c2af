import {
  anything,
  bool,
  int,
  list,
  object,
  orElse,
  own,
  text,
  type Field,
} from '@/core/models/json_record';
import { MediaGallery } from './media_gallery';
import { LoyaltyPointsInfo, MoreOption, Seo } from './product_side_records';
import { ProductSize } from './product_size';
import { SizeGuideContent } from './size_guide_content';

/** Read, but left out where a product is written. */
const readOnly = <T>(field: Field<T>): Field<T> => ({ ...field, write: () => undefined });

/** The server writes "" where a record is missing. */
const unlessBlank = <T>(field: Field<T | undefined>): Field<T | undefined> => ({
  ...field,
  read: (value, source) => (value === '' ? undefined : field.read(value, source)),
});

/** What the product page knows of a product, under the keys of the older services. */
export const productFields = {
  id: int('id'),
  sku: text('sku'),
  name: text('name'),
  secondaryName: text('secondary_name'),
  url: text('url'),
  thumbnailImage: text('thumbnail_image'),
  tag: text('tag'),
  mediaGallery: list('media_gallery', MediaGallery),
  sizes: list('sizes', ProductSize),
  designerId: int('designer_id'),
  parentDesignerId: int('parent_designer_id'),
  designerName: text('designer_name'),
  designerUrl: text('designer_url'),
  moreOptions: list('more_options', MoreOption),
  colorId: text('color_id'),
  colorName: text('color_name'),
  celebrityName: text('celebrity_name'),
  rootCategoryId: int('root_category_id'),
  rootCategoryName: text('root_category_name'),
  rootCategoryUrl: text('root_category_url'),
  categoryId: int('category_id'),
  categoryName: text('category_name'),
  categoryUrl: text('category_url'),
  subCategoryId: int('sub_category_id'),
  subCategoryName: text('sub_category_name'),
  subCategoryUrl: text('sub_category_url'),
  returnPolicy: text('return_policy'),
  stylistNote: text('stylist_note'),
  additionalInformation: text('additional_information'),
  sizeGuideUrl: text('size_guide_url'),
  sizeGuideContent: unlessBlank(object('size_guide_content', SizeGuideContent)),
  isExchangeable: bool('is_exchangeable'),
  emiEnabled: bool('emi_enabled'),
  showCod: bool('show_cod'),
  codEligibleSizes: list('cod_eligible_sizes', anything),
  payableGstPercentage: int('payable_gst_percentage'),
  inStock: bool('in_stock'),
  canCustomize: bool('can_customize'),
  canPreBook: bool('can_pre_book'),
  miniMeProductId: int('mini_me_product_id'),
  isSale: bool('is_sale'),
  forIndia: bool('for_india'),
  forUsa: bool('for_usa'),
  forRow: bool('for_row'),
  priceOnRequest: bool('price_on_request'),
  mrp: text('mrp'),
  youPay: text('you_pay'),
  inrMrp: text('inr_mrp'),
  inrYouPay: text('inr_you_pay'),
  displayMrp: text('display_mrp'),
  displayYouPay: text('display_you_pay'),
  discountPercentage: int('discount_percentage'),
  payableTax: text('payable_tax'),
  displayPayableTax: text('display_payable_tax'),
  displayBasePrice: text('display_base_price'),
  loyaltyPoints: int('loyalty_points'),
  loyaltyPointsInfo: readOnly(object('loyalty_points_info', LoyaltyPointsInfo)),
  isVirtualTryon: int('is_virtual_tryon'),
  currencySymbol: text('currency_symbol'),
  currencyCode: text('currency_code'),
  rts: bool('rts'),
  isCurrentCountryProduct: bool('is_current_country_product'),
  isActive: bool('is_active'),
  seo: object('seo', Seo),
  /** Follows the wishlist as the page sees it, not the answer. */
  isWishlisted: orElse(own<boolean>(), false),
  customizable: orElse(bool('customizable'), false),
  /** Withdrawn from the shop. */
  isDeleted: readOnly(bool('is_deleted')),
  isSizeFinder: bool('is_size_finder'),
};
