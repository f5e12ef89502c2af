/*
 * Checks the small product card from the outside: its text, its heart, and what a tap opens and
 * reports. Each test draws the card through `draw`, which lays the test's fields over `gown`, and
 * reads the results from the page, the opened route or the recorded service calls.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { ModelList } from '@/shop/product/model_list';
import type { PageContext } from '@/core/navigation/page_context';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { drawOnPage } from '@/test_page';
import { VemraPatternOne } from './product_small';

// Forgetting comes after the setup, so that calls recorded during it don't count in the tests
// below.
beforeEach(async () => {
  await setupLocator();
  forgetRecordedCalls();
});
afterEach(cleanup);

const gown = {
  id: 7,
  name: 'Gown',
  designerName: 'Asha',
  url: '/asha/gown/7',
  image: '/g.jpg',
  sourceTitle: 'Similar Products',
  displayMrp: '15,000',
  displayYouPay: '12,500',
  discountPercentage: '17',
};
/**
 * An empty list hides "ADD TO BAG". A product without `sizes`, such as `strip` alone, keeps the
 * button if `moveToBag` is given.
 */
const noSizes = { list: [], selectedIndex: 0 };
const strip = { sourceTitle: 'Complete From Your Wishlist' };

type Options = Partial<ComponentProps<typeof VemraPatternOne>>;
const draw = (fields: Partial<ModelList> = {}, options: Options = {}) =>
  drawOnPage(
    <VemraPatternOne position={2} product={new ModelList({ ...gown, ...fields })} {...options} />,
  );
const words = () => screen.getByRole('article').textContent;
/**
 * `queryByRole` returns null for a missing heart, where `getByRole` would throw.
 */
const heart = () => screen.queryByRole('button', { name: /^Wishlist/ });

// `textContent` joins the parts without spaces. With a discount of "0" the card shows
// `displayMrp`, 15,000; with `hidePriceDiscount` it shows `displayYouPay`, 12,500.
test.each<[string, boolean, Partial<ModelList>?, Options?]>([
  ['AshaGown₹ 12,500₹ 15,000(17% Off)', true],
  ['AshaGown₹ 15,000', true, { discountPercentage: '0' }],
  ['AshaGown₹ 12,500', true, {}, { hidePriceDiscount: true }],
  ['NewAshaGownPrice on Request', true, { tag: 'New', rts: true, priceOnRequest: true }],
  [
    'Ready to ShipGown₹ 15,000',
    false,
    { rts: true, discountPercentage: '0' },
    { hideDesigner: false },
  ],
  ['AshaGown₹ 12,500₹ 15,000(17% Off)', false, {}, { hideWishlist: true }],
  ['AshaGown₹ 12,500₹ 15,000(17% Off)', false, { id: undefined }],
  ['Asha₹ 12,500₹ 15,000', false, strip],
  ['AshaPrice on RequestREQUEST', false, { ...strip, priceOnRequest: true }],
  ['Asha₹ 12,500₹ 15,000ADD TO BAG', false, strip, { moveToBag: vi.fn() }],
  ['Asha₹ 12,500₹ 15,000', false, { ...strip, sizes: noSizes }, { moveToBag: vi.fn() }],
])('a card reads "%s", with a heart: %s', (text, hasHeart, fields, options) => {
  draw(fields, options);
  expect([words(), heart() !== null]).toEqual([text, hasHeart]);
});

/**
 * The event isn't recorded at once after the tap, so this polls until there is exactly one.
 */
const clicked = async () => {
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
  return recordedCalls('Segment', 'track')[0]!.args;
};
/**
 * The name followed by a price matches the button that opens the product, not the heart.
 */
const tap = () => fireEvent.click(screen.getByRole('button', { name: /Gown.*₹/ }));

test('a card on a sheet closes the sheet, then opens its product', async () => {
  const sheet = { close: vi.fn() } as unknown as PageContext;
  const { opened } = draw({}, { parentContext: sheet, fromBottomSheet: true, reQuerry: false });
  tap();
  expect(sheet.close).toHaveBeenCalledOnce();
  const page = { url: '/asha/gown/7', imageUrl: '/g.jpg', attachQueryId: false };
  expect(opened()).toEqual({ name: '/PDPPage', ...page });
  // The index 2 is reported as position 3. `section_name` is sent because the card is on a sheet.
  const properties = {
    event_category: 'Similar Products PDP',
    section_name: 'Similar Products',
    position: 3,
    queryID: '',
  };
  expect(await clicked()).toMatchObject({ event: 'Product Clicked', properties });
});

// The tap is tracked before the address is checked, so the event arrives even though no page opens
// and an error is recorded.
test('a card in a designer’s row reports its row, and opens nothing if it has no address', async () => {
  const { opened } = draw({ sourceTitle: 'new_page_desg_logic', url: undefined }, { rowNumber: 4 });
  tap();
  expect(opened()).toBeUndefined();
  expect(recordedCalls('Crashlytics', 'recordError')).toHaveLength(1);
  const properties = { event_category: 'New Page', row_number: 4 };
  expect(await clicked()).toMatchObject({ properties });
});
