import { beforeEach, expect, test, vi } from 'vitest';
import { UserLogin } from '@/core/models/user_login';
import { AppNavigator } from '@/core/navigation/navigator/navigator';
import { AppHome } from '@/core/navigation/pages';
import { busyOverlay, popOutloadingView } from '@/core/networking/loader';
import { testBackend } from '@/test_backend';
import { BagCount } from './bag_count';
import { currentShopper } from './current_shopper';
import { WishlistCartActionProv } from './wishlist_cart_action_prov';

const { sent, answer, toast } = testBackend();
let navigator: AppNavigator;

beforeEach(() => {
  popOutloadingView();
  BagCount.adoptWishlist([7]);
  currentShopper.signedIn(UserLogin.fromJson({ customer_id: 5 }));
  navigator = new AppNavigator(AppHome(), () => AppHome());
});

type Options = Parameters<WishlistCartActionProv['addRemoveFromWishlistFunc']>[3];
const change = (remove: boolean, options?: Options) =>
  new WishlistCartActionProv().addRemoveFromWishlistFunc(navigator.current, remove, 9, options);

const added = { message: 'Success', data: { code: 1503, wishlist_items: [9, 7] } };
const removed = { message: 'success', data: { code: 1504, wishlist_items: [] } };
const refused = { message: 'Blocker', data: { message: 'Your wishlist is full', code: 1505 } };

test.each<[string, boolean, number, object, number[], string | undefined]>([
  ['an addition', false, 200, added, [9, 7], 'Added to your Wishlist'],
  ['a removal', true, 200, removed, [], 'Removed from your Wishlist'],
  [
    'a removal in answer to an addition',
    false,
    200,
    removed,
    [7],
    'Failed to add to your Wishlist',
  ],
  [
    'an addition in answer to a removal',
    true,
    200,
    added,
    [7],
    'Failed to remove from your Wishlist',
  ],
  ['a refusal', false, 202, refused, [7], 'Your wishlist is full'],
])('%s', async (_, remove, status, body, items, text) => {
  answer(status, body);
  const changed = items.length !== 1;
  expect(await change(remove)).toBe(changed);
  expect([BagCount.wishlistItems.value, BagCount.wishlistCount.value]).toEqual([
    items,
    items.length,
  ]);
  expect(await toast()).toBe(text);
  expect(busyOverlay.value).toBe(false);
  const [url, { method } = {}] = sent.mock.lastCall!;
  expect(`${method} ${String(url)}`).toMatch(
    remove ? /^PUT .*\/wishlist\/items\/9\/delete$/ : /^POST .*\/wishlist\/items\/9$/,
  );
});

test('the overlay stays for the call to the bag that follows, unless there is none', async () => {
  answer(200, removed);
  expect(await change(true, { moveToBag: true, toastNotToShow: false })).toBe(true);
  expect(busyOverlay.value).toBe(true);
  expect(await toast()).toBeUndefined();
  answer(500, {});
  expect(await change(true, { moveToBag: true })).toBe(false);
  expect(busyOverlay.value).toBe(false);
});

test('whoever is signed out by now is asked to sign in', async () => {
  currentShopper.signedOut();
  const answered = change(false);
  const text = "Seems to be you're logged out";
  await vi.waitFor(async () => expect(await toast()).toBe(text));
  expect(await answered).toBe(false);
  expect(sent).not.toHaveBeenCalled();
  expect(navigator.current.name).toBe('/SingInPage');
});
