/*
 * Feeds made-up index results through the conversion and then through the view model, so the
 * expectations describe what a listing screen receives. The request is built by the real query
 * code, which means the results in a test must stand in the order of its batch: main first, then
 * one per selected group, boosted products last. Currency, country and remote configuration are
 * global and are reset after each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import type { JsonObject } from '@/core/utils/json_record';
import { ListingViewModel } from '../listing_view_model';
import type { RefineModel } from '../refine_model';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { AlgoliaSearchResponse } from './algolia_search_response';
import type { IndexResult } from './index_answer';
import { getAlogliaPLPBody, type ListingQuery } from './listing_query';

// At this rate 12,500 rupees become 151.5, shown as 152, and 15,000 become 181.8, shown as 182.
beforeEach(() => void (currentPlace.globalCurrencyRate = 82.5));

// Some tests change the rate, the country or the configuration, and a value left behind would
// alter the prices in the next one.
afterEach(() => {
  currentPlace.globalCurrencyRate = undefined;
  currentPlace.globalIpCountryCode = 'IN';
  remoteConfigGlobal.setDefaults({});
});

interface Asked {
  url?: string;
  query?: ListingQuery;
  categoriesFirst?: boolean;
}

function read(
  results: IndexResult[],
  { url = '/a', query = {}, categoriesFirst = false }: Asked = {},
) {
  // Supplies the positions and selection that the conversion needs; its body is not sent anywhere.
  const request = getAlogliaPLPBody(query, url);
  const options = { categoriesFirst };
  const json = AlgoliaSearchResponse.convertToVelquor({ results }, request, url, options);
  // The detour through text drops undefined fields and leaves plain JSON, the form in which a
  // service's answer would arrive.
  return ListingViewModel.fromJson(JSON.parse(JSON.stringify(json))).data!;
}

/**
 * A complete product as the index lists it. Tests spread it and change single fields, so one
 * oddity at a time is tried.
 */
const hit: JsonObject = {
  productID: 7,
  productTitle: 'Silk saree',
  designerName: 'Asha Rao',
  productPrice: 15_000,
  filterPrice: 12_500,
  offerDiscountPercent: 15_000,
  offerFilterPrice: 12_500,
  discountPercent: 16.67,
  productThumbImg: 'saree.jpg',
  gallery_image: ['a.jpg', 'b.jpg'],
  categoryID: 1,
  subCategoryID: 11,
  subSubCategoryID: [111, 112],
  size_act_token: ['3|M|x|7850|20|6280|6280|1'],
  priceOnRequest: 1,
};

const first = (results: IndexResult[]) => read(results).list![0]!;

test("a listed product has its prices in the shopper's currency", () => {
  // The discount of 16.67 is rounded to '17', and the first of the two `subSubCategoryID` values
  // becomes the sub-category. The `inr` fields keep the amounts in rupees.
  expect(first([{ hits: [hit] }])).toMatchObject({
    id: 7,
    name: 'Silk saree',
    mrp: '182',
    youPay: '152',
    inrMrp: '15000',
    displayMrp: '182',
    displayYouPay: '152',
    discountPercentage: '17',
    priceOnRequest: true,
    rootCategoryId: 1,
    categoryId: 11,
    subCategoryId: 111,
    mediaGallery: [{ url: 'a.jpg', mediaType: 'image' }, { url: 'b.jpg' }],
    sizes: { list: [{ id: 3, name: 'M', mrp: '100.0', youPay: '80.0', inrYouPay: '6280' }] },
  });
  expect(first([{ hits: [hit] }]).largeImage).toMatch(
    /\/tr:w-575\.0,dpr-2\/uploads\/product\/saree\.jpg$/,
  );
  // A rate of 0 cannot be divided by; the price then stays at 12500, with a separator in the
  // display form only.
  currentPlace.globalCurrencyRate = 0;
  expect(first([{ hits: [hit] }])).toMatchObject({ youPay: '12500', displayYouPay: '12,500' });
});

test("a country's own prices are shown if remote configuration asks for them", () => {
  remoteConfigGlobal.setDefaults({ dynamic_country_prices: true });
  currentPlace.globalIpCountryCode = 'US';
  // The fields for the USA replace the general ones but are still converted: 16,500 / 82.5 is 200
  // and 33,000 / 82.5 is 400.
  const american = { ...hit, filterPrice_usa: 16_500, productPrice_usa: 33_000 };
  expect(first([{ hits: [american] }])).toMatchObject({ displayYouPay: '200', displayMrp: '400' });
});

