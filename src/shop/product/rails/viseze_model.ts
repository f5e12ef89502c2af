import { int, list, num, nums, object, own, record, text, type Of } from '@/core/utils/json_record';
import { readEach } from '@/core/utils/read_each';
import { ModelList } from '../model_list';
import {
  parseDecimal,
  parseWhole,
  priceOnRateConvert,
  roundHalfAwayFromZero,
} from '@/shop/country/prices';
import { sizeReadhandler } from '../sizes/sizes';
import { crashlytics } from '@/platform/services/crashlytics';
import { VisenzeProductmodel, type VisenzeProductData } from './visenze_product_model';

/** An object that the visual search has found in a photo. */
export const ProductTypeModel = record({
  type: text('type'),
  score: num('score'),
  /** Left, top, right and bottom, in the photo's pixels. */
  box: list('box', nums),
});
export type ProductTypeModel = Of<typeof ProductTypeModel>;

const Strategy = record({
  id: int('id'),
  name: text('name'),
  algorithm: text('algorithm'),
  isDefault: int('isDefault'),
});

const fields = record({
  reqid: text('reqid'),
  /**
   * The photo's id at the service. With it, a part of the photo can be searched without sending it
   * again.
   */
  imId: text('im_id'),
  status: text('status'),
  method: text('method'),
  page: int('page'),
  limit: int('limit'),
  total: int('total'),
  result: list('result', VisenzeProductmodel),
  productTypes: list('product_types', ProductTypeModel),
  strategy: object('strategy', Strategy),
  error: own<string>(),
});
export type VisezeModel = Of<typeof fields>;

/** An answer of the visual search. */
export const VisezeModel = {
  ...fields,

  toListModelList: ({ result }: VisezeModel): ModelList[] | undefined =>
    result && readEach(result, cardOf),
};

function cardOf({ productId, mainImageUrl, tags, data = {} }: VisenzeProductmodel): ModelList {
  return new ModelList({
    ...pricesOf(data),
    id: parseWhole(productId ?? '0'),
    name: data.productTitle,
    image: mainImageUrl,
    url: data.urlPath,
    designerName: data.designerName,
    rootCategoryName: tags?.category,
    categoryName: data.categoryTitle,
    subCategoryTitle: data.subCategoryTitle,
    galleryImage: data.galleryImage,
    priceOnRequest: data.priceOnRequest !== NO,
    rts: data.rts !== NO,
    sizes: { selectedIndex: 0, list: data.sizeActToken?.map(sizeReadhandler) ?? [] },
  });
}

const NO = '0.0';

const whole = (price = '0.0'): string => String(roundHalfAwayFromZero(parseDecimal(price)));

/** The prices of a product; none if they can't be read, so that it can still be shown. */
function pricesOf({ productPrice, filterPrice, discountPercent }: VisenzeProductData) {
  try {
    return {
      mrp: String(priceOnRateConvert(productPrice)),
      youPay: String(priceOnRateConvert(filterPrice)),
      inrMrp: whole(productPrice),
      inrYouPay: whole(filterPrice),
      discountPercentage: whole(discountPercent),
    };
  } catch (error) {
    crashlytics.recordError(error);
    return { mrp: '0', youPay: '0' };
  }
}
