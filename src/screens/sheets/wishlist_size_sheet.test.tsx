/*
 * Draws the size sheet for a saree with three sizes and checks the prices on the sizes, the
 * shaking when none is chosen, and the refusal of a size that is already in the bag. A mock stands
 * in for the move to the bag and records the line it gets. The choice is kept in the product and
 * the bag's contents in `BagCount`, so both need a fresh start for each test.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { ModelList } from '@/shop/product/model_list';
import { BagCount } from '@/shop/shopper/bag_count';
import { toastOnScreen } from '@/core/popups/toast';
import { drawOnPage } from '@/test_page';
import { WishlistSizeSheet } from './wishlist_size_sheet';

afterEach(() => {
  cleanup();
  BagCount.reset();
});

const size = (id: number, name: string, price: string) => ({ id, name, inr_you_pay: price });
/**
 * Builds a new product at each call, since choosing a size changes the product.
 */
const saree = () =>
  ModelList.fromJson({
    id: 9,
    name: 'Saree',
    sizes: [size(1, 'S', '20000'), size(2, 'M', '20000'), size(3, 'L', '22000')],
  });

function open(product: ModelList) {
  const moveToBag = vi.fn<(line: ModelList) => void>();
  drawOnPage(<WishlistSizeSheet product={product} moveToBag={moveToBag} />);
  return moveToBag;
}
const add = () => fireEvent.click(screen.getByRole('button', { name: 'ADD TO BAG' }));
/**
 * Takes a pattern because a price can be part of the name, as in '₹22,000L'.
 */
const choose = (name: RegExp) => fireEvent.click(screen.getByRole('radio', { name }));
const sizes = () => screen.getAllByRole('radio').map(({ textContent }) => textContent);

test('a size shows its price only if it differs from the others', () => {
  open(saree());
  // With nothing chosen, prices are compared with the first size, 20000, so L alone shows one.
  // Choosing L makes 22000 the measure, and S and M show theirs.
  expect(sizes()).toEqual(['S', 'M', '₹22,000L']);
  choose(/L/);
  expect(sizes()).toEqual(['₹20,000S', '₹20,000M', 'L']);
});

test('without a size the sizes shake; with one the product is moved to the bag', () => {
  const product = saree();
  const moveToBag = open(product);
  add();
  const group = screen.getByRole('radiogroup');
  expect(group.dataset.shaking).toBe('true');
  // The test environment plays no CSS animation, so its end is fired by hand.
  fireEvent.animationEnd(group);
  expect(group.dataset.shaking).toBeUndefined();
  expect(moveToBag).not.toHaveBeenCalled();
  choose(/M/);
  // Without this, two sheets would be drawn and the search for one ADD TO BAG button would fail.
  cleanup();
  // The chosen size is remembered in the product.
  const moved = open(product);
  add();
  expect(moved.mock.calls).toMatchObject([[{ id: 9, sizeId: 2, sizeName: 'M', quantity: 1 }]]);
});

test('a product that is already in the bag in this size stays on the wishlist', async () => {
  vi.useFakeTimers();
  // Product 9 in size 2 is the saree in M, the size chosen below.
  BagCount.adoptBag([{ productId: 9, sizeId: 2, customized: false }]);
  const moveToBag = open(saree());
  choose(/M/);
  add();
  await vi.advanceTimersByTimeAsync(200);
  vi.useRealTimers();
  expect(toastOnScreen.value?.message).toBe('Item Already Exist in your Bag');
  expect(moveToBag).not.toHaveBeenCalled();
});
