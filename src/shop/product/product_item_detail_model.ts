import type { Properties } from '@/shop/tracking/visitor';
import { searchIds } from '@/shop/tracking/search_ids';
import { currentPlace } from '@/shop/shopper/current_place';
import {
  int,
  object,
  orFail,
  own,
  record,
  text,
  type Of,
  type Shape,
} from '@/core/utils/json_record';
import { segmentAllCommonDataNoSessionChange } from '@/shop/tracking/common_properties';
import { isVideo } from './media_gallery';
import { ProductData } from './product_data';
import { productDataToSegment } from './product_events';
import type { ProductSize } from './sizes/product_size';

const answer = (product: Shape<ProductData>) =>
  record({
    status: int('status'),
    message: text('message'),
    data: orFail(object('data', product)),
    /** Why there is no product to show. */
    error: own<string>(),
    code: own<number>(),
  });

const older = answer({ ...ProductData, fromJson: (json) => ProductData.fromJson(json) });
const newer = answer({ ...ProductData, fromJson: (json) => ProductData.fromJson(json, true) });

/** A product, or the reason why it can't be shown. */
export type ProductItemDetailModel = Of<typeof older>;

interface SegmentOptions {
  eventCat?: string;
  eventType?: string;
  extraParams?: Properties;
  /** The size that the event is about. */
  selectedSizeName?: ProductSize;
}

export const ProductItemDetailModel = {
  toJson: older.toJson,

  /** `fromNode`: the answer comes from the newer services, which have another format. */
  fromJson: (json: unknown, { fromNode = false } = {}): ProductItemDetailModel =>
    (fromNode ? newer : older).fromJson(json),

  /** `querryReq` is true if the shopper came from her last search. */
  toSegment: (
    { data }: ProductItemDetailModel,
    label: string | undefined,
    querryReq: boolean,
    { eventCat = 'Product Page', eventType, extraParams, selectedSizeName }: SegmentOptions = {},
  ) => ({
    ...segmentAllCommonDataNoSessionChange(),
    event_label: label,
    eventType,
    event_category: eventCat,
    queryID: querryReq ? searchIds.globalSearchQueryId : '',
    request: null,
    response: null,
    search_term: '',
    trail_id: null,
    customer_id: null,
    customized: data?.customizable ?? false,
    isVideo: data?.mediaGallery?.some(isVideo) ?? false,
    ...extraParams,
    ...productDataToSegment(data, selectedSizeName),
  }),

  /** The product as an item of a GA4 event. */
  toFirebase({ data }: ProductItemDetailModel, size?: ProductSize) {
    const { item_discount, price, size: variant } = productDataToSegment(data, size);
    return {
      currency: currentPlace.globalCurrencyCode ?? 'INR',
      discount: item_discount,
      item_brand: data?.designerName ?? '',
      item_category: data?.rootCategoryName ?? '',
      item_category2: data?.categoryName ?? '',
      item_category3: data?.subCategoryName ?? '',
      item_id: String(data?.id ?? 0),
      item_name: data?.name ?? '',
      item_variant: variant,
      price,
      quantity: 1,
    };
  },
};
