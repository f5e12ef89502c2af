import { searchIds } from '@/shop/tracking/search_ids';
import { currentPlace } from '@/shop/shopper/current_place';
import {
  any,
  bool,
  int,
  isJsonObject,
  list,
  object,
  one,
  orElse,
  own,
  readBy,
  record,
  text,
  textForm,
  texts,
  unlessEmpty,
  type JsonObject,
  type Of,
} from '@/core/utils/json_record';
import { segmentAllCommonDataNoSessionChange } from '@/shop/tracking/common_properties';
import {
  commaStringToDouble,
  displayPrice,
  parseDecimal,
  roundHalfAwayFromZero,
  whole,
} from '@/shop/country/prices';
import { MediaGallery } from './media_gallery';
import type { ProductItemDetailModel } from './product_item_detail_model';
import { SizeGuideContent } from './sizes/size_guide_content';
import { SizeList } from './sizes/size_list';

/** The shop sends prices as numbers or texts. They are stored as texts. */
const price = (key: string) => orElse(unlessEmpty(text(key)), '0.0');

const id = readBy(
  'id',
  (value, source) =>
    int('id').read(value, source) ?? int('product_id').read(source.product_id, source),
);

const discount = readBy('discount_percentage', (value, source) =>
  String(whole('discount_percentage').read(value, source) ?? 0),
);

const customization = readBy('customization', (value): JsonObject => {
  if (value == null) return {};
  return isJsonObject(value) ? value : { customization: value };
});

const fields = record({
  isFreeGift: one('is_free_gift'),
  rts: orElse(bool('rts'), false),
  galleryImage: orElse(list('gallery_image', texts), []),
  mediaGallery: list('media_gallery', MediaGallery),
  sizeGuideContent: unlessEmpty(object('size_guide_content', SizeGuideContent)),
  name: text('name'),
  image: text('image'),
  largeImage: text('large_image'),
  url: text('url'),
  designerName: text('designer_name'),
  mrp: price('mrp'),
  youPay: price('you_pay'),
  youPaid: price('you_paid'),
  discountPercentage: discount,
  couponName: own<string>(),
  estimatedDelivery: text('estimated_delivery'),
  colourName: text('colour_name'),
  categoryName: text('category_name'),
  sizeName: text('size_name'),
  /**
   * The product's id and size, by which the bag summary names the lines that a coupon applies to.
   */
  couponCheck: readBy('id', (value, { size_id: size }) => `${textForm(value)}_${textForm(size)}`),
  colorName: text('color_name'),
  rootCategoryName: text('root_category_name'),
  additionalInformation: text('additional_information'),
  eventDate: text('event_date'),
  id,
  categoryId: orElse(int('category_id'), 0),
  sizeId: int('size_id'),
  quantity: int('quantity'),
  parentId: int('parent_id'),
  designerId: int('designer_id'),
  parentDesignerId: int('parent_designer_id'),
  subSubCategoryId: int('sub_sub_category_id'),
  sizes: readBy('sizes', (value) => SizeList.fromJson(value)),
  inrYouPay: price('inr_you_pay'),
  inrMrp: price('inr_mrp'),
  tag: text('tag'),
  priceOnRequest: orElse(bool('price_on_request'), false),
  subCategoryId: int('sub_category_id'),
  rootCategoryId: orElse(int('root_category_id'), 0),
  promoExcluded: bool('promo_excluded'),
  subCategoryTitle: text('subCategoryTitle'),
  customized: orElse(bool('customized'), false),
  customization,
  customizable: orElse(bool('customizable'), false),
});

/** The prices of a line of the bag, in the form in which the shop wants them shown. */
const shownPrices = record({
  displayMrp: unlessEmpty(text('display_mrp')),
  displayYouPay: unlessEmpty(text('display_you_pay')),
});

