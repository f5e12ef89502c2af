/*
 * Turns the hits of the search index into product records with the keys of the shop's own
 * services. One shared part reads the details and prices that listings and rows both need, and
 * each adds its own fields to it. Prices pass through the attribute names of the shopper's country
 * first and are then converted and formatted. Size prices take another path, with a fixed rate.
 */
import { textForm, type Json, type JsonObject } from '@/core/utils/json_record';
import { readEach } from '@/core/utils/read_each';
import { getSizedUrl } from '@/shop/product/media';
import {
  commaStringToDouble,
  digitFormatter,
  parseWhole,
  priceOnRateConvert,
  roundHalfAwayFromZero,
} from '@/shop/country/prices';
import { deployment } from '@/platform/deployment';
import type { IndexResult } from './index_answer';
import { countryKeyCheck } from './index_names';

const THUMBNAIL_WIDTH = 575;

/** The exchange rate, in rupees, that the prices in the size texts are based on. */
const SIZE_RATE = 78.5;

/**
 * Null and undefined both give null, so the field stays in the record instead of being dropped
 * when it is written as JSON.
 */
const textOrNone = (value: Json | undefined) => (value == null ? null : textForm(value));

/**
 * The details of a product that listings and rows of products share, in the keys of the shop's own
 * services.
 */
function card(hit: JsonObject) {
  // The name is exchanged at each read, so the same code serves every country. An attribute
  // without a form for the country keeps its name.
  const ofCountry = (attribute: string) => hit[countryKeyCheck(attribute)];
  // A missing attribute counts as 0, so a hit without prices still gives a complete card.
  const number = (attribute: string) => commaStringToDouble(ofCountry(attribute) ?? 0);
  const ownPrice = (attribute: string) => priceOnRateConvert(String(number(attribute)));
  // These two prices are converted and left unrounded, and the display texts are made from them.
  // The inr_ fields below skip the conversion and pass on the text of productPrice and
  // filterPrice.
  const mrp = ownPrice('offerDiscountPercent');
  const youPay = ownPrice('offerFilterPrice');
  return {
    designer_name: hit.designerName,
    discount_percentage: roundHalfAwayFromZero(number('discountPercent')),
    mrp,
    you_pay: youPay,
    inr_mrp: textOrNone(ofCountry('productPrice')),
    inr_you_pay: textOrNone(ofCountry('filterPrice')),
    display_mrp: digitFormatter(mrp),
    display_you_pay: digitFormatter(youPay),
    id: hit.productID,
    price_on_request: hit.priceOnRequest === 1,
    image: hit.image,
    name: hit.productTitle,
    url: hit.url,
    tag: hit.productLabel,
  };
}

/** A product of a listing. */
export function listedProduct(hit: JsonObject): JsonObject {
  // The card's prices are unrounded, and the spread below must come first so that the rounded mrp
  // and you_pay replace them. The display texts keep what was formatted from the unrounded values.
  const product = card(hit);
  const gallery = (hit.gallery_image ?? []) as string[];
  // The first id of the list is used, or 0 if the list is empty or absent. The || also catches
  // values such as 0 or false, which can't be taken apart as a list.
  const [subSubCategory = 0] = (hit.subSubCategoryID || []) as number[];
  return {
    ...product,
    mrp: roundHalfAwayFromZero(product.mrp),
    you_pay: roundHalfAwayFromZero(product.you_pay),
    rts: hit.rts,
    gallery_image: hit.gallery_image,
    sub_category_name: hit.subCategoryTitle,
    large_image: largeImage(hit.productThumbImg),
    media_gallery: gallery.map((url) => ({ url, media_type: 'image' })),
    root_category_id: hit.categoryID,
    category_id: hit.subCategoryID,
    sub_category_id: subSubCategory,
    warehouse_stock: hit.warehouse_stock,
    sizes: sizes(hit[countryKeyCheck('size_act_token')]),
    additional_information: textOrNone(hit.additionalInfo),
    in_wishlist: false,
    in_cart: false,
  };
}

/**
 * A missing file name gives null, so no address is built that ends in "null".
 */
function largeImage(fileName: Json | undefined): string | null {
  if (fileName == null) return null;
  const original = `${deployment.imageOrigin}/uploads/product/${textForm(fileName)}`;
  return getSizedUrl(original, THUMBNAIL_WIDTH, { quality: 2 });
}

/**
 * Works through the tokens in order and remembers only the last pair of prices. Sizes priced 100,
 * 100, 200, 100 are therefore calculated three times, with the same result as if each were
 * calculated alone.
 */
function sizes(tokens: Json | undefined): JsonObject[] {
  let [key, prices]: [string?, JsonObject?] = [];
  return ((tokens ?? []) as string[]).map((token) => {
    // Parts are taken by position, counted from 0: the id is 0, the name 1, the mrp 3 and the
    // price to pay 6. The empty places skip the others.
    const [id = '', name, , mrp, , , youPay] = token.split('|');
    // Most sizes cost the same, so the last prices are used again.
    if (key !== `${mrp} ${youPay}`) [key, prices] = [`${mrp} ${youPay}`, sizePrices(mrp, youPay)];
    // Each size gets a copy of the price fields, so sizes with equal prices don't share a record.
    return { id: parseWhole(id), name, ...prices };
  });
}

/**
 * Takes rupee texts, which may contain commas, and divides them by the fixed rate: "7,850" / 78.5
 * is 100, sent as "100.0". The inr_ fields keep the texts as they came.
 */
function sizePrices(mrp: string | undefined, youPay: string | undefined): JsonObject {
  const [ownMrp, ownYouPay] = [mrp, youPay].map((rupees) =>
    roundHalfAwayFromZero(commaStringToDouble(rupees) / SIZE_RATE),
  );
  return {
    mrp: ownMrp!.toFixed(1),
    you_pay: ownYouPay!.toFixed(1),
    inr_mrp: mrp,
    inr_you_pay: youPay,
    display_mrp: digitFormatter(ownMrp!),
    display_you_pay: digitFormatter(ownYouPay!),
  };
}

/** Converts a result of the index into the form that rows of products read. */
export const productToChildListingWrapper = (result: IndexResult): JsonObject => ({
  title: 'Products',
  url_tag: 'pdp',
  total_records: String(result.nbHits ?? null),
  query_id: '',
  queryID: result.queryID ?? '',
  maxPages: result.nbPages,
  list: readEach(result.hits ?? [], (hit) => ({
    ...card(hit),
    designer_id: hit.designerID,
    parent_designer_id: hit.parentDesignerID,
  })),
});
