/*
 * Tests PLPProvider from the address down to the request that leaves, against a fake backend. Each
 * test opens a listing with `open`, whose helpers read the chips and tap them. A tap returns the
 * resulting query as one string, so index, filters and facet filters are compared together. The
 * standard answer is set before each test, and a test may replace it halfway.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome } from '@/shop/navigation/pages';
import type { IndexBody } from '@/shop/listing/index/index_request';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { AlgoliaBodyClassInit } from '@/shop/listing/query_state';
import { testBackend } from '@/test_backend';
import { PLPProvider } from './plp_provider';

const { answer, sent } = testBackend();

/**
 * Counts by value, from which the chips are made. Women has the most products but is a department,
 * so it must not turn up among the chips.
 */
const facets = {
  rts: { true: 3 },
  discountPercent: { '20': 1 },
  main_category_token: { '1|Women': 4, '7|Garden': 2, '8|Pets': 1 },
};

beforeEach(() => {
  const ofRegion = (india: string) => JSON.stringify({ india });
  // Gives each of the two chips an index name of its own, so that a test can tell whose order
  // applies.
  remoteConfigGlobal.setDefaults({
    rts_algolia_map: ofRegion('Ready'),
    on_sale_algolia_map: ofRegion('Sale'),
  });
  const facets_stats = { filterPrice: { min: 1, max: 9 } };
  const page = { hits: [{ productID: 1 }], nbHits: 80, nbPages: 2, facets, facets_stats };
  answer(200, { results: [page, page] });
});
// The configuration is shared by all tests here, so a page size set by one must not reach the
// next.
afterEach(() => remoteConfigGlobal.setDefaults({}));

async function open(url: string) {
  const listing = new PLPProvider('Listing', url);
  await listing.load();
  return {
    listing,
    // Functions, because the listing replaces these arrays when they change. A value taken once
    // would go stale.
    names: () => listing.quickFilters.map(({ name }) => name),
    selected: () => listing.selectedQuickFilters.map(({ name }) => name),
    // The chip must be on offer. Exactly one request may follow, so a chip that swaps out another
    // can't cause two.
    async tap(name: string): Promise<string> {
      const chip = listing.quickFilters.find((one) => one.name === name)!;
      const before = sent.mock.calls.length;
      listing.selectQuickFilters(chip);
      await vi.waitFor(() => expect(listing.answer).toBeDefined());
      expect(sent.mock.calls).toHaveLength(before + 1);
      const body = JSON.parse(String(sent.mock.lastCall![1]!.body)) as IndexBody;
      const { indexName, filters = '', facetFilters = [] } = body.requests[0]!;
      // Cuts the conditions that lead the filter string, which leaves only what the chips add.
      const own = filters.replace(/^miniMeFlag.*?forIndia=1 /, '');
      return [indexName, own, ...facetFilters.flat()].filter(Boolean).join(' ');
    },
  };
}

test('"Ready To Ship" and "On Sale" change the order of the products until they are switched off', async () => {
  const { tap, selected } = await open('/gifts');
  const [ready, sale] = ["(rts:'true')", "(discountedProduct:'true')"];
  expect(await tap('Ready To Ship')).toBe(`Ready AND ${ready}`);
  // The order is that of the chip tapped last, while the filters of both apply. Switching the
  // first off leaves the second's order alone.
  expect(await tap('On Sale')).toBe(`Sale AND ${ready} AND ${sale}`);
  expect(selected()).toEqual(['Ready To Ship', 'On Sale']);
  expect(await tap('Ready To Ship')).toBe(`Sale AND ${sale}`);
  expect(await tap('On Sale')).toBe('Products_randomize');

  // This address has another order of its own, which must come back instead of the one seen above.
  const offers = await open('/offers');
  await offers.tap('Ready To Ship');
  expect(await offers.tap('Ready To Ship')).toMatch(/^Products_productID_desc/);
});

test('a category chip replaces the one before, and a second tap restores the first categories', async () => {
  // The address asks for a subcategory. Category chips take its place, 7 and then 8, and it
  // returns once no chip is on.
  const { tap, names } = await open('/gifts?category_id=11');
  expect(names()).toEqual(['Ready To Ship', 'On Sale', 'Garden', 'Pets']);
  expect(await tap('Garden')).toBe('Products_randomize categoryID:7');
  expect(await tap('Pets')).toBe('Products_randomize categoryID:8');
  expect(await tap('Pets')).toBe('Products_randomize subCategoryID:11');
});