/** The form in which recently viewed products are stored. */
const stored = record({
  sizes: { ...any('sizes'), write: (sizes?: SizeList) => (sizes ? SizeList.toJson(sizes) : null) },
  name: text('name'),
  inrYouPay: text('inr_you_pay'),
  image: text('image'),
  largeImage: text('large_image'),
  url: text('url'),
  designerName: text('designer_name'),
  id: int('id'),
  categoryId: int('category_id'),
  rootCategoryId: int('root_category_id'),
  mrp: text('mrp'),
  inrMrp: text('inr_mrp'),
  youPay: text('you_pay'),
  couponCheck: text('coupon_check'),
  couponName: text('coupon_name'),
  priceOnRequest: bool('price_on_request'),
  discountPercentage: text('discount_percentage'),
  tag: text('tag'),
  isFreeGift: bool('is_free_gift'),
  rts: bool('rts'),
  eventDate: text('event_date'),
  promoExcluded: bool('promo_excluded'),
  parentDesignerId: int('parent_designer_id'),
  designerId: int('designer_id'),
});

interface Fields extends Partial<Of<typeof fields>> {
  displayMrp?: string;
  displayYouPay?: string;
  /** The title of the row or page that shows the card. */
  sourceTitle: string;
  customized: boolean;
  customizable: boolean;
}

interface SegmentOptions {
  /** False if the shopper didn't come from her last search. */
  querryReq?: boolean;
  selectedSizeName?: string;
}

// The table above declares the fields; the class adds what a product can say about itself.
// oxlint-disable-next-line typescript/no-unsafe-declaration-merging
export interface ModelList extends Fields {}

/** One product as the app lists it: a card, or a line of the bag. */
// oxlint-disable-next-line typescript/no-unsafe-declaration-merging
export class ModelList {
  constructor(values: Partial<Fields> = {}) {
    const empty = { sourceTitle: '', customized: false, customizable: false };
    // Listings hold thousands of products, and creating the object in one step takes a seventh of
    // the time of setting each field.
    return Object.setPrototypeOf({ ...empty, ...values }, ModelList.prototype) as ModelList;
  }

  /** `fromBagSummary`: the shop has already formatted the prices to show. */
  static fromJson(json: unknown, fromBagSummary = false): ModelList {
    const product = fields.fromJson(json);
    if (!fromBagSummary) {
      // The app will convert these, so they must be numbers.
      for (const rupees of [product.inrMrp, product.inrYouPay]) parseDecimal(rupees);
      return new ModelList(product);
    }
    const { displayMrp, displayYouPay } = shownPrices.fromJson(json);
    return new ModelList({ ...product, displayMrp, displayYouPay });
  }

  static toJson(product: ModelList): JsonObject {
    return stored.toJson(product as never);
  }

  /**
   * Converted when it is shown, because the exchange rate may arrive after the product. The value
   * that a product was made with comes first.
   */
  get displayMrp(): string {
    return displayPrice(this.inrMrp);
  }

  get displayYouPay(): string {
    return displayPrice(this.inrYouPay);
  }

  /** The product as a line in a request that changes the bag. */
  toCartJson(): JsonObject {
    return {
      product_id: this.id,
      size_id: this.sizeId,
      quantity: this.quantity,
      parent_id: this.parentId,
      customize: this.customized,
      ...(this.customized && { customization: this.customization }),
    };
  }

  /** The details that a product page can show until the product has loaded. */
  toProductDetailModel(): ProductItemDetailModel {
    return {
      data: {
        id: this.id,
        name: this.name,
        thumbnailImage: this.image,
        sizes: this.sizes?.list,
        sizeGuideContent: this.sizeGuideContent,
        designerId: this.parentDesignerId,
        parentDesignerId: this.parentDesignerId,
        designerName: this.designerName,
        rootCategoryId: this.rootCategoryId,
        categoryId: this.categoryId,
        categoryName: this.categoryName,
        subCategoryId: this.subCategoryId,
        subCategoryName: this.subCategoryTitle,
        additionalInformation: this.additionalInformation,
        mrp: this.mrp,
        youPay: this.youPay,
        displayMrp: this.displayMrp,
        displayYouPay: this.displayYouPay,
        discountPercentage: roundHalfAwayFromZero(parseDecimal(this.discountPercentage || '0')),
        priceOnRequest: this.priceOnRequest,
        customizable: this.customizable,
        mediaGallery: this.mediaGallery ?? getGalleryImages(this.galleryImage),
      },
    };
  }

