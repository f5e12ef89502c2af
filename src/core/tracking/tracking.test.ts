import { beforeEach, expect, test, vi } from 'vitest';
import { globalData } from '@/core/global/global_data';
import { ModelList } from '@/core/models/product/model_list';
import { locator } from '@/core/state/registry';
import { Preferences } from '@/platform/preferences';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { EventTrack } from './event_track';
import { LandingPageTracking } from './landing_page_tracking';
import { SearchTracking } from './search_tracking';
import { ThankyouPageTracking } from './thankyou_page_tracking';

beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  forgetRecordedCalls();
  Object.assign(globalData, {
    globalIpCountryName: 'Australia',
    globalIpCountryCode: 'AU',
    globalCountryName: 'India',
    globalCountryCode: undefined,
    globalCurrencyCode: 'INR',
  });
});

/** The event as Segment and Firebase got it. */
async function sent() {
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
  return {
    segment: recordedCalls('Segment', 'track')[0]!.args,
    firebase: recordedCalls('Firebase Analytics', 'logEvent')[0]!.args,
  };
}

const kurta = new ModelList({ id: 7, name: 'Silk Kurta' });

test('an event carries where the shopper is and shops', async () => {
  await EventTrack.commonTrack('Product Clicked', 'Rail', 'Silk Kurta', {
    additionalData: { position: 2 },
    firebaseExtraData: { rail: 'Similar' },
    productsIfAny: [kurta],
  });
  const { segment, firebase } = await sent();
  expect(segment).toMatchObject({
    event: 'Product Clicked',
    properties: {
      event_category: 'Rail',
      ipcountry: 'Australia',
      ipcountry_bucket: 'Australia',
      country: 'India',
      country_bucket: 'India',
      currency: 'INR',
      position: 2,
    },
  });
  expect(firebase).toEqual({
    name: 'select_item',
    parameters: {
      userId: '0',
      event_category: 'Rail',
      event_label: 'Silk Kurta',
      items: [expect.objectContaining({ item_id: '7' })],
      rail: 'Similar',
    },
  });
});

test.each([
  ['/designers/asha/products', 'Sale', 'Designer Clicked'],
  ['/new-arrivals', 'Sale', 'New Page Clicked'],
  ['/collection/lehengas', 'Sale', 'Product Category Clicked'],
  ['/sale', 'Top Designers', 'Designer Clicked'],
  ['/sale', 'Diwali', 'Landing Page Clicked'],
  [undefined, undefined, 'Landing Page Clicked'],
])('a block that leads to %s under "%s" reports "%s"', async (link, label, event) => {
  await new LandingPageTracking().landingTrackBasedOnLayout(0, 'Home', 2, label, 'Edit', link);
  const { segment, firebase } = await sent();
  expect(segment).toMatchObject({ event, properties: { row_number: 1, column_number: 3 } });
  expect(firebase).toMatchObject({ name: event.replaceAll(' ', '_') });
});

test('celebrity picks without a link of their own report nothing', async () => {
  const tracking = new LandingPageTracking();
  await tracking.landingTrackBasedOnLayout(0, 'Home', 0, 'Celebrity Picks', 'Edit', '/sale');
  await tracking.landingTrackBasedOnLayout(1, 'Home', 0, 'Diwali', 'Edit', '/sale');
  expect((await sent()).segment).toMatchObject({ properties: { row_number: 2 } });
});

test('a found product tells whether something was typed', async () => {
  await new SearchTracking().productClicked(kurta, 4, false);
  expect(await sent()).toMatchObject({
    segment: { properties: { event_category: 'Post Search', eventType: 'click', position: 5 } },
    firebase: { name: 'select_item', parameters: { event_label: 'Silk Kurta', item_id: '7' } },
  });
});

test('on the thank-you page only a product goes to Firebase as an item', async () => {
  await new ThankyouPageTracking().commonTrack('Track Your Order Clicked', 'Track Your Order');
  expect((await sent()).firebase).toEqual({
    name: 'Track_Your_Order_Clicked',
    parameters: {
      userId: '0',
      event_category: 'Thank You Page',
      event_label: 'Track Your Order',
    },
  });
});
