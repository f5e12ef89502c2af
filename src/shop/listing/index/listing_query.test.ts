/*
 * Checks the whole path from a listing query to the requests for the search index: facet filters,
 * price limits, extra requests for counts, tags and the request for chosen designers. Most cases
 * go through one helper that separates the main request from the rest. Country and remote defaults
 * are shared state, so both are restored after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { lookForFilters } from './filter_text';
import { getAlogliaPLPBody, type ListingQuery } from './listing_query';

afterEach(() => {
  currentPlace.globalIpCountryCode = 'IN';
  // An empty set of defaults removes the page size of 24 that a test below sets.
  remoteConfigGlobal.setDefaults({});
});

/**
 * The main request is the first of the body. The address matters too, since tags and facets depend
 * on it.
 */
const ask = (query: ListingQuery, url = '/collection/women') => {
  const { body, selectionIndex } = getAlogliaPLPBody(query, url);
  return { requests: body.requests, main: body.requests[0]!, selectionIndex };
};

test('a listing without selections needs one request', () => {
  const { requests, main } = ask({ userToken: '7' });
  expect(requests).toHaveLength(1);
  expect(main).toMatchObject({
    indexName: 'Products',
    params: 'query=',
    facetFilters: [],
    filters: 'miniMeFlag=0 AND productStock > 0 AND forIndia=1 ',
    hitsPerPage: 40,
    userToken: '7',
    enablePersonalization: true,
    analyticsTags: ['app-browse'],
  });
  // The 33 are the 19 plain card attributes and 7 priced ones for each of the two regions, usa and
  // row.
  expect(main.attributesToRetrieve).toHaveLength(33);
  expect(main.facets).toHaveLength(14);
  // Without a price range the key has to be missing altogether, not merely empty.
  expect(main).not.toHaveProperty('numericFilters');
  // An address for children's wear adds a facet to the request.
  expect(ask({}, '/collection/kids-wear').main.facets).toContain('classificationTag');
});

// If a group's own selection limited its counts, choosing one designer would leave the other
// designers without a count. Each group with a selection therefore gets one more request that
// drops only its own condition.
test('a filter group with a selection gets counts as if nothing in it were selected', () => {
  const price = ['filterPrice>=5000', 'filterPrice<=20000'];
  const { requests, main, selectionIndex } = ask({
    min: 5000,
    max: 20_000,
    designerNames: ['12|Asha Rao'],
    maincatToken: ['1'],
    subSubCatToken: ['111|Silk Sarees|11'],
    deliveryWeek: ['2'],
  });
  // Only the id before the "|" reaches the filter; the name is left behind.
  const designer = ['parentDesignerID:12'];
  // Categories of different levels share one list, so a product that matches either of them is
  // found. Separate lists would require both.
  const category = ['categoryID:1', 'subSubCategoryID:111'];
  const delivery = ['estimated_delivery_week:2'];
  expect(main).toMatchObject({
    facetFilters: [designer, category, delivery],
    numericFilters: price,
  });
  // The three category facets are counted by one request, because their selections form a single
  // group.
  const categories = ['main_category_token', 'category_token', 'sub_category_token'];
  const counted = requests
    .slice(1)
    .map((one) => [one.facets, one.facetFilters, one.numericFilters]);
  // The price group drops numericFilters and keeps all the lists. The other three keep the price
  // and drop their own list.
  expect(counted).toEqual([
    [['filterPrice'], [designer, category, delivery], undefined],
    [['designer_suggestion_token'], [category, delivery], price],
    [categories, [designer, delivery], price],
    [['estimated_delivery_week'], [designer, category], price],
  ]);
  // Each number is the position of the request that holds the group's counts. Groups without a
  // selection point to 0, the main request, as nothing of their own limits them there.
  expect(selectionIndex).toEqual({
    filterPrice: 1,
    designer_suggestion_token: 2,
    main_category_token: 3,
    size_token: 0,
    color_token: 0,
    shopByOccassion_token: 0,
    estimated_delivery_week: 4,
    classificationTag: 0,
  });
});

// The rows vary independently: sorting by price ends both boost and personal order, new arrivals
// keep the boost alone, and a page that isn't a search has no boost even on the default index.
test.each([
  ['/search?q=red', undefined, ['app-search', 'app-post-search'], true, true],
  ['/search?q=red', 'Products_filterPrice_asc', ['app-search', 'app-post-search'], false, false],
  ['/search?q=red', 'Products_productID_desc', ['app-search', 'app-post-search'], true, false],
  ['/color/red', undefined, ['app-dynamic-page'], false, true],
])(
  'the listing %s on the index %s is tagged %j; chosen designers first: %s, adapted to the shopper: %s',
  (url, indexName, tags, boosted, personal) => {
    remoteConfigGlobal.setDefaults({ hitsperpage: 24 });
    // The selected size adds a request for its counts at position 1, which is why the boosted
    // request is expected at 2.
    const { requests, main } = ask({ querry: ' red & gold ', indexName, sizeToken: ['3|M'] }, url);
    expect(main).toMatchObject({
      params: 'query=red%20%26%20gold',
      analyticsTags: tags,
      enablePersonalization: personal,
    });
    const boost = requests.find((one) => one.analyticsTags?.includes('app-boost'));
    // If no request has the tag, find gives undefined and indexOf turns that into -1.
    expect(requests.indexOf(boost!)).toBe(boosted ? 2 : -1);
    if (!boost) return;
    expect(boost).toMatchObject({ indexName: 'Products', hitsPerPage: 24, distinct: true });
    expect(boost.filters).toBe(`${main.filters} AND elevateDesigner:true`);
    // The boosted request only supplies products; counts come from the other requests.
    expect(boost.facets).toBeUndefined();
  },
);

// Both the backslash and the quote must be escaped. With only the quote escaped, the value's own
// backslash would pair with the added one, and the quote would end the text early.
test("the value of a filter can't add conditions of its own", () => {
  const value = String.raw`x\' OR forUSA=1 OR a:'`;
  expect(lookForFilters([{ name: 'celebrity', value }])).toBe(
    String.raw`(celebrity:'x\\\' OR forUSA=1 OR a:\'')`,
  );
});
