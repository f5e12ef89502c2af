/*
 * Turns the bag into properties for tracking events. The main function joins the common properties
 * with the bag's totals, its lines as products, and one list per product detail. Its result can be
 * passed on to the GA4 conversion, which reads the products and the currency from it. Amounts
 * arrive as texts and are turned into numbers on the way.
 */
import type { Properties } from '@/shop/tracking/visitor';
import { currentPlace } from '@/shop/shopper/current_place';
import type { ModelList } from '@/shop/product/model_list';
import { segmentAllCommonDataNoSessionChange } from '@/shop/tracking/common_properties';
import { commaStringToDouble, roundHalfAwayFromZero } from '@/shop/country/prices';
import type { FreeGiftItem } from './free_gift_item';
import type { PriceBreakdown } from './price_breakdown';
import type { ShopShipPageModel } from './shop_ship_page_model';

/**
 * An empty currencyCode counts as missing, too: the currency of the shopper's current place is
 * then used.
 */
interface About {
  currencyCode?: string;
  eventLabel?: string;
  paymentMode?: string;
}

/** The bag's properties for the events on the way to an order. */
export function bagToSegment(
  { data }: ShopShipPageModel,
  category: string,
  { currencyCode, eventLabel, paymentMode }: About = {},
) {
  // Undefined while the bag has no data; the products and the lists are then undefined as well,
  // but total_quantity is 0. That number counts lines, not pieces.
  const lines = data?.list;
  return {
    ...segmentAllCommonDataNoSessionChange(),
    currency: currencyCode || currentPlace.globalCurrencyCode,
    discount: commaStringToDouble(data?.totalDiscount),
    event_category: category,
    event_type: category,
    payment_mode: paymentMode,
    event_label: eventLabel,
    Products: lines?.map((line) => line.toSingleSegItemBTAndCart('cart')),
    promo_code: data?.couponDetails?.code,
    ...sumsByPosition(data?.priceBreakdown),
    total_quantity: lines?.length ?? 0,
    value: commaStringToDouble(data?.totalAmountPayable),
    ...listsOfLines(lines),
  };
}

/**
 * The capital P matches the key in the result of bagToSegment and must change together with it.
 */
interface ReportedProducts {
  Products?: ReturnType<ModelList['toSingleSegItemBTAndCart']>[];
  currency?: unknown;
}

/** The same products as items of a GA4 event. `absent` is the value for unknown details. */
export function ga4Items({ Products = [], currency }: ReportedProducts, absent?: '') {
  // A product without an ID is reported as "0". Unknown details stay undefined unless the caller
  // passes an empty text as absent.
  const items = Products.map((product) => ({
    item_id: String(product.product_id ?? 0),
    item_name: product.name,
    item_brand: product.designer ?? absent,
    item_category: product.item_category_name ?? absent,
    item_category2: product.item_sub_category_name ?? absent,
    item_variant: product.size ?? absent,
    price: product.price,
    currency: currency ?? absent,
    quantity: 1,
  }));
  // Without products there is no items key at all, so spreading the result into an event adds
  // nothing.
  return items.length > 0 ? { items } : {};
}

/**
 * The first three rows are always the goods, the shipping and the taxes, whatever they are called.
 */
function sumsByPosition(rows: PriceBreakdown[] = []) {
  // The position alone decides, so a changed order of rows would report wrong sums. With only two
  // rows the tax is 0, and rows after the third are ignored.
  const [revenue, shipping, tax] = rows.map(({ amount }) => commaStringToDouble(amount));
  return { revenue: revenue ?? 0, shipping: shipping ?? 0, tax: tax ?? 0 };
}

/** For each property a list with one entry for each line of the bag. */
export function listsOfLines(
  lines: ModelList[] | undefined,
  priceOf = ({ youPay }: ModelList) => commaStringToDouble(youPay),
): Properties {
  // Keeps the order of the lines, so that entry 2 of each list belongs to the same line. For this
  // reason a missing detail must still give an entry. An empty bag gives empty lists.
  const each = (read: (line: ModelList) => unknown) => lines?.map(read);
  return {
    products_brand: each(({ designerName }) => designerName ?? ''),
    products_category_name: each(({ rootCategoryName }) => rootCategoryName ?? ''),
    products_designer: each(({ designerName }) => designerName ?? ''),
    products_celebrity: each(() => []),
    products_color: each(({ colorName, colourName }) => colorName ?? colourName ?? ''),
    products_discount_percentage: each(({ discountPercentage }) =>
      roundHalfAwayFromZero(commaStringToDouble(discountPercentage)),
    ),
    products_image_url: each(({ image }) => image ?? ''),
    products_page_type: each(() => 'products'),
    products_mrp: each(({ mrp }) => commaStringToDouble(mrp)),
    products_sub_category_name: each(({ categoryName }) => categoryName),
    products_name: each(({ name }) => name),
    products_page_url: each(({ url }) => url ?? ''),
    products_price: each(priceOf),
    products_product_id: each(({ id }) => id),
    products_quantity: each(({ quantity }) => quantity),
    products_size: each(({ sizeName }) => sizeName),
  };
}

/**
 * Without an ID, objectID is an empty text, since String alone would make it "undefined";
 * product_id stays undefined.
 */
export const freeGiftToSegment = (gift: FreeGiftItem, label: string) => ({
  ...segmentAllCommonDataNoSessionChange(),
  eventType: 'Free Gift Promo Clicked',
  event_category: 'Cart',
  event_label: label,
  product_id: gift.id,
  objectID: String(gift.id ?? ''),
});
