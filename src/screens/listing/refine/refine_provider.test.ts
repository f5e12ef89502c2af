/*
 * Runs RefineProvider and PriceFields against a stubbed backend. A test sets the next answer with
 * shopHas or answer, opens a visit on a listing loaded through the same stub, then ticks, types or
 * applies, and reads back the query, the badges or the message. Counts wait for a frame and for
 * their answer, so tests that look at a total let the clock run with arrived first.
 */
import { expect, test, vi } from 'vitest';
import { busyOverlay } from '@/core/state/loader';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { ListingProvider } from '@/shop/listing/listing_provider';
import { AlgoliaBodyClassInit } from '@/shop/listing/query_state';
import { testBackend } from '@/test_backend';
import { PriceFields } from './price_fields';
import { replacedBy, valuesOf, type GroupName } from './refine_groups';
import { RefineProvider } from './refine_provider';

const { answer, sent, toast } = testBackend();

const URL = '/gifts';
/**
 * Tokens hold an id and a name. Lower categories add the id of their parent, so '111|Silk
 * Sarees|11' lies below '11|Sarees|1', and colours add their colour code.
 */
const facets = {
  main_category_token: { '1|Women': 9 },
  sub_category_token: { '11|Sarees|1': 6, '12|Gowns|1': 3 },
  category_token: { '111|Silk Sarees|11': 4, '112|Light Sarees|11': 2, '121|Long Gowns|12': 3 },
  color_token: { '5|Red|#AA0000': 4, '7|Blue|#0000AA': 5 },
};

/** Makes the index find this many products for any request. */
function shopHas(nbHits: number, prices = { min: 500, max: 9000 }): void {
  // Zero products also means no hits and no facets, which the provider treats as an empty answer.
  const hits = nbHits > 0 ? [{ productID: 1 }] : [];
  const page = { hits, nbHits, nbPages: 2, facets: {}, facets_stats: { filterPrice: prices } };
  answer(200, {
    results: Array.from({ length: 6 }, () => ({ ...page, facets: nbHits > 0 ? facets : {} })),
  });
}

async function open(narrowedBy: Partial<AlgoliaBodyClassInit> = {}, prices?: PriceRange) {
  shopHas(9, prices);
  const state = new AlgoliaBodyClassInit({ indexName: 'Products', filters: [], ...narrowedBy });
  const request = state.getAlgoliaClassBody(URL, 0);
  const listing = await ListingProvider.getListingProducts(request, URL);
  // Forgets the listing's own request, so that later call counts cover the visit alone.
  sent.mockClear();
  const refine = new RefineProvider({ url: URL, state, filters: listing.data!.filters!, listing });
  // Looks the group up anew each time, because an answer replaces the provider's groups with new
  // objects.
  const values = (name: GroupName) => valuesOf(refine.group(name)!);
  return {
    state,
    refine,
    // Finds the value by its label, then the entry that holds it, then the one above that. Colours
    // have no such parents, so nothing is passed as replaced and the provider's empty default
    // applies.
    toggle(group: GroupName, label: string) {
      const find = (name?: string) => values(group).find((value) => value.name === name)!;
      const value = find(label);
      const sub = values(group).find(({ list }) => list?.includes(value));
      const main = values(group).find(({ list }) => sub && list?.includes(sub));
      refine.toggle(group, value, sub && main && replacedBy(value, sub, main));
    },
    badges: (group: GroupName) => refine.ticks(group).map(({ name }) => name),
  };
}
type PriceRange = { min: number; max: number };

/**
 * Gives the provider's wait for a frame and the stubbed answer time to finish.
 */
const arrived = () => vi.advanceTimersByTimeAsync(10);

test('only applied changes reach the listing, not values that were merely ticked', async () => {
  const { state, refine, toggle, badges } = await open({ colorName: ['5'] });
  // A copy to compare with at the end, since the visit must not write to the listing's own state.
  const before = structuredClone({ ...state });
  expect(badges('Color')).toEqual(['Red']);
  toggle('Color', 'Blue');
  // Blue is chosen but not applied, so the query still matches the one the visit began with.
  expect(refine.sendFilterToPLP().match(state)).toBe(true);

  refine.restore('Color');
  toggle('Color', 'Red');
  await refine.algoliaApiCall();
  // The same choice gives the same request body, so this second call takes the kept answer and
  // must change nothing.
  await refine.algoliaApiCall();
  toggle('Color', 'Blue');
  expect(refine.sendFilterToPLP()).toMatchObject({ colorName: [], indexName: 'Products' });
  // The applied colours are empty after Red was unticked; only `fromSelections` includes the later
  // tick of Blue.
  expect(refine.sendFilterToPLP({ fromSelections: true }).colorName).toEqual(['7|Blue']);
  expect({ ...state }).toEqual(before);
});

test('ticking all of a category replaces its single entries, and the other way round', async () => {
  const { refine, toggle, badges } = await open();
  toggle('Categories', 'Silk Sarees');
  toggle('Categories', 'Light Sarees');
  // The latest tick comes first here, so Light Sarees leads although Silk Sarees was ticked before
  // it.
  expect(badges('Categories')).toEqual(['Light Sarees', 'Silk Sarees']);
  toggle('Categories', 'All Sarees');
  expect(badges('Categories')).toEqual(['All Sarees']);
  const women = refine.group('Categories')!.list![0]!;
  // The ticked category counts as one, not as the two entries it covers.
  expect(refine.ticksBelow('Categories', women)).toBe(1);
  const { subCatToken, subSubCatToken } = refine.sendFilterToPLP({ fromSelections: true });
  // A whole category is sent as a token one level up, with the id 11, and leaves the list of
  // single entries empty.
  expect([subCatToken, subSubCatToken]).toEqual([['11|All Sarees'], []]);
  toggle('Categories', 'Silk Sarees');
  expect(badges('Categories')).toEqual(['Silk Sarees']);
});

