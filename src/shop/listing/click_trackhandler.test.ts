/*
 * Calls the tracking functions of a listing and reads back what the recorder kept for Segment and
 * Firebase Analytics. The tables of addresses pin down which page type and event name an address
 * leads to, including addresses that fit several patterns at once. Both services are read through
 * one helper that expects exactly one Segment call, so a test that acts twice has to forget the
 * recorded calls in between.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { searchIds } from '@/shop/tracking/search_ids';
import { ModelList } from '@/shop/product/model_list';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import {
  clickTrackHandler,
  clickTrackProductAddToWishlist,
  clickTrackProductView,
  filterClicked,
  filterReset,
  filterSearched,
  sortByClicked,
} from './click_trackhandler';
import { productAddedRemovedToWishlist } from '@/shop/product/card_tracking';

// Calls left over from an earlier test would break the count of one in `sent`, so they are dropped
// here. The currency and the query id are globals that the tracked events pick up, hence the fixed
// values.
beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  forgetRecordedCalls();
  currentPlace.globalCurrencyCode = 'INR';
  searchIds.globalSearchQueryId = 'q1';
});

/**
 * The price is text with a thousands separator and a fraction, so the tests show both forms it
 * takes: 12500 in a listed item and 12500.4 as the value of a wishlist event.
 */
const gown = new ModelList({ id: 7, name: 'Silk Gown', designerName: 'Asha', youPay: '12,500.4' });

/**
 * Tracking is started without being awaited, so this polls until one Segment call has been
 * recorded. Two calls would fail just as none would.
 */
async function sent() {
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
  const { event, properties } = recordedCalls('Segment', 'track')[0]!.args as {
    event: string;
    properties: Record<string, unknown>;
  };
  // Firebase gets no wait of its own: its first call has to be recorded by the time the Segment
  // call is seen.
  const firebase = recordedCalls('Firebase Analytics', 'logEvent')[0]!.args;
  return { event, properties, firebase };
}

// The rows with several hints fix their precedence. An empty `q=` leaves the curated page in
// place, while `q=red` turns the same kind of address into a search, and it also wins over a
// category id.
test.each([
  ['/color/red?occasion/x', 'Color Page Viewed', 'Dynamic Colors'],
  ['/list?curates=5&q=', 'Curates Page Viewed', 'Curates Page'],
  ['/search?curates=5&q=red', 'Products Searched', 'Search Page'],
  ['/search?categoryID=5&q=red', 'Products Searched', 'Search Page'],
  ['/search?categoryID=5', 'Product List Viewed', 'Product Category Page'],
  ['/list?designerID=5', 'Designer Page Viewed', 'Designer Page'],
  ['/renewed', 'New Page Viewed', 'New Page'],
  ['/sarees', 'Product List Viewed', 'Product Category Page'],
])('the listing %s is reported as "%s"', async (url, name, pageType) => {
  // The name and the page are joined for the label, so 'Sarees' and '2' give 'Sarees_2'.
  clickTrackHandler(url, 'Sarees', '2', []);
  const { event, properties } = await sent();
  expect([event, properties.event_category]).toEqual([name, pageType]);
  expect(properties).toMatchObject({ event_label: 'Sarees_2', products: [], queryID: 'q1' });
});

test('the event for a listing has its products, the one for a search only the search words', async () => {
  clickTrackHandler('/sarees', 'Sarees', '0', [gown], { Result_Load: 1 });
  const { properties, firebase } = await sent();
  expect(properties).toMatchObject({ products: [{ id: 7, name: 'Silk Gown' }], Result_Load: 1 });
  // An exact comparison, so a further field in the item or the parameters would fail. Segment has
  // the id as the number 7, Firebase as the text '7', and the price has lost its fraction.
  expect(firebase).toEqual({
    name: 'view_item_list',
    parameters: {
      userId: '0',
      event_category: 'Product Category Page',
      event_label: 'Sarees_0',
      keyword: 'Sarees',
      items: [
        {
          item_id: '7',
          item_brand: 'Asha',
          item_category: '',
          item_variant: '',
          price: 12500,
          quantity: 1,
        },
      ],
      Result_Load: 1,
    },
  });

  forgetRecordedCalls();
  // The gown is passed here as well, yet the expected parameters have no `items`: a search leaves
  // them out for Firebase.
  clickTrackHandler('/search?q=red', 'red', '0', [gown]);
  expect((await sent()).firebase).toEqual({
    name: 'search',
    parameters: {
      userId: '0',
      event_category: 'Search Page',
      event_label: 'red_0',
      keyword: 'red',
    },
  });
});

