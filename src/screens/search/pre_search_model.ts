/*
 * Turns the backend's suggestions into the lists shown before typing. The records describe the
 * JSON and pick the prices of the shopper's region while they read it. Then `fromJson` cuts the
 * products, categories, designers and curates to their first ten and converts them to the types
 * that the search page shares with the results.
 */
import {
  bool,
  dataOf,
  int,
  list,
  num,
  orElse,
  orFail,
  readBy,
  record,
  required,
  text,
  texts,
  type Of,
} from '@/core/utils/json_record';
import { ModelList } from '@/shop/product/model_list';
import { priceChangeOnLocation } from '@/shop/country/country';
import { ownPrice, roundHalfAwayFromZero } from '@/shop/country/prices';
import type { SearchItem } from './search_item';

/** How many suggestions of each kind are shown. */
const SHOWN = 10;

/** The prices of a product in each region, each under a key of its own. */
const regional = (key: string) =>
  readBy(key, (_, product) => {
    // The region is looked up at each read, not when the record is defined. For a shopper in the
    // US, 'productPrice' is read from 'productPrice_usa'.
    const ownKey = priceChangeOnLocation(key);
    // A region without a price gives 0, but a price that can't be read, such as 'soon', fails the
    // whole product.
    return orFail(num(ownKey)).read(product[ownKey], product) ?? 0;
  });

/**
 * A product that lacks a required field is left out of the list, and the other suggestions stay.
 */
const TopProduct = record({
  id: required(int('productID')),
  designerName: required(text('designerName')),
  name: required(text('productTitle')),
  image: required(text('image')),
  url: text('url'),
  rts: required(bool('rts')),
  priceOnRequest: required(int('priceOnRequest')),
  productPrice: regional('productPrice'),
  filterPrice: regional('filterPrice'),
  discountPercent: regional('discountPercent'),
});

/**
 * Serves three lists. An entry has the id of its own kind, and `getPostList` picks the matching
 * field.
 */
const TopItems = record({
  title: required(text('title')),
  image: text('image'),
  category: int('categoryID'),
  curates: int('curatesID'),
  designer: int('parentDesignerID'),
});
type TopItems = Of<typeof TopItems>;

/**
 * A list that is null or missing becomes empty, so it doesn't cost the page its other suggestions.
 */
const PreSearchData = record({
  searches: orElse(list('top_search', texts), []),
  products: orElse(list('top_products', TopProduct), []),
  designers: orElse(list('top_designers', TopItems), []),
  categories: orElse(list('top_categories', TopItems), []),
  curates: orElse(list('top_curates', TopItems), []),
});

/** The shop's suggestions, shown before the shopper types anything. */
export class PreSearchModel {
  searches: string[] = [];
  products: ModelList[] = [];
  categories: SearchItem[] = [];
  designers: SearchItem[] = [];
  curates: SearchItem[] = [];
  error?: string;

  constructor(proposed: Partial<PreSearchModel>) {
    Object.assign(this, proposed);
  }

  static fromJson(envelope: unknown): PreSearchModel {
    const data = PreSearchData.fromJson(dataOf(envelope));
    return new PreSearchModel({
      searches: data.searches,
      products: data.products.slice(0, SHOWN).map(toModelList),
      categories: getPostList(data.categories, 'category'),
      designers: getPostList(data.designers, 'designer'),
      curates: getPostList(data.curates, 'curates'),
    });
  }
}

/**
 * `kind` names the field that holds the id: a designer with `designer` 505 gets the id '505'.
 * Without an id the result is the text 'null', not undefined.
 */
const getPostList = (items: TopItems[], kind: 'category' | 'curates' | 'designer'): SearchItem[] =>
  items
    .slice(0, SHOWN)
    .map(({ title, image, [kind]: id }) => ({ id: String(id ?? null), name: title, image }));

/**
 * The flag arrives as a number, where 0 means false. The discount is rounded to a whole number and
 * kept as text.
 */
function toModelList(product: Of<typeof TopProduct>): ModelList {
  const { id, name, image, url, designerName, rts } = product;
  const [mrp, youPay] = [String(product.productPrice), String(product.filterPrice)];
  return new ModelList({
    id,
    name,
    image,
    url,
    designerName,
    rts,
    mrp: ownPrice(mrp),
    youPay: ownPrice(youPay),
    inrMrp: mrp,
    inrYouPay: youPay,
    discountPercentage: String(roundHalfAwayFromZero(product.discountPercent)),
    priceOnRequest: product.priceOnRequest !== 0,
  });
}
