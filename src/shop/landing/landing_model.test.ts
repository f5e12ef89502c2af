/*
 * Feeds plain JSON to the readers of landing pages and compares the cards, countdowns and pages of
 * styles that come out, then writes one card back. Blocks are read on their own through
 * `CardLayout` and inside a page through `LandingViewModel`, where an unreadable entry is dropped
 * but an unreadable page throws.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { JsonTypeError } from '@/core/utils/json_record';
import { CardLayout, LandingViewModel } from './landing_model';

// Gives the real clock back even if the test with the fake one fails halfway.
afterEach(() => void vi.useRealTimers());

test('a block of products has products and entries, any other block only entries', () => {
  const list = [{ id: 1 }, { id: '2' }, { product_id: 3 }];
  const slider = CardLayout.fromJson({ layout: 'products_slider', list });
  expect(slider.products?.map((product) => product.id)).toEqual([1, 2, 3]);
  expect(slider.list).toHaveLength(3);
  const trends = CardLayout.fromJson({ layout: 'trends', list });
  expect([trends.products, trends.list?.length]).toEqual([[], 3]);
  // The layout only has to contain "products". Without a `list` the products are undefined, not
  // empty.
  expect(CardLayout.fromJson({ layout: 'latest_products_slider_bg' }).products).toBeUndefined();
});

test('an end time may be sent as a number or a text, and is the current time if it is missing', () => {
  // The extra 900 milliseconds show that the current time is rounded down, to 1790000000.
  vi.useFakeTimers({ now: 1_790_000_000_900 });
  const ends = [{ end_timestamp: 1893456000 }, { end_timestamp: '1893456000' }, {}];
  expect(ends.map((json) => CardLayout.fromJson(json).end_timestamp)).toEqual([
    '1893456000',
    '1893456000',
    '1790000000',
  ]);
});

// Months count from 0, so 11 is December. A time without a zone is local, and 18:30:05 at +05:30
// is 13:00:05 in UTC.
test.each([
  ['', undefined],
  [{}, undefined],
  [{ start_date: '', position: 'LEFT' }, { position: 'LEFT' }],
  [{ end_date: '2026-12-31' }, { end_date: new Date(2026, 11, 31) }],
  [
    { end_date: '2026-12-31 18:30:05.123456' },
    { end_date: new Date(2026, 11, 31, 18, 30, 5, 123) },
  ],
  [{ end_date: '2026-12-31T18:30:05+05:30' }, { end_date: new Date('2026-12-31T13:00:05Z') }],
])('the countdown of a banner is read from %j', (json, timer) => {
  expect(CardLayout.fromJson({ banner_timer: json }).banner_timer).toEqual(timer);
});

test('a block, an entry or a countdown that can’t be read is left out of its page', () => {
  const trends = { layout: 'trends', list: [null, { title: 'Silk' }] };
  // These zeros fit the pattern of a date but name no real month or day. Only the countdown is
  // lost, its card stays.
  const sale = { title: 'Sale', banner_timer: { end_date: '0000-00-00 00:00:00' } };
  const { data } = LandingViewModel.fromJson({ data: { cards: [trends, 'new', sale] } });
  expect(data?.cards).toMatchObject([{ list: [{ title: 'Silk' }] }, { title: 'Sale' }]);
});

test.each([{ cards: {} }, undefined])('a page without readable blocks is refused: %j', (data) => {
  expect(() => LandingViewModel.fromJson({ status: 200, data })).toThrow(JsonTypeError);
});

test('a page of styles is read as styles and as a landing page', () => {
  const page = LandingViewModel.fromJson({ data: { layout: 'x', title: 'Seen', list: [{}] } });
  expect(page.socialData).toMatchObject({ title: 'Seen', list: [{}] });
  expect(page.data).toBeDefined();
  expect(LandingViewModel.fromJson({ data: { layout: null } }).socialData).toBeUndefined();
});

test('a card is written with its buttons and entries', () => {
  const button = { title: 'NEW', url: '/new', url_tag: 'collection' };
  const written = CardLayout.toJson(
    CardLayout.fromJson({ shop_new_arrivals: button, section_heading: 'x', list: [{ url: '/a' }] }),
  );
  // The button is read under `shop_new_arrivals` but written under `shop_arrivals`. A missing
  // title is written as null, and `section_heading` is not written.
  expect(written).toMatchObject({ shop_arrivals: button, list: [{ url: '/a' }], title: null });
  expect(Object.keys(written as object)).toHaveLength(17);
});
