/*
 * Clicks the heart button as a shopper would and checks its pressed state, the callback and the
 * requests. Each test prepares the backend's reply before the tap, because the request starts
 * during the click. The first test signs a shopper in and covers a refusal and then a success; the
 * second starts as a guest and puts a stubbed sheet in place of the real login.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ModelList } from '@/shop/product/model_list';
import { UserLogin } from '@/shop/shopper/user_login';
import { BagCount } from '@/shop/shopper/bag_count';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { loadSheets } from '@/screens/sheets/open_sheet';
import { drawOnPage } from '@/test_page';
import { testBackend } from '@/test_backend';
import { WishLister } from './wish_lister';

const { sent, answer } = testBackend();
const onChanged = vi.fn();

beforeEach(() => {
  onChanged.mockClear();
  // The wishlist lives in BagCount, outside the component, so unmounting alone would carry its
  // products into the next test.
  BagCount.adoptWishlist([]);
});
afterEach(cleanup);

const gown = new ModelList({ id: 9, name: 'Gown' });
const heart = () => screen.getByRole('button', { name: 'Wishlist: Gown' });
const isWished = () => heart().getAttribute('aria-pressed') === 'true';
const signIn = () => currentShopper.signedIn(UserLogin.fromJson({ customer_id: 5 }));
const added = { message: 'success', data: { code: 1503, wishlist_items: [9] } };

test('the heart changes at the tap, and changes back if the shop refuses', async () => {
  signIn();
  drawOnPage(<WishLister product={gown} onChanged={onChanged} />);
  answer(202, { message: 'Blocker', data: { message: 'Full' } });
  fireEvent.click(heart());
  expect(isWished()).toBe(true);
  await vi.waitFor(() => expect(isWished()).toBe(false));
  expect(onChanged).not.toHaveBeenCalled();

  answer(200, added);
  fireEvent.click(heart());
  await vi.waitFor(() => expect(onChanged).toHaveBeenCalledExactlyOnceWith(true));
  expect(isWished()).toBe(true);
  // The heart follows the shared list again once the request is over, so emptying the list
  // elsewhere clears it without a tap.
  act(() => BagCount.reset());
  expect(isWished()).toBe(false);
});

test('a guest’s tap on the heart takes effect only after signing in', async () => {
  currentShopper.signedOut();
  drawOnPage(<WishLister product={gown} onChanged={onChanged} />);
  answer(200, added);
  const ask = vi.spyOn(await loadSheets(), 'getLoginBottomSheet');
  ask.mockResolvedValueOnce(undefined);
  fireEvent.click(heart());
  // The second click comes while the first still waits for the login sheet, and must be dropped;
  // hence one call below.
  fireEvent.click(heart());
  await vi.waitFor(() => expect(ask).toHaveResolved());
  expect(ask).toHaveBeenCalledTimes(1);
  expect([isWished(), sent.mock.calls]).toEqual([false, []]);

  ask.mockImplementationOnce(async () => {
    signIn();
    return 'route-back-to-product';
  });
  fireEvent.click(heart());
  await vi.waitFor(() => expect(onChanged).toHaveBeenCalledWith(true));
  expect(isWished()).toBe(true);
});
