/*
 * Checks the grid tile: the text it shows in each price state, what a tap opens and reports, and
 * which buttons the wishlist gets. `draw` lays each test's fields over `saree` and its options
 * over the default props.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { ModelList } from '@/shop/product/model_list';
import { recordedCalls } from '@/platform/services/recorder';
import { drawOnPage } from '@/test_page';
import { SingleProfuctview } from './single_product_view';

beforeEach(() => setupLocator());
afterEach(cleanup);

const saree = {
  id: 7,
  name: 'Saree',
  designerName: 'Asha',
  url: '/asha/saree/7',
  image: '/s.jpg',
  displayMrp: '15,000',
  displayYouPay: '12,500',
  discountPercentage: '17',
};
/**
 * "Sold Out" needs both the price "0" and the empty size list. The "Ready to Ship" row below puts
 * one size back, and so shows neither that text nor a price.
 */
const soldOut = {
  displayYouPay: '0',
  discountPercentage: '0',
  sizes: { list: [], selectedIndex: 0 },
};

const draw = (fields: object = {}, options: object = {}) =>
  drawOnPage(
    <SingleProfuctview
      product={new ModelList({ ...saree, ...fields })}
      position={3}
      pageUrl="/offers"
      {...options}
    />,
  );

// The last row reads as the brand followed by "NA", which stand in for an empty designer and a
// missing name.
test.each([
  ['AshaSaree₹ 12,500 ₹ 15,000 17% OFF', {}],
  ['AshaSaree₹ 15,000', { displayYouPay: '15,000', discountPercentage: '0' }],
  ['Ready to ShipAshaSaree', { ...soldOut, rts: true, sizes: { list: [{}] } }],
  ['AshaSareeSold Out', soldOut],
  ['AshaSareePrice on Request', { priceOnRequest: true }],
  ['VEMRANA₹ 12,500 ₹ 15,000 17% OFF', { designerName: '', name: undefined }],
])('a tile reads "%s"', (text, fields) => {
  draw(fields);
  expect(screen.getByRole('article').textContent).toBe(text);
});

test('a tap opens the product and is reported with its position', async () => {
  const { opened } = draw();
  fireEvent.click(screen.getByRole('button', { name: /Asha/ }));
  expect(opened()).toMatchObject({ name: '/PDPPage', url: '/asha/saree/7', imageUrl: '/s.jpg' });
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
  // The index 3 is reported as position 4, and the category comes from the address "/offers".
  const properties = { event_category: 'Offers Page', position: 4 };
  expect(recordedCalls('Segment', 'track')[0]!.args).toMatchObject({ properties });
});

test('on the wishlist a product can be removed, and moved to the bag unless it is sold out', () => {
  const [removeWish, moveToBag] = [vi.fn(), vi.fn()];
  draw({}, { removeWish, moveToBag });
  fireEvent.click(screen.getByRole('button', { name: 'Remove' }));
  fireEvent.click(screen.getByRole('button', { name: 'Move to bag' }));
  expect([removeWish, moveToBag].map((call) => call.mock.calls.length)).toEqual([1, 1]);
  expect(screen.queryByRole('button', { name: /^Wishlist/ })).toBeNull();
  // Either sign alone, no sizes or the price "0", hides the button, though "Sold Out" needs both.
  // Each round cleans up first, or tiles drawn earlier would still be found.
  for (const gone of [soldOut, { sizes: soldOut.sizes }, { displayYouPay: '0' }]) {
    cleanup();
    draw(gone, { removeWish, moveToBag });
    expect(screen.queryByRole('button', { name: 'Move to bag' })).toBeNull();
  }
});