test('a product is listed even if nearly all its details are missing', () => {
  // An empty text instead of a list of categories must not make the product unreadable.
  expect(first([{ hits: [{ productID: 8, subSubCategoryID: '' }] }])).toMatchObject({
    id: 8,
    displayMrp: '0',
    sizes: { list: [] },
    mediaGallery: [],
  });
});

test('unreadable products are left out of a listing, and all others are shown', () => {
  const broken: JsonObject[] = [
    { productID: 1, productPrice: 'soon' },
    { productID: 2, size_act_token: ['M|3'] },
  ];
  // Three bad hits, namely null, a price that is no number and a malformed size, stand before the
  // good one, so a reader that stopped at the first failure would list nothing.
  const hits = [null as never, ...broken.map((change) => ({ ...hit, ...change })), hit];
  // Only '5|Red' is usable: '6' has no name and 'x' is not a numeric id.
  const color_token = { '5|Red': 3, '6': 1, 'x|Odd': 1 };
  // A search takes another path, where duplicates are removed by product id, and that step has to
  // cope with the null hit as well.
  for (const url of ['/a', '/search?q=a']) {
    const { list, filters } = read([{ hits, facets: { color_token } }], { url });
    expect(list!.map(({ id }) => id)).toEqual([7]);
    expect(outline(filters)).toBe(
      'Categories(), Designers(), Size(), Color(Red), Shipping Time(), Occasion()',
    );
  }
});

test('a listing says how many products and pages it has', () => {
  // Without facets the conversion gives null for the filters, which the view model turns into
  // undefined. Three pages become the links 'p=1' to 'p=3'.
  const { totalRecords, pageLinks, queryId, filters } = read([
    { nbHits: 12_500, nbPages: 3, queryID: 'abc' },
  ]);
  expect({ totalRecords, pageLinks, queryId, filters }).toEqual({
    totalRecords: '12,500',
    pageLinks: ['p=1', 'p=2', 'p=3'],
    queryId: 'abc',
    filters: undefined,
  });
  // A missing page count is taken as 0.
  expect(read([{}]).pageLinks).toEqual([]);
});

test('a search leads with up to four boosted products, each once', () => {
  const hits = (...ids: number[]) => ids.map((productID) => ({ productID }));
  const listed = (url: string, ...results: IndexResult[]) =>
    read(results, { url }).list!.map(({ id }) => id);
  const found = { hits: hits(1, 2, 3) };
  // The last result leads and the empty one between is passed over. Product 2 is in both lists and
  // keeps its earlier place, so 9, 2 are followed by 1, 3.
  expect(listed('/search?q=a', found, { hits: [] }, { hits: hits(9, 2) })).toEqual([9, 2, 1, 3]);
  // A single result is the main one and must not be taken for boosted products as well.
  expect(listed('/search?q=a', found)).toEqual([1, 2, 3]);
  // The address has no 'search' in it, so the second result is ignored.
  expect(listed('/color/a', found, { hits: hits(9) })).toEqual([1, 2, 3]);
  // Six boosted products are more than four, so they are shuffled before four are taken. Their
  // order is random, and the test checks merely that the first four come from the boosted ones.
  const many = listed('/search?q=a', found, { hits: hits(4, 5, 6, 7, 8, 9) });
  expect(many.slice(4)).toEqual([1, 2, 3]);
  expect(many.slice(0, 4).every((id) => id! > 3)).toBe(true);
});

/**
 * A key holds an id, a name and sometimes a third part, such as a parent's id or a colour code;
 * the number is the count. Some entries are meant to be dropped: those without an id, name or
 * parent, an unknown size and a delivery of 6 weeks.
 */
const facets = {
  main_category_token: { '1|Women': 50, '2|Men': 9, '3|Home': 5 },
  sub_category_token: { '11|Sarees|1': 30, '12|Gowns|1': 20, '21|Kurtas|2': 9, '|None|1': 1 },
  category_token: { '111|Silk Sarees|11': 12, '211|Short Kurtas|21': 4, '9|Lost|': 1 },
  designer_suggestion_token: { '12|Zoya': 3, '13|Asha Rao': 4, '14|': 1 },
  size_token: { '43|EU 40': 1, '4|L': 2, '3|M': 5, '999|Odd': 1 },
  color_token: { '5|Red|#AA0000': 3, '6|Blue': 2 },
  estimated_delivery_week: { '0': 4, '2': 3, '5': 1, '6': 1 },
  shopByOccassion_token: { '4|Wedding': 6 },
  classificationTag: { Western: 2 },
  rts: { true: 4, false: 9 },
  product_activated_in_last_60_days: { false: 3 },
  discountPercent: { '0': 5 },
  customizable: { true: 2 },
};
const facets_stats = { filterPrice: { min: 900, max: 250_000 } };