  toSegment(
    category: string,
    label: string | undefined,
    eventType: string | undefined,
    position: number | undefined,
    pageType: string,
    { querryReq = true, selectedSizeName }: SegmentOptions = {},
  ) {
    return {
      ...segmentAllCommonDataNoSessionChange(),
      ...this.segmentItem,
      eventType,
      event_category: category,
      event_label: label || this.name,
      filter_name: '',
      filter_value: '',
      filters: '',
      index: 'Products',
      item_discount: commaStringToDouble(this.mrp) - commaStringToDouble(this.youPay),
      item_mrp: commaStringToDouble(this.mrp),
      item_page_type: pageType,
      position: (position ?? 0) + 1,
      price: commaStringToDouble(this.youPay),
      size: selectedSizeName ?? this.sizeName,
      queryID: querryReq ? searchIds.globalSearchQueryId : '',
      request: '',
      response: '',
      search_term: '',
    };
  }

  /** The product as an item of a GA4 event. */
  toFirebase({ selectedSizeName }: { selectedSizeName?: string } = {}) {
    return {
      currency: currentPlace.globalCurrencyCode ?? 'INR',
      discount: roundHalfAwayFromZero(commaStringToDouble(this.discountPercentage)),
      item_brand: this.designerName ?? '',
      item_category: this.rootCategoryName ?? '',
      item_category2: this.categoryName ?? '',
      item_category3: this.subCategoryTitle ?? '',
      item_id: String(this.id ?? 0),
      item_name: this.name ?? '',
      item_variant: selectedSizeName ?? this.sizeName ?? '',
      price: roundHalfAwayFromZero(commaStringToDouble(this.youPay)),
      quantity: 1,
    };
  }

  /** The price that was paid, or the current price if the product wasn't bought yet. */
  get paidPrice(): number {
    return commaStringToDouble(this.youPaid) || commaStringToDouble(this.youPay);
  }

  cartSegment() {
    return {
      item_discount: this.sizeDiscount,
      item_mrp: commaStringToDouble(this.mrp),
      price: this.paidPrice,
      size: this.sizeName,
    };
  }

  boughtTogther() {
    const size = this.chosenSize;
    return {
      item_discount: this.sizeDiscount,
      item_mrp: commaStringToDouble(size?.mrp),
      price: commaStringToDouble(size?.youPay),
      size: size?.name,
    };
  }

  toSingleSegItemBTAndCart(kind: string) {
    return {
      ...this.segmentItem,
      item_page_type: 'products',
      position: undefined,
      ...(kind === 'bgt' ? this.boughtTogther() : this.cartSegment()),
    };
  }

  /** The properties that don't depend on the product's price and size. */
  private get segmentItem() {
    return {
      category: this.rootCategoryName,
      item_celebrity: '',
      item_color: this.colorName ?? this.colourName ?? '',
      designer: this.designerName,
      brand: this.designerName,
      item_discount_percentage: commaStringToDouble(this.discountPercentage),
      product_id: this.id,
      item_image_url: this.image,
      name: [this.designerName, this.name].filter(Boolean).join(' - '),
      item_page_url: this.url,
      quantity: 1,
      item_category_name: this.rootCategoryName,
      item_sub_category_name: this.categoryName,
      item_sub_sub_category_name: '',
      objectID: String(this.id ?? ''),
    };
  }

  private get chosenSize() {
    return this.sizes?.list?.[this.sizes.selectedIndex];
  }

  private get sizeDiscount(): number {
    const size = this.chosenSize;
    return commaStringToDouble(size?.mrp) - commaStringToDouble(size?.youPay);
  }
}

/** Tells pictures from videos by their addresses. */
const getGalleryImages = (urls: string[] = []): MediaGallery[] =>
  urls.map((url) => ({ url, mediaType: /jpg|png|jpeg/i.test(url) ? 'image' : 'video' }));
