/*
 * Draws the whole product page against a fake backend and checks its texts and buttons. The
 * backend answers from the variables product, prices and bag, so a test changes these before it
 * opens the page or taps a button. Time is advanced by hand, which settles the order in which the
 * answers arrive.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import type { JsonObject } from '@/core/utils/json_record';
import { BagCount } from '@/shop/shopper/bag_count';
import { recordedCalls } from '@/platform/services/recorder';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import PDPPage from './pdp';

const { sent } = testBackend();

/**
 * Rebuilt before each test, because tests change it in place with Object.assign.
 */
let product: JsonObject = {};
/** Undefined if they can't be loaded. */
let prices: JsonObject | undefined;
/**
 * Read at each cart request, so a test can change the shop's answer between two taps.
 */
let bag: { status: number; body: JsonObject };

/**
 * The full price is twice the price to pay, which fits the discount of 50. For L, 22_000 gives
 * '44000' and '22000', the two amounts the page shows once L is chosen.
 */
const size = (id: number, name: string, rupees: number): JsonObject => ({
  id,
  name,
  inr_mrp: String(rupees * 2),
  inr_you_pay: String(rupees),
  discount_percentage: 50,
  // Made to order.
  available_quantity: 0,
});

beforeEach(() => {
  // Differs from the quick prices on purpose: 21,000 instead of 20,000, and two sizes instead of
  // three. The page's text thus tells which answer it was drawn from.
  product = {
    product_id: 9,
    name: 'Saree',
    designer_name: 'Noor',
    url: '/noor/saree/9',
    filter_price: 21_000,
    size_act_token: ['1|S||21000|0|21000|21000|0', '2|M||21000|0|21000|21000|0'],
  };
  prices = {
    inr_mrp: '40000',
    inr_you_pay: '20000',
    display_mrp: '40,000',
    display_you_pay: '20,000',
    discount_percentage: 50,
    sizes: [size(1, 'S', 20_000), size(2, 'M', 20_000), size(3, 'L', 22_000)],
  };
  // The place and the bag count outlive a single test, so values left by one would reach the next.
  currentPlace.globalCountryCode = 'IN';
  BagCount.reset();
  // The end of the address picks the answer. What matches none of the endings is taken for the
  // request for the product, so a new kind of request needs its own branch above that.
  sent.mockImplementation(async (url) => {
    const answer = (status: number, body: unknown) =>
      new Response(JSON.stringify(body), { status });
    if (String(url).endsWith('/cart')) return answer(bag.status, bag.body);
    // Undefined prices become a failed request with status 500.
    if (String(url).endsWith('/quick-price'))
      return prices ? answer(200, { message: 'Success', data: prices }) : answer(500, {});
    if (String(url).endsWith('/list')) return answer(200, { message: 'Success', data: {} });
    // The prices come first.
    await new Promise((resolve) => setTimeout(resolve, 50));
    return answer(200, { message: 'success', data: product });
  });
});
afterEach(cleanup);

/**
 * Waits 100 ms, longer than the 50 ms that the product takes, so both answers are in when it
 * returns. The act call lets React apply the updates before the checks.
 */
async function open(): Promise<void> {
  drawOnPage(<PDPPage url="/noor/saree/9" />);
  await act(() => vi.advanceTimersByTimeAsync(100));
}

/**
 * Gives the names in the order of this list, not in their order on the page, so expectations must
 * follow the list. A missing button yields null and is filtered out.
 */
const buttons = () =>
  ['WISHLIST', 'ADD TO BAG', 'PRICE ON REQUEST'].filter((name) =>
    screen.queryByRole('button', { name }),
  );
const text = () => screen.getByRole('main').textContent;

// The changes go into the quick prices alone, so the expected state must come from them.
// 'SareeEarn' joins the product's name to the loyalty chip and matches only if no price stands
// between the two.
test.each([
  ['a usual one', {}, '₹ 20,000 ₹ 40,000 50% Off(Inclusive', ['WISHLIST', 'ADD TO BAG']],
  ['without sizes', { sizes: [] }, 'Sold Out', ['WISHLIST']],
  ['sold out', { in_stock: false }, 'Sold Out', ['WISHLIST']],
  ['not active', { is_active: false }, 'not available in your region', []],
  ['sold elsewhere', { is_current_country_product: false }, 'not available in your region', []],
  ['price on request', { price_on_request: true }, 'SareeEarn', ['WISHLIST', 'PRICE ON REQUEST']],
  [
    'price on request, but not in stock',
    { price_on_request: true, in_stock: false },
    'Sold Out',
    ['WISHLIST', 'PRICE ON REQUEST'],
  ],
])('a product that is %s', async (_, changes, expected, offered) => {
  Object.assign(prices!, changes);
  await open();
  expect(text()).toContain(expected);
  expect(buttons()).toEqual(offered);
});

test.each([
  ['a usual one', {}, '₹ 21,000', 2, ['WISHLIST', 'ADD TO BAG']],
  ['price on request', { price_on_request: true }, 'Saree', 0, ['WISHLIST', 'PRICE ON REQUEST']],
  ['sold elsewhere', { is_current_country_product: false }, 'not available in your region', 0, []],
])(
  'without the latest prices, a product that is %s is sold as it has loaded',
  async (_, changes, expected, sizes, offered) => {
    Object.assign(product, changes);
    // With the quick prices failing, '₹ 21,000' can come only from filter_price, and the two
    // radios from the two entries of size_act_token.
    prices = undefined;
    await open();
    expect(text()).toContain(expected);
    expect(screen.queryAllByRole('radio')).toHaveLength(sizes);
    expect(buttons()).toEqual(offered);
  },
);

test('a size shows its price only if it differs from the price on the page', async () => {
  await open();
  const sizes = () => screen.getAllByRole('radio').map((chip) => chip.textContent);
  // The page shows 20,000, which S and M share, so only L carries a price. Choosing L raises the
  // page's price to 22,000, and the prices move to S and M.
  expect(sizes()).toEqual(['S', 'M', '₹22,000L']);
  // A pattern is needed because the chip's name includes its price at this point; the plain name
  // 'L' wouldn't match.
  fireEvent.click(screen.getByRole('radio', { name: /L/ }));
  expect(sizes()).toEqual(['₹20,000S', '₹20,000M', 'L']);
  expect(text()).toContain('₹ 22,000 ₹ 44,000');
});

test('only a size that the shop has really put into the bag is reported', async () => {
  // Counts over all calls recorded so far, so the 1 after the second attempt also confirms that
  // the first added none.
  const reported = () =>
    recordedCalls('Segment', 'track')
      .map(({ args }) => (args as { event: string }).event)
      .filter((event) => event === 'Product Added').length;
  const buy = async () => {
    fireEvent.click(screen.getByRole('button', { name: 'ADD TO BAG' }));
    await act(() => vi.advanceTimersByTimeAsync(100));
  };
  await open();
  fireEvent.click(screen.getByRole('radio', { name: 'S' }));
  // The status 202 is a success in HTTP, yet the body reports a blocker. The page must therefore
  // look into the answer instead of trusting the status.
  bag = { status: 202, body: { message: 'Blocker', data: { code: 1601 } } };
  await buy();
  expect(reported()).toBe(0);
  // Names the product on the page and the id of size S, so the answer shows that this very choice
  // is in the bag.
  const line = { product_id: 9, size_id: 1, customized: false };
  bag = { status: 200, body: { message: 'success', data: { cart_items: [line] } } };
  await buy();
  expect(reported()).toBe(1);
  expect(screen.getByRole('button', { name: 'GO TO BAG' })).toBeTruthy();
});
