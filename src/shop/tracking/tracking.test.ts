/*
 * Checks which details of a tracked event reach Segment and which reach Firebase, by reading the
 * calls that the recorder has kept. Each test reports through `track` or the landing page's
 * tracking and then reads both calls with `sent`. The recorder and `currentPlace` are shared by
 * the tests, so both are set afresh before each one. Segment is mostly matched in part, while an
 * exact match for Firebase proves that private details are absent.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { ModelList } from '@/shop/product/model_list';
import { locator } from '@/core/state/registry';
import { readDiagnostics } from '@/core/utils/log';
import { Preferences } from '@/platform/preferences';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { landingPlace, landingTrackBasedOnLayout } from '@/shop/landing/landing_page_tracking';
import { track } from './track';

beforeEach(async () => {
  locator.register(Preferences, await Preferences.open());
  forgetRecordedCalls();
  // The shopper is in one country and shops in another, so that a mix-up of the two would show in
  // the first test.
  Object.assign(currentPlace, {
    globalIpCountryName: 'Australia',
    globalIpCountryCode: 'AU',
    globalCountryName: 'India',
    globalCountryCode: undefined,
    globalCurrencyCode: 'INR',
  });
});

/** The event that Segment and Firebase have received. */
async function sent() {
  // Exactly one Segment call is expected, so a test that reports two events fails here once the
  // wait runs out. The wait covers Segment alone: Firebase's call must have been recorded by then,
  // or reading its `args` throws.
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
  return {
    segment: recordedCalls('Segment', 'track')[0]!.args,
    firebase: recordedCalls('Firebase Analytics', 'logEvent')[0]!.args,
  };
}

const kurta = new ModelList({ id: 7, name: 'Silk Kurta' });

test('an event has the countries that the shopper is in and shops in', async () => {
  const place = { column_number: 2, section_name: 'Rail' };
  track('Product Clicked', 'Rail', 'Silk Kurta', { ...place, products: [kurta] });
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
      ...place,
    },
  });
  // `toEqual` also fails on surplus keys, so the countries and the currency that Segment gets must
  // not appear here. The event has products, which is why `track` names it 'select_item' instead
  // of 'Product Clicked'.
  expect(firebase).toEqual({
    name: 'select_item',
    parameters: {
      userId: '0',
      event_category: 'Rail',
      event_label: 'Silk Kurta',
      ...place,
      items: [expect.objectContaining({ item_id: '7' })],
    },
  });
});

test("the shopper's name and contact details are sent to Segment only", async () => {
  const person = {
    Name: 'Asha',
    Email: 'asha@vemrastyle.example',
    mobile_number: '98',
    Gender: '',
  };
  const lines: string[] = [];
  readDiagnostics((line) => lines.push(line));
  track('Profile Updated', 'Profile Page', '4', { ...person, Birthdate: null });
  const { segment, firebase } = await sent();
  // The pattern is anchored at the start, so the event has to be the first line logged. It ignores
  // case, so "Asha" also rules out the email address on that line.
  expect(lines.join()).toMatch(/^FIRED_EVENTS Profile Page -> Profile Updated(?!.*Asha)/i);
  expect(segment).toMatchObject({ properties: person });
  expect(firebase).toEqual({
    name: 'Profile_Updated',
    parameters: { userId: '0', event_category: 'Profile Page', event_label: '4' },
  });
});

test('the status of an order is sent to Segment only', async () => {
  const line = { order_status: 'Shipped', payment_type: 'cod' };
  track('Order Detail Viewed', 'Order Detail', '7:71', line);
  const { segment, firebase } = await sent();
  expect(segment).toMatchObject({ properties: line });
  expect(firebase).toEqual({
    name: 'Order_Detail_Viewed',
    parameters: { userId: '0', event_category: 'Order Detail', event_label: '7:71' },
  });
});

// The first three rows have the same label, so the link alone must decide. In the next two the
// link stays "/sale" and the label makes the difference.
test.each([
  ['/designers/asha/products', 'Sale', 'Designer Clicked'],
  ['/new-arrivals', 'Sale', 'New Page Clicked'],
  ['/collection/lehengas', 'Sale', 'Product Category Clicked'],
  ['/sale', 'Top Designers', 'Designer Clicked'],
  ['/sale', 'Diwali', 'Landing Page Clicked'],
  ['/wedding', '', 'Landing Page Clicked'],
])('a block that leads to %s under "%s" reports "%s"', async (link, label, event) => {
  landingTrackBasedOnLayout(link, label, landingPlace(0, 'Home', 2, 'Edit'));
  const { segment, firebase } = await sent();
  expect(segment).toMatchObject({ event, properties: { row_number: 1, column_number: 3 } });
  expect(firebase).toMatchObject({ name: event.replaceAll(' ', '_') });
});

// The first tap must stay silent. If it reported too, `sent` would find two calls, or the row
// would be 1; the second tap has index 1 and so reports row 2.
test('a tap on celebrity picks without their own link reports nothing', async () => {
  landingTrackBasedOnLayout('/sale', 'Celebrity Picks', landingPlace(0, 'Home', 0, 'Edit'));
  landingTrackBasedOnLayout('/sale', 'Diwali', landingPlace(1, 'Home', 0, 'Edit'));
  expect((await sent()).segment).toMatchObject({ properties: { row_number: 2 } });
});