test('refined filters apply to every page, and products that were already loaded aren’t requested again', async () => {
  const { listing, tap, selected } = await open('/gifts?size_id=3');
  await tap('Garden');
  const refineWith = async (change: Partial<AlgoliaBodyClassInit>) => {
    const navigator = new AppNavigator(AppHome(), () => AppHome());
    // The visit ends only when the refine page closes, so it is awaited after the close. By then
    // `currentPage` is the refine page, no longer the home page passed in here.
    const visit = listing.getFromRefinePage(navigator.currentPage);
    const state = { ...listing.algoliaBodyReq, ...change };
    navigator.currentPage.close(new AlgoliaBodyClassInit(state));
    await visit;
    await vi.waitFor(() => expect(listing.answer).toBeDefined());
  };
  // Forgets the requests of opening and tapping, so that the check below counts only those caused
  // by refining.
  sent.mockClear();
  await refineWith({});
  // The first call changes nothing and is ignored. The second brings its answer along in
  // `listingModel`, which is shown without a request.
  await refineWith({ colorName: ['5|Red'], maincatToken: ['8'], listingModel: listing.answer });
  expect(sent).not.toHaveBeenCalled();
  expect(selected()).toEqual(['Pets']);
  // The handed-over answer must still leave a request behind for the later pages: category 8 and
  // colour 5 from refining, size 3 from the address.
  await listing.more();
  const asked = () => String(sent.mock.lastCall![1]!.body);
  expect(asked()).toContain('[["categoryID:8"],["sizeID:3"],["colorID:5"]]');
  expect(listing.isNarrowed).toBe(true);
  listing.clearQuickFilters();
  // The marks go at once, before the new answer. The size stays, as the address asks for it.
  expect([listing.isNarrowed, selected()]).toEqual([false, []]);
  await vi.waitFor(() => expect(asked()).toContain('"facetFilters":[["sizeID:3"]]'));
});

test('a chip that the address has switched on is marked, and can be switched off', async () => {
  const { listing, tap, selected } = await open('/gifts?rts=1');
  expect(selected()).toEqual(['Ready To Ship']);
  // A further answer must not mark or unmark chips, as only the first one may do that.
  await listing.more();
  expect([listing.page, ...selected()]).toEqual([2, 'Ready To Ship']);
  expect(await tap('Ready To Ship')).toBe('Products_randomize');
  expect(selected()).toEqual([]);
});

test('a search shows each product once, and goes on after a page without new products', async () => {
  const { listing } = await open('/search?q=gown');
  const page = (productID: number) => ({ hits: [{ productID }], nbPages: 4 });
  // Product 1 is already listed, so this page adds nothing. It is the second of 4, so there is
  // still more to load.
  answer(200, { results: [page(1), page(1)] });
  await listing.more();
  expect([listing.items.length, listing.hasMore]).toEqual([1, true]);
  // Only product 2 is new here, and it goes to the end of the list.
  answer(200, { results: [page(2), page(1)] });
  await listing.more();
  expect([listing.items.map(({ id }) => id), listing.hasMore]).toEqual([[1, 2], true]);
});

test('an open listing keeps its page size when remote configuration changes it', async () => {
  const { listing } = await open('/gifts');
  // Set after the first page was requested. The second, numbered 1 as the index counts from 0,
  // must still ask for 40, or products 25 to 40 would come twice.
  remoteConfigGlobal.setDefaults({ hitsperpage: 24 });
  await listing.more();
  expect(sent.mock.lastCall![1]!.body).toMatch(/"hitsPerPage":40.*"page":1/);
});

// The first address hides the chip that it already stands for. The second has no sale banners,
// whatever its capitals, and the third has banners but no chips.
test.each([
  ['/ready-to-ship', ['On Sale', 'Garden', 'Pets'], [1]],
  ['/Clearance-Sale', ['Ready To Ship', 'On Sale', 'Garden', 'Pets'], []],
  ['/ships-in-24-hours', [], [1]],
])('%s offers the chips %j, and sale banners after %j products', async (url, chips, places) => {
  const { listing, names } = await open(url);
  expect([names(), listing.saleBanners.places]).toEqual([chips, places]);
});