test('a tick updates the count at once, and APPLY and the listing use the same answer', async () => {
  const { refine, toggle } = await open();
  shopHas(1234);
  toggle('Color', 'Red');
  await arrived();
  expect(refine.total).toBe('1,234');
  await refine.algoliaApiCall();
  // The tick's count has already fetched this answer, so applying finds it by its request body and
  // sends nothing more.
  expect(sent).toHaveBeenCalledTimes(1);
  expect(refine.sendFilterToPLP().listingModel?.data?.totalRecords).toBe('1,234');

  refine.setSortByGroupValue(refine.sortList[2]!);
  const sorted = refine.sendFilterToPLP({ fromSelections: true });
  expect(sorted).toMatchObject({ indexName: 'Products_filterPrice_asc', sortSelected: true });
  // A new order makes a different query, so the answer kept for the old order must not be handed
  // over with it.
  expect(sorted.listingModel).toBeUndefined();
});

test('a count that arrives late doesn’t take the place of that for a later tick', async () => {
  const { refine, toggle } = await open();
  shopHas(12);
  // Taken while the answer is still 12, for use after the shop has changed to 7.
  const count = sent.getMockImplementation()!;
  let arrive = () => {};
  // Holds back only the first request, the one for Red, until arrive is called.
  sent.mockImplementationOnce(
    (...request) => new Promise((resolve) => (arrive = () => resolve(count(...request)))),
  );
  toggle('Color', 'Red');
  await arrived();
  shopHas(7);
  toggle('Color', 'Blue');
  await arrived();
  arrive();
  await arrived();
  // The 12 came in when Red alone was no longer the current choice, so it was dropped and the 7
  // stayed.
  expect(refine.total).toBe('7');
});

test('if refining fails, the filters stay as they were and the shopper is told', async () => {
  const { state, refine, toggle, badges } = await open();
  toggle('Color', 'Red');
  answer(500, '');
  // Not awaited yet, so that the overlay can be checked while the request is still running.
  const applying = refine.algoliaApiCall();
  expect(busyOverlay.value).toBe(true);
  expect(await applying).toBe(false);
  expect(busyOverlay.value).toBe(false);
  expect(await toast()).toBe('Something Went Wrong. Please try after some time!');
  // A failure leaves the tick and the groups in place for another try, while the applied filters
  // remain those of the listing.
  expect(badges('Color')).toEqual(['Red']);
  expect(refine.group('Color')!.list).toHaveLength(2);
  expect(refine.sendFilterToPLP().match(state)).toBe(true);
});

test('a price range without products is dropped', async () => {
  const { state, refine } = await open({ min: 1000, max: 2000 });
  refine.priceRange = { min: 3000, max: 3001 };
  shopHas(0);
  expect(await refine.algoliaApiCall()).toBe(false);
  expect(await toast()).toBe('No products found for the selected price range.');
  // The empty answer removes only the chosen price. The applied one is untouched, which is why
  // restore brings 1,000 to 2,000 back below.
  expect(refine.selectionDot('Price')).toBe(false);
  expect(refine.sendFilterToPLP().match(state)).toBe(true);
  refine.restore('price');
  expect(refine.priceRange).toEqual({ min: 1000, max: 2000 });
});

test('searching a group is reported from the third letter on', async () => {
  const { refine } = await open();
  const track = vi.spyOn(EngagementService, 'trackEvent');
  // The first two texts are below the reported length of three, so one event is expected.
  for (const text of ['a', 'ab', 'abc']) refine.search('Designers', text);
  expect(track.mock.calls.map(([name, about]) => [name, about?.event_label])).toEqual([
    ['Filter Searched', 'abc'],
  ]);
});

const INVALID = 'Please enter valid value range.';
// The prices 0.5 to 8999.5 widen to bounds of 0 and 9000. So 0 to 9000 is the full range and sets
// no filter, while 9001 lies outside. Invalid texts leave no price chosen, even though one was
// applied.
test.each([
  ['3000', '5000', { min: 3000, max: 5000 }, undefined],
  ['0', '5000', { min: 0, max: 5000 }, undefined],
  ['0', '9000', undefined, undefined],
  ['1900', '1100', undefined, INVALID],
  ['1000', '9001', undefined, INVALID],
  ['', '2000', undefined, INVALID],
])('with 1,000 to 2,000 applied, "%s" to "%s" gives %j', async (min, max, range, message) => {
  const { refine } = await open({ min: 1000, max: 2000 }, { min: 0.5, max: 8999.5 });
  const fields = new PriceFields(refine);
  fields.type('min', min);
  fields.type('max', max);
  expect(fields.checkPriceConditions()).toBe(message === undefined);
  expect(await toast()).toBe(message);
  expect(refine.sendFilterToPLP({ fromSelections: true })).toMatchObject({
    min: range?.min,
    max: range?.max,
  });
});

test('a lowest price above the highest is reset when it is confirmed', async () => {
  const { refine } = await open({ min: 1000, max: 2000 });
  const fields = new PriceFields(refine);
  fields.type('min', '2500');
  fields.submit('min');
  // The text falls back to the lower bound, 500, and not to the applied 1000; the other end keeps
  // its 2000.
  expect(fields.texts).toEqual({ min: '500', max: '2000' });
  expect(await toast()).toMatch(/^Value should be less than max value/);
});
