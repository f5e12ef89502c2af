/*
 * Checks how addresses of the web site become filters, index, search words and selections, using
 * the real decoder with the default remote configuration. Filters are compared as the finished
 * text from lookForFilters, because their order decides what an OR applies to. Further tests cover
 * a price that can't be read, tables replaced by remote configuration, and the comparison of two
 * query states.
 */
import { afterEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { lookForFilters } from '../index/filter_text';
import { remoteConfigDefaults } from '@/shop/config/remote_config_defaults';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { recordedCalls } from '@/platform/services/recorder';
import { AlgoliaBodyClassInit } from '../query_state';
import { urlDecoderForAlogolia, type DecodedUrl } from './url_decoder_for_algolia';

// Configuration and country are shared by the whole module, so each test has to put them back for
// the next one.
afterEach(() => {
  remoteConfigGlobal.setDefaults({});
  currentPlace.globalIpCountryCode = 'IN';
});

const latest = "(product_activated_in_last_60_days:'true')";
/**
 * The decoder reverses the filters: the path yields the filter for "new", then isNewAtVemra, then
 * the sequence, and the text shows them the other way round.
 */
const allNew = `(product_category_order_new_seq!=0) AND (isNewAtVemra=1) AND ${latest}`;
/**
 * The three alternatives come before the delivery week, although the path lists the week first. A
 * filter from a parameter is appended last and so lands right behind the alternatives, which is
 * why the row with "rts=1" inserts its text before the first " AND".
 */
const in24Hours =
  "(isConsignment:'true') OR (isOutright:'true') OR (isReturned:'true') AND (estimated_delivery_week=0)";

// Each row holds the address, the filter text, the index and whatever else differs from an empty
// result. Some rows guard edge cases: an unknown sort such as "dearest" keeps the index chosen
// before, "null" and empty values are ignored, "//" can't be parsed and falls back to the site's
// origin, and "constructor" must not find a built-in property of an object.
test.each<[url: string, filters: string, index: string, rest?: Partial<DecodedUrl>]>([
  ['/color/pastel-pink', '', 'Products', { q: 'pastel pink' }],
  ['/color/dusty%20rose', '', 'Products', { q: 'dusty rose' }],
  ['/color', '', 'Products', { q: '' }],
  [
    '/price/silk-sarees-under-70000',
    '',
    'Products',
    { q: 'silk sarees', min: 20_000, max: 70_000 },
  ],
  ['/search?q=red+saree&curates=&celebrity=12', "(celebrity:'12')", 'Products', { q: 'red saree' }],
  ['/new', allNew, 'Products_new'],
  ['/new/homedecor', `(categoryTitle:'Home decor') AND ${allNew}`, 'Products_new'],
  [
    '/offers/women',
    "(categoryTitle:'women') AND (discountedProduct:'true')",
    'Products_productID_desc',
  ],
  ['/ships-in-24-hours', in24Hours, 'Products_24'],
  [
    '/ships-in-24-hours?rts=1&category_id=7',
    `${in24Hours.replace(' AND', " AND (rts:'true') AND")}`,
    'Products_24',
    { subCat: ['7'] },
  ],
  ['/clearance-sale', "(isClearanceStock:'true')", 'Products'],
  ['/designers/asha-rao/1234', "(parentDesignerID:'1234')", 'Products_productID_desc'],
  [
    'https://shop.example/collection/festive-edit?x=1',
    "(categorySeoUrl:'/collection/festive-edit')",
    'Products',
  ],
  ['collection/festive-edit', "(categoryTitle:'festive edit')", 'Products'],
  ["/collection/men's\\wear", String.raw`(categorySeoUrl:'/collection/men\'s/wear')`, 'Products'],
  [
    '/collection/a?sort=price_asc&sort=dearest',
    "(categorySeoUrl:'/collection/a')",
    'Products_filterPrice_asc',
  ],
  [
    '/a?color_id=5|Red,7|Blue&size_id=null&main_category_id=',
    '',
    'Products_randomize',
    { color: ['5|Red', '7|Blue'] },
  ],
  [
    '/a?price=5000-20000&utm_source=mail&constructor=1',
    '',
    'Products_randomize',
    { min: 5000, max: 20_000 },
  ],
  [
    '/a?customizable=1&classification_tag=Indian',
    "(customizable:'true')",
    'Products_randomize',
    { type: ['Indian'] },
  ],
  ['//', '', 'Products_randomize'],
  ['/constructor/__proto__', '', 'Products_randomize'],
])(
  'the address %s gives a listing its filters, index and words',
  (url, filters, indexName, rest) => {
    // The index for the 24-hour page comes from a map by region, so it is set here to a known
    // name.
    remoteConfigGlobal.setDefaults({
      ...remoteConfigDefaults,
      ship_24_algolia_map: '{"india": "Products_24"}',
    });
    const { filters: found, ...decoded } = urlDecoderForAlogolia(url);
    expect(lookForFilters(found)).toBe(filters);
    const lists = [
      'color',
      'delivery',
      'designer',
      'occasion',
      'mainCat',
      'subCat',
      'subSubCat',
      'size',
      'type',
    ];
    // toEqual ignores properties that are undefined, so a row needs to name q, min or max only
    // when they have a value. Each selection is expected as an empty list unless the row replaces
    // it.
    expect(decoded).toEqual({
      ...Object.fromEntries(lists.map((list) => [list, []])),
      indexName,
      ...rest,
    });
  },
);

test('an unreadable price in an address is reported, and the listing gets the default price range', () => {
  // "abc" has no second half either; the whole range falls back together, not just one limit.
  expect(urlDecoderForAlogolia('/a?price=abc')).toMatchObject({ min: 0, max: 100_000 });
  expect(recordedCalls('Crashlytics', 'recordError')).toHaveLength(1);
});

test('remote configuration can rename filters and add words for addresses', () => {
  // A remote table with entries replaces the coded one instead of adding to it, so "color_id"
  // loses its meaning and its 6 doesn't appear below. The empty index table falls back to the
  // coded one.
  remoteConfigGlobal.setDefaults({
    algolia_keys: '{"_colorKey": "shade"}',
    url_algolia_decoder: '{"tone": "shade", "vegan": {"name": "isVegan", "value": true}}',
    algolia_index: '[]',
  });
  expect(urlDecoderForAlogolia('/vegan?tone=5&color_id=6')).toMatchObject({
    color: ['5'],
    filters: [{ name: 'isVegan', value: true }],
    indexName: 'Products_randomize',
  });
});

test('the filters know whether the selection has changed and whether there is one', () => {
  const url = '/new?sort=price_asc';
  const state = AlgoliaBodyClassInit.getAlgoliaReuest('7', url);
  // True stands for a difference here: two requests from the same address give false and another
  // index name gives true, while another max still gives false.
  expect(state.match(AlgoliaBodyClassInit.getAlgoliaReuest('7', url))).toBe(false);
  expect(state.match(new AlgoliaBodyClassInit({ ...state, indexName: 'Products' }))).toBe(true);
  expect(state.match(new AlgoliaBodyClassInit({ ...state, max: 5 }))).toBe(false);
  expect(state.checkEmpty()).toBe(true);
  expect(new AlgoliaBodyClassInit({ min: 0 }).checkEmpty()).toBe(false);
  expect(new AlgoliaBodyClassInit({ type: ['Indian'] }).checkEmpty()).toBe(false);
});
