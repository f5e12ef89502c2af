/*
 * Checks what the product page's events send to Segment and to Firebase Analytics. Each row of the
 * table holds a call of PdpTracking, the event and properties that Segment must get, and the name
 * and parameters that Firebase must get. The calls return nothing to await, so the tests wait
 * until the recorder holds a Segment call and then compare just the listed keys. The last test
 * covers calls made without a product.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { searchIds } from '@/shop/tracking/search_ids';
import { ProductItemDetailModel } from './product_item_detail_model';
import { ProductSize } from './sizes/product_size';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { PdpTracking } from './pdp_tracking';

// The recorder and the search id are shared between tests. Without the reset, the second row would
// find two Segment calls where one is expected.
beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  forgetRecordedCalls();
  searchIds.globalSearchQueryId = 'q1';
});

const model = ProductItemDetailModel.fromJson({
  data: { id: 9, name: 'Saree', secondary_name: 'Silk', mrp: '20,000', you_pay: '18,000' },
});
const size = ProductSize.fromJson({ id: 3, name: 'XL', mrp: '22,000', you_pay: '19,800' });
/**
 * Prices come from the size when an event is about one: 22,000 - 19,800 = 2,200 off, not the
 * product's 20,000 - 18,000 = 2,000.
 */
const ofSize = { price: 19_800, item_discount: 2_200, size: 'XL' };
const ofProduct = { price: 18_000, item_discount: 2_000, size: 'default' };
const item = (variant: string, price: number) => ({
  items: [expect.objectContaining({ item_id: '9', item_variant: variant, price })],
});

// Added to the wishlist, size XL reaches Segment, while the Firebase item stays 'default' at
// 18,000, because only the cart event passes a size for the item.
test.each<[string, () => void, object, string, object]>([
  [
    'Product Viewed',
    () => PdpTracking.productViewed(model, false),
    { ...ofProduct, queryID: '', event_label: 'Silk', isVideo: false },
    'view_item',
    { ...item('default', 18_000), event_isVideo: false },
  ],
  [
    'Product Added',
    () => PdpTracking.productAddedToCart(model, size),
    { ...ofSize, queryID: 'q1', event_category: 'Product Page' },
    'add_to_cart',
    { ...item('XL', 19_800), value: 19_800 },
  ],
  [
    'Product Added to Wishlist',
    () => PdpTracking.productAddedRemovedToWishlist(model, size, true, { fromSizeGuide: true }),
    { ...ofSize, event_category: 'Size Chart', eventType: 'conversion' },
    'add_to_wishlist',
    item('default', 18_000),
  ],
  [
    'Product Removed from Wishlist',
    () => PdpTracking.productAddedRemovedToWishlist(model, undefined, false),
    ofProduct,
    'Product_Removed_from_Wishlist',
    { event_label: 'Silk' },
  ],
  [
    'Product Size Clicked',
    () =>
      PdpTracking.productSizeClicked(model, size, true, {
        sizeGuideData: { list: [{ sizeId: 3 }] },
      }),
    { ...ofSize, eventType: 'Size Chart', size_information_available: true, position: 1 },
    'Product_Size_Clicked',
    { event_category: 'Product Page' },
  ],
  [
    'Need Help Clicked',
    () => PdpTracking.commonProductCall(model, 'Need Help Clicked'),
    { ...ofProduct, event_label: 'Silk' },
    'Need_Help_Clicked',
    { event_label: 'Silk' },
  ],
])('the product page reports "%s"', async (event, act, properties, name, parameters) => {
  act();
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
  expect(recordedCalls('Segment', 'track')[0]!.args).toMatchObject({ event, properties });
  // Read without a further wait, so Firebase's call must be recorded by the time Segment's is.
  const logged = recordedCalls('Firebase Analytics', 'logEvent')[0]!.args;
  expect(logged).toMatchObject({ name, parameters });
});

test('nothing is reported about a product that has not loaded', async () => {
  PdpTracking.productViewed(undefined, true);
  PdpTracking.commonProductCall(undefined, 'Product Shared');
  // Needs no product, so it gives the wait below something to end on. The recorded event must be
  // this one, not one of the two before it.
  PdpTracking.couponCopy('FIRST10');
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
  expect(recordedCalls('Segment', 'track')[0]!.args).toMatchObject({ event: 'Coupon Copy' });
});