/** "Women(All Women, Sarees(…))" */
const outline = (entries: RefineModel[] = []): string =>
  entries.map(({ name, list }) => name + (list ? `(${outline(list)})` : '')).join(', ');

test('the refine groups are built from the counts of the index', () => {
  const { filters = [] } = read([{ facets, facets_stats }], { url: '/collection/kids' });
  // Women has two sub-categories and so gets 'All Women' in front. Men has one and gets no such
  // entry, and Home has none and is left out.
  expect(filters.map((group) => outline([group]))).toEqual([
    'Categories(Women(All Women(All Women), Sarees(All Sarees, Silk Sarees), Gowns(All Gowns)), Men(Kurtas(All Kurtas, Short Kurtas)))',
    'Designers(Asha Rao, Zoya)',
    'Price',
    'Size(Footwear(EU 40), Clothing(M, L))',
    'Color(Blue, Red)',
    'Shipping Time(24 hours, 2 week, 5 weeks or More)',
    'Occasion(Wedding)',
    'Type(Western)',
  ]);
  expect(filters[2]).toMatchObject({ selection: 'range', min: '900', max: '250000' });
  // Blue comes first by name, and it has no code in its key, so it gets white.
  expect(filters[4]!.list!.map(({ colorCode }) => colorCode)).toEqual(['#FFFFFF', '#AA0000']);
  const [women] = filters[0]!.list!;
  // The 'All' entries have the values -1 and -2 instead of an id; `selfId` names the category they
  // stand for.
  expect(women!.list![0]).toMatchObject({ value: -1, selfId: '1', token: '1|Women' });
  expect(women!.list![1]).toMatchObject({ value: 11, field: 'sub_category_id', count: 0 });
  expect(women!.list![1]!.list).toMatchObject([
    { value: -2, selfId: '11' },
    { value: 111, count: 12 },
  ]);
});

// Colour is the only selection, so its counts are at place 1. The main result knows just Red, and
// Blue can only come from the second one.
test('a filter group with a selection shows counts from its own request', () => {
  const results: IndexResult[] = [
    { facets: { ...facets, color_token: { '5|Red': 3 } }, facets_stats },
    { facets: { color_token: { '5|Red': 3, '6|Blue': 8 } } },
  ];
  const { filters } = read(results, { query: { colorName: ['5'] } });
  expect(outline(filters!.slice(4, 5))).toBe('Color(Blue, Red)');
});

test('quick filters are offered only if the listing has products for them', () => {
  // Puts the names of selected chips in brackets, so that one list shows order and selection.
  const chips = (changes: object, asked: Asked = {}) =>
    read([{ facets: { ...facets, ...changes }, facets_stats }], asked).quickFilters!.map(
      ({ name, selected }) => (selected ? `[${name}]` : name),
    );
  const categories = ['Women', 'Men', 'Home'];
  // Nothing is discounted or new in these counts, so those chips are missing.
  expect(chips({})).toEqual(['Ready To Ship', 'Customizable', ...categories]);
  // One product at 20 percent brings back 'On Sale'. A single main category leaves nothing to
  // choose between, so the category chips go.
  const sale = { discountPercent: { '0': 5, '20': 1 }, main_category_token: { '1|Women': 5 } };
  expect(chips(sale, { url: '/a?rts=1' })).toEqual(['[Ready To Ship]', 'On Sale', 'Customizable']);
  const one = { categoriesFirst: true, query: { maincatToken: ['2|Men'] } };
  expect(chips({ rts: {}, customizable: {} }, one)).toEqual(['Women', '[Men]', 'Home']);
  // With a sub-category selected as well, Men is no longer marked.
  const more = { query: { maincatToken: ['2|Men'], subCatToken: ['11'] } };
  expect(chips({ rts: {}, customizable: {} }, more)).toEqual(categories);
});