// The same address can have different page types for different actions. '/color/red?occasion/x'
// counts as colours when viewed but as an occasion when a product is tapped, and '/clearance-sale'
// differs between a tap and a heart.
test.each([
  ['/color/red?occasion/x', 'Dynamic Occasion', 'Dynamic Occasion'],
  ['/ready-to-ship/designers', 'Ready To Ship Page', 'Ready To Ship Page'],
  ['/clearance-sale', 'Clearance Sale Page', 'Product Category Page'],
  ['/products', 'Products Page', 'Product Page'],
  ['image-search', 'Image search – Product Page', 'Image search – Product Page'],
])(
  'a tap on a product in %s is reported for "%s", a tap on its heart for "%s"',
  async (url, tap, wish) => {
    // Positions go in counted from 0 and are reported from 1, so 0 becomes 1 here and 2 becomes 3
    // for the wishlist below.
    clickTrackProductView(0, gown, url);
    const { event, properties, firebase } = await sent();
    expect(event).toBe('Product Clicked');
    expect(properties).toMatchObject({ event_category: tap, position: 1, eventType: 'click' });
    expect(firebase).toMatchObject({ name: 'select_item', parameters: { item_id: '7' } });

    forgetRecordedCalls();
    clickTrackProductAddToWishlist(true, 2, gown, url);
    const added = await sent();
    expect(added.properties).toMatchObject({ event_category: wish, position: 3 });
    expect(added.firebase).toMatchObject({
      name: 'add_to_wishlist',
      parameters: { currency: 'INR', value: 12500.4, items: [{ item_id: '7' }] },
    });
  },
);

// An addition has the Firebase name 'add_to_wishlist'. A removal uses the event's own name with
// underscores for spaces.
test("a product that leaves the wishlist is reported to Firebase under the event's own name", async () => {
  productAddedRemovedToWishlist(gown, false, 'Wishlist', 0);
  const { event, properties, firebase } = await sent();
  expect(event).toBe('Product Removed from Wishlist');
  expect(properties).toMatchObject({ event_category: 'Wishlist', position: 1 });
  expect(firebase).toMatchObject({ name: 'Product_Removed_from_Wishlist' });
});

// After the address come the page types for a filter, a search among filters and a sort order. The
// order must match that of `actions` below, because they are paired by index.
test.each<[string, string, string, string]>([
  ['/sarees', 'NA', 'Product Category Page', 'Product Category Page'],
  ['/collection/x?sort=new', 'Product Category Page', 'Product Category Page', 'New Page'],
  ['/new?price/5', 'Dynamic Pricing', 'Dynamic Pricing', 'New Page'],
])(
  'on %s a filter is reported for "%s", a search among filters for "%s", a sort order for "%s"',
  async (url, ...types) => {
    const actions = [
      () => filterClicked(true, 'sizeTitle', 'M', url, { suffix: 'Quick Suggestion-' }),
      () => filterSearched('designerName', 'asha', url),
      () => sortByClicked('Price', url),
    ];
    // The calls are forgotten before each action, or the second pass would find two Segment calls
    // and time out.
    for (const [index, act] of actions.entries()) {
      forgetRecordedCalls();
      act();
      expect((await sent()).properties.event_category).toBe(types[index]);
    }
  },
);

test('the event for a filter has its name and value, the one for a reset says that all were removed', async () => {
  filterClicked(false, 'sizeTitle', 'M', '/sarees', { suffix: 'Quick Suggestion-' });
  const { properties, firebase } = await sent();
  // These four fields are expected in both services. Segment also gets the action and the joined
  // 'sizeTitle:M', whereas the exact comparison for Firebase allows nothing beyond them but the
  // user id.
  const about = {
    event_category: 'NA',
    event_label: 'Quick Suggestion-sizeTitle-M',
    filter_name: 'sizeTitle',
    filter_value: 'M',
  };
  expect(properties).toMatchObject({ ...about, action: 'removed', filters: ['sizeTitle:M'] });
  expect(firebase).toEqual({ name: 'Filter_Clicked', parameters: { userId: '0', ...about } });

  forgetRecordedCalls();
  filterReset('/sarees?sort=new');
  expect(await sent()).toMatchObject({
    event: 'Filter Reset',
    properties: { event_label: 'All', event_category: 'New Page' },
  });
});
